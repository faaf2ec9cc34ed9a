using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>Where an image begins to fill when its Amount is below 1.</summary>
public enum Filled
{
    Left,
    Right,
    Below,
    Above,
    Clockwise,
    Anticlockwise,
}

/// <summary>
/// A sprite, or a plain colour without one. Sprites with borders keep them at their true size while the middle
/// stretches.
/// </summary>
public sealed class Image : Graphic, ISized
{
    [Stored]
    public Sprite? Sprite
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Redraw();
                Layouts.Changed(this);
            }
        }
    }

    /// <summary>The sprite is repeated at its own size.</summary>
    [Stored]
    public bool Tiled
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The whole sprite in its own proportions, in the middle of the rectangle.</summary>
    [Stored]
    public bool KeepAspect
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public Filled FilledFrom
    {
        get;
        set => Change(ref field, value);
    }

    [Stored]
    public float Amount
    {
        get;
        set => Change(ref field, Math.Clamp(value, 0, 1));
    } = 1;

    /// <summary>Without its colours, as what can't be used now is shown.</summary>
    [Stored]
    public bool Grey
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Adds its light to what lies beneath: for glows and rays, which would turn muddy on another colour.</summary>
    [Stored]
    public bool Shines
    {
        get;
        set => Change(ref field, value);
    }

    void Change<T>(ref T field, T value)
        where T : struct
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Redraw();
    }

    Sizes ISized.Sizes(bool across) => Sprite == null ? Sizes.None : new(0, across ? Sprite.Size.X : Sprite.Size.Y);

    protected override void Build(Mesh mesh)
    {
        mesh.Blend = Shines ? Blend.Add : Blend.Normal;
        Vector2 low = Rect.Low;
        Vector2 high = Rect.High;
        uint colour = Colour.Premultiplied;
        mesh.Texture = Sprite?.Texture;
        mesh.Snaps = true;
        if (Grey)
            mesh.Look = Look.Grey;
        if (KeepAspect && Sprite != null)
            (low, high) = Fitted(low, high, Sprite.Size);
        if (Amount <= 0 || low.X >= high.X || low.Y >= high.Y)
            return;
        if (Sprite == null)
            mesh.Box(low, high, default, colour);
        else if (Tiled)
            Repeat(mesh, Sprite, low, high, colour);
        else if (Sprite.Border == default)
            mesh.Box(low, high, Sprite.Part, colour);
        else
            Slices(mesh, Sprite, low, high, colour);
        if (Amount < 1)
            FillClipper.Apply(mesh, low, high, FilledFrom, Amount);
    }

    static (Vector2, Vector2) Fitted(Vector2 low, Vector2 high, Vector2 size)
    {
        var room = high - low;
        var half = size * MathF.Min(room.X / size.X, room.Y / size.Y) / 2;
        var middle = (low + high) / 2;
        return (middle - half, middle + half);
    }

    static void Slices(Mesh mesh, Sprite sprite, Vector2 low, Vector2 high, uint colour)
    {
        var border = sprite.Border;
        var room = high - low;
        // Too low a rectangle shrinks all borders alike, so that round ends stay round; too narrow a one squeezes them.
        float up = MathF.Min(1, room.Y / MathF.Max(1e-3f, border.Y + border.W));
        float across = MathF.Min(up, room.X / MathF.Max(1e-3f, border.X + border.Z));
        var part = sprite.Part;
        var texel = new Vector2(part.Z - part.X, part.W - part.Y) / sprite.Size;
        Span<float> x = [low.X, low.X + border.X * across, high.X - border.Z * across, high.X];
        Span<float> y = [low.Y, low.Y + border.Y * up, high.Y - border.W * up, high.Y];
        Span<float> u = [part.X, part.X + border.X * texel.X, part.Z - border.Z * texel.X, part.Z];
        Span<float> v = [part.W, part.W - border.Y * texel.Y, part.Y + border.W * texel.Y, part.Y];
        for (int row = 0; row < 3; row++)
        for (int column = 0; column < 3; column++)
            if (x[column + 1] > x[column] && y[row + 1] > y[row])
                mesh.Box(
                    new(x[column], y[row]),
                    new(x[column + 1], y[row + 1]),
                    new(u[column], v[row + 1], u[column + 1], v[row]),
                    colour
                );
    }

    static void Repeat(Mesh mesh, Sprite sprite, Vector2 low, Vector2 high, uint colour)
    {
        var part = sprite.Part;
        var step = Vector2.Max(sprite.Size, new((high - low).Length() / 100)); // never more than some thousand tiles
        for (float y = low.Y; y < high.Y; y += step.Y)
        for (float x = low.X; x < high.X; x += step.X)
        {
            var seen = Vector2.Min(Vector2.One, (high - new Vector2(x, y)) / step);
            mesh.Box(
                new(x, y),
                new Vector2(x, y) + seen * step,
                new(part.X, part.W + (part.Y - part.W) * seen.Y, part.X + (part.Z - part.X) * seen.X, part.W),
                colour
            );
        }
    }
}
