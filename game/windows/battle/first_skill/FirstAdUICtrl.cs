using Engine.Interface;

namespace Kilnheart;

public sealed class FirstAdMediator() : MediatorBase("FirstAdPanel");

/// <summary>Offers a skill to begin the run with.</summary>
public sealed class FirstAdUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Sure = null!;
    public ButtonCtrl Button_Refuse = null!;
    public Label txt_Sure = null!;

    public override void OnInit()
    {
        Button_Sure.onClick = static () => VideoPlace.FirstSkill.Play(OpenChoice);
        Button_Refuse.onClick = Leave;
    }

    public override void OnLanguageChange() =>
        txt_Sure.Text = Say(LocalSave.Instance.isVip ? "VIP免费" : "恢复战斗确定");

    static void OpenChoice()
    {
        Leave();
        ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eFirst);
    }

    static void Leave()
    {
        LocalSave.Instance.BattleIn_OfferFirstSkill(false);
        WindowUI.CloseWindow(WindowID.WindowID_FirstAd);
    }
}

public sealed class FirstAdExample() : RunExample(WindowID.WindowID_FirstAd);
