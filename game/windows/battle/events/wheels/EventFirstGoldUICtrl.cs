namespace Kilnheart;

public sealed class EventFirstGoldMediator() : MediatorBase("EventFirstGoldUIPanel");

public sealed class EventFirstGoldExample() : RunExample(WindowID.WindowID_EventFirstGold);

/// <summary>The golden wheel in the first room: gold or diamonds, once in a run.</summary>
public sealed class EventFirstGoldUICtrl() : WheelUICtrl(WindowID.WindowID_EventFirstGold)
{
    static readonly int[] qualities = [1, 1, 1, 3, 3, 4];

    protected override List<TurnTableData> DrawPrizes(EntityHero hero) =>
        TurnTableData.OfChapter(Chapter.GoldTurn, qualities);

    protected override void Answer()
    {
        base.Answer();
        Save.BattleIn_UpdateGoldTurn();
    }
}
