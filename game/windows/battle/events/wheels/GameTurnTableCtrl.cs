namespace Kilnheart;

/// <summary>A wheel of six slots. It spins during a pause, grants what it stops on, and spins again for a lucky hero.</summary>
public sealed class GameTurnTableCtrl : Component
{
    const float FullDegreesPerFrame = 20;
    const float SlowDegreesPerFrame = 3;
    const float CreepDegreesPerFrame = .5f;
    const float StopDegreesPerFrame = .2f;
    const float ShakeAtFullSpeed = 5;
    const float SecondsAfterStop = .4f;
    const float CentreSeconds = .3f;
    const float FlickDegrees = 22;
    const float FlickKeptPerFrame = .8f;

    /// <summary>The disk.</summary>
    public Node child = null!;
    public Node arrow = null!;
    public Node Confetti = null!;
    public ButtonCtrl Button_Hurry = null!;

    /// <summary>Clockwise, from the one that stands under the pointer at rest.</summary>
    public GameTurnTableOneCtrl[] mList = null!;

    /// <summary>The least and the most seconds at full speed.</summary>
    public Vector2 FullSpeedSeconds = new(.6f, .9f);

    /// <summary>The share of its speed that the disk keeps in each frame while it is fast, slow and creeping.</summary>
    public Vector3 SpeedKept = new(.981f, .971f, .961f);

    /// <summary>Called with each prize.</summary>
    public Action? Granted;

    /// <summary>Told the last prize, once no spin is left.</summary>
    public Action<TurnTableData>? TurnEnd;

    float degreesPerFrame;
    float fullSpeedLeft;
    Random chance = new();
    string offer = "";
    List<TurnTableData> prizes = [];
    TurnTableData lastPrize = TurnTableData.Empty;
    float turned;
    float flick;

    /// <summary>The slot under the pointer. The disk turns clockwise, so the slots arrive in reverse order.</summary>
    GameTurnTableOneCtrl SlotAtPointer =>
        mList[(mList.Length - (int)MathF.Round(turned / 360 * mList.Length)) % mList.Length];

    /// <summary>Prizes that it has granted.</summary>
    public int SpinsDone { get; private set; }

    /// <summary>A lucky hero has more than one.</summary>
    public bool HasSpinLeft =>
        GameLogic.Self is { } hero && SpinsDone <= hero.m_EntityData.TurnTableCount && !hero.GetIsDead();

    static LocalSave Save => LocalSave.Instance;

    /// <summary>Draws the wheel of an offer, or takes it up as a restart has left it. False if there are no prizes.</summary>
    public bool Prepare(string offer, Func<List<TurnTableData>?> draw)
    {
        this.offer = offer;
        var open = Save.BattleIn_GetOpenOffer(offer);
        if ((open?.prizes ?? draw()) is not { } prizes)
            return false;
        InitGood(prizes, Save.BattleIn_GetSeedOf($"{offer} spins"));
        foreach (int slot in open?.taken ?? [])
        {
            DrawLength();
            TurnTo((mList.Length - slot) * 360f / mList.Length);
            TakePrize();
        }
        return true;
    }

    /// <summary>Puts the prizes on the disk.</summary>
    /// <param name="seed">Decides on their order, and on where the spins will end.</param>
    public void InitGood(List<TurnTableData> prizes, int seed)
    {
        DeInit();
        SpinsDone = 0;
        Confetti.Active = false;
        TurnTo(0);
        this.prizes = prizes;
        chance = new(seed);
        var order = prizes.ToArray();
        chance.Shuffle(order);
        foreach (var (slot, prize) in mList.Zip(order))
            slot.Init(prize);
    }

    public void Spin()
    {
        Confetti.Active = false;
        degreesPerFrame = FullDegreesPerFrame;
        fullSpeedLeft = DrawLength();
        Button_Hurry.Node.Active = true;
    }

    /// <summary>After a prize: spins again for a lucky hero, or ends.</summary>
    public void GoOn() =>
        Tweens
            .Sequence(this)
            .Unscaled()
            .Wait(SecondsAfterStop)
            .Call(HasSpinLeft ? Spin : () => TurnEnd?.Invoke(lastPrize));

    float DrawLength() => float.Lerp(FullSpeedSeconds.X, FullSpeedSeconds.Y, chance.NextSingle());

    void TakePrize()
    {
        lastPrize = SlotAtPointer.mData;
        SlotAtPointer.ShowWon();
        SpinsDone++;
    }

    /// <summary>Stops where it is, and grants nothing.</summary>
    public void DeInit()
    {
        degreesPerFrame = 0;
        Button_Hurry.Node.Active = false;
        Tweens.Kill(this);
    }

    protected override void Created() => Button_Hurry.onClick = Hurry;

    protected override void Frame()
    {
        flick *= FlickKeptPerFrame;
        arrow.LocalAngles = new(0, 0, flick);
        if (degreesPerFrame == 0 || WindowUI.IsCovered(Node))
            return;
        var before = SlotAtPointer;
        Turn();
        if (SlotAtPointer == before)
            return;
        flick = FlickDegrees;
        SoundUIType.eTick.Play();
    }

    /// <summary>The disk stops where it would have stopped by itself: when one taps does not matter.</summary>
    void Hurry()
    {
        while (degreesPerFrame != 0)
            Turn();
    }

    void Turn()
    {
        fullSpeedLeft -= Clock.UnscaledDelta;
        if (fullSpeedLeft <= 0)
            degreesPerFrame *= degreesPerFrame switch
            {
                < CreepDegreesPerFrame => SpeedKept.Z,
                < SlowDegreesPerFrame => SpeedKept.Y,
                _ => SpeedKept.X,
            };
        TurnTo(turned + degreesPerFrame);
        if (degreesPerFrame < StopDegreesPerFrame)
            Settle();
    }

    void TurnTo(float degrees)
    {
        turned = (degrees + 360) % 360;
        child.LocalAngles = new(0, 0, -turned);
        float shake = ShakeAtFullSpeed * degreesPerFrame / FullDegreesPerFrame;
        child.MakeRect().Place = new(GameLogic.Random(-shake, shake), GameLogic.Random(-shake, shake));
    }

    /// <summary>A disk that stops close to a spoke must leave no doubt about its prize.</summary>
    void CentreSlot()
    {
        float slotDegrees = 360f / mList.Length;
        float middle = MathF.Round(turned / slotDegrees) * slotDegrees;
        Tweens.To(() => turned, TurnTo, middle, CentreSeconds).Ease(Ease.BackOut).Unscaled().For(this);
    }

    void Settle()
    {
        degreesPerFrame = 0;
        Button_Hurry.Node.Active = false;
        TakePrize();
        CentreSlot();
        SoundUIType.eSettle.Play();
        Confetti.Active =
            lastPrize.type
                is not (TurnTableType.Empty or TurnTableType.Get or TurnTableType.Boss or TurnTableType.Hitted);
        if (GameLogic.Self is not { } hero)
            return;
        WheelPrizes.Grant(lastPrize, hero);
        Save.BattleIn_TakePart(offer, Array.IndexOf(mList, SlotAtPointer), prizes);
        Granted?.Invoke();
        GoOn();
    }
}
