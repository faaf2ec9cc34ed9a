using Engine.Animation;

namespace Kilnheart;

/// <summary>A chest that wobbles until it is tapped, and then opens. Its owner registers the BoxOpenProxy.</summary>
public sealed class BoxRedAniCtrl : Component
{
    public StatePlayer BoxAni = null!;
    public ButtonCtrl Button_Box = null!;

    protected override void Created() => Button_Box.onClick = Open;

    protected override void Enabled() => BoxAni.On = true;

    protected override void Disabled() => BoxAni.On = false;

    void Open()
    {
        BoxAni.On = false;
        Node.LocalAngles = Vector3.Zero;
        Node.LocalScale = Vector3.One;
        WindowUI.ShowWindow(WindowID.WindowID_BoxOpen);
    }
}
