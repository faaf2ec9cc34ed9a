/*
 * Places the children of a node in rows, columns or grids, one axis per call. Layouts asks Sizes
 * what a node wants, then calls Arrange for the widths and after that for the heights, so a height
 * may rely on a width that is already set. Arrange works out a distance and a size for each child
 * that Takes accepts, and Put writes them into the child's rectangle. Signature lets Layouts
 * notice changes that no property setter has reported.
 */
using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// Lays out its children. They hang on the upper left corner then, so that their Place counts from there.
/// </summary>
public abstract class Arranger : Layout, ISized
{
    /// <summary>
    /// Anchors count upwards from the lower left, so 1 is the upper edge.
    /// </summary>
    static readonly Vector2 corner = new(0, 1);

    /// <summary>Room at the edges: left, bottom, right, top.</summary>
    [Stored]
    public Vector4 Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>
    /// Where the children stand when there is room to spare; 0,1 is the upper left corner, 0.5,0.5 the middle.
    /// </summary>
    [Stored]
    public Vector2 Align
    {
        get;
        set => Change(ref field, value);
    } = new(0, 1);

    public abstract Sizes Sizes(bool across);

    protected float Edges(bool across) => across ? Padding.X + Padding.Z : Padding.Y + Padding.W;

    protected int CountChildren()
    {
        int count = 0;
        for (int i = 0; i < Node.Children.Count; i++)
            if (Takes(Node.Children[i]))
                count++;
        return count;
    }

    /// <summary>
    /// Counting, measuring and placing must all use this same test, or gaps and cell numbers would
    /// no longer match the children.
    /// </summary>
    protected static bool Takes(Node child) =>
        child is { Active: true, Doomed: false, Rect: not null }
        && child.Get<LayoutItem>() is not { Ignored: true, On: true };

    /// <summary>What a child measures if nobody sizes it.</summary>
    protected static float SizeOf(Node child, bool across)
    {
        // A node is arranged before its children, so the child's own Fit has not run yet and its
        // rectangle may still hold an old size. Its wish is asked for instead.
        if (child.Get<Fit>() is { On: true } fit && (across ? fit.Width : fit.Height))
            return Layouts.SizesOf(child, across).Preferred;
        return across ? child.Rect!.Width : child.Rect!.Height;
    }

    /// <summary>from: the distance of the child's left or upper edge from the same edge of this node.</summary>
    protected static void Put(Node child, bool across, float from, float size)
    {
        var rect = child.Rect!;
        if (rect.AnchorMin != corner || rect.AnchorMax != corner)
        {
            // Moving the anchors can alter the size, so it is put back afterwards; otherwise the
            // axis that is not being arranged would lose its measure.
            var was = rect.Size;
            rect.AnchorMin = rect.AnchorMax = corner;
            rect.Size = was;
        }
        var extra = across ? new Vector2(size, rect.Extra.Y) : new(rect.Extra.X, size);
        if (extra != rect.Extra)
            rect.Extra = extra;
        // Place is where the pivot lies, and y runs up. With from 10, size 40 and a pivot of 0.5,
        // x becomes 30 and y becomes -30.
        var place = across
            ? new Vector2(from + size * rect.Pivot.X, rect.Place.Y)
            : new(rect.Place.X, -from - size * (1 - rect.Pivot.Y));
        if (place != rect.Place)
            rect.Place = place;
    }

    /// <summary>
    /// Layouts compares this with the value stored after the last run. Ids are added in order, so
    /// children that come, go or swap places count as a change, as do those moved or sized from
    /// elsewhere. Padding, gaps and the like are missing here because their setters report
    /// themselves.
    /// </summary>
    internal override int Signature()
    {
        var sum = new HashCode();
        sum.Add(Node.Rect!.Size);
        for (int i = 0; i < Node.Children.Count; i++)
        {
            var child = Node.Children[i];
            if (child is not { Active: true, Doomed: false, Rect: { } rect })
                continue;
            sum.Add(child.Id);
            sum.Add(rect.Size);
            sum.Add(rect.Place);
        }
        return sum.ToHashCode();
    }
}

