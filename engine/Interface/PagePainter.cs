using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>
/// Draws all canvases. Triangles of many widgets are kept together in few batches, and made anew only after a change.
/// </summary>
static class PagePainter
{
    const int MostCorners = ushort.MaxValue;
    const int LookBack = 24;

    static readonly List<Batch> batches = [];
    static readonly DisplayList[] looks = [new(), new()];
    static readonly Occluders covers = new();
    static int used;
    static float pixels;

    /// <summary>What is on the screen.</summary>
    static DisplayList Now { get; set; } = looks[0];

    /// <summary>Brings the batches up to date. The answer is whether they hide the whole world.</summary>
    public static bool Arrange(Surface surface)
    {
        var before = Now;
        Now = looks[0] == before ? looks[1] : looks[0];
        Now.Look();
        if (
            pixels != surface.PixelsPerUnit
            || !Same(CollectionsMarshal.AsSpan(before.Pieces), CollectionsMarshal.AsSpan(Now.Pieces))
        )
        {
            pixels = surface.PixelsPerUnit;
            Gather();
        }
        return covers.Wall >= 0;
    }

    static bool Same(ReadOnlySpan<DisplayItem> a, ReadOnlySpan<DisplayItem> b)
    {
        if (a.Length != b.Length)
            return false;
        for (int i = 0; i < a.Length; i++)
            if (!a[i].LooksLike(b[i]))
                return false;
        return true;
    }

    static void Gather()
    {
        used = 0;
        var screen = new Vector4(0, 0, Canvas.Screen.X, Canvas.Screen.Y);
        var pieces = CollectionsMarshal.AsSpan(Now.Pieces);
        covers.Find(pieces, screen);
        for (int i = Math.Max(covers.Wall, 0); i < pieces.Length; i++)
        {
            ref readonly var piece = ref pieces[i];
            if (piece.Opacity <= 0 || piece.Item is Graphic { Colour.A: <= 0 })
                continue;
            var seen = Boxes.Common(screen, piece.Clip);
            if (piece.Item is IDrawnOnPage clay)
            {
                Live(i, piece, clay.PageBounds, seen);
                continue;
            }
            if (piece.Item is not Graphic graphic)
            {
                Live(i, piece, screen, seen);
                continue;
            } // particles may fly anywhere
            if (graphic is IDrawnItself own)
            {
                Live(i, piece, own.BoundsAt(piece.Place), seen);
                continue;
            }
            var reach = new Vector2(graphic.Reach);
            if (!IsInSight(i, Boxes.Of(piece.Place, graphic.Rect.Low - reach, graphic.Rect.High + reach), seen))
                continue;
            Bake(graphic.Current(piece.Size), piece);
        }
    }

    static bool IsInSight(int index, in Vector4 box, in Vector4 seen) =>
        Boxes.Meet(box, seen) && !covers.Hide(index, Boxes.Common(box, seen));

    static void Live(int index, in DisplayItem piece, in Vector4 box, in Vector4 seen)
    {
        if (IsInSight(index, box, seen))
            Find(new(true, null, Blend.Normal, Look.Plain, piece.Clip), box, 0).Live.Add(index);
    }

    static void Bake(Mesh mesh, in DisplayItem piece)
    {
        if (mesh.Triangles.Count == 0)
            return;
        var box = Boxes.Of(piece.Place, new(mesh.Around.X, mesh.Around.Y), new(mesh.Around.Z, mesh.Around.W));
        var kind = new Kind(false, mesh.Texture, mesh.Blend, mesh.Look, piece.Clip);
        var corners = CollectionsMarshal.AsSpan(mesh.Corners);
        var triangles = CollectionsMarshal.AsSpan(mesh.Triangles);
        if (corners.Length <= MostCorners)
        {
            Find(kind, box, corners.Length).Add(corners, triangles, piece, mesh.Snaps ? pixels : 0);
            return;
        }
        // Too many for one batch: hand over whole triangles in portions, without shared corners.
        const int portion = 60000;
        var loose = new Corner[portion];
        var order = new int[portion];
        for (int i = 0; i < portion; i++)
            order[i] = i;
        for (int from = 0; from < triangles.Length; from += portion)
        {
            int count = Math.Min(portion, triangles.Length - from);
            for (int i = 0; i < count; i++)
                loose[i] = corners[triangles[from + i]];
            Find(kind, box, count).Add(loose.AsSpan(0, count), order.AsSpan(0, count), piece, 0);
        }
    }

    // A piece joins an earlier batch of its kind if nothing that was drawn since then lies under it.
    static Batch Find(in Kind kind, in Vector4 box, int corners)
    {
        for (int i = used - 1; i >= 0 && i >= used - LookBack; i--)
        {
            var batch = batches[i];
            if (batch.Kind == kind && batch.Count + corners <= MostCorners)
            {
                batch.Cover(box);
                return batch;
            }
            if (batch.Covers(box))
                break;
        }
        if (used == batches.Count)
            batches.Add(new());
        var fresh = batches[used++];
        fresh.Reset(kind);
        fresh.Cover(box);
        return fresh;
    }

    public static void Send(Surface surface)
    {
        var clip = Boxes.Everywhere;
        var front = new View(
            new(Canvas.Screen / 2, 0),
            Canvas.Screen.Y / 2,
            (int)Canvas.Screen.X,
            (int)Canvas.Screen.Y,
            0
        );
        for (int i = 0; i < used; i++)
        {
            var batch = batches[i];
            if (batch.Kind.Clip != clip)
            {
                clip = batch.Kind.Clip;
                surface.Clip(clip == Boxes.Everywhere ? null : clip);
            }
            if (!batch.Kind.IsLive)
            {
                batch.Send(surface);
                continue;
            }
            foreach (int index in batch.Live)
            {
                var piece = Now.Pieces[index];
                if (piece.Item is IDrawnItself own)
                    own.Draw(surface, piece.Place, piece.Opacity);
                else if (piece.Item is IDrawnOnPage clay)
                    clay.DrawOnPage(surface, piece.Opacity);
                else
                {
                    surface.Opacity = piece.Opacity;
                    ((Painter)piece.Item).Paint(surface, front);
                    surface.Opacity = 1;
                }
            }
        }
        if (clip != Boxes.Everywhere)
            surface.Clip(null);
    }
}

/// <summary>A graphic that sends its triangles itself at every picture, such as text from a shared atlas.</summary>
interface IDrawnItself
{
    Vector4 BoundsAt(in Matrix4x4 place);
    void Draw(Surface surface, in Matrix4x4 place, float opacity);
}
