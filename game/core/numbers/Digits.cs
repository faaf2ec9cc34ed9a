using System.Globalization;

namespace Kilnheart;

/// <summary>Writes amounts as the player's language does: 12,840 or 12.840 or 12 840.</summary>
public static class Digits
{
    /// <summary>Four digits are read at a glance, and stay together.</summary>
    public const long SmallestGrouped = 10_000;

    const long Million = 1_000_000;

    /// <summary>Longer amounts fit no counter, and nobody reads their last digits.</summary>
    const long SmallestInMillions = 100 * Million;

    static readonly NumberFormatInfo commas = new() { NumberGroupSeparator = "," };
    static readonly NumberFormatInfo points = new() { NumberGroupSeparator = "." };
    static readonly NumberFormatInfo blanks = new() { NumberGroupSeparator = "\u00a0" };

    static NumberFormatInfo Format =>
        Texts.GetLanguageString() switch
        {
            "DE" or "ES_ES" or "PT_BR" or "ID" => points,
            "FR" or "RU" => blanks,
            _ => commas,
        };

    /// <summary>12,840 as the language writes it; from a hundred millions on whole millions, such as 2100M.</summary>
    public static string Grouped(long amount) =>
        amount is <= -SmallestInMillions or >= SmallestInMillions
            ? Grouped(amount / Million) + "M"
            : amount.ToString(amount is > -SmallestGrouped and < SmallestGrouped ? "D" : "N0", Format);
}
