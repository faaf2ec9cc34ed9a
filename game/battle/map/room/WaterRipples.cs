using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// Ripples on all water of a room. They drift as far as the material's offset is shifted, and end at the edge of the water.
/// </summary>
public sealed class WaterRipples : Painter
{
    const float Height = .03f;

    /// <summary>Cells after which the pattern repeats, each way.</summary>
    const float Period = 4;

    /// <summary>Place and width of each ripple, in cells.</summary>
    static readonly Vector3[] pattern =
    [
        new(.7f, .5f, .7f),
        new(2.2f, .3f, .5f),
        new(3.3f, .8f, .8f),
        new(1.4f, 1.3f, .5f),
        new(.7f, 2, .8f),
        new(2.4f, 1.6f, .75f),
        new(3.4f, 2, .5f),
        new(1.9f, 2.5f, .8f),
        new(.7f, 3.1f, .5f),
        new(3.1f, 2.9f, .8f),
        new(1.7f, 3.5f, .6f),
        new(3.5f, 3.6f, .4f),
    ];

    static readonly ushort[] quad = [0, 1, 2, 0, 2, 3];

    /// <summary>From the flat pattern to the water's surface.</summary>
    static readonly Matrix4x4 lying = new(1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, Height, 0, 1);

    public Sprite Sprite = null!;
    public Colour Colour;

    readonly List<Node> cells = [];

    public void Add(Node cell) => cells.Add(cell);

    public void Remove(Node cell) => cells.Remove(cell);

    protected override void Paint(Surface surface, in Engine.Drawing.View view)
    {
        var place = lying * Node.ToWorld;
        var drift = Material.Offset * Period;
        foreach (var cell in cells)
        {
            var at = Node.ToLocalPoint(cell.Position);
            Vector2 middle = new(at.X, at.Z);
            foreach (var ripple in pattern)
            {
                var way = new Vector2(ripple.X, ripple.Y) + drift - middle;
                way -= new Vector2(MathF.Round(way.X / Period), MathF.Round(way.Y / Period)) * Period;
                DrawWithin(surface, place, middle, way, ripple.Z * new Vector2(1, Sprite.Size.Y / Sprite.Size.X));
            }
        }
    }

    /// <summary>Draws what of a ripple lies in a cell. way: from the middle of the cell to that of the ripple.</summary>
    void DrawWithin(Surface surface, in Matrix4x4 place, Vector2 middle, Vector2 way, Vector2 size)
    {
        var start = way - size / 2;
        var low = Vector2.Max(start, new(-.5f));
        var high = Vector2.Min(start + size, new(.5f));
        if (low.X >= high.X || low.Y >= high.Y)
            return;
        uint colour = Colour.Premultiplied;
        Corner At(Vector2 point)
        {
            var share = (point - start) / size;
            var part = Sprite.Part;
            return new(
                middle + point,
                new(float.Lerp(part.X, part.Z, share.X), float.Lerp(part.W, part.Y, share.Y)),
                colour
            );
        }
        surface.Draw(Sprite.Texture, [At(low), At(new(high.X, low.Y)), At(high), At(new(low.X, high.Y))], quad, place);
    }
}
