using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing;

public enum Pose
{
    /// <summary>Lies on the ground, its upper edge toward z.</summary>
    Flat,

    /// <summary>Upright, its face toward the viewer's side of the room.</summary>
    Standing,

    /// <summary>Turned to the eye, always seen undistorted.</summary>
    Facing,
}

static class Poses
{
    /// <summary>From a flat picture at the node to the world.</summary>
    public static Matrix4x4 Place(this Pose pose, Node node, in View view)
    {
        var matrix = node.ToWorld;
        if (pose == Pose.Standing)
            return matrix;
        if (pose == Pose.Flat)
            return new Matrix4x4(1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, 0, 0, 1) * matrix;
        var scale = node.WorldScale;
        var (sin, cos) = MathF.SinCos(node.LocalAngles.Z * MathF.PI / 180);
        Vector3 right = (Vector3.UnitX * cos + view.Up * sin) * scale.X;
        Vector3 up = (view.Up * cos - Vector3.UnitX * sin) * scale.Y;
        Vector3 at = matrix.Translation;
        return new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, 0, 0, 0, 0, at.X, at.Y, at.Z, 1);
    }
}

/// <summary>
/// A picture in the world: on the ground, upright or facing the camera; it turns and scales with its node.
/// </summary>
public sealed class SpriteView : Painter
{
    /// <summary>
    /// Layout units to one unit of the world: a picture looks as large as in the interface when the battle is seen as
    /// usual.
    /// </summary>
    public const float LayoutPerUnit = 56;

    public Sprite? Sprite;
    public Pose Pose = Pose.Facing;

    [Stored]
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>In units of the world; 0: the sprite's own size. Borders keep their width.</summary>
    public Vector2 Size;

    /// <summary>The point of the picture that stands at the node, as shares from the lower left.</summary>
    public Vector2 Pivot = new(.5f);
    public bool Additive;

    public Vector2 RealSize =>
        Size != default ? Size
        : Sprite == null ? Vector2.One
        : Sprite.Size / LayoutPerUnit;

    protected internal override void Paint(Surface surface, in View view)
    {
        if (Colour.A <= 0)
            return;
        var size = RealSize;
        var colour = SharedMaterial == null ? Colour : Colour * SharedMaterial.Colour;
        Slices.Draw(
            surface,
            Sprite,
            -Pivot * size,
            size,
            1 / LayoutPerUnit,
            colour.Premultiplied,
            Pose.Place(Node, view),
            1,
            Additive ? Blend.Add : Blend.Normal
        );
    }
}
