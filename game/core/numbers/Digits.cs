using System.Globalization;

namespace Kilnheart;

/// <summary>Writes numbers as the player's language does: 12,840, 1.5 and 50%, or 12.840, 1,5 and 50 %.</summary>
public static class Digits
{
    /// <summary>Four digits are read at a glance, and stay together.</summary>
    public const long SmallestGrouped = 10_000;

    const long Million = 1_000_000;

    /// <summary>Longer amounts fit no counter, and nobody reads their last digits.</summary>
    const long SmallestInMillions = 100 * Million;

    static readonly NumberFormatInfo english = new() { NumberGroupSeparator = ",", NumberDecimalSeparator = "." };
    static readonly NumberFormatInfo german = new() { NumberGroupSeparator = ".", NumberDecimalSeparator = "," };
    static readonly NumberFormatInfo french = new() { NumberGroupSeparator = "\u00a0", NumberDecimalSeparator = "," };

    static NumberFormatInfo Format =>
        Texts.GetLanguageString() switch
        {
            "DE" or "ES_ES" or "PT_BR" or "ID" => german,
            "FR" or "RU" => french,
            _ => english,
        };

    /// <summary>12,840 as the language writes it; from a hundred millions on whole millions, such as 2100M.</summary>
    public static string Grouped(long amount) =>
        amount is <= -SmallestInMillions or >= SmallestInMillions
            ? Grouped(amount / Million) + "M"
            : amount.ToString(amount is > -SmallestGrouped and < SmallestGrouped ? "D" : "N0", Format);

    /// <summary>With two decimals at most.</summary>
    public static string Decimal(double number) =>
        Math.Abs(number) < SmallestGrouped ? number.ToString("0.##", Format) : Grouped((long)number);

    /// <summary>50 stands for the half.</summary>
    public static string Percent(double percent) =>
        Decimal(percent) + (Texts.GetLanguageString() is "DE" or "FR" or "ES_ES" ? "\u00a0%" : "%");

    /// <summary>What a text is filled with: numbers in the language's way, all else as it is.</summary>
    public static string Written(object? value) =>
        value switch
        {
            int or long => Grouped(Convert.ToInt64(value, CultureInfo.InvariantCulture)),
            float or double => Decimal(Convert.ToDouble(value, CultureInfo.InvariantCulture)),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        };
}
