using Engine.Interface;

namespace Kilnheart;

/// <summary>A click anywhere closes the window, and a blinking hint says so.</summary>
public sealed class TapToCloseCtrl : Component
{
    const float BlinkTime = 1;

    /// <summary>The hint.</summary>
    public Node child = null!;
    public ButtonCtrl? Button_Close;
    public Label Text_Content = null!;
    public Action? OnClose;

    protected override void Created()
    {
        if (Button_Close != null)
            Button_Close.onClick = () => OnClose?.Invoke();
        Play();
    }

    public void Show(bool value)
    {
        child.Active = value;
        Button_Close?.On = value;
        if (value)
            Play();
    }

    /// <summary>Blinks anew, also while the game is paused.</summary>
    public void Play()
    {
        Tweens.Kill(Text_Content.Node);
        Text_Content.Colour = Text_Content.Colour.WithAlpha(0);
        Text_Content.Node.FadeTo(1, BlinkTime).Ease(Ease.InOut).ThereAndBack().Unscaled();
        Text_Content.Text = Say("TapToClose");
    }
}
