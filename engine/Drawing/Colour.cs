using System.Globalization;
using System.Numerics;

namespace Engine.Drawing;

/// <summary>Red, green, blue and opacity, 0 to 1, not premultiplied.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(1, 1, 1, 0);

    /// <summary>Bytes in the order r, g, b, a from the lowest up, as drawing takes them.</summary>
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    /// <summary>The same with the opacity multiplied in.</summary>
    public uint Premultiplied => Byte(R * A) | Byte(G * A) << 8 | Byte(B * A) << 16 | Byte(A) << 24;

    public Colour WithAlpha(float a) => this with { A = a };

    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Colour Mix(Colour a, Colour b, float share)
    {
        var value = Vector4.Lerp(new(a.R, a.G, a.B, a.A), new(b.R, b.G, b.B, b.A), share);
        return new(value.X, value.Y, value.Z, value.W);
    }

    /// <summary>#rrggbb or #rrggbbaa, with or without the sign.</summary>
    public static Colour Parse(string text) =>
        TryParse(text, out var colour) ? colour : throw new FormatException($"\"{text}\" is no colour.");

    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        text = text.TrimStart('#');
        bool good =
            uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint n)
            && text.Length is 6 or 8;
        if (text.Length == 6)
            n = n << 8 | 255;
        colour = good ? new((n >> 24) / 255f, (n >> 16 & 255) / 255f, (n >> 8 & 255) / 255f, (n & 255) / 255f) : White;
        return good;
    }

    static uint Byte(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + .5f);
}
