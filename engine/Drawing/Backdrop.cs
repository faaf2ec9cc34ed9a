using System.Numerics;
using Engine.Interface;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>Part of a page through which everything behind it looks soft, with a shade laid over it.</summary>
public sealed class Backdrop : Graphic, IDrawnItself
{
    /// <summary>0: clear, 4: the usual softness behind a window.</summary>
    [Stored]
    public float Strength { get; set; } = 4;

    [Stored]
    public Colour Shade { get; set; } = Colour.Clear;

    protected override void Build(Mesh mesh) { }

    Vector4 IDrawnItself.BoundsAt(in Matrix4x4 place) => Boxes.Of(place, Rect.Low, Rect.High);

    void IDrawnItself.Draw(Surface surface, in Matrix4x4 place, float opacity)
    {
        var box = Boxes.Of(place, Rect.Low, Rect.High);
        bool full = Strength >= 1; // then the shade is part of the soft picture, and costs nothing
        surface.Soften(new(box.X, box.Y), new(box.Z, box.W), Strength, full ? Shade : Colour.Clear, opacity * Colour.A);
        if (!full && Shade.A > 0)
            Slices.Draw(
                surface,
                null,
                new(box.X, box.Y),
                new(box.Z - box.X, box.W - box.Y),
                1,
                Shade.Premultiplied,
                Matrix4x4.Identity,
                opacity
            );
    }
}
