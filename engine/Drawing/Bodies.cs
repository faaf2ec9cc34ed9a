using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>
/// Draws all bodies in one batch: posed here, without the triangles that face away, and with edges that fade instead of
/// stepping.
/// </summary>
static class Bodies
{
    const int MostPoints = ushort.MaxValue;
    const int MostIndices = 400000;
    const float OutlineDepth = .6f; // an outline lies behind its body, so that only what surrounds the whole is seen
    const float EdgeWidth = 1.25f;

    /// <summary>
    /// World units by which bodies lean towards the eye: who stands close to a wall reaches a little into it, and would
    /// lose half of its face there.
    /// </summary>
    const float Lean = .35f;
    const float EdgeLift = .03f; // an edge lies a little nearer than its body, or slopes beside it would swallow it

    public static readonly List<Body> All = [];

    /// <summary>Counts them all: each question has the clay of that body made. Any would ask only the first.</summary>
    internal static bool LackClay => All.Count(static body => !body.Node.OnPage && !body.HasMesh) > 0;

    /// <summary>Makes sure that the clay is part of the picture.</summary>
    internal static void Join() { }

    static Bodies()
    {
        Picture.Ground = static (view, mask) => DrawGround(view, mask);
        Picture.Bodies = static (view, _) => Draw(view);
    }

    static readonly ClayVertex[] points = ScratchArray.Of<ClayVertex>(MostPoints);
    static readonly ushort[] solid = ScratchArray.Of<ushort>(MostIndices);
    static readonly ushort[] soft = ScratchArray.Of<ushort>(MostIndices);
    static readonly ushort[] ghosts = ScratchArray.Of<ushort>(MostIndices / 4);
    static readonly bool[] front = new bool[MostIndices / 3 + 1];
    static readonly ushort[] outside = ScratchArray.Of<ushort>(MostPoints);
    static readonly float[] near = new float[MostIndices / 12];
    static readonly Body[] shown = new Body[1024];
    static VertexBuffer<ClayVertex>? buffer;
    static Texture? plainFloor;
    static int pointCount;
    static int solidCount;
    static int softCount;
    static int ghostCount;
    static int shownCount;

    /// <summary>The room, and on its floor the shadows of all that moves.</summary>
    public static void DrawGround(in View view, int mask = -1)
    {
        if (StillRoom.Picture is { } room)
            room.Draw(view, Target.Current);
        else
            Gpu.Clear(new(.74f, .81f, .55f, 1));
        Shadows.Begin(view);
        Gather(view, mask);
        for (int i = 0; i < shownCount; i++)
            if (shown[i].CastsShadow && shown[i].Opacity > .5f)
                Shadows.Cast(shown[i].Clay.Mesh(Detail.Battle), shown[i].Bones);
        Shadows.CastSmall(mask);
        if (StillRoom.Picture is { } floor)
            Shadows.Draw(floor.Texture, floor.Map(view));
        else
            Shadows.Draw(plainFloor ??= Texture.Of(1, 1, [189, 207, 140, 255], false), default);
        Gpu.Flush();
    }

    static void Gather(in View view, int mask)
    {
        shownCount = 0;
        for (int i = 0; i < All.Count && shownCount < shown.Length; i++)
        {
            var body = All[i];
            if ((mask >> body.Node.Layer & 1) == 0 || body.Opacity <= 0 || body.Node.OnPage)
                continue;
            if (!body.HasMesh || !body.Pose())
                continue;
            var shape = body.Clay.Mesh(Detail.Battle);
            var at = Vector3.Transform((shape.Low + shape.High) / 2, body.Bones[AttachmentPoints.Root]) - view.Centre;
            float size = body.Bones[AttachmentPoints.Root].GetDeterminant();
            float reach = (shape.High - shape.Low).Length() * MathF.Cbrt(MathF.Abs(size)) * .8f + .5f;
            if (
                MathF.Abs(at.X) < view.HalfWidth + reach
                && MathF.Abs(Vector3.Dot(at, view.Up)) < view.HalfHeight + reach
            )
                shown[shownCount++] = body;
        }
    }

