using System.Numerics;
using Engine.Clay;

namespace Engine.Drawing;

/// <summary>The living particles of one layer.</summary>
public sealed class ParticleCloud
{
    const int Most = 4000;

    /// <summary>From this share of the picture's half height on, the empty parts of a particle are left out.</summary>
    const float Large = .1f;

    struct Particle
    {
        public Vector3 At;
        public Vector3 Speed;
        public float Age;
        public float Life;
        public float Size;
        public float Turn;
        public float Spin;
        public float Phase;
        public Vector4 Tint;
        public int Picture;
    }

    const uint FirstSeed = 0x9e3779b9;
    static uint seed = FirstSeed;
    static readonly ushort[] quads = Quads(Most);
    static readonly FlatVertex[] corners = new FlatVertex[Most * 4];
    Particle[] grains;
    int count;
    double time;
    float owed;
    double nextBurst;
    bool burstDone;

    internal ParticleCloud(ParticleLayer layer)
    {
        Layer = layer;
        // Enough for one round, so that play makes no garbage.
        grains = new Particle[Math.Min(Most, (int)(layer.Burst.To + layer.Rate * layer.Life.To) + 4)];
        Reset();
    }

    public ParticleLayer Layer { get; }
    public int Count => count;

    /// <summary>The largest number a burst may bring; can be changed at any time.</summary>
    public int MostPerBurst { get; set; } = int.MaxValue;
    internal bool Emitting { get; private set; }
    internal bool Ended => !Emitting && count == 0;

    internal void Reset()
    {
        time = owed = 0;
        nextBurst = Layer.Delay;
        burstDone = false;
        Emitting = Layer.TryStart();
    }

    internal void Clear() => count = 0;

    /// <summary>
    /// place: from the emitter to the world. Loose particles live in the world, the others in the emitter's space.
    /// </summary>
    internal void Advance(float delta, in Matrix4x4 place, Body? body)
    {
        for (int i = count - 1; i >= 0; i--)
            if (!Move(ref grains[i], delta))
                grains[i] = grains[--count];
        if (!Emitting)
            return;
        time += delta;
        if (Layer.Burst != default && !burstDone && time >= nextBurst)
        {
            int wanted = Math.Min(MostPerBurst, (int)(Layer.Burst.Pick(Random()) + .5f));
            for (int i = 0; i < wanted; i++)
                Make(place, body, 0);
            if (Layer.Every > 0)
                nextBurst += Layer.Every;
            else
                burstDone = true;
        }
        bool open = time >= Layer.Delay && (Layer.Loops || time < Layer.Delay + Layer.Seconds);
        if (Layer.Rate > 0 && open)
        {
            owed = Math.Min(owed + Layer.Rate * delta, Most);
            for (; owed >= 1; owed--)
                Make(place, body, delta * Random());
        }
        if (
            !Layer.Loops
            && time >= Layer.Delay + Layer.Seconds
            && (burstDone || Layer.Burst == default || Layer.Every > 0)
        )
            Emitting = false;
    }

    bool Move(ref Particle particle, float delta)
    {
        particle.Age += delta;
        if (particle.Age >= particle.Life)
            return false;
        particle.Speed.Y -= Layer.Gravity * delta;
        particle.Speed *= 1 / (1 + Layer.Drag * delta);
        particle.At += particle.Speed * delta;
        if (Layer.Sway != 0)
            particle.At.X += MathF.Sin(particle.Phase + particle.Age * 5) * Layer.Sway * delta;
        particle.Turn += particle.Spin * delta;
        if (Layer.Bounce >= 0 && particle.At.Y < particle.Size * .3f && particle.Speed.Y < 0)
        {
            particle.At.Y = particle.Size * .3f;
            particle.Speed = particle.Speed.Y < -.6f ? particle.Speed * new Vector3(.6f, -Layer.Bounce, .6f) : default;
            particle.Spin *= .5f;
        }
        return true;
    }

