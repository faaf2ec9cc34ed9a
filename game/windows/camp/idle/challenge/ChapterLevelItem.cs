/*
 * Shows one level row of a challenge chapter and handles its two buttons. Init binds the row to a
 * chapter and level and may be called again to rebind it; what the buttons show then follows from
 * State, which is read from HangUpManager each time and not cached. Starting a level goes through
 * IdleBattle, while claiming marks the level, grants a fresh roll and calls back to the owning
 * window.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A level of a challenge chapter: its goal, its reward, and the button that starts it or pays it.</summary>
public sealed class ChapterLevelItem : Component
{
    /// <param name="Gold">Of the first level.</param>
    sealed record ChapterPay(int Gold, int GoldPerLevel, int Gems, int GemStage)
    {
        /// <summary>
        /// Levels count from 0: in chapter 2, level 3 pays 2000 + 3 * 700 = 4100.
        /// </summary>
        public int GoldAt(int level) => Gold + level * GoldPerLevel;
    }

    const int FirstGemFamily = 7100;

    /// <summary>
    /// One entry per chapter, in order. Chapters count from 1, so chapter - 1 is the index, and a
    /// chapter beyond the table would throw.
    /// </summary>
    static readonly ChapterPay[] pay =
    [
        new(Gold: 1000, GoldPerLevel: 500, Gems: 1, GemStage: 1),
        new(Gold: 2000, GoldPerLevel: 700, Gems: 1, GemStage: 1),
        new(Gold: 3000, GoldPerLevel: 900, Gems: 2, GemStage: 1),
        new(Gold: 4000, GoldPerLevel: 1100, Gems: 1, GemStage: 2),
        new(Gold: 5000, GoldPerLevel: 1300, Gems: 1, GemStage: 2),
        new(Gold: 6000, GoldPerLevel: 1500, Gems: 2, GemStage: 2),
        new(Gold: 7000, GoldPerLevel: 1500, Gems: 1, GemStage: 3),
    ];

    public Label text_Level = null!;
    public Label text_Kills = null!;
    public Label text_Minutes = null!;
    public PropOneEquip Gold = null!;
    public PropOneEquip Gem = null!;
    public ButtonCtrl btn_Challenge = null!;
    public ButtonCtrl btn_Get = null!;
    public Node obj_Get = null!;

    int chapter;
    int level;
    Action? onRewarded;

    public ChallengeLevelState State => HangUpManager.Instance.GetChallengeLevelState(chapter, level);

    ChapterPay Pay => pay[chapter - 1];

    /// <summary>The gold of a level, and its gems, freshly drawn.</summary>
    public static List<TableTool.Drop_DropModel.DropData> RollRewards(int chapter, int level)
    {
        var prize = pay[chapter - 1];
        return
        [
            new(PropType.eCurrency, (int)CurrencyType.Gold, prize.GoldAt(level)),
            .. HangUpManager.Roll(IdleIncome.GemDrop + prize.GemStage - 1, prize.Gems),
        ];
    }

    public void Init(int chapter, int level, Action onRewarded)
    {
        this.chapter = chapter;
        this.level = level;
        this.onRewarded = onRewarded;
        var goal = HangUpManager.GetChallengeLevelInfosByLevel(chapter, level);
        text_Level.Text = Say("第{0}关", level + 1);
        text_Kills.Text = goal.Kills.ToString();
        text_Minutes.Text = $"{goal.Minutes}:00";
        Gold.InitCurrency((int)CurrencyType.Gold, Pay.GoldAt(level));
        Gem.InitGem(FirstGemFamily + Pay.GemStage, Pay.Gems); // for the colour of its stage
        Gem.Image_Icon.Sprite = SpriteManager.GetGem($"any{Pay.GemStage}"); // its kind is still to be drawn
        Gold.SetButtonEnable(false);
        Gem.SetButtonEnable(false);
        btn_Challenge.onClick = Challenge;
        btn_Get.onClick = GetReward;
        RefreshByState();
    }

    void RefreshByState()
    {
        // A locked level keeps its button, disabled, so that it can give the tip about the level
        // before.
        btn_Challenge.Node.Active = State is ChallengeLevelState.Locked or ChallengeLevelState.Open;
        btn_Challenge.SetEnable(State == ChallengeLevelState.Open);
        btn_Challenge.SetDisableTips(Say("请通关前一关"));
        btn_Get.Node.Active = State == ChallengeLevelState.Won;
        obj_Get.Active = State == ChallengeLevelState.Rewarded;
    }

    /// <summary>
    /// Only the level is passed on; the chapter stays the one chosen in HangUpManager, which is the
    /// one the rows were built for.
    /// </summary>
    void Challenge() => IdleBattle.ChallengeStart(level);

    void GetReward()
    {
        if (State != ChallengeLevelState.Won)
            return;
        // Marked before the grant, so that a second call finds the state no longer Won and pays
        // nothing.
        HangUpManager.Instance.SetChallengeLevelState(chapter, level, ChallengeLevelState.Rewarded);
        Rewards.GrantAndShow(RollRewards(chapter, level));
        RefreshByState();
        // Lets the window redraw its chapter tabs, whose badges depend on rewards still waiting.
        onRewarded?.Invoke();
    }
}