    /// <summary>The bodies that DrawGround found.</summary>
    public static void Draw(in View view)
    {
        Begin();
        for (int i = 0; i < shownCount; i++)
        {
            var body = shown[i];
            var shape = body.Clay.Mesh(Detail.Battle);
            if (!Fits(shape))
            {
                Send(view, Light.Sun);
                Begin();
            }
            Add(body, shape, view, view.Clip, StillRoom.SunAt(body.Node.Position));
        }
        Send(view, Light.Sun);
        Array.Clear(shown, 0, shownCount);
    }

    /// <summary>Makes what the first bodies need.</summary>
    public static void Prepare()
    {
        if (buffer != null)
            return;
        buffer = new(MostPoints, MostIndices, ClayVertex.Parts);
        StageLight.Clay.Use();
        StageLight.Edge.Use();
    }

    internal static void Begin() => pointCount = solidCount = softCount = ghostCount = 0;

    static bool Fits(Shape shape) =>
        pointCount + shape.Points.Length * 3 < MostPoints
        && Math.Max(solidCount, softCount) + shape.Triangles.Length * 4 < MostIndices / 2
        && ghostCount + shape.Triangles.Length < ghosts.Length;

    /// <summary>large: drawn larger than shown, so that it needs no soft edges, and faded as a whole later.</summary>
    internal static void Add(Body body, Shape shape, in View view, Matrix4x4 clip, float sun, bool large = false)
    {
        int first = pointCount;
        var bones = body.Bones;
        Span<Matrix4x4> flat = stackalloc Matrix4x4[bones.Length];
        if (body.Order >= Body.Above)
            clip.M43 -= .4f;
        else if (!large)
            clip.M43 -= Lean / View.Reach;
        for (int i = 0; i < bones.Length; i++)
            flat[i] = bones[i] * clip;
        Bend(shape, bones, flat, sun, points.AsSpan(first, shape.Points.Length));
        pointCount += shape.Points.Length;
        if (!body.Plain)
            Paint(body, view.Eye, points.AsSpan(first, shape.Points.Length));
        if (body.Opacity < 1 && !large)
        {
            AddGhost(shape, first, body.Opacity);
            return;
        }
        Face(shape, first, solid, ref solidCount);
        if (!large)
            AddEdges(shape, first, view, body);
    }

