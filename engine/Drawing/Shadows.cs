using System.Numerics;
using Engine.Clay;
using Engine.Objects;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>The shadow of a ball at the node's place: for bullets, pickups and whatever else is small.</summary>
public sealed class SmallShadow : Component
{
    public float Radius = .14f;

    protected internal override void Enabled() => Shadows.Small.Add(this);

    protected internal override void Disabled() => Shadows.Small.Remove(this);
}

/// <summary>
/// Shadows of what moves: ellipses on the floor, drawn as the room's own picture, only darker. The darkest wins, so
/// that shadows that overlap stay one shadow.
/// </summary>
static class Shadows
{
    const int Most = 4000;

    /// <summary>Half a width that a shadow keeps: one of next to no width would be blurred right across the room.</summary>
    const float Thinnest = .02f;

    public static readonly List<SmallShadow> Small = [];
    static readonly ClayVertex[] corners = ScratchArray.Of<ClayVertex>(Most * 4);
    static VertexBuffer<ClayVertex>? buffer;
    static Shader? shade;
    static Matrix4x4 clip;
    static int count;

    public static void Begin(in View view)
    {
        count = 0;
        clip = view.Clip;
    }

    /// <summary>A ball that has been moved and stretched; x, y, z: its half axes.</summary>
    public static void Cast(Vector3 centre, Vector3 x, Vector3 y, Vector3 z)
    {
        if (count == Most)
            return;
        Vector2 o = Fall(centre);
        Vector2 a = Fall(x);
        Vector2 b = Fall(y);
        Vector2 c = Fall(z);
        // The two half axes (p, q) and (0, r) span the same ellipse as all three.
        float xx = a.X * a.X + b.X * b.X + c.X * c.X;
        float xy = a.X * a.Y + b.X * b.Y + c.X * c.Y;
        float yy = a.Y * a.Y + b.Y * b.Y + c.Y * c.Y;
        float p = MathF.Max(Thinnest, MathF.Sqrt(xx));
        float q = xy / p;
        float r = MathF.Max(Thinnest, MathF.Sqrt(MathF.Max(0, yy - q * q)));
        float blur = (.02f + MathF.Max(0, centre.Y) * .05f) / MathF.Min(p, r);
        float core = MathF.Max(0, 1 - blur) / (1 + blur); // the higher, the softer
        Vector2 u = new Vector2(p, q) * (1 + blur);
        Vector2 w = new Vector2(0, r) * (1 + blur);
        Corner(0, -1, -1);
        Corner(1, 1, -1);
        Corner(2, -1, 1);
        Corner(3, 1, 1);
        count++;

        void Corner(int k, float s, float t)
        {
            var at = o + u * s + w * t;
            corners[count * 4 + k] = new(Vector3.Transform(new(at.X, 0, at.Y), clip), new(s, t, 0), core * core, 0);
        }
    }

    static Vector2 Fall(Vector3 v) =>
        new(v.X - v.Y * (Light.Sun.X / Light.Sun.Y), v.Z - v.Y * (Light.Sun.Z / Light.Sun.Y));

    public static void Cast(Shape shape, ReadOnlySpan<Matrix4x4> bones)
    {
        foreach (ref readonly var ball in shape.Balls.AsSpan())
        {
            ref readonly var matrix = ref bones[ball.Bone];
            var radius = ball.Radius;
            Cast(
                Vector3.Transform(ball.Centre, matrix),
                new Vector3(matrix.M11, matrix.M12, matrix.M13) * radius.X,
                new Vector3(matrix.M21, matrix.M22, matrix.M23) * radius.Y,
                new Vector3(matrix.M31, matrix.M32, matrix.M33) * radius.Z
            );
        }
    }

    public static void CastSmall(int mask)
    {
        for (int i = 0; i < Small.Count; i++)
        {
            var shadow = Small[i];
            if ((mask >> shadow.Node.Layer & 1) != 0)
                Cast(
                    shadow.Node.Position,
                    new(shadow.Radius, 0, 0),
                    new(0, shadow.Radius, 0),
                    new(0, 0, shadow.Radius)
                );
        }
    }

    public static void Draw(Texture floor, Vector4 map)
    {
        if (count == 0)
            return;
        Prepare();
        Gpu.Depth(false, false);
        Gpu.Blend(Mix.Darkest);
        shade!.Use();
        shade.Set("picture", 0, floor);
        shade.Set("map", map);
        buffer!.Write(corners.AsSpan(0, count * 4));
        buffer.Draw(0, count * 6);
        Gpu.Blend(Mix.Replace);
    }

    /// <summary>Makes what the first shadows need.</summary>
    public static void Prepare()
    {
        if (shade != null)
            return;
        buffer = new(Most * 4, Most * 6, ClayVertex.Parts);
        var squares = new ushort[Most * 6];
        ReadOnlySpan<int> square = [0, 1, 2, 2, 1, 3];
        for (int i = 0; i < squares.Length; i++)
            squares[i] = (ushort)(i / 6 * 4 + square[i % 6]);
        buffer.Write(squares);
        shade = new(
            StageLight.Attributes
                + "out vec3 q; out vec2 share; void main(){ q=n.xyw; share=p.xy*.5+.5; gl_Position=vec4(p.xy,0,1); }",
            RoomPicture.Lookup
                + FormattableString.Invariant(
                    $$"""
                    in vec3 q; in vec2 share; out vec4 o;
                    void main(){
                      vec4 c=room(share); float m=(1.-smoothstep(q.z,1.,dot(q.xy,q.xy)))*max(c.a-.88,0.)*8.33;
                      o=vec4(c.rgb*mix(vec3(1),vec3({{Light.Shadow.X}},{{Light.Shadow.Y}},{{Light.Shadow.Z}}),m),1);
                    }
                    """
                )
        );
    }
}
