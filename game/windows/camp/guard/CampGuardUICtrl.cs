using Engine.Interface;

namespace Kilnheart;

public sealed class CampGuardMediator() : MediatorBase("CampGuardPanel");

/// <summary>Starts a fight at the camp's gate, twice a day.</summary>
public sealed class CampGuardUICtrl : MediatorCtrlBase
{
    /// <summary>The menu turns to its battle page meanwhile.</summary>
    const float StartDelaySeconds = .4f;

    public Label Text_Title = null!;
    public Label Text_Describe = null!;
    public Label Text_Count = null!;
    public Label Text_Pay = null!;
    public Label Text_Go = null!;
    public ButtonCtrl Button_Go = null!;
    public ButtonCtrl Button_Close = null!;

    /// <summary>Covers the window while the fight starts.</summary>
    public Node Cover = null!;

    /// <summary>For trying the fight out: it starts even when none is left today.</summary>
    public bool testIn;

    static LocalSave.UserInfo Profile => LocalSave.Instance.GetUserInfo();

    public override void OnInit()
    {
        Button_Go.onClick = OnClickGo;
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_CampGuard);
    }

    public override void OnOpen() => Cover.Active = false;

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("阵营守卫");
        Text_Describe.Text = Say(Profile.CampGuardDes);
        Text_Count.Text = $"{Profile.CampGuardCount}/{LocalSave.UserInfo.GuardFightsADay}";
        var pay = new LocalSave.TreasureCurrencyOne { Id = GameOverChallengeCtrl.ContributionGood };
        Text_Pay.Text = SayValue("LayerBox_Rewards", pay.Name);
        Text_Go.Text = Say("立即前往");
        Button_Go.SetGray(Profile.CampGuardCount > 0 || testIn);
    }

    void OnClickGo()
    {
        if (Cover.Active)
            return;
        if (Profile.CampGuardCount < 1 && !testIn)
        {
            Camps.Tip("Challenge_NotEnough");
            return;
        }
        WindowUI.ShowMask(true);
        Cover.Active = true;
        Facade.Instance.SendNotification(NotifyConst.MainUI.GotoMainMap);
        Tweens.Sequence(this).Unscaled().Wait(StartDelaySeconds).Call(StartFight);
    }

    void StartFight()
    {
        Cover.Active = false;
        WindowUI.ShowMask(false);
        GameLogic.PlayBattleChallenge(static () => LocalSave.Instance.Modify_GuardCount(-1));
    }
}
