using System.Globalization;
using System.Text.RegularExpressions;

namespace Kilnheart;

/// <summary>
/// Words that change with a number: "%s1 [day|days]" holds one form for each kind of number that the language tells
/// apart. The number is the last one before the closing bracket, so that a form may also hold it, or leave it out.
/// </summary>
public static partial class PluralForms
{
    /// <summary>The kinds of numbers, in the order in which texts list their forms.</summary>
    public static string[] KindsOf(string language) =>
        language switch
        {
            "CN_s" or "CN_t" or "JP" or "KR" or "ID" => ["other"],
            "RU" => ["one", "few", "many"],
            "AB" => ["zero", "one", "two", "few", "many", "other"],
            _ => ["one", "other"],
        };

    static string KindOf(string language, long number) =>
        language switch
        {
            "CN_s" or "CN_t" or "JP" or "KR" or "ID" => "other",
            "RU" => (number % 10, number % 100) switch
            {
                (1, not 11) => "one",
                (>= 2 and <= 4, not (>= 12 and <= 14)) => "few",
                _ => "many",
            },
            "AB" => (number, number % 100) switch
            {
                (0, _) => "zero",
                (1, _) => "one",
                (2, _) => "two",
                (_, >= 3 and <= 10) => "few",
                (_, >= 11) => "many",
                _ => "other",
            },
            "FR" or "PT_BR" => number < 2 ? "one" : "other",
            _ => number == 1 ? "one" : "other",
        };

    /// <summary>Leaves of each word the form that its number asks for.</summary>
    public static string Choose(string text, string language, object?[] args) =>
        text.Contains('[') ? Words().Replace(text, word => Form(word, text, language, args)) : text;

    /// <summary>The forms of each word, and the place of its number, such as "%s1"; null where it has none.</summary>
    public static IEnumerable<(string[] Forms, string? Place)> In(string text) =>
        Words().Matches(text).Select(word => (FormsOf(word), PlaceOf(word, text)?.Value));

    static string Form(Match word, string text, string language, object?[] args)
    {
        string[] forms = FormsOf(word);
        if (forms.Length == 1 || PlaceOf(word, text) is not { } place)
            return forms[^1];
        int index = place.Groups["fromOne"].Success
            ? int.Parse(place.Groups["fromOne"].Value) - 1
            : int.Parse(place.Groups["fromZero"].Value);
        string value = Convert.ToString(args.ElementAtOrDefault(index), CultureInfo.InvariantCulture) ?? "";
        if (!long.TryParse(value, CultureInfo.InvariantCulture, out long number))
            return forms[^1];
        int kind = Array.IndexOf(KindsOf(language), KindOf(language, Math.Abs(number)));
        return forms.ElementAtOrDefault(kind) ?? forms[^1];
    }

    static string[] FormsOf(Match word) => word.Groups["forms"].Value.Split('|');

    static Match? PlaceOf(Match word, string text) =>
        Places().Matches(text[..(word.Index + word.Length)]).LastOrDefault();

    [GeneratedRegex(@"\[(?<forms>[^\]]*)\]")]
    private static partial Regex Words();

    [GeneratedRegex(@"%s(?<fromOne>\d)|\{(?<fromZero>\d)\}")]
    private static partial Regex Places();
}
