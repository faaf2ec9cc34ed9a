using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

public sealed class RateExample() : RunExample(WindowID.WindowID_Rate);

/// <summary>Asks for a review at the end of a run. Whatever the answer, the run's result follows.</summary>
public sealed class RateModuleMediator() : WindowMediator("RateUIPanel")
{
    // Each opening has a mediator of its own, but the panel is kept: its parts are found once.
    static Label Text_Title = null!;
    static Label Text_Content = null!;
    static Label Text_OK = null!;
    static Label Text_Cancel = null!;
    static ButtonCtrl Button_OK = null!;
    static ButtonCtrl Button_Refuse = null!;
    static ClipPlayer TitleAni = null!;
    static ClipPlayer OKAni = null!;
    static ClipPlayer RefuseAni = null!;

    protected override void OnRegisterOnce()
    {
        Text_Title = Find<Label>("Middle/Text_Title");
        Text_Content = Find<Label>("Middle/Text_Content");
        Text_OK = Find<Label>("Middle/ok/Button_ok/fg/Text");
        Text_Cancel = Find<Label>("Middle/cancel/Button_Cancel/fg/Text");
        Button_OK = Find<ButtonCtrl>("Middle/ok/Button_ok");
        Button_Refuse = Find<ButtonCtrl>("Middle/cancel/Button_Cancel");
        TitleAni = Find<ClipPlayer>("Middle/Text_Title");
        OKAni = Find<ClipPlayer>("Middle/ok");
        RefuseAni = Find<ClipPlayer>("Middle/cancel");
    }

    protected override void OnRegisterEvery()
    {
        Button_OK.onClick = Agree;
        Button_Refuse.onClick = Leave;
        SwitchClips(on: true);
        TitleAni.PlayAnew("RateUITitleShow");
        OKAni.PlayAnew("RateUIButtonShow");
        RefuseAni.PlayAnew("RateUIButtonShow");
    }

    protected override void OnLanguageChange()
    {
        Text_Title.Text = Say("点赞标题");
        Text_Content.Text = Say("点赞内容");
        Text_OK.Text = Say("去点赞");
        Text_Cancel.Text = Say("点赞拒绝");
    }

    protected override void OnRemoveAfter()
    {
        SwitchClips(on: false);

        // When all windows are closed at once, the run is gone and has no result to show.
        if (WindowUI.IsWindowOpened(WindowID.WindowID_Battle))
            WindowUI.ShowWindow(WindowID.WindowID_GameOver);
    }

    static void Agree()
    {
        Leave();
        RateUrlManager.OpenReviewPage();
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_Rate);

    static void SwitchClips(bool on)
    {
        TitleAni.On = on;
        OKAni.On = on;
        RefuseAni.On = on;
    }

    T Find<T>(string path)
        where T : Component => MonoView!.Find(path)!.Get<T>()!;
}
