using Engine.Drawing;

namespace Kilnheart;

/// <summary>Light that drifts over all water of a room, as far as its material's offset is shifted. Banks hide it.</summary>
public sealed class WaterRipples : Painter
{
    const float Height = .03f;

    /// <summary>The picture covers so many cells each way before it starts anew.</summary>
    const float CellsPerPicture = 4;

    /// <summary>A cell shows parts of four pictures at most.</summary>
    const int MostCornersPerCell = 16;

    static readonly Matrix4x4 lying = new(1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, Height, 0, 1);

    public Sprite Sprite = null!;
    public Colour Colour;

    readonly List<Node> tiles = [];
    Corner[] corners = [];
    ushort[] triangles = [];
    int cornerCount;

    public void Add(Node tile)
    {
        tiles.Add(tile);
        Array.Resize(ref corners, tiles.Count * MostCornersPerCell);
        triangles = new ushort[corners.Length / 4 * 6];
        for (int i = 0; i < triangles.Length; i++)
            triangles[i] = (ushort)(i / 6 * 4 + "012023"[i % 6] - '0');
    }

    public void Remove(Node tile) => tiles.Remove(tile);

    protected override void Paint(Surface surface, in Engine.Drawing.View view)
    {
        cornerCount = 0;
        foreach (var tile in tiles)
        {
            var middle = Node.ToLocalPoint(tile.Position);
            AddCell(new Vector2(middle.X, middle.Z) - new Vector2(.5f));
        }
        surface.Draw(
            Sprite.Texture,
            corners.AsSpan(0, cornerCount),
            triangles.AsSpan(0, cornerCount / 4 * 6),
            lying * Node.ToWorld
        );
    }

    /// <summary>The cell is cut where one picture ends and the next one begins.</summary>
    void AddCell(Vector2 low)
    {
        var shift = Material.Offset * CellsPerPicture;
        var first = low - shift;
        var cut = Vector2.Min(Vector2.One, new Vector2(NextEdge(first.X), NextEdge(first.Y)) - first);
        AddPart(low, cut, first);
        AddPart(low + cut * Vector2.UnitX, new(1 - cut.X, cut.Y), first + cut * Vector2.UnitX);
        AddPart(low + cut * Vector2.UnitY, new(cut.X, 1 - cut.Y), first + cut * Vector2.UnitY);
        AddPart(low + cut, Vector2.One - cut, first + cut);
    }

    static float NextEdge(float at) => (MathF.Floor(at / CellsPerPicture) + 1) * CellsPerPicture;

    void AddPart(Vector2 low, Vector2 size, Vector2 inPattern)
    {
        if (size.X <= 0 || size.Y <= 0)
            return;
        var part = Sprite.Part;
        var from = inPattern / CellsPerPicture;
        from -= new Vector2(MathF.Floor(from.X), MathF.Floor(from.Y));
        var to = from + size / CellsPerPicture;
        uint colour = Colour.Premultiplied;
        Corner At(float x, float y, float u, float v) =>
            new(new(x, y), new(float.Lerp(part.X, part.Z, u), float.Lerp(part.W, part.Y, v)), colour);
        corners[cornerCount++] = At(low.X, low.Y, from.X, from.Y);
        corners[cornerCount++] = At(low.X + size.X, low.Y, to.X, from.Y);
        corners[cornerCount++] = At(low.X + size.X, low.Y + size.Y, to.X, to.Y);
        corners[cornerCount++] = At(low.X, low.Y + size.Y, from.X, to.Y);
    }
}
