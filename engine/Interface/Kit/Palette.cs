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
        foreach (var e in entries)
        {
            var into = e.Name switch
            {
                "colour" => colours,
                "tone" => tones[
                    e.Words.ElementAtOrDefault(1) ?? throw e.Wrong("Name the tone: tone purple top=#b7a2ff")
                ] = [],
                _ => throw e.Wrong($"A palette holds colour and tone, not \"{e.Name}\"."),
            };
            foreach (var (name, _) in e.Values)
                into[name] = Packed(e.Colour(name));
        }
    }

    public SKColor Get(string word, string tone, Entry where)
    {
        var (name, opacity) = word.Split('*') is [var n, var share] ? (n, share) : (word, "100"); // white*30: with 30 hundredths of its opacity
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

    static SKColor Packed(Drawing.Colour c)
    {
        uint p = c.Packed;
        return new((byte)p, (byte)(p >> 8), (byte)(p >> 16), (byte)(p >> 24));
    }
}