/// <summary>A row or column.</summary>
public abstract class Line : Arranger
{
    /// <summary>Room between two children.</summary>
    [Stored]
    public float Gap
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The children get the sizes that they ask for, instead of keeping their own.</summary>
    [Stored]
    public bool Resize
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>What is left over along the line is shared by all, even by those that ask for nothing.</summary>
    [Stored]
    public bool Expand
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The children fill the line across.</summary>
    [Stored]
    public bool Stretch
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>
    /// Where across equals IsRow, the axis in hand runs along the line; otherwise it runs across
    /// it.
    /// </summary>
    protected abstract bool IsRow { get; }

    /// <summary>
    /// Along the line the wishes add up, across it the largest counts. Three children of 50 with a
    /// gap of 10 want 170 along the line, plus the padding. An empty line wants its padding only,
    /// as the number of gaps is kept from falling to -1.
    /// </summary>
    public override Sizes Sizes(bool across)
    {
        float least = 0;
        float preferred = 0;
        float flexible = 0;
        int count = 0;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            if (!Takes(Node.Children[i]))
                continue;
            var one = SizesOf(Node.Children[i], across);
            count++;
            if (across == IsRow)
            {
                least += one.Least;
                preferred += one.Preferred;
                flexible += one.Flexible;
            }
            else
            {
                least = Math.Max(least, one.Least);
                preferred = Math.Max(preferred, one.Preferred);
                flexible = Math.Max(flexible, one.Flexible);
            }
        }
        float more = Edges(across) + (across == IsRow ? Math.Max(0, count - 1) * Gap : 0);
        return new(least + more, preferred + more, flexible);
    }

    /// <summary>
    /// Without Resize, least and preferred are both the child's own size, so it can't shrink; it
    /// grows only through Expand or Stretch.
    /// </summary>
    Sizes SizesOf(Node child, bool across)
    {
        if (Resize)
            return Layouts.SizesOf(child, across);
        float own = SizeOf(child, across);
        return new(own, own);
    }

    internal override void Arrange(bool across)
    {
        float room = (across ? Node.Rect!.Width : Node.Rect!.Height) - Edges(across);
        // Put counts downwards from the upper edge but Align.Y upwards, hence the reversal: 1
        // leaves no space above.
        float align = across ? Align.X : 1 - Align.Y;
        float start = across ? Padding.X : Padding.W;
        if (across == IsRow)
            ArrangeAlong(across, room, align, start);
        else
            ArrangeAcross(across, room, align, start);
    }

    void ArrangeAcross(bool across, float room, float align, float start)
    {
        for (int i = 0; i < Node.Children.Count; i++)
        {
            var child = Node.Children[i];
            if (!Takes(child))
                continue;
            var wanted = SizesOf(child, across);
            // Clamp needs Least to be no larger than Preferred, which Layouts.SizesOf ensures. For
            // 50 and 100, a room of 80 gives 80, but a room of 30 gives 50, and the child sticks
            // out.
            float size =
                Stretch ? room
                : Resize
                    ? wanted.Flexible > 0 ? room
                        : Math.Clamp(room, wanted.Least, wanted.Preferred)
                : wanted.Preferred;
            Put(child, across, start + (room - size) * align, size);
        }
    }

    /// <summary>
    /// The first loop adds up the wishes, the second hands out sizes. If 240 are left after the
    /// gaps for three children that prefer 100 and need 50, 60 are missing out of 150 that can be
    /// given up: shrink is 0.4 and each gets 80.
    /// </summary>
    void ArrangeAlong(bool across, float room, float align, float at)
    {
        int count = CountChildren();
        if (count == 0)
            return;
        room -= (count - 1) * Gap;
        float least = 0;
        float preferred = 0;
        float flexible = 0;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            if (!Takes(Node.Children[i]))
                continue;
            var wanted = SizesOf(Node.Children[i], across);
            least += wanted.Least;
            preferred += wanted.Preferred;
            flexible += Share(wanted);
        }
        float spare = room - preferred;
        float tight = preferred - least;
        // Also keeps the division by flexible below from meeting zero.
        bool grows = spare > 0 && flexible > 0;
        // From what is preferred towards the least.
        float shrink = spare < 0 && tight > 0 ? Math.Min(1, -spare / tight) : 0;
        float used = grows ? room : preferred - tight * shrink;
        // Does nothing when the children grow, as they use all the room then. If even the least
        // sizes don't fit, the difference is negative and the line sticks out at the start by the
        // share that align gives.
        at += (room - used) * align;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            var child = Node.Children[i];
            if (!Takes(child))
                continue;
            var wanted = SizesOf(child, across);
            float size =
                wanted.Preferred
                - (wanted.Preferred - wanted.Least) * shrink
                + (grows ? spare * Share(wanted) / flexible : 0);
            Put(child, across, at, size);
            at += size + Gap;
        }
    }

    /// <summary>
    /// With Expand, wishes of 0 and 3 share the spare room as 1 to 3; without it, the first gets
    /// nothing.
    /// </summary>
    float Share(in Sizes wanted) => Expand ? Math.Max(1, wanted.Flexible) : wanted.Flexible;
}

