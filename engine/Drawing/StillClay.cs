using System.Numerics;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>
/// All still things of a room as few large meshes, in place. Tall ones come first, so that most of the floor beneath is
/// never shaded.
/// </summary>
sealed class StillClay
{
    /// <summary>Nothing lower than this casts a shadow that anyone sees.</summary>
    const float Flat = .1f;

    readonly record struct Thing(Still Still, Shape Shape, float Top);

    readonly record struct Part(VertexBuffer<ClayVertex> Buffer, int Count, int Tall);

    readonly List<Part> parts = [];
    readonly Lock counting = new();

    public Vector3 Low { get; private set; } = new(float.MaxValue);
    public Vector3 High { get; private set; } = new(float.MinValue);

    public StillClay(IEnumerable<Still> stills)
    {
        var things = stills
            .Select(s => (Still: s, s.Shape))
            .Select(t => new Thing(
                t.Still,
                t.Shape,
                Vector3.Transform(new(0, t.Shape.High.Y, 0), t.Still.Node.ToWorld).Y
            ))
            .OrderByDescending(t => t.Top)
            .ToArray();
        for (int from = 0, to; from < things.Length; from = to)
        {
            int points = 0;
            for (to = from; to < things.Length && points + things[to].Shape.Points.Length <= ushort.MaxValue; to++)
                points += things[to].Shape.Points.Length;
            Build(things[from..to], points);
        }
    }

    void Build(Thing[] things, int points)
    {
        var firsts = new (int Point, int Index)[things.Length];
        int indexCount = 0,
            pointCount = 0,
            tall = 0;
        for (int i = 0; i < things.Length; i++)
        {
            firsts[i] = (pointCount, indexCount);
            pointCount += things[i].Shape.Points.Length;
            indexCount += things[i].Shape.Triangles.Length;
            if (things[i].Top > Flat)
                tall = indexCount;
        }
        var vertices = new ClayVertex[points];
        var indices = new ushort[indexCount];
        Parallel.For(0, things.Length, i => Place(things[i], vertices, indices, firsts[i].Point, firsts[i].Index));
        parts.Add(new(new(vertices, indices, ClayVertex.Parts), indexCount, tall));
    }

    void Place(in Thing thing, ClayVertex[] vertices, ushort[] indices, int first, int at)
    {
        var world = thing.Still.Node.ToWorld;
        Matrix4x4.Invert(world, out var back);
        var upright = Matrix4x4.Transpose(back); // normals stay upright on stretched clay
        var colour = thing.Still.Colour;
        var tint = new Vector3(colour.R, colour.G, colour.B);
        Vector3 low = new(float.MaxValue),
            high = new(float.MinValue);
        var points = thing.Shape.Points;
        for (int i = 0; i < points.Length; i++)
        {
            ref readonly var p = ref points[i];
            var place = Vector3.Transform(p.At, world);
            low = Vector3.Min(low, place);
            high = Vector3.Max(high, place);
            vertices[first + i] = new(
                place,
                Vector3.Normalize(Vector3.TransformNormal(p.Normal, upright)),
                p.Glow,
                Bodies.Times(p.Colour, tint)
            );
        }
        var t = thing.Shape.Triangles;
        for (int i = 0; i < t.Length; i += 3)
        {
            int a = first + t[i],
                b = first + t[i + 2],
                c = first + t[i + 1]; // the world is left-handed, the card is not
            if (vertices[a].At.Y < -.05f && vertices[b].At.Y < -.05f && vertices[c].At.Y < -.05f)
                b = c = a; // under the floor: nothing to draw
            indices[at + i] = (ushort)a;
            indices[at + i + 1] = (ushort)b;
            indices[at + i + 2] = (ushort)c;
        }
        lock (counting)
        {
            Low = Vector3.Min(Low, low);
            High = Vector3.Max(High, high);
        }
    }

    /// <summary>tall: only what casts shadows.</summary>
    public void Draw(bool tall = false)
    {
        foreach (var p in parts)
            p.Buffer.Draw(0, tall ? p.Tall : p.Count);
    }

    public void Release()
    {
        foreach (var p in parts)
            p.Buffer.Release();
    }
}
