using Engine.Assets;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>
/// The house's colours by name. A tone is a handful of colours that belong together, under the same names in every
/// tone, so that one description serves a whole family of plates.
/// </summary>
sealed class Palette
{
    readonly Dictionary<string, SKColor> colours = [];
    readonly Dictionary<string, Dictionary<string, SKColor>> tones = [];

    /// <summary>Lines: "colour line=#2b2440 ..." and "tone purple top=#b7a2ff ...".</summary>
    public Palette(IEnumerable<Entry> entries)
    {
        foreach (var entry in entries)
        {
            var into = entry.Name switch
            {
                "colour" => colours,
                "tone" => tones[
                    entry.Words.ElementAtOrDefault(1) ?? throw entry.Wrong("Name the tone: tone purple top=#b7a2ff")
                ] = [],
                _ => throw entry.Wrong($"A palette holds colour and tone, not \"{entry.Name}\"."),
            };
            foreach (var (name, _) in entry.Values)
                into[name] = Packed(entry.Colour(name));
        }
    }

    public SKColor Get(string word, string tone, Entry where)
    {
        // "white*30": with 30 hundredths of its opacity.
        var (name, opacity) = word.Split('*') is [var n, var share] ? (n, share) : (word, "100");
        tones.TryGetValue(tone, out var own);
        SKColor colour = default;
        if (name.StartsWith('#') && Drawing.Colour.TryParse(name, out var plain))
            colour = Packed(plain);
        else if (own?.TryGetValue(name, out colour) != true && !colours.TryGetValue(name, out colour))
            throw where.Wrong(
                $"There is no colour \"{name}\" in the tone \"{tone}\". There are: {string.Join(", ", colours.Keys.Concat(own?.Keys ?? Enumerable.Empty<string>()))}."
            );
        return int.TryParse(opacity, out int percent)
            ? colour.WithAlpha((byte)(colour.Alpha * percent / 100))
            : throw where.Wrong($"{word}: write a whole number behind the star.");
    }

    static SKColor Packed(Drawing.Colour colour)
    {
        uint packed = colour.Packed;
        return new((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
    }
}
