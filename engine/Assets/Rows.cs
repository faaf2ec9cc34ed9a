using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine.Assets;

/// <summary>
/// Like things written once: repeat=6 makes six, with {i} counting from 0; repeat=1..6 counts from 1; repeat=Gold,Gem
/// takes the words. {i*140-20} is worked out. repeat=row:3 counts with {row}, for rows within rows.
/// </summary>
public static partial class Rows
{
    public static IEnumerable<Entry> Of(Entry entry)
    {
        if (entry.Text("repeat") is not { } text)
            return [entry];
        int colon = text.IndexOf(':');
        var name = colon < 0 ? "i" : text[..colon];
        var items = text[(colon + 1)..];
        if (int.TryParse(items, out int count))
            items = count is > 0 and <= 1000
                ? $"0..{count - 1}"
                : throw entry.Wrong($"repeat={text}: 1 to 1000 are possible.");
        return Range(entry, "repeat", items).Select(item => entry.With(t => Fill(t, name, item)));
    }

    /// <summary>Puts the item in place of {name}, {name+1}, {name*140-20}.</summary>
    public static string Fill(string text, string name, string item) =>
        !text.Contains('{')
            ? text
            : Slot()
                .Replace(
                    text,
                    match =>
                    {
                        if (match.Groups["name"].Value != name)
                            return match.Value;
                        if (match.Groups["times"].Length + match.Groups["plus"].Length == 0)
                            return item;
                        if (!double.TryParse(item, CultureInfo.InvariantCulture, out double number))
                            return match.Value;
                        return (number * Number(match.Groups["times"], 1) + Number(match.Groups["plus"], 0)).ToString(
                            CultureInfo.InvariantCulture
                        );
                    }
                );

    /// <summary>The numbers of a key such as numbers=1001..1004,2001.</summary>
    public static IEnumerable<string> Items(Entry entry, string key) => Range(entry, key, entry.Needed(key));

    static IEnumerable<string> Range(Entry entry, string key, string text)
    {
        foreach (var part in text.Split(','))
        {
            if (part.Split("..") is not [var from, var to])
            {
                yield return part;
                continue;
            }
            if (
                !int.TryParse(from, out int first)
                || !int.TryParse(to, out int last)
                || last < first
                || last - first > 10000
            )
                throw entry.Wrong($"{key}={text}: write 1..6, or words with commas between them.");
            for (int i = first; i <= last; i++)
                yield return i.ToString(CultureInfo.InvariantCulture);
        }
    }

    static double Number(Group group, double otherwise) =>
        group.Length == 0 ? otherwise : double.Parse(group.Value, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"\{(?<name>\w+)(\*(?<times>-?[\d.]+))?(?<plus>[+-][\d.]+)?\}")]
    private static partial Regex Slot();
}
