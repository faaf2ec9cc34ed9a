/*
 * Runs one timed sequence when the title picture opens: after .2 seconds it shows the menu, after
 * .3 more it fades the picture out over half a second, and then it runs the start check and closes
 * its own window. The menu opens while the picture is still opaque, so the fade uncovers it.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class LoginMediator() : MediatorBase("LoginUIPanel")
{
    protected override bool Fades => false;
}

/// <summary>The title picture of every start but the first. The menu opens beneath it.</summary>
public sealed class LoginUICtrl : MediatorCtrlBase
{
    const float SecondsBeforeMenu = .2f;
    const float SecondsOverMenu = .3f;
    const float FadeSeconds = .5f;

    public Group mCanvasGroup = null!;

    Tween? seq;

    public override void OnInitBefore() => bInitSize = false;

    public override void OnOpen()
    {
        Debugger.Log("login 1");
        mCanvasGroup.Opacity = 1;
        seq = Tweens
            .Sequence(this)
            .Wait(SecondsBeforeMenu)
            .Call(static () =>
            {
                Debugger.Log("login 2");
                LocalSave.Instance.SetNetTime();
                WindowUI.ShowWindow(WindowID.WindowID_Main);
            })
            .Wait(SecondsOverMenu)
            .Then(mCanvasGroup.Node.FadeTo(0, FadeSeconds).Ease(Ease.Linear))
            .Call(static () =>
            {
                ApplicationEvent.check_app_start();
                WindowUI.CloseWindow(WindowID.WindowID_Login);
            });
    }

    /// <summary>
    /// Stops the steps still to come, so a picture that is closed early doesn't open the menu
    /// later.
    /// </summary>
    public override void OnClose() => seq?.Kill();

    public override void OnLanguageChange() { }
}
