using static Kilnheart.TurnTableType;

namespace Kilnheart;

public sealed class EventRewardTurnMediator() : MediatorBase("EventRewardTurnUIPanel");

public sealed class EventRewardTurnExample() : RunExample(WindowID.WindowID_EventRewardTurn);

/// <summary>The wheel that doubles or triples what the run brings home.</summary>
public sealed class EventRewardTurnUICtrl() : WheelUICtrl(WindowID.WindowID_EventRewardTurn)
{
    public ButtonCtrl Button_Close = null!;

    public override void OnInit()
    {
        base.OnInit();
        Button_Close.onClick = Leave;
    }

    protected override List<TurnTableData> DrawPrizes(EntityHero hero) =>
        [
            new(Reward_Gold2, quality: 1),
            new(Reward_Gold3, quality: 1),
            new(Reward_Item2, quality: 1),
            new(Reward_Item3, quality: 2),
            new(Reward_All2, quality: 2),
            new(Reward_All3, quality: 3),
        ];

    protected override void ShowButtons(bool show)
    {
        base.ShowButtons(show);
        Button_Close.Node.Active = show;
    }
}