    void Make(in Matrix4x4 place, Body? body, float age)
    {
        if (count == Most)
            return;
        if (count == grains.Length)
            Array.Resize(ref grains, count * 2);
        var (at, way) = Start(body);
        bool inWorld = Layer.Shape == Source.Body && body != null;
        if (!inWorld)
            at += Layer.Offset;
        if (Layer.Loose && !inWorld)
        {
            at = Vector3.Transform(at, place);
            way = Vector3.TransformNormal(way, place);
        }
        else if (!Layer.Loose && inWorld && Matrix4x4.Invert(place, out var back))
        {
            at = Vector3.Transform(at, back);
            way = Vector3.TransformNormal(way, back);
        }
        float life = Layer.Life.Pick(Random());
        var particle = new Particle
        {
            At = at,
            Speed = way * Layer.Speed.Pick(Random()) + new Vector3(0, Layer.Rise.Pick(Random()), 0),
            Life = Math.Max(life, .001f),
            Size = Layer.Size.Pick(Random()),
            Turn = Layer.Turn.Pick(Random()) * MathF.PI / 180,
            Spin = Layer.Spin.Pick(Random()) * MathF.PI / 180,
            Phase = Random() * 6.28f,
            Tint = Layer.Mix.Length == 0 ? Vector4.One : Layer.Mix[(int)(Random() * .999f * Layer.Mix.Length)],
            Picture = (int)(Random() * .999f * Layer.Pictures.Length),
        };
        if (age == 0 || Move(ref particle, age))
            grains[count++] = particle;
    }

    (Vector3 At, Vector3 Way) Start(Body? body)
    {
        var (sin, cos) = MathF.SinCos(Random() * MathF.Tau);
        float far = Layer.Radius * (Layer.Inner + (1 - Layer.Inner) * MathF.Sqrt(Random()));
        switch (Layer.Shape)
        {
            case Source.Circle:
                return (new(sin * far, 0, cos * far), new(sin, 0, cos));
            case Source.Ball:
                float y = Random() * 2 - 1;
                float flat = MathF.Sqrt(1 - y * y);
                var way = new Vector3(sin * flat, y, cos * flat);
                return (way * far, way);
            case Source.Cone: // forward, as wide as the angle
                float open = MathF.Sqrt(Random()) * Layer.Angle * MathF.PI / 360;
                return (
                    new(sin * far * .5f, cos * far * .5f, 0),
                    new(sin * MathF.Sin(open), cos * MathF.Sin(open), MathF.Cos(open))
                );
            case Source.Box:
                return ((new Vector3(Random(), Random(), Random()) - new Vector3(.5f)) * Layer.Box, Vector3.UnitY);
            case Source.Line:
                return (new(0, 0, Random() * Layer.Box.Z), new(sin, cos, 0));
            case Source.Body when body?.HasMesh == true:
                return OnSkin(body);
            case Source.Body:
                return (new(sin * .4f, .2f + Random() * .8f, cos * .4f), new(sin, 0, cos));
            default:
                return (default, new(sin, 0, cos));
        }
    }

    // A point of the body's mesh as it is bent now, and the way outward.
    static (Vector3, Vector3) OnSkin(Body body)
    {
        var points = body.Clay.Mesh(Detail.Battle).Points;
        if (points.Length == 0 || !body.Pose())
            return (body.Node.Position, Vector3.UnitY);
        var (at, way) = Engine.Clay.Pose.Move(points[(int)(Random() * points.Length)], body.Bones);
        way = Vector3.Normalize(way);
        return body.Node.OnPage ? (Particles.FromPage(at), new(way.X, 0, way.Y)) : (at, way);
    }

    internal void Paint(Surface surface, in Matrix4x4 toClip, Vector3 right, Vector3 up, float scale, Vector4 colour)
    {
        if (count > 0)
            Paint(
                surface,
                toClip,
                Layer.Flat ? Vector3.UnitX : right,
                Layer.Flat ? Vector3.UnitZ : up,
                scale,
                colour,
                false
            );
    }

    internal void PaintShadows(Surface surface, in Matrix4x4 toClip, float scale, float opacity)
    {
        if (count > 0)
            Paint(surface, toClip, Vector3.UnitX, Vector3.UnitZ, scale, new(0, 0, .1f, .35f * opacity), true);
    }

