using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>
/// A small clay thing in the world, drawn as a ready picture of it: bullets, crumbs, pickups. Hundreds cost next to
/// nothing. It turns with its node's heading, in as many steps as it has pictures.
/// </summary>
public sealed class Stamp : Painter
{
    Sprite[]? pictures;

    [Stored]
    public string Model
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                pictures = null;
            }
        }
    } = "";

    /// <summary>1 for what looks the same from all sides.</summary>
    [Stored]
    public int Headings
    {
        get;
        set
        {
            if (field != value)
            {
                field = Math.Max(1, value);
                pictures = null;
            }
        }
    } = 32;

    [Stored]
    public Colour Colour { get; set; } = Colour.White;

    public Stamp() => SortingLayer = "BulletEffect";

    protected internal override void Paint(Surface surface, in View view)
    {
        if (Model == "" || Colour.A <= 0)
            return;
        pictures ??= Stamps.IfMade(Model, Headings);
        if (pictures == null)
            return;
        var world = Node.ToWorld;
        int heading = (int)MathF.Round(MathF.Atan2(world.M31, world.M33) / MathF.Tau * pictures.Length);
        var picture = pictures[(heading % pictures.Length + pictures.Length) % pictures.Length];
        float scale = new Vector3(world.M11, world.M12, world.M13).Length();
        var half = picture.Size * (scale / 2 / SpriteView.LayoutPerUnit);
        var at = world.Translation;
        // On whole pixels a picture stays sharp while it glides.
        var pixel = view.ToPixel(at);
        var step = (new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel) / view.PixelsPerUnit;
        at += new Vector3(step.X, 0, 0) + view.Up * step.Y;
        uint colour = (SharedMaterial == null ? Colour : Colour * SharedMaterial.Colour).Premultiplied;
        Slices.Draw(
            surface,
            picture,
            -half,
            half * 2,
            1,
            colour,
            new Matrix4x4(1, 0, 0, 0, view.Up.X, view.Up.Y, view.Up.Z, 0, 0, 0, 0, 0, at.X, at.Y, at.Z, 1)
        );
    }
}
