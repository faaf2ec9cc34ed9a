/*
 * Turns the texts of a buff row into numbers. Of keeps one rule per row object in a weak table, so
 * later calls with the same row skip the parsing, and the entry doesn't keep the row alive.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Kilnheart;

/// <summary>The texts of one Buff_alone row, read once.</summary>
public sealed class BuffRule
{
    /// <summary>One hit or heal, such as "Attack% - 500/12": 12 % of the source's attack every half second.</summary>
    public readonly record struct BuffData(string hittype, float value, float updatetime);

    static readonly ConditionalWeakTable<Buff_alone, BuffRule> rules = [];

    BuffRule(Buff_alone row)
    {
        ClassName = "BuffAlone" + row.BuffID;
        Element = GameLogic.GetElement(row.Attribute);
        FirstEffects = Array.ConvertAll(row.FirstEffects, ParseHit);
        Effects = Array.ConvertAll(row.Effects, ParseHit);
        Attributes = Array.ConvertAll(row.Attributes, static text => Goods_goods.GetGoodData(text));
    }

    public string ClassName { get; }
    public EElementType Element { get; }
    public BuffData[] FirstEffects { get; }
    public BuffData[] Effects { get; }
    public Goods_goods.GoodData[] Attributes { get; }

    public static BuffRule Of(Buff_alone row) => rules.GetValue(row, static row => new BuffRule(row));

    static BuffData ParseHit(string text)
    {
        if (text.Split(' ') is not [var type, var sign, var amount])
        {
            // A doubled space also lands here, because Split then yields an empty fourth piece.
            // The result has value 0 and an endless interval instead of an exception.
            Log.Once($"The buff effect \"{text}\" is not made of a kind, a sign and a number.");
            return new BuffData("", 0, float.PositiveInfinity);
        }
        string[] numbers = amount.Split('/');
        float value = Number(numbers[^1]) * Goods_goods.GetSymbol(sign);
        // "500/12" gives 0.5 seconds and the value 12; a lone "12" gives 0 seconds. A percent sign
        // in the kind then turns 12 into 0.12.
        float seconds = numbers.Length > 1 ? Number(numbers[0]) / 1000 : 0;
        return new BuffData(type, type.Contains('%') ? value / 100 : value, seconds);
    }

    static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : 0;
}
