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
        mTurnCtrl.Granted = OnGranted;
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
        ShowButtons(true);
        if (!mTurnCtrl.Prepare(OfferName, () => DrawPrizes(hero)))
            return false;
        if (mTurnCtrl.SpinsDone > 0)
        {
            ShowButtons(false);
            mTurnCtrl.GoOn();
        }
        return true;
    }

    protected override void End() => mTurnCtrl.DeInit();

    /// <summary>None while it turns.</summary>
    protected virtual void ShowButtons(bool show) => Button_Start.Node.Active = show;

    protected virtual void Start()
    {
        ShowButtons(false);
        mTurnCtrl.Spin();
    }

    /// <summary>The last spin uses the offer up. After a restart the others are still to come.</summary>
    protected virtual void OnGranted()
    {
        if (!mTurnCtrl.HasSpinLeft)
            Answer();
    }

    protected virtual void OnTurnEnd() => Leave();
}
