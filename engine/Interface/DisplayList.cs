/*
 * Walks the nodes below the canvases and lists what they show, with the opacity, clip and touch
 * setting that each piece inherits. Look opens a sheet for each root, Walk fills it, and a canvas
 * set apart opens another one through Join; at the end the sorted sheets are strung together in
 * Pieces. TopMost and PlaceOf read Pieces, so they answer for the last Look. Sheets are used again
 * from look to look, while clip numbers hold only within one.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>One thing on the screen, with all that its ancestors say about it.</summary>
struct DisplayItem
{
    public Component Item;
    public Matrix4x4 Place;
    public Vector2 Size;
    public float Opacity;
    public int Version;
    public Vector4 Clip;
    public bool TakesHits;

    /// <summary>
    /// Pieces that draw themselves have no version to compare, so they never count as alike.
    /// TakesHits is left out because it changes nothing visible.
    /// </summary>
    public readonly bool LooksLike(in DisplayItem other) =>
        Item is Graphic
        && ReferenceEquals(Item, other.Item)
        && Version == other.Version
        && Opacity == other.Opacity
        && Size == other.Size
        && Place == other.Place
        && Clip == other.Clip;
}

/// <summary>
/// Everything that the canvases show, from back to front. Looking anew each time costs a few microseconds and misses no
/// change.
/// </summary>
sealed class DisplayList
{
    /// <summary>
    /// Sheets are sorted whole, so the pieces of two never mix.
    /// </summary>
    sealed class Sheet
    {
        public int Order;
        public readonly List<DisplayItem> Pieces = [];
    }

    readonly List<Sheet> sheets = [];
    readonly List<Vector4> clips = [];
    readonly List<Sheet> sorted = [];
    int used;
    Sheet sheet = null!;

    public readonly List<DisplayItem> Pieces = [];

    public void Look()
    {
        // Comes before the walk, which copies places and sizes that depend on the screen's shape.
        Canvas.FitAll();
        used = 0;
        clips.Clear();
        sorted.Clear();
        Pieces.Clear();
        // Must be number 0: a new Inherited starts with that clip, and a canvas set apart goes
        // back to it.
        clips.Add(Boxes.Everywhere);
        foreach (var root in Canvas.Roots)
        {
            Open(root.Order);
            Walk(root.Node, new() { Opacity = 1, TakesHits = true });
        }
        foreach (var one in sorted)
            Pieces.AddRange(one.Pieces);
    }

    /// <summary>The top-most node that took touches at this point.</summary>
    public Node? TopMost(Vector2 point)
    {
        // Backwards, because the last piece lies in front.
        for (int i = Pieces.Count - 1; i >= 0; i--)
        {
            var piece = Pieces[i];
            if (!piece.TakesHits || !Boxes.Holds(piece.Clip, point) || piece.Item is not Graphic graphic)
                continue;
            // A place without an inverse, such as one scaled to 0, can't be hit.
            if (!Matrix4x4.Invert(piece.Place, out var back))
                continue;
            // The clip was tested in layout units, but IsHit wants the point in the node's own.
            var local = Vector4.Transform(new Vector4(point, 0, 1), back);
            if (graphic.IsHit(new(local.X, local.Y)) && Passes(graphic.Node, point))
                return graphic.Node;
        }
        return null;
    }

    /// <summary>Where the spot was. One whose node was not shown counts as if it had stood still.</summary>
    public Vector2 PlaceOf(in TouchedSpot spot)
    {
        foreach (var piece in Pieces)
            if (piece.Item is Graphic && piece.Item.Node == spot.Node)
                return spot.PositionAt(piece.Place);
        return spot.Position;
    }

    /// <summary>Units by which the spot has moved since.</summary>
    public float WayOf(in TouchedSpot spot) => Vector2.Distance(PlaceOf(spot), spot.Position);

    static bool Passes(Node node, Vector2 point)
    {
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is IHitFilter filter && node.Components[i].Running && !filter.Takes(point))
                return false;
        return true;
    }

    /// <summary>
    /// Returns the number of the overlap, so nested masks can only narrow: 0 to 100 with 50 to 200
    /// leaves 50 to 100.
    /// </summary>
    public int Clip(int inside, Vector4 box)
    {
        clips.Add(Boxes.Common(clips[inside], box));
        return clips.Count - 1;
    }

    void Add(Graphic graphic, in Inherited above) =>
        sheet.Pieces.Add(
            new()
            {
                Item = graphic,
                Place = graphic.Node.ToWorld,
                Size = graphic.Rect.Size,
                Opacity = above.Opacity,
                Version = graphic.Version,
                Clip = clips[above.Clip],
                TakesHits = above.TakesHits && graphic.TakesHits && !graphic.Node.Doomed,
            }
        );

    /// <summary>
    /// above is a copy: what a node's settings change reaches its own pieces and its children, but
    /// not its siblings.
    /// </summary>
    void Walk(Node node, Inherited above)
    {
        var before = sheet;
        var parts = node.Components;
        // All settings join before any piece is added, so their place among the components does
        // not matter to the graphics.
        for (int i = 0; i < parts.Count; i++)
            if (parts[i] is InheritedSetting { Running: true } holder)
                holder.Join(this, ref above);
        for (int i = 0; i < parts.Count; i++)
        {
            if (!parts[i].Running)
                continue;
            // Added before the children, which therefore lie above. Pieces that are no Graphic
            // leave TakesHits false and Place unset.
            if (parts[i] is Graphic graphic)
                Add(graphic, above);
            else if (parts[i] is Painter or IDrawnOnPage)
                sheet.Pieces.Add(
                    new()
                    {
                        Item = parts[i],
                        Opacity = above.Opacity,
                        Clip = clips[above.Clip],
                    }
                );
        }
        var children = node.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i].Active)
                Walk(children[i], above);
        // Join may have opened another sheet; the siblings must go on in the parent's.
        sheet = before;
    }

    // Equal orders stay as they were found.
    public void Open(int order)
    {
        if (used == sheets.Count)
            sheets.Add(new());
        sheet = sheets[used++];
        sheet.Order = order;
        // A sheet used before still holds the pieces of an earlier look.
        sheet.Pieces.Clear();
        int at = sorted.Count;
        // With orders 0, 2, 2 a new 1 steps over both 2s and lands at index 1.
        while (at > 0 && sorted[at - 1].Order > order)
            at--;
        sorted.Insert(at, sheet);
    }
}