    void Paint(
        Surface surface,
        in Matrix4x4 toClip,
        Vector3 right,
        Vector3 up,
        float scale,
        Vector4 colour,
        bool shadow
    )
    {
        if (Layer.Pictures is [] or [[{ Sprite.Texture.IsAtHand: false }, ..], ..])
            return;
        var dot = EffectPictures.Turned("glow")[0];
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        Vector3 x = Vector3.TransformNormal(right, toClip) * scale;
        Vector3 y = Vector3.TransformNormal(up, toClip) * scale;
        int made = 0;
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref grains[i];
            float share = particle.Age / particle.Life;
            float half = particle.Size * Ramp.At(Layer.Sizes, share) / 2;
            float tall = half;
            float turn = 0;
            var c = shadow
                ? colour * new Vector4(1, 1, 1, Ramp.At(Layer.Colours, share).W)
                : colour * particle.Tint * Ramp.At(Layer.Colours, share);
            if (half <= 0 || c.W <= 0)
                continue;
            var picture = shadow ? dot : Facing(Layer.Pictures[particle.Picture], particle.Turn, out turn);
            var (sin, cos) = MathF.SinCos(turn);
            tall *= picture.Shape;
            if (Layer.Stretch != 0 && !shadow)
                (sin, cos, tall) = Along(particle.Speed, right, up, half);
            var at = Vector3.Transform(shadow ? Fallen(particle.At) : particle.At, toClip);
            Vector3 a = (x * cos + y * sin) * half;
            Vector3 b = (y * cos - x * sin) * tall;
            var reach = Vector3.Abs(a) + Vector3.Abs(b);
            if (at.X + reach.X < -1 || at.X - reach.X > 1 || at.Y + reach.Y < -1 || at.Y - reach.Y > 1)
                continue;
            low = Vector2.Min(low, new(at.X - reach.X, at.Y - reach.Y));
            high = Vector2.Max(high, new(at.X + reach.X, at.Y + reach.Y));
            picture = picture.For(reach.Y * surface.HalfHeight);
            var rects = reach.Y > Large ? picture.Strips : picture.Whole;
            if (made + rects.Length > Most)
                break;
            uint packed = Pack(c, Layer.Additive && !shadow);
            foreach (var rect in rects)
                Quad(corners.AsSpan(made++ * 4, 4), at, a, b, picture.Sprite.Part, rect, packed);
        }
        if (made == 0)
            return;
        corners.AsSpan(0, made * 4).CopyTo(surface.Take(made * 4, quads.AsSpan(0, made * 6)));
        surface.Add(shadow ? dot.Sprite.Texture : Layer.Pictures[0][0].Sprite.Texture, low, high);
    }

    static void Quad(Span<FlatVertex> to, Vector3 at, Vector3 a, Vector3 b, Vector4 part, Vector4 rect, uint colour)
    {
        Vector3 left = at + a * rect.X;
        Vector3 right = at + a * rect.Z;
        Vector3 low = b * rect.Y;
        Vector3 high = b * rect.W;
        float u = part.X + (part.Z - part.X) * (rect.X + 1) / 2;
        float u2 = part.X + (part.Z - part.X) * (rect.Z + 1) / 2;
        float v = part.W + (part.Y - part.W) * (rect.Y + 1) / 2;
        float v2 = part.W + (part.Y - part.W) * (rect.W + 1) / 2;
        to[0] = new(left + low, new(u, v), colour);
        to[1] = new(right + low, new(u2, v), colour);
        to[2] = new(right + high, new(u2, v2), colour);
        to[3] = new(left + high, new(u, v2), colour);
    }

    // Where its shadow lies.
    static Vector3 Fallen(Vector3 at) => (at - Light.Sun * (at.Y / Light.Sun.Y)) with { Y = .02f };

    // The nearest of the headings it was lit in; only the rest is turned.
    static TrimmedSprite Facing(TrimmedSprite[] headings, float turn, out float rest)
    {
        float step = MathF.Tau / headings.Length;
        float whole = MathF.Round(turn / step);
        rest =
            headings.Length == 1 ? turn
            : headings[0].Tumbles ? 0
            : turn - whole * step;
        int i = (int)whole % headings.Length;
        return headings[i < 0 ? i + headings.Length : i];
    }

    // Its upper edge points the way it flies, and it is the longer the faster it is.
    (float, float, float) Along(Vector3 speed, Vector3 right, Vector3 up, float half)
    {
        Vector2 way = new(Vector3.Dot(speed, right), Vector3.Dot(speed, up));
        float fast = way.Length();
        return fast < 1e-4f ? (0, 1, half) : (-way.X / fast, way.Y / fast, half * (1 + fast * Layer.Stretch));
    }

    static uint Pack(Vector4 colour, bool additive)
    {
        colour = Vector4.Clamp(colour, Vector4.Zero, Vector4.One);
        float a = colour.W * 255;
        return (uint)(colour.X * a + .5f)
            | (uint)(colour.Y * a + .5f) << 8
            | (uint)(colour.Z * a + .5f) << 16
            | (additive ? 0 : (uint)(a + .5f) << 24);
    }

    /// <summary>Equal games look alike, whatever was drawn before.</summary>
    internal static void Reseed() => seed = FirstSeed;

    // Drawing rolls its own dice, so that it never changes the course of a run.
    static float Random()
    {
        seed ^= seed << 13;
        seed ^= seed >> 17;
        seed ^= seed << 5;
        return (seed >> 8) / 16777216f;
    }

    static ushort[] Quads(int most)
    {
        var all = new ushort[most * 6];
        for (int i = 0; i < most; i++)
        for (int k = 0; k < 6; k++)
            all[i * 6 + k] = (ushort)(i * 4 + "012023"[k] - '0');
        return all;
    }
}
