using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Platform;

namespace Engine.Drawing;

/// All still things of a room as few large meshes, in place. Tall ones come first, so that most of the floor beneath is never shaded.
sealed class StillClay
{
    const int Most = ushort.MaxValue;
    readonly List<(VertexBuffer<ClayVertex> Buffer, int Count)> parts = [];
    readonly List<ClayVertex> vertices = [];
    readonly List<ushort> indices = [];

    public Vector3 Low { get; private set; } = new(float.MaxValue);
    public Vector3 High { get; private set; } = new(float.MinValue);

    public StillClay(IEnumerable<Still> things)
    {
        foreach (var one in things.OrderByDescending(t => t.Shape.High.Y * t.Node.WorldScale.Y + t.Node.Position.Y)) Add(one);
        Finish();
    }

    void Add(Still one)
    {
        var shape = one.Shape;
        if (vertices.Count + shape.Points.Length > Most) Finish();
        var world = one.Node.ToWorld;
        Matrix4x4.Invert(world, out var back);
        var upright = Matrix4x4.Transpose(back); // normals stay upright on stretched clay
        var tint = new Vector3(one.Colour.R, one.Colour.G, one.Colour.B);
        int first = vertices.Count;
        foreach (ref readonly var p in shape.Points.AsSpan())
        {
            var at = Vector3.Transform(p.At, world);
            Low = Vector3.Min(Low, at); High = Vector3.Max(High, at);
            vertices.Add(new(at, Vector3.Normalize(Vector3.TransformNormal(p.Normal, upright)), p.Glow, Bodies.Times(p.Colour, tint)));
        }
        var t = shape.Triangles;
        for (int i = 0; i < t.Length; i += 3) indices.AddRange([(ushort)(first + t[i]), (ushort)(first + t[i + 2]), (ushort)(first + t[i + 1])]); // the world is left-handed, the card is not
    }

    void Finish()
    {
        if (vertices.Count == 0) return;
        parts.Add((new(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices), ClayVertex.Parts), indices.Count));
        vertices.Clear(); indices.Clear();
    }

    public void Draw() { foreach (var (buffer, count) in parts) buffer.Draw(0, count); }
    public void Release() { foreach (var (buffer, _) in parts) buffer.Release(); }
}
