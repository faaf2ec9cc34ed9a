namespace Kilnheart;

/// <summary>A window with one wheel and the button that spins it. It closes when the wheel has come to rest.</summary>
public abstract class WheelUICtrl(WindowID window) : EventUICtrl(window)
{
    public GameTurnTableCtrl mTurnCtrl = null!;
    public ButtonCtrl Button_Start = null!;

    TurnTableType resultType;

    protected static Stage_Level_stagechapter Chapter => Tables.Stage_Level_stagechapter.GetCurrentStageLevel();
    protected override object? Outcome => resultType;

    public override void OnInit()
    {
        Button_Start.onClick = Start;
        mTurnCtrl.Granted = Answer;
        mTurnCtrl.TurnEnd = prize =>
        {
            resultType = prize.type;
            OnTurnEnd();
        };
    }

    /// <summary>The six prizes; none when the wheel can't be set up.</summary>
    protected abstract List<TurnTableData>? DrawPrizes(EntityHero hero);

    protected override bool Begin(EntityHero hero)
    {
        resultType = TurnTableType.eInvalid;
        Button_Start.Node.Active = true;
        if (DrawPrizes(hero) is not { } prizes)
            return false;
        mTurnCtrl.InitGood(prizes);
        return true;
    }

    protected override void End() => mTurnCtrl.DeInit();

    protected virtual void Start()
    {
        Button_Start.Node.Active = false;
        mTurnCtrl.Spin();
    }

    protected virtual void OnTurnEnd() => Leave();
}
