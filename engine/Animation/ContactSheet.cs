using System.Numerics;
using Engine.Clay;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Animation;

/// <summary>
/// A clip at a glance: a clay model in some moments of it, side by side. For whoever makes a clip or a creature.
/// </summary>
public static class ContactSheet
{
    static readonly Colour Ground = new(.66f, .74f, .56f);

    /// <summary>
    /// Saves one row for each clip, evenly spaced from its start to its end.
    /// size: of one picture, in pixels. heading: 180 looks at us.
    /// </summary>
    public static void Save(
        string model,
        string file,
        IReadOnlyList<Clip> clips,
        int moments = 8,
        int size = 160,
        float heading = 145
    )
    {
        int width = moments * size;
        var sheet = new byte[width * clips.Count * size * 4];
        for (int row = 0; row < clips.Count; row++)
        for (int i = 0; i < moments; i++)
            Place(
                Picture(model, clips[row], i / (moments - (clips[row].Loops ? 0f : 1f)), size, heading),
                sheet,
                size,
                width,
                i * size,
                row * size
            );
        Drawing.Picture.Save(file, sheet, width, clips.Count * size);
    }

    // Seen as in its rest pose, so that hops and squashes show.
    static byte[] Picture(string name, Clip clip, float share, int size, float heading)
    {
        var model = Model.Get(name);
        var low = model.Pieces.Aggregate(Vector3.Zero, (corner, piece) => Vector3.Min(corner, piece.Bounds.Low));
        var high = model.Pieces.Aggregate(Vector3.Zero, (corner, piece) => Vector3.Max(corner, piece.Bounds.High));
        var view = new View(new(0, high.Y * .55f, 0), Math.Max(high.Y, (high.X - low.X) * .8f) / 1.12f, size, size, 20);

        var holder = new Node("sheet") { LocalAngles = new(0, heading, 0) };
        try
        {
            var nodes = new Node[model.Bones.Count];
            model.MakeBones(holder, nodes);
            var player = nodes[AttachmentPoints.Root].Add<ClipPlayer>(clipPlayer => clipPlayer.Add(clip));
            player[clip.Name]!.Time = Math.Min(share, .9999f) * clip.Length;
            player.Play(clip.Name);
            var bones = new Matrix4x4[nodes.Length];
            Clay.Pose.Read(model, nodes, bones);
            var renderer = new ClayRenderer(view, 2);
            renderer.Add(model.Mesh(Detail.Battle), bones);
            return renderer.Render(true, Ground);
        }
        finally
        {
            holder.DestroyNow();
        }
    }

    static void Place(byte[] picture, byte[] sheet, int size, int width, int x, int y)
    {
        for (int row = 0; row < size; row++)
            picture.AsSpan(row * size * 4, size * 4).CopyTo(sheet.AsSpan(((y + row) * width + x) * 4));
    }
}
