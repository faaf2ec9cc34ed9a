using Engine.Drawing;
using Engine.Steps;

namespace Engine.Text;

/// <summary>
/// A part of a texture, as wide as that, full of small pictures in rows. When it is given up for new ones, its age changes
/// and texts that used it ask again.
/// </summary>
/// <param name="top">The row of the texture at which it begins.</param>
sealed class Page(int number, Texture texture, int top, int height)
{
    internal const int Size = 1024;

    readonly List<(int Y, int Height, int Used)> rows = [];
    byte[] cover = [];

    internal readonly int Number = number;
    internal Texture Texture => texture;
    internal int Age { get; private set; }
    internal long LastUsed;

    /// <summary>How much of each pixel is covered in a part of a row, for glyphs. x and y count in the texture.</summary>
    internal ReadOnlySpan<byte> Cover(int x, int y, int width) => cover.AsSpan((y - top) * Size + x, width);

    /// <summary>
    /// Gives it up for new pictures. What is left of the old ones would show at the edges of the new: a texture mixes
    /// neighbouring pixels.
    /// </summary>
    internal void Empty()
    {
        GiveUp();
        texture.ClearRows(top, height);
    }

    void GiveUp()
    {
        rows.Clear();
        Age++;
    }

    /// <summary>Hidden texts still point at a page that is gone, so it lets go of its pixels itself.</summary>
    internal void Release()
    {
        GiveUp();
        cover = [];
        texture.Release();
    }

    /// <summary>A free place in the texture for a picture of this size; false if there is none.</summary>
    internal bool Take(int wide, int tall, out int x, out int y)
    {
        int best = -1;
        for (int i = 0; i < rows.Count; i++)
            if (
                rows[i].Used + wide <= Size
                && rows[i].Height >= tall
                && rows[i].Height <= tall * 5 / 4 + 2
                && (best < 0 || rows[i].Height < rows[best].Height)
            )
                best = i;
        if (best < 0)
        {
            int next = rows.Count > 0 ? rows[^1].Y + rows[^1].Height : top;
            int rowHeight = Math.Min(tall + 3 & ~3, top + height - next);
            if (rowHeight < tall)
            {
                x = y = 0;
                return false;
            }
            best = rows.Count;
            rows.Add((next, rowHeight, 0));
        }
        x = rows[best].Used;
        y = rows[best].Y;
        rows[best] = rows[best] with { Used = x + wide };
        return true;
    }

    /// <summary>Puts a glyph there, white with soft edges.</summary>
    internal void Put(int x, int y, in GlyphBitmap glyph)
    {
        if (cover.Length == 0)
            cover = new byte[Size * height];
        for (int row = 0; row < glyph.Height; row++)
            glyph.Cover.AsSpan(row * glyph.Width, glyph.Width).CopyTo(cover.AsSpan((y - top + row) * Size + x));
        texture.Update(x, y, glyph.Width, glyph.Height, glyph.Cover);
    }
}

/// <summary>
/// Pages that are filled one after the other. The one unseen for longest gives way when there are enough.
/// </summary>
/// <param name="blank">Makes the page with this number.</param>
sealed class Pages(int kept, Func<int, Page> blank, Action<Page>? given)
{
    readonly List<Page> pages = [];

    internal Page this[int number] => pages[number];

    internal Page Room(int width, int height, out int x, out int y)
    {
        for (int i = pages.Count - 1; i >= 0; i--)
            if (pages[i].Take(width, height, out x, out y))
            {
                pages[i].LastUsed = Clock.Frame;
                return pages[i];
            }
        var page = Free();
        page.LastUsed = Clock.Frame;
        page.Take(width, height, out x, out y);
        return page;
    }

    /// <summary>Gives up the pages that a crowded moment has added. Not while a picture is drawn.</summary>
    internal void Shrink()
    {
        while (pages.Count > kept)
        {
            var page = pages[^1];
            given?.Invoke(page);
            page.Release();
            pages.Remove(page);
        }
    }

    /// <summary>
    /// A few letters in use keep each page. The texts that are laid out stay as they are, but new ones no longer draw on
    /// these pages, which are then soon free. Otherwise more and more would be added.
    /// </summary>
    void Retire()
    {
        foreach (var page in pages)
            given?.Invoke(page);
    }

    // What this picture or the last one shows stays, whatever it costs.
    Page Free()
    {
        var oldest = pages.MinBy(static page => page.LastUsed);
        if (oldest == null || pages.Count < kept || oldest.LastUsed >= Clock.Frame - 1)
        {
            if (pages.Count >= kept)
                Retire();
            pages.Add(blank(pages.Count));
            return pages[^1];
        }
        given?.Invoke(oldest);
        oldest.Empty();
        return oldest;
    }
}
