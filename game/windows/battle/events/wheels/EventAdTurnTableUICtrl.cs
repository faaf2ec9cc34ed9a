using Engine.Interface;

namespace Kilnheart;

public sealed class EventAdTurnTableMediator() : MediatorBase("EventAdTurnTableUIPanel");

public sealed class EventAdTurnTableExample() : RunExample(WindowID.WindowID_EventAdTurnTable);

/// <summary>A wheel of gold and diamonds that spins for a video.</summary>
public sealed class EventAdTurnTableUICtrl()
    : WheelUICtrl(WindowID.WindowID_EventAdTurnTable),
        AdsRequestHelper.AdsCallback
{
    static readonly int[] qualities = [1, 1, 1, 2, 2, 3];

    public ButtonCtrl Button_Cancel = null!;
    public Label Text_Start = null!;

    public override void OnInit()
    {
        base.OnInit();
        Button_Cancel.onClick = Leave;
    }

    public override void OnLanguageChange() =>
        Text_Start.Text = Say(Save.isVip ? "VIP免费" : "event_ad_turntable_turn");

    protected override List<TurnTableData> DrawPrizes(EntityHero hero) =>
        TurnTableData.OfChapter(Chapter.AdTurn, qualities);

    protected override void Start()
    {
        ShowButtons(false);
        VideoPlace.ExtraSpin.Play(mTurnCtrl.Spin, onFailed: () => ShowButtons(true));
    }

    // Whoever closes the game before it stops finds the same wheel again.
    protected override void OnGranted()
    {
        if (mTurnCtrl.SpinsDone == 1 && Save.BattleAd_CanShow())
            Save.BattleAd_Use();
        base.OnGranted();
    }

    protected override void ShowButtons(bool show)
    {
        base.ShowButtons(show);
        Button_Cancel.Node.Active = show;
    }
}
