/*
 * Builds and draws the textured triangles of one paragraph. Draw asks Prepare whether there is
 * something to show; Prepare lets Choose pick a glyph resolution and Fresh test the atlas pages,
 * and calls Build if the mesh is out of date and the frame budget allows it. Build writes the
 * layers into one corner array, cut into parts of one page each, and Edit passes the letters
 * through the Effect. Clear only marks the mesh as outdated, so the old triangles can still be
 * shown until the next Build.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>
/// The triangles of a paragraph: its shadow, its outline and its letters, each a layer of its own so that no outline
/// covers a neighbour's letter. Made anew only when the text, its colours or the size in pixels changed.
/// </summary>
sealed class TextMesh
{
    /// <summary>
    /// A run of corners on one page. Age is the page's age when the run was built; if they differ
    /// later, the page holds other pictures. Loose runs have three corners a triangle, others four
    /// a letter.
    /// </summary>
    internal readonly record struct Part(Page Page, int Age, int From, int Count, bool Loose);

    const int SteadyDrawings = 8;
    const int FewLetters = 12;
    const int MostLetters = 16383; // a drawing counts its corners in 16 bits
    const int InSightFrames = 4;

    /// <summary>About what it takes to paint a new letter. Long texts repeat theirs.</summary>
    const double LetterMilliseconds = .1;
    const double LongTextMilliseconds = 3;

    static readonly ushort[] squares = Squares();
    static readonly ushort[] loose = [.. Enumerable.Range(0, 65535).Select(i => (ushort)i)];
    /// <summary>
    /// Shared by all meshes and refilled by the next Edit, so an Effect must not keep the list.
    /// </summary>
    static readonly List<Corner> edited = [];

    readonly List<Part> parts = [];
    readonly FlattenedText flat = new();
    Corner[] corners = [];
    int count;
    int steady;
    float perUnit;
    float asked;
    float pixels; // pixels a unit: of the surface, wanted now, and of the glyphs in use
    bool ready;
    long drawnFrame;
    DelayedFadeIn arrival;

    internal Action<List<Corner>>? Effect;

    internal void Clear() => ready = false;

    internal void Draw(
        Surface surface,
        List<PlacedGlyph> placed,
        in TextStyle style,
        float size,
        in Matrix4x4 place,
        float opacity,
        float given
    )
    {
        // Without a given size the scale is the length of the matrix's y axis, which a rotation
        // leaves as it is.
        float scale = given > 0 ? given / surface.PixelsPerUnit : new Vector3(place.M21, place.M22, place.M23).Length();
        if (!Prepare(surface.PixelsPerUnit, scale, placed, style, size))
            return;
        opacity *= arrival.Opacity;
        drawnFrame = Steps.Clock.Frame;
        var at = place;
        // Glyphs that are shown pixel for pixel and upright are moved to whole pixels, or they
        // would blur. With 2 pixels a unit, 10.3 becomes 20.6, then 21, then 10.5.
        if (scale == 1 && place.M22 == 1 && pixels == perUnit)
        {
            at.M41 = MathF.Round(place.M41 * perUnit) / perUnit;
            at.M42 = MathF.Round(place.M42 * perUnit) / perUnit;
        }
        // Half transparent layers drawn one by one would show through each other, so they are
        // first offered to the flattened text. If that draws nothing, the parts are drawn as
        // usual.
        bool layered = style.DrawsOutline || style.DrawsShadow;
        if (
            opacity < 1
            && layered
            && Effect == null
            && parts.Count > 0
            && flat.Draw(surface, CollectionsMarshal.AsSpan(parts), corners, pixels, at, opacity)
        )
            return;
        foreach (var part in parts)
            surface.Draw(
                part.Page.Texture,
                corners.AsSpan(part.From, part.Count),
                part.Loose ? loose.AsSpan(0, part.Count) : squares.AsSpan(0, part.Count / 4 * 6),
                at,
                opacity
            );
    }

    internal byte[] Render(List<PlacedGlyph> placed, in TextStyle style, float size, out int width, out int height)
    {
        pixels = 1;
        perUnit = 1;
        Build(placed, style, size);
        return FlattenedText.Render(CollectionsMarshal.AsSpan(parts), corners, pixels, out width, out height);
    }

    /// <summary>False if there is nothing to draw yet. A text that is in sight shows its old letters while it waits.</summary>
    bool Prepare(float surface, float scale, List<PlacedGlyph> placed, in TextStyle style, float size)
    {
        float next = Choose(surface, scale, size);
        // Asked before the test of ready because it also marks the pages as used in this frame.
        bool isIntact = Fresh();
        if (ready && isIntact && next == pixels && surface == perUnit)
            return true;
        // The old triangles can bridge the wait only if their pages still hold the same pictures.
        bool isInSight = isIntact && Steps.Clock.Frame - drawnFrame <= InSightFrames && count > 0;
        double milliseconds = Math.Min(placed.Count * LetterMilliseconds, LongTextMilliseconds);
        if (!(isInSight ? FrameBudget.Grants(milliseconds) : arrival.MayPrepare(milliseconds)))
            return isInSight;
        pixels = next;
        perUnit = surface;
        using (FrameBudget.Spend())
            Build(placed, style, size);
        return true;
    }

    // A text that grows or shrinks keeps its glyphs while they are good enough, and gets exact ones when it rests.
    float Choose(float surface, float scale, float size)
    {
        float wanted = surface * scale;
        steady = wanted == asked ? steady + 1 : 0;
        asked = wanted;
        float next = pixels;
        // Far from the present size, the scale goes up to a power of two, which leaves room for
        // more growth: 1.3 gives 2, which then serves from .8 to 2.5. The .02 keeps a scale just
        // above 1, such as 1.01, at 1.
        if (surface != perUnit || wanted > pixels * 1.25f || wanted < pixels * .4f)
            next = surface * MathF.Pow(2, MathF.Ceiling(MathF.Log2(Math.Max(scale, 1e-4f)) - .02f));
        else if (steady >= SteadyDrawings)
            next = MathF.Abs(wanted / surface - 1) < .01f ? surface : wanted;
        // Keeps size times pixels within the largest glyph that is painted.
        return Math.Min(next, Glyphs.LargestPixels / size);
    }

    bool Fresh()
    {
        // Pages used in this frame or the last are not emptied for new glyphs, so marking them
        // keeps a visible text intact.
        foreach (var part in parts)
        {
            if (part.Page.Age != part.Age)
                return false;
            part.Page.LastUsed = Steps.Clock.Frame;
        }
        return true;
    }

    void Build(List<PlacedGlyph> placed, in TextStyle style, float size)
    {
        parts.Clear();
        flat.Clear();
        count = 0;
        ready = true;
        // Outline and shadow shrink with the letters: a width of 2 at style size 24 becomes 1 at
        // size 12.
        float outline = style.DrawsOutline ? style.OutlineWidth * size / style.Size : 0;
        if (style.DrawsShadow)
            Layer(placed, style, size, outline, style.ShadowOffset * size / style.Size, style.Shadow);
        if (outline > 0)
            Layer(placed, style, size, outline, default, style.Outline);
        // Where the letters begin. Edit replaces only what follows, so an Effect doesn't see
        // shadow or outline.
        int letters = count;
        int part = parts.Count;
        Layer(placed, style, size, 0, default, null);
        if (Effect != null)
            Edit(letters, part);
    }

    void Layer(List<PlacedGlyph> placed, in TextStyle style, float size, float outline, Vector2 offset, Colour? plain)
    {
        int from = count;
        Page? page = null;
        uint one = (plain ?? style.Colour).Premultiplied;
        bool small = size * pixels < 28; // only small letters show where between two pixels they stand
        // A longer text names its glyphs first, to have them painted together before Get asks for
        // them one by one.
        if (placed.Count > FewLetters)
        {
            foreach (var glyph in placed)
                Glyphs.Want(
                    glyph.Face,
                    glyph.Glyph,
                    size * pixels,
                    outline * pixels,
                    Quarter(glyph.X + offset.X, small, out _)
                );
            Glyphs.PaintWanted();
        }
        foreach (var glyph in placed)
        {
            int quarter = Quarter(glyph.X + offset.X, small, out float whole);
            var spot = Glyphs.Get(glyph.Face, glyph.Glyph, size * pixels, outline * pixels, quarter);
            if (spot.Page == null)
                continue;
            // A part has one texture and 16-bit indices, so a new page or a full run ends it.
            if (spot.Page != page || count - from == MostLetters * 4)
            {
                End(page, from);
                page = spot.Page;
                from = count;
            }
            var origin = new Vector2(whole, MathF.Round((glyph.Y + offset.Y) * pixels));
            Vector2 low = (origin + spot.Low) / pixels;
            Vector2 high = (origin + spot.High) / pixels;
            // A layer's plain colour goes first, then the letter's own from a tag, then the
            // style's blend from top to foot.
            uint top = one;
            uint foot = one;
            if (plain == null && glyph.Colour is { } own)
                top = foot = own.Premultiplied;
            else if (plain == null && style.Foot is { } lower)
                (top, foot) = (
                    Between(style.Colour, lower, (high.Y - glyph.Y) / size),
                    Between(style.Colour, lower, (low.Y - glyph.Y) / size)
                );
            if (count + 4 > corners.Length)
                Array.Resize(ref corners, Math.Max(FewLetters * 4, corners.Length * 2));
            // Anticlockwise from the lower left, as Squares expects. The texture's rows run
            // downwards, so the lower corners take Part.W.
            corners[count++] = new(low, new(spot.Part.X, spot.Part.W), foot);
            corners[count++] = new(new(high.X, low.Y), new(spot.Part.Z, spot.Part.W), foot);
            corners[count++] = new(high, new(spot.Part.Z, spot.Part.Y), top);
            corners[count++] = new(new(low.X, high.Y), new(spot.Part.X, spot.Part.Y), top);
        }
        End(page, from);
    }

    /// <summary>
    /// Splits a place into a whole pixel and 0 to 3 quarters. For a small letter 10.3 gives 10 and
    /// 1, and 10.9 gives 11 and 0; Floor keeps the quarter positive left of 0 too. Large letters
    /// get 0.
    /// </summary>
    int Quarter(float x, bool small, out float whole)
    {
        float left = small ? MathF.Floor(x * pixels * 4 + .5f) / 4 : MathF.Round(x * pixels);
        whole = MathF.Floor(left);
        return (int)((left - whole) * 4);
    }

    // From the baseline up to the height of capitals; what reaches beyond goes on in the same way.
    static uint Between(Colour top, Colour foot, float height) => Colour.Mix(foot, top, height / .7f).Premultiplied;

    void End(Page? page, int from)
    {
        if (page != null && count > from)
            parts.Add(new(page, page.Age, from, count - from, false));
    }

    /// <summary>
    /// Spreads the letters into separate triangles, with the page number added to Uv.X so that one
    /// list can hold several pages. Afterwards it takes the number off again and starts a new part
    /// where the page changes.
    /// </summary>
    void Edit(int letters, int part)
    {
        edited.Clear();
        for (int p = part; p < parts.Count; p++)
        for (int i = 0; i < parts[p].Count / 4 * 6; i++)
        {
            var corner = corners[parts[p].From + squares[i]];
            edited.Add(corner with { Uv = corner.Uv + new Vector2(parts[p].Page.Number, 0) });
        }
        Effect!(edited);
        parts.RemoveRange(part, parts.Count - part);
        count = letters;
        if (corners.Length < count + edited.Count)
            Array.Resize(ref corners, count + edited.Count);
        // One or two corners left over at the end make no triangle and are dropped. The first
        // corner decides the page of its triangle. The limit of 65535 is a multiple of 3, so a
        // part ends between triangles.
        for (int i = 0; i + 2 < edited.Count; )
        {
            int from = count;
            int page = (int)edited[i].Uv.X;
            for (; i + 2 < edited.Count && (int)edited[i].Uv.X == page && count - from < loose.Length; i += 3)
            for (int k = 0; k < 3; k++)
                corners[count++] = edited[i + k] with { Uv = edited[i + k].Uv - new Vector2(page, 0) };
            var one = Glyphs.PageAt(page);
            parts.Add(new(one, one.Age, from, count - from, true));
        }
    }

    static ushort[] Squares()
    {
        // Two triangles a letter: letter 1 gets 4, 5, 6 and 4, 6, 7. The highest index is 65531,
        // which still fits into 16 bits.
        var all = new ushort[MostLetters * 6];
        for (int i = 0; i < MostLetters; i++)
        for (int k = 0; k < 6; k++)
            all[i * 6 + k] = (ushort)(
                i * 4
                + (
                    k switch
                    {
                        0 => 0,
                        1 => 1,
                        2 => 2,
                        3 => 0,
                        4 => 2,
                        _ => 3,
                    }
                )
            );
        return all;
    }
}
