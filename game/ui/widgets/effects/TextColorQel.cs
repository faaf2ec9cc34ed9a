/*
 * Tints letters by their height within the whole mesh, so a text of several lines shares one run
 * from topColor to bottomColor.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>Letters in two colours, from top to foot.</summary>
public sealed class TextColorQel : MeshEffect
{
    [Stored]
    public Colour topColor
    {
        get;
        set => Set(ref field, value);
    } = Colour.White;

    [Stored]
    public Colour bottomColor
    {
        get;
        set => Set(ref field, value);
    } = Colour.White;

    public override void Change(Mesh mesh) => Tint.Upright(mesh, topColor, bottomColor);
}