public sealed class Row : Line
{
    protected override bool IsRow => true;
}

public sealed class Column : Line
{
    protected override bool IsRow => false;
}

/// <summary>Equal cells, row by row from the top, or column by column from the left.</summary>
public sealed class Grid : Arranger
{
    /// <summary>
    /// Width and height given to every child, whatever it asks for itself.
    /// </summary>
    [Stored]
    public Vector2 Cell
    {
        get;
        set => Change(ref field, value);
    } = new(100);

    [Stored]
    public Vector2 Gap
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Cells in a row, or in a column if Down is set; 0: as many as there is room for.</summary>
    [Stored]
    public int Count
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public bool Down
    {
        get;
        set => Change(ref field, value);
    }

    public override Sizes Sizes(bool across)
    {
        int children = CountChildren();
        // No longer than there are children, but at least 1, since it divides below. Seven
        // children at three in a line make (7 + 2) / 3 = 3 lines.
        int line = Math.Min(InLine(), Math.Max(1, children));
        int lines = (children + line - 1) / line;
        int cells = across != Down ? line : lines;
        float size = Length(cells, across) + Edges(across);
        // With Count at 0 the cells can wrap anew, so along the line a single cell is enough as
        // the least.
        return new(across != Down && Count == 0 ? Length(1, across) + Edges(across) : size, size);
    }

    float Length(int cells, bool across) =>
        cells <= 0 ? 0 : cells * (across ? Cell.X : Cell.Y) + (cells - 1) * (across ? Gap.X : Gap.Y);

    int InLine()
    {
        if (Count > 0)
            return Count;
        bool across = !Down;
        float room = (across ? Node.Rect!.Width : Node.Rect!.Height) - Edges(across);
        float gap = across ? Gap.X : Gap.Y;
        // The last cell needs no gap after it, so one is added to the room: 320 with cells of 100
        // and gaps of 10 holds three. The .01 keeps rounding errors from costing a cell, and the
        // result is never below 1, as callers divide by it.
        return Math.Max(1, (int)((room + gap + .01f) / Math.Max(1, (across ? Cell.X : Cell.Y) + gap)));
    }

    internal override void Arrange(bool across)
    {
        int children = CountChildren();
        int line = InLine();
        int lines = (children + line - 1) / line;
        float room = (across ? Node.Rect!.Width : Node.Rect!.Height) - Edges(across);
        // InLine may exceed the number of children, and empty cells must not count when the block
        // is aligned.
        float used = Length(across != Down ? Math.Min(line, children) : lines, across);
        float step = across ? Cell.X + Gap.X : Cell.Y + Gap.Y;
        float start = (across ? Padding.X : Padding.W) + (room - used) * (across ? Align.X : 1 - Align.Y);
        int index = 0;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            if (!Takes(Node.Children[i]))
                continue;
            // With three in a line, index 5 lands in column 2 of row 1, both counted from 0; with
            // Down set, in column 1 of row 2.
            Put(
                Node.Children[i],
                across,
                start + step * (across != Down ? index % line : index / line),
                across ? Cell.X : Cell.Y
            );
            index++;
        }
    }
}
