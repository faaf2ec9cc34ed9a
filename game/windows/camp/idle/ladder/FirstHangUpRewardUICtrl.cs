using Engine.Files;
using Engine.Interface;

namespace Kilnheart;

public sealed class FirstHangUpRewardMediator() : MediatorBase("FirstHangUpRewardPanel");

/// <summary>The ladder of one-off rewards, which come due one after another from its first opening on.</summary>
public sealed class FirstHangUpRewardUICtrl : MediatorCtrlBase
{
    const string IndexKey = "HangUpRewardIndex";

    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public Label Text_Next = null!;
    public Label text_Time = null!;
    public Node Steps = null!;

    List<RewardItem> rewardItems = [];
    SecondTicker ticker;

    static HangUpManager Idle => HangUpManager.Instance;
    static IdleSettings.LadderStep[] Ladder => IdleSettings.Instance.Ladder;

    /// <summary>The step that is being waited for; the last one when all have come.</summary>
    static int nowIndex
    {
        get => Math.Clamp(Preferences.Get(IndexKey, 0), 0, Ladder.Length - 1);
        set => Preferences.Set(IndexKey, value);
    }

    /// <summary>The steps that are still to be claimed, whether they have come due or not.</summary>
    public static IEnumerable<int> Unclaimed =>
        Enumerable
            .Range(0, Ladder.Length)
            .Where(static step => Idle.GetHangUpRewardStateById(step) != ClaimState.Claimed);

    /// <summary>Whether a step has come due and waits to be claimed.</summary>
    public static bool HasReward() =>
        Idle.HasLadderStarted() && Unclaimed.Take(1).Any(static step => SecondsUntil(step) <= 0);

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = static () =>
            WindowUI.CloseWindow(WindowID.WindowID_FirstHangUpReward);
        rewardItems = Steps.Fill<RewardItem>("UIPanel/HangUpUI/RewardItem", Ladder.Length);
        foreach (var (step, item) in rewardItems.Index())
            item.Init(step);
    }

    public override void OnOpen()
    {
        Idle.SetHangUpRewardTime();
        ScrollTo(Unclaimed.FirstOrDefault(defaultValue: Ladder.Length - 1));
    }

    public override void OnLanguageChange() => Tick();

    protected override void Frame()
    {
        if (ticker.IsDue())
            Tick();
    }

    void ScrollTo(int step)
    {
        const int Columns = 4;
        const int RowPitch = 136;
        int rows = (Ladder.Length + Columns - 1) / Columns;
        float overhang = Math.Max(0, rows * RowPitch - Steps.Parent!.Rect!.Height);
        Steps.Rect!.Place = new Vector2(0, Math.Min(step / Columns * RowPitch, overhang));
    }

    /// <summary>Minutes from the ladder's start until a step comes due.</summary>
    static int GetNeedTimes(int step) => Ladder.Take(step + 1).Sum(static one => one.Minutes);

    static long SecondsUntil(int step) => Idle.GetHangUpRewardTime() + 60L * GetNeedTimes(step) - Utils.GetTimeStamp();

    void Tick()
    {
        int step = nowIndex;
        for (; step < Ladder.Length && SecondsUntil(step) <= 0; step++)
            Idle.SetHangUpRewardStateById(step, ClaimState.Claimable);
        nowIndex = Math.Min(step, Ladder.Length - 1);
        bool isWaiting = step < Ladder.Length;
        Text_Next.Text = Say(isWaiting ? "HangUpReward_Next" : "rewardsimple_title");
        if (isWaiting)
            HangUpManager.RefreshText_HMS(SecondsUntil(step), text_Time);
        else
            text_Time.Text = "00:00";
        foreach (var (index, item) in rewardItems.Index())
            item.RefreshItem(isNext: index == step);
    }
}
