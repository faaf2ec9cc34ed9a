using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>Letters in two colours, from top to foot.</summary>
public sealed class TextColorQel : Component, IMeshEffect
{
    [Stored]
    public Colour topColor
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    } = Colour.White;

    [Stored]
    public Colour bottomColor
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    } = Colour.White;

    protected override void Enabled() => Get<Graphic>()?.Redraw();

    protected override void Disabled() => Get<Graphic>()?.Redraw();

    public void Change(Mesh mesh) => Tint.Upright(mesh, topColor, bottomColor);
}
