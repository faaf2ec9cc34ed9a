using Engine.Interface;

namespace Qel.UI;

/// <summary>Changes the mesh of the graphic on its node, which is drawn anew whenever the effect changes.</summary>
public abstract class MeshEffect : Component, IMeshEffect
{
    public abstract void Change(Mesh mesh);

    protected override void Enabled() => Redraw();

    protected override void Disabled() => Redraw();

    protected void Set<T>(ref T setting, T value)
    {
        setting = value;
        Redraw();
    }

    protected void Redraw() => Node?.Get<Graphic>()?.Redraw();
}
