namespace Kilnheart;

/// <summary>Texts of one pattern, each made once: for cells that are filled again and again while a list scrolls.</summary>
/// <param name="pattern">Such as "x{0}".</param>
public sealed class NumberTexts(string pattern)
{
    readonly Dictionary<int, string> made = [];

    public string this[int number] =>
        made.TryGetValue(number, out string? text) ? text : made[number] = Utils.FormatString(pattern, number);
}
