/*
 * Blends the squares of a laid out text, glyph by glyph, into one picture in memory, and draws
 * that picture as a single square. Draw reuses the piece of a page that it holds, or has Make fill
 * a new one: Lay measures the text and blends it into pixels, then Make uploads them and sets the
 * corners. Render stops after Lay and hands out a copy of the bytes. Since pixels is shared by all
 * texts, its contents hold only until the next Lay, and two threads must not lay texts at once.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Steps;

namespace Engine.Text;

/// <summary>
/// A whole text as one picture. Shadow, outlines and letters lie over each other, and would show through when the text
/// fades.
/// </summary>
sealed class FlattenedText
{
    /// <summary>A page is begun in the middle of a fade, so it must be quick to make.</summary>
    const int PageHeight = Page.Size / 4;

    /// <summary>
    /// Each page has a texture of its own and begins at its first row, so Make can divide by the
    /// size of a page to get texture coordinates. No callback is handed over as in Glyphs: each
    /// text compares Age itself.
    /// </summary>
    static readonly Pages pages = new(
        4,
        static number => new(number, Texture.Of(Page.Size, PageHeight, []), 0, PageHeight),
        null
    );
    static uint[] pixels = [];
    static readonly ushort[] square = [0, 1, 2, 0, 2, 3];

    readonly Corner[] corners = new Corner[4];
    Page? page;
    int age;

    internal static void Shrink() => pages.Shrink();

    /// <summary>
    /// Draw does not notice changed parts, colours or scale. Without this call the old picture goes
    /// on being drawn.
    /// </summary>
    internal void Clear() => page = null;

    /// <summary>Answers false if the text is too large for it, or the picture has no time to make it.</summary>
    internal bool Draw(
        Surface surface,
        ReadOnlySpan<TextMesh.Part> parts,
        Corner[] from,
        float perUnit,
        in Matrix4x4 place,
        float opacity
    )
    {
        // After a refusal the page stays missing or out of date, so the next call tries again.
        if ((page == null || page.Age != age) && !Make(parts, from, perUnit))
            return false;
        page!.LastUsed = Clock.Frame;
        surface.Draw(page.Texture, corners, square, place, opacity);
        return true;
    }

    bool Make(ReadOnlySpan<TextMesh.Part> parts, Corner[] from, float perUnit)
    {
        const double UsualMilliseconds = .5;
        if (!FrameBudget.Grants(UsualMilliseconds))
            return false;
        using var spending = FrameBudget.Spend();
        // Measured before room is taken, so a text that is too large leaves the pages untouched.
        if (!Lay(parts, from, perUnit, out var low, out var high, out int width, out int height))
            return false;
        page = pages.Room(width, height, out int x, out int y);
        age = page.Age;
        page.Texture.Update(x, y, width, height, MemoryMarshal.AsBytes(pixels.AsSpan()));
        Vector2 near = new Vector2(x, y) / new Vector2(Page.Size, PageHeight);
        Vector2 far = new Vector2(x + width, y + height) / new Vector2(Page.Size, PageHeight);
        // The corners stay in the units of from. Rows count downwards but y upwards, so the low
        // corners take far.Y. They are white because the picture already holds the colours.
        corners[0] = new(low, new(near.X, far.Y), uint.MaxValue);
        corners[1] = new(new(high.X, low.Y), far, uint.MaxValue);
        corners[2] = new(high, new(far.X, near.Y), uint.MaxValue);
        corners[3] = new(new(low.X, high.Y), near, uint.MaxValue);
        return true;
    }

    /// <summary>The text as a picture in memory: premultiplied rgba, upper row first.</summary>
    internal static byte[] Render(
        ReadOnlySpan<TextMesh.Part> parts,
        Corner[] from,
        float perUnit,
        out int width,
        out int height
    )
    {
        if (!Lay(parts, from, perUnit, out _, out _, out width, out height))
            throw new ArgumentException("This text is too large for one picture.");
        return MemoryMarshal.AsBytes(pixels.AsSpan(0, width * height)).ToArray();
    }

    /// <summary>
    /// The corners of a square run lower left, lower right, upper right, upper left, so the first
    /// and third are enough to measure it. If the text is larger than a page, pixels stays as it
    /// was.
    /// </summary>
    static bool Lay(
        ReadOnlySpan<TextMesh.Part> parts,
        Corner[] from,
        float perUnit,
        out Vector2 low,
        out Vector2 high,
        out int width,
        out int height
    )
    {
        low = new(float.MaxValue);
        high = new(float.MinValue);
        foreach (var part in parts)
            for (int i = part.From; i < part.From + part.Count; i += 4)
            {
                low = Vector2.Min(low, from[i].At);
                high = Vector2.Max(high, from[i + 2].At);
            }
        // Glyphs are rounded below in the same way as these edges, so the leftmost lands in column
        // 0. With edges at 20.4 and -5.3 pixels, top is 20 and height 25, and a glyph whose upper
        // edge is at 12 begins in row 8.
        int left = (int)MathF.Round(low.X * perUnit);
        int top = (int)MathF.Round(high.Y * perUnit);
        width = (int)MathF.Round(high.X * perUnit) - left;
        height = top - (int)MathF.Round(low.Y * perUnit);
        if (width > Page.Size || height > PageHeight)
            return false;

        if (pixels.Length < width * height)
            pixels = new uint[width * height];
        // The array is reused, and what an earlier text left in it would show between the letters.
        Array.Clear(pixels, 0, width * height);
        foreach (var part in parts)
            for (int i = part.From; i < part.From + part.Count; i += 4)
            {
                var corner = from[i + 3];
                Lay(
                    part.Page,
                    from.AsSpan(i, 4),
                    (int)MathF.Round(corner.At.X * perUnit) - left,
                    top - (int)MathF.Round(corner.At.Y * perUnit),
                    width
                );
            }
        return true;
    }

    // One glyph over what is there, its colour running from the upper to the lower edge.
    static void Lay(Page glyphs, ReadOnlySpan<Corner> square, int x, int y, int width)
    {
        // Pixels are taken from the atlas one to one, so perUnit must be the scale at which a
        // square is as large as its piece of the atlas.
        var texture = new Vector2(glyphs.Texture.Width, glyphs.Texture.Height);
        Vector2 near = square[3].Uv * texture;
        Vector2 far = square[1].Uv * texture;
        int columns = (int)(far.X - near.X);
        int rows = (int)(far.Y - near.Y);
        for (int row = 0; row < rows; row++)
        {
            var cover = glyphs.Cover((int)near.X, (int)near.Y + row, columns);
            // The share is taken at the middle of the row: of 4 rows the first gets 32 and the
            // last 224, out of 256.
            uint colour = Between(square[3].Colour, square[0].Colour, (row * 2 + 1) * 128 / rows);
            var to = pixels.AsSpan((y + row) * width + x, columns);
            // Adding the top bit stretches 0 to 255 into 0 to 256, so that full cover counts as a
            // whole.
            for (int i = 0; i < cover.Length; i++)
                if (cover[i] != 0)
                    to[i] = Over(colour, cover[i] + (uint)(cover[i] >> 7), to[i]);
        }
    }

    // Two channels at a time. What is kept is rounded down, so that no channel runs into the next.
    static uint Over(uint colour, uint share, uint under)
    {
        // Expects premultiplied colours. The covered share is rounded up, which keeps each
        // channel's sum within 16 bits: white over white at full share keeps 1, and 255 * 256 +
        // 255 * 1 = 65535 gives 255 again.
        uint kept = 256 - ((colour >> 24) * share + 255 >> 8);
        return ((colour & 0xff00ff) * share + (under & 0xff00ff) * kept >> 8 & 0xff00ff)
            | ((colour >> 8 & 0xff00ff) * share + (under >> 8 & 0xff00ff) * kept & 0xff00ff00);
    }

    /// <summary>
    /// The difference is signed because a channel may fall: from 200 to 100 at share 32 it is -12,
    /// the fraction dropped, which gives 188.
    /// </summary>
    static uint Between(uint a, uint b, int share)
    {
        if (a == b)
            return a;
        uint mixed = 0;
        for (int c = 0; c < 32; c += 8)
            mixed |= (uint)((int)(a >> c & 255) + ((int)(b >> c & 255) - (int)(a >> c & 255)) * share / 256) << c;
        return mixed;
    }
}
