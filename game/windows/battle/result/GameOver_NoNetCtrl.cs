using Engine.Interface;

namespace Kilnheart;

/// <summary>A blinking notice on the result that there is no connection.</summary>
public sealed class GameOver_NoNetCtrl : Component
{
    const float BlinkSeconds = 1;

    public Node child = null!;
    public Node Image_NoNet = null!;
    public Label Text_NoNet = null!;

    public void SetShow(bool show) => child.Active = show;

    public void OnLanguageUpdate() => Text_NoNet.Text = Say("GameOver_NoNet");

    protected override void Created() => Image_NoNet.FadeTo(0, BlinkSeconds).ThereAndBack().Unscaled();
}
