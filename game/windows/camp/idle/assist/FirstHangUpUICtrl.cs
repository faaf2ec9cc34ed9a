namespace Kilnheart;

public sealed class FirstHangUpMediator() : MediatorBase("FirstHangUpPanel");

/// <summary>
/// Offers a second hero for the idle battle, in return for a video. After a refusal it rests until the next day.
/// </summary>
public sealed class FirstHangUpUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Sure = null!;
    public ButtonCtrl Button_Refuse = null!;
    public HeroFigure Friend = null!;

    public override void OnInit()
    {
        Button_Refuse.onClick = static () =>
        {
            HangUpManager.Instance.RefuseAssist();
            Leave();
        };
        Button_Sure.onClick = static () => VideoPlace.IdleHelper.Play(OpenChoice);
    }

    public override void OnOpen()
    {
        int hero = HangUpAssistUICtrl.Candidates[0];
        Friend.Show(hero, LocalSave.Instance.Equip_GetWeapon(hero));
    }

    public override void OnLanguageChange() { }

    static void OpenChoice()
    {
        if (!WindowUI.IsWindowOpened(WindowID.WindowID_FirstHangUp))
            return;
        Leave();
        WindowUI.ShowWindow(WindowID.WindowID_HangUpAssist);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_FirstHangUp);
}
