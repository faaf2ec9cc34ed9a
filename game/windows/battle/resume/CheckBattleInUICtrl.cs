namespace Kilnheart;

public sealed class CheckBattleInMediator() : MediatorBase("CheckBattleInUIPanel");

/// <summary>Asks whether the run that was interrupted shall go on.</summary>
public sealed class CheckBattleInUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Sure = null!;
    public ButtonCtrl Button_Refuse = null!;

    /// <summary>Says what refusing costs.</summary>
    public Node Text_Loss = null!;

    public override void OnInit()
    {
        Button_Sure.onClick = Resume;
        Button_Refuse.onClick = Discard;
    }

    public override void OnOpen()
    {
        var save = LocalSave.Instance;
        Text_Loss.Active = save.BattleIn is { HasGains: true } && !save.BattleIn_IsFallen();
    }

    public override void OnLanguageChange() { }

    static void Resume() =>
        WindowUI.ShowLoading(
            LocalSave.Instance.BattleIn_Check,
            end1: null,
            end2: null,
            BattleLoadProxy.LoadingType.eMiss
        );

    /// <summary>The run of a hero who has fallen still pays what it has found.</summary>
    static void Discard()
    {
        if (LocalSave.Instance.BattleIn_IsFallen())
        {
            LocalSave.Instance.BattleIn_DeclineRevive();
            Resume();
            return;
        }
        LocalSave.Instance.BattleIn_DeInit();
        WindowUI.CloseWindow(WindowID.WindowID_CheckBattleIn);
    }
}
