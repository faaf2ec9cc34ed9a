using System.Numerics;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>A corner of a triangle. Uv: 0 to 1, v down from the upper edge. Colour: premultiplied bytes.</summary>
public readonly record struct Corner(Vector2 At, Vector2 Uv, uint Colour);

public enum Blend
{
    Normal,
    Add,
}

public enum Look
{
    Plain,
    Grey,
}

/// <summary>
/// Takes flat triangles in painter's order and draws them in few calls: neighbours with the same texture go out
/// together, also past others that they don't touch. For the interface its units are layout units, the origin is the
/// lower left corner, y goes up. For the world, place leads from a flat picture to the world.
/// </summary>
public sealed class Surface
{
    readonly Batches batches = new();
    Target target = Target.Window;
    Matrix4x4 toClip = Matrix4x4.Identity;
    Vector2 size = Vector2.One;
    Vector4? clip;

    /// <summary>Pixels of the window a layout unit takes.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>On top of the opacity of all that is drawn: that of the group around a picture on a page.</summary>
    internal float Opacity { get; set; } = 1;

    internal void Begin(Target onto, Vector2 units)
    {
        var ortho = Matrix4x4.CreateScale(2 / units.X, 2 / units.Y, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);
        Begin(onto, ortho, units, onto.Width / units.X);
    }

    internal void Begin(Target onto, in Matrix4x4 worldToClip, Vector2 units, float pixelsPerUnit)
    {
        target = onto;
        toClip = worldToClip;
        size = units;
        PixelsPerUnit = pixelsPerUnit;
        clip = null;
        SoftParts = 0;
        Veiled = false;
        batches.Clear();
    }

    /// <summary>Everything taken so far goes onto the target.</summary>
    internal void Flush() => batches.Draw(target);

    /// <summary>
    /// Only what lies within is drawn from now on: left, lower, right and upper edge in layout units; none: everything.
    /// </summary>
    public void Clip(Vector4? lowHigh) =>
        clip = lowHigh is { } c
            ? new(c.X / size.X * 2 - 1, c.Y / size.Y * 2 - 1, c.Z / size.X * 2 - 1, c.W / size.Y * 2 - 1)
            : null;

    public void Draw(
        Texture? texture,
        ReadOnlySpan<Corner> corners,
        ReadOnlySpan<ushort> triangles,
        in Matrix4x4 place,
        float opacity = 1,
        Blend blend = Blend.Normal,
        Look look = Look.Plain
    )
    {
        opacity *= Opacity;
        if (!Gpu.Ready || opacity <= 0 || triangles.IsEmpty)
            return;
        texture ??= Texture.White;
        opacity *= texture.Arrive();
        if (opacity <= 0)
            return;
        var to = Take(corners.Length, triangles);
        var matrix = place * toClip;
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        bool flip = texture.LowFirst;
        uint keep = blend == Blend.Add ? 0xffffffu : uint.MaxValue;
        uint share = Share(opacity);
        for (int i = 0; i < corners.Length; i++)
        {
            ref readonly var corner = ref corners[i];
            var at = new Vector3(
                corner.At.X * matrix.M11 + corner.At.Y * matrix.M21 + matrix.M41,
                corner.At.X * matrix.M12 + corner.At.Y * matrix.M22 + matrix.M42,
                corner.At.X * matrix.M13 + corner.At.Y * matrix.M23 + matrix.M43
            );
            var flat = new Vector2(at.X, at.Y);
            low = Vector2.Min(low, flat);
            high = Vector2.Max(high, flat);
            to[i] = new(at, flip ? new(corner.Uv.X, 1 - corner.Uv.Y) : corner.Uv, Fade(corner.Colour, share) & keep);
        }
        batches.Add(texture.Use(), look, clip, low, high);
    }

    /// <summary>
    /// How many soft parts there were since the last Begin, and whether the first one covers everything.
    /// </summary>
    internal int SoftParts { get; private set; }
    internal bool Veiled { get; private set; }

    /// <summary>Shows the soft picture of last time again, instead of making one of what lies beneath.</summary>
    internal bool KeepsVeil { get; set; }

    /// <summary>Makes a rectangle of what was drawn so far look soft, with a shade over it.</summary>
    public void Soften(Vector2 low, Vector2 high, float strength, Colour shade = default, float opacity = 1)
    {
        opacity *= Opacity;
        if (!Gpu.Ready || opacity <= 0 || strength <= 0)
            return;
        Flush();
        bool whole =
            opacity >= 1
            && strength >= 1
            && clip == null
            && low.X <= 0
            && low.Y <= 0
            && high.X >= size.X
            && high.Y >= size.Y;
        if (SoftParts++ == 0)
            Veiled = whole;
        if (whole && KeepsVeil && SoftParts == 1)
        {
            Blur.Show(target);
            return;
        }
        var soft = Blur.Of(target, strength, shade);
        if (whole)
        {
            Blur.Show(target);
            return;
        }
        Gpu.Begin();
        Vector2 from = low / size;
        Vector2 to = high / size;
        uint white = uint.MaxValue;
        Draw(
            soft.Texture,
            [
                new(low, new(from.X, 1 - from.Y), white),
                new(new(high.X, low.Y), new(to.X, 1 - from.Y), white),
                new(high, new(to.X, 1 - to.Y), white),
                new(new(low.X, high.Y), new(from.X, 1 - to.Y), white),
            ],
            [0, 1, 2, 0, 2, 3],
            Matrix4x4.Identity,
            opacity / Opacity * Math.Min(1, strength)
        );
        Flush(); // the texture serves the next one too
    }

    // ---- for those who place their corners themselves, in clip space

    /// <summary>Pixels from the middle to the upper edge.</summary>
    internal float HalfHeight => target.Height / 2f;
    internal ref readonly Matrix4x4 ToClip => ref toClip;

    /// <summary>Room for some corners; to be followed by Add. Clip space reaches from -1 to 1.</summary>
    internal Span<FlatVertex> Take(int corners, ReadOnlySpan<ushort> triangles)
    {
        if (!batches.Room(corners, triangles.Length))
            Flush();
        return batches.Take(corners, triangles.Length, triangles);
    }

    internal void Add(Texture texture, Vector2 low, Vector2 high) =>
        batches.Add(texture.Use(), Look.Plain, clip, low, high);

    internal uint Fade(uint colour) => Fade(colour, Share(Opacity));

    static uint Share(float opacity) => (uint)(Math.Clamp(opacity, 0, 1) * 256 + .5f);

    internal static uint Fade(uint colour, uint share) =>
        share == 256
            ? colour
            : (colour & 0xff00ff) * share >> 8 & 0xff00ff | (colour >> 8 & 0xff00ff) * share & 0xff00ff00;
}
