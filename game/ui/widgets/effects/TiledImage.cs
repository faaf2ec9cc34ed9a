/*
 * Covers its rect with textured boxes, row by row from the top left. Build adds nothing until a
 * texture is set, and setting one asks for a redraw.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>A texture that repeats at its own size instead of stretching.</summary>
public sealed class TiledImage : Graphic
{
    [Stored]
    public Texture? texture
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    protected override void Build(Mesh mesh)
    {
        if (texture == null)
            return;
        mesh.Texture = texture;
        // Never more than some thousand tiles.
        var tile = Vector2.Max(new(texture.Width, texture.Height), Rect.Size / 100);
        for (float y = Rect.High.Y; y > Rect.Low.Y; y -= tile.Y)
        for (float x = Rect.Low.X; x < Rect.High.X; x += tile.X)
        {
            // Full tiles get 1; at the right and lower edges the share shrinks and cuts box and
            // texture alike.
            var part = Vector2.Min(Vector2.One, new Vector2(Rect.High.X - x, y - Rect.Low.Y) / tile);
            mesh.Box(
                new(x, y - part.Y * tile.Y),
                new(x + part.X * tile.X, y),
                new(0, 0, part.X, part.Y),
                Colour.Premultiplied
            );
        }
    }
}
