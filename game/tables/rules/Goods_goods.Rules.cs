using System.Globalization;
using Kilnheart;

namespace TableTool;

/// <summary>Attribute texts, such as "Attack% + 5": a name, a sign and a number, one blank apart.</summary>
public partial class Goods_goods
{
    /// <summary>value is fixed point for percent names: 10000 is the whole.</summary>
    public struct GoodData
    {
        public string goodType;
        public long value;
        public bool percent;

        public readonly string GetSymbolString() => value < 0 ? "-" : "+";

        /// <summary>Such as 12,840, or 50% for a share.</summary>
        public readonly string GetValueString() => percent ? Digits.Percent(value / 100.0) : Digits.Grouped(value);

        public override readonly string ToString() => Utils.FormatString("GoodData:{0} {1}", goodType, value);
    }

    public sealed class GoodShowData
    {
        public string goodType = "",
            iconname = "",
            symbol = "",
            value = "";

        public override string ToString() => $"{goodType} {symbol}{value}";
    }

    /// <summary>The fields of a text such as "a_b_c".</summary>
    public sealed class NormalGood
    {
        public string? goodType,
            value1,
            value2,
            value3,
            value4;
    }

    /// <summary>
    /// isDivide: percent numbers may be scaled already; only those below 1 are scaled here.
    /// A text that cannot be read is reported and changes nothing.
    /// </summary>
    public static GoodData GetGoodData(string text, bool isDivide = false)
    {
        string prefix = "";
        if (text.Contains(ConstString.EquipBabyAttribute) && text.Split(':') is [var before, var rest, ..])
        {
            prefix = before + ":";
            text = rest;
        }
        var parts = text.Split(' ');
        if (parts.Length != 3)
            SdkManager.Bugly_Report("Goods_goods_Extra", "错了");
        var data = new GoodData { goodType = "" };
        if (
            parts.Length < 3
            || !float.TryParse(parts[2], NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
        )
            return data;
        data.goodType = prefix + parts[0];
        data.percent = parts[0].Contains('%');
        if (data.percent && (!isDivide || number < 1))
            number *= 100;
        data.value = (long)number * GetSymbol(parts[1]);
        return data;
    }

    public static int GetSymbol(string? s) =>
        s switch
        {
            "+" => 1,
            "-" => -1,
            _ => 0,
        };

    public static string GoodDataToString(GoodData data) =>
        Utils.FormatString("{0} {1} {2}", data.goodType, data.value >= 1 ? "+" : "-", MathF.Abs(data.value));

    public static string[] GoodDataToString(List<GoodData> data) => [.. data.Select(GoodDataToString)];

    /// <summary>In the player's language.</summary>
    public static GoodShowData GetGoodShowData(GoodData data)
    {
        var icon = "Attr_" + data.goodType;
        return new()
        {
            iconname = icon,
            goodType = Say(icon),
            symbol = data.value >= 1 ? "+" : "-",
            value = (data with { value = Math.Abs(data.value) }).GetValueString(),
        };
    }

    public static GoodShowData GetGoodShowData(string text) => GetGoodShowData(GetGoodData(text));

    public static NormalGood GetNormalGood(string text)
    {
        var parts = text.Split('_');
        string? At(int i) => text != "" && i < parts.Length ? parts[i] : null;
        return new()
        {
            goodType = At(0),
            value1 = At(1),
            value2 = At(2),
            value3 = At(3),
            value4 = At(4),
        };
    }

    /// <summary>What the object changes at whoever takes it. Read once a row.</summary>
    public List<GoodData> Changes => field ??= [.. Args.Select(static text => GetGoodData(text))];

    /// <summary>Reads the changes now, instead of at their first use.</summary>
    public void DealGoodsData() => _ = Changes;
}
