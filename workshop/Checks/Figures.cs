using System.Text.RegularExpressions;

namespace Workshop;

/// <summary>How each language writes numbers and the signs beside them. Texts and windows are held to it.</summary>
public static partial class Figures
{
    const string All = "EN DE FR ES_ES PT_BR ID RU CN_s CN_t JP KR AB";
    const string WithDecimalComma = "DE FR ES_ES PT_BR ID RU";
    const string WithPercentApart = "DE FR ES_ES";
    const string WithWideColon = "CN_s CN_t JP";

    static readonly (string Languages, Regex Wrong, string Rule)[] rules =
    [
        (All, new(@"\d{5,}"), "long numbers are grouped"),
        (All, new(@"(?<!\S)[+-]\s\d"), "a sign stands right before its number"),
        (WithDecimalComma, new(@"(?<![\d.])\d+\.\d{1,2}(?![\d.])"), "decimals stand behind a comma"),
        (Others(WithDecimalComma), new(@"(?<![\d,])\d+,\d{1,2}(?![\d,])"), "decimals stand behind a point"),
        (WithPercentApart, new(@"\d%"), "a blank stands before %"),
        (Others(WithPercentApart), new(@"\d\s%"), "no blank stands before %"),
        (WithWideColon, new(@"(?<!\d):|\s："), "the colon is a wide one"),
        ("FR", new(@"[^\s\d]:"), "a blank stands before the colon"),
        (Others(WithWideColon + " FR"), new(@"\s:"), "no blank stands before the colon"),
        (Others(WithWideColon), new(@"：|(?<!\d):\S"), "a blank stands behind the colon"),
    ];

    /// <summary>The rules that a text breaks.</summary>
    public static IEnumerable<string> Faults(string text, string language)
    {
        string read = Places().Replace(Tags().Replace(text, ""), "1").Replace("\\n", "\n");
        return rules
            .Where(rule => rule.Languages.Split(' ').Contains(language) && rule.Wrong.IsMatch(read))
            .Select(rule => rule.Rule);
    }

    static string Others(string languages) => string.Join(' ', All.Split(' ').Except(languages.Split(' ')));

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags();

    /// <summary>Where a text is filled, and the drive of a path that fills it, such as "C:\".</summary>
    [GeneratedRegex(@"%s\d|\{\d\}|\b[A-Z]:\\")]
    private static partial Regex Places();
}
