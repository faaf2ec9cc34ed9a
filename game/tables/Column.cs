using System.Globalization;
using Kilnheart;

namespace TableTool;

/// <summary>
/// What stands inside columns: lists whose entries are apart by a sign, with "empty" for none, and lines that a player
/// reads.
/// </summary>
static class Column
{
    public static string[] Texts(string column, char apart = ',') => column is "empty" or "" ? [] : column.Split(apart);

    public static int[] Numbers(string column, char apart = ',') => [.. Texts(column, apart).Select(Whole)];

    public static float[] Floats(string column) =>
        [
            .. Texts(column)
                .Select(text => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : 0),
        ];

    /// <summary>0 for what is no whole number.</summary>
    public static int Whole(string? text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>range: its lowest and its highest number.</summary>
    public static bool Holds(int[] range, int number) =>
        range is [var low, var high, ..] && low <= number && number <= high;

    public static bool IsSkill(string line) => int.TryParse(line, out _);

    /// <summary>
    /// A line as the player reads it: a number stands for the description of a skill. A pet's lines say whom they are
    /// for, unless one names its own (own begins such names).
    /// </summary>
    public static string Shown(string line, bool IsBaby, string own = ConstString.EquipBabyAttribute)
    {
        if (IsSkill(line))
            return Say($"技能描述{line}");
        var shown = Goods_goods.GetGoodShowData(line);
        if (IsBaby && !line.Contains(own))
            shown.goodType = ForParent(shown.goodType);
        return shown.ToString();
    }

    public static string ForParent(string attribute) =>
        Utils.FormatString("{0}{1}", Say("Attr_BabyParentContent"), attribute);

    /// <summary>An attribute text that reads back as the same change. (The cast keeps plain numbers whole.)</summary>
    public static string Attribute(Goods_goods.GoodData data) =>
        Utils.FormatString(
            "{0} {1} {2}",
            data.goodType,
            data.GetSymbolString(),
            data.percent ? (object)(MathF.Abs(data.value) / 100) : Math.Abs(data.value)
        );
}