    static void Bend(
        Shape shape,
        ReadOnlySpan<Matrix4x4> bones,
        ReadOnlySpan<Matrix4x4> flat,
        float sun,
        Span<ClayVertex> to
    )
    {
        var from = shape.Points.AsSpan();
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly var point = ref from[i];
            Vector3 at = Vector3.Transform(point.At, flat[point.First]);
            Vector3 normal = Vector3.TransformNormal(point.Normal, bones[point.First]);
            if (point.Share < .999f)
            {
                at = Vector3.Lerp(Vector3.Transform(point.At, flat[point.Second]), at, point.Share);
                normal = Vector3.Lerp(Vector3.TransformNormal(point.Normal, bones[point.Second]), normal, point.Share);
            }
            to[i] = new(at, normal, MathF.Max(sun, point.Glow), point.Colour);
        }
    }

    /// <summary>Tint, flash and rim: only bodies that have one pay for it.</summary>
    static void Paint(Body body, Vector3 eye, Span<ClayVertex> points)
    {
        Vector3 tint = new(body.Colour.R, body.Colour.G, body.Colour.B);
        Vector3 rim = new(body.Rim.R, body.Rim.G, body.Rim.B);
        float flash = Math.Clamp(body.Flash, 0, 1);
        float power = body.RimPower;
        foreach (ref var vertex in points)
        {
            var c = Unpack(vertex.Colour) * tint;
            if (power > 0)
            {
                float edge = 1 - MathF.Max(0, Vector3.Dot(Vector3.Normalize(vertex.Normal), eye));
                float share = Math.Clamp(power * (.12f + .95f * edge), 0, 1);
                c = Vector3.Lerp(c, rim, share);
                vertex.Sun = MathF.Max(vertex.Sun, 1 + share * .8f);
            }
            if (flash > 0)
            {
                c = Vector3.Lerp(c, Vector3.One, flash);
                vertex.Sun = MathF.Max(vertex.Sun, 1 + flash);
            }
            vertex.Colour = Pack(c) | vertex.Colour & 0xff000000;
        }
    }

    /// <summary>Keeps the triangles that face the camera.</summary>
    static void Face(Shape shape, int first, ushort[] list, ref int count)
    {
        var t = shape.Triangles.AsSpan();
        var v = points.AsSpan(first, shape.Points.Length);
        var to = list.AsSpan(count, t.Length + 3);
        int at = 0;
        for (int i = 0, f = 0; i + 2 < t.Length; i += 3, f++)
        {
            ushort a = t[i];
            ushort b = t[i + 1];
            ushort c = t[i + 2];
            Vector3 o = v[a].At;
            Vector3 point = v[b].At;
            Vector3 position = v[c].At;
            bool seen = front[f] = (point.X - o.X) * (position.Y - o.Y) < (position.X - o.X) * (point.Y - o.Y);
            to[at] = (ushort)(first + a);
            to[at + 1] = (ushort)(first + b);
            to[at + 2] = (ushort)(first + c);
            if (seen)
                at += 3; // always written, kept only if it faces us
        }
        count += at;
    }

    static void AddEdges(Shape shape, int first, in View view, Body body)
    {
        outside.AsSpan(first, shape.Points.Length).Clear();
        bool line = body.OutlineWidth > 0;
        int faces = shape.Triangles.Length / 3;
        front[faces] = false; // what lies beyond an open border
        uint colour = body.Outline.Packed;
        foreach (ref readonly var edge in shape.Edges.AsSpan())
        {
            bool open = edge.Right == Shape.None;
            if (front[edge.Left] == front[open ? faces : edge.Right])
                continue;
            if (Short(points[first + edge.A].At - points[first + edge.B].At, view))
                continue;
            if (open)
            {
                AddBorder((ushort)(first + edge.A), (ushort)(first + edge.B), view);
                continue;
            }
            if (line)
            {
                // A band of the line's colour, and beyond it the edge that fades.
                ushort a = Beyond(first, edge.A, view, body.OutlineWidth, colour, 2);
                ushort b = Beyond(first, edge.B, view, body.OutlineWidth, colour, 2);
                Square((ushort)(a - 1), (ushort)(b - 1), b, a);
                Square(a, b, (ushort)(b + 1), (ushort)(a + 1));
                continue;
            }
            Square(
                (ushort)(first + edge.A),
                (ushort)(first + edge.B),
                Beyond(first, edge.B, view, EdgeWidth, points[first + edge.B].Colour & 0xffffff, 1),
                Beyond(first, edge.A, view, EdgeWidth, points[first + edge.A].Colour & 0xffffff, 1)
            );
        }
    }

    /// <summary>Less than half a pixel long: nobody sees its steps.</summary>
    static bool Short(Vector3 way, in View view) => MathF.Abs(way.X) * view.Width + MathF.Abs(way.Y) * view.Height < 1;

    static void Square(ushort a, ushort b, ushort c, ushort d)
    {
        var q = soft.AsSpan(softCount, 6);
        q[0] = q[3] = a;
        q[1] = b;
        q[2] = q[4] = c;
        q[5] = d;
        softCount += 6;
    }

    /// <summary>
    /// Where a lump ends on other clay, its colour fades into what lies there. The clay is on the right of the way from
    /// a to b.
    /// </summary>
    static void AddBorder(ushort a, ushort b, in View view)
    {
        ClayVertex start = points[a];
        ClayVertex end = points[b];
        var along = new Vector2((end.At.X - start.At.X) * view.Width, (end.At.Y - start.At.Y) * view.Height);
        float length = along.Length();
        if (length < .01f)
            return;
        var away = new Vector3(-along.Y / view.Width, along.X / view.Height, 0) * (2 * EdgeWidth / length);
        var lift = new Vector3(0, 0, EdgeLift / View.Reach);
        ushort first = (ushort)pointCount;
        points[pointCount++] = start with { At = start.At - lift };
        points[pointCount++] = end with { At = end.At - lift };
        points[pointCount++] = end with { At = end.At + away - lift, Colour = end.Colour & 0xffffff };
        points[pointCount++] = start with { At = start.At + away - lift, Colour = start.Colour & 0xffffff };
        Square(first, (ushort)(first + 1), (ushort)(first + 2), (ushort)(first + 3));
    }

    /// <summary>
    /// The same point some pixels further out. For an outline, the points before and after it are its inner end and its
    /// clear rim.
    /// </summary>
    static ushort Beyond(int first, int i, in View view, float pixels, uint colour, int kind)
    {
        if (outside[first + i] != 0)
            return outside[first + i];
        var vertex = points[first + i];
        var n = new Vector2(vertex.Normal.X, Vector3.Dot(vertex.Normal, view.Up));
        n *= 2 / MathF.Max(.01f, n.Length());
        var step = new Vector3(n.X / view.Width, n.Y / view.Height, 0);
        if (kind == 2)
        {
            vertex.At += new Vector3(0, 0, OutlineDepth / View.Reach);
            vertex.Sun = 2;
            vertex.Colour = colour;
            points[pointCount++] = vertex;
            points[pointCount++] = vertex with { At = vertex.At + step * pixels };
            points[pointCount++] = vertex with
            {
                At = vertex.At + step * (pixels + EdgeWidth),
                Colour = colour & 0xffffff,
            };
            return outside[first + i] = (ushort)(pointCount - 2);
        }
        vertex.At -= new Vector3(0, 0, EdgeLift / View.Reach);
        points[pointCount] = vertex with { At = vertex.At + step * pixels, Colour = colour };
        return outside[first + i] = (ushort)pointCount++;
    }

    /// <summary>
    /// Half clear bodies: their nearest triangles come first and keep out the rest, so that no limb shows through
    /// another.
    /// </summary>
    static void AddGhost(Shape shape, int first, float opacity)
    {
        uint alpha = (uint)(Math.Clamp(opacity, 0, 1) * 255) << 24;
        foreach (ref var vertex in points.AsSpan(first, shape.Points.Length))
            vertex.Colour = vertex.Colour & 0xffffff | alpha;
        int from = ghostCount;
        Face(shape, first, ghosts, ref ghostCount);
        var triangles = MemoryMarshal.Cast<ushort, Triangle>(ghosts.AsSpan(from, ghostCount - from));
        for (int i = 0; i < triangles.Length; i++)
            near[i] = points[triangles[i].A].At.Z + points[triangles[i].B].At.Z + points[triangles[i].C].At.Z;
        near.AsSpan(0, triangles.Length).Sort(triangles);
    }

    /// <summary>Draws what was added: solid bodies, their edges, and those one can see through.</summary>
    internal static void Send(in View view, Vector3 sun)
    {
        if (pointCount == 0 || !Gpu.Ready)
            return;
        Prepare();
        buffer!.Write(points.AsSpan(0, pointCount));
        buffer.Write(solid.AsSpan(0, solidCount));
        buffer.Write(soft.AsSpan(0, softCount), solidCount);
        buffer.Write(ghosts.AsSpan(0, ghostCount), solidCount + softCount);
        Gpu.Begin();
        Gpu.Depth(test: true, write: true);
        StageLight.Clay.Use();
        StageLight.Aim(StageLight.Clay, view.Eye, sun);
        buffer.Draw(0, solidCount);
        Gpu.Flush();
        Gpu.Blend(Mix.Plain);
        Gpu.Depth(test: true, write: false);
        StageLight.Edge.Use();
        StageLight.Aim(StageLight.Edge, view.Eye, sun);
        buffer.Draw(solidCount, softCount);
        if (ghostCount == 0)
            return;
        Gpu.Depth(test: true, write: true);
        StageLight.Clay.Use();
        buffer.Draw(solidCount + softCount, ghostCount);
    }

    static Vector3 Unpack(uint c) => new Vector3(c & 255, c >> 8 & 255, c >> 16 & 255) / 255;

    static uint Pack(Vector3 c)
    {
        c = Vector3.Clamp(c, Vector3.Zero, Vector3.One) * 255;
        return (uint)c.X | (uint)c.Y << 8 | (uint)c.Z << 16;
    }

    readonly record struct Triangle(ushort A, ushort B, ushort C);
}
