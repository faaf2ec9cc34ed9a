/*
 * Presents the challenge chapters as tabs, with level rows and a chapter reward for the chosen
 * one. The choice lives in HangUpManager.hangUpChallengeChapter, which OnOpen sets and
 * ChooseChapter changes; the rewards and rows here are built from it. ShowChapter redraws
 * everything for that chapter and is reached through OnLanguageChange, so OnOpen has to run first.
 * Claims, whether of a level or of the chapter, refresh the tabs so that their badges keep up.
 */
using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class HangUpChallengeMediator() : MediatorBase("HangUpChallengePanel");

/// <summary>The idle challenges: a tab for each chapter, its ten levels, and the reward for all ten.</summary>
public sealed class HangUpChallengeUICtrl : MediatorCtrlBase
{
    const float RowPitch = 140;

    public ButtonCtrl Button_Close = null!;
    public ChapterItem[] chapterItems = [];
    public Node Strip = null!;
    public Node Rows = null!;
    public ButtonCtrl btn_chapterReward = null!;
    public Label text_chapterReward = null!;
    public RewardGrid ChapterRewards = null!;
    public ChapterSky Sky = null!;

    static HangUpManager Idle => HangUpManager.Instance;
    static int Chapter => Idle.hangUpChallengeChapter;

    static List<DropData> RewardsOfChapter
    {
        get
        {
            // Chapters count from 1, the settings from 0.
            var chapter = IdleSettings.Instance.Challenges[Chapter - 1];
            return
            [
                new(PropType.eCurrency, (int)CurrencyType.Gold, chapter.Gold),
                new(PropType.eCurrency, (int)CurrencyType.Diamond, chapter.Diamonds),
            ];
        }
    }

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_HangUpChallenge);
        btn_chapterReward.onClick = GetChapterChallengeReward;
        foreach (var (index, tab) in chapterItems.Index())
            tab.Init(chapter: index + 1, ChooseChapter);
    }

    public override void OnOpen()
    {
        // Opens the very first level for a new player; without it the first tab would count as
        // locked and refuse to be chosen.
        if (Idle.GetChallengeLevelState(1, 0) == ChallengeLevelState.Locked)
            Idle.SetChallengeLevelState(1, 0, ChallengeLevelState.Open);
        // The clamp keeps the choice on an existing tab, even when the chapter after the last
        // would be next.
        Idle.hangUpChallengeChapter = Math.Clamp(Idle.GetUnLockChallengeChapter() + 1, 1, chapterItems.Length);
        // The strip moves to the first chapter with a reward waiting, or else to the chosen one.
        // It only scrolls there; the choice stays as set above.
        int shown = Enumerable
            .Range(1, chapterItems.Length)
            .FirstOrDefault(Idle.HasChallengeReward, defaultValue: Chapter);
        CentreTab(shown);
    }

    public override void OnLanguageChange() => ShowChapter();

    void ChooseChapter(int chapter)
    {
        if (chapter == Chapter)
            return;
        Idle.hangUpChallengeChapter = chapter;
        ShowChapter();
    }

    void ShowChapter()
    {
        Sky.Show(Chapter);
        RefreshTabs();
        var rows = Rows.Fill<ChapterLevelItem>("UIPanel/HangUpUI/ChapterLevelItem", HangUpManager.LevelsPerChapter);
        foreach (var (level, row) in rows.Index())
            row.Init(Chapter, level, RefreshTabs);
        // Starts at the first level not yet rewarded. When all are, FindIndex gives -1 and the
        // list starts at the top.
        ScrollTo(Math.Max(0, rows.FindIndex(static row => row.State != ChallengeLevelState.Rewarded)));
        ChapterRewards.Show(RewardsOfChapter);
        RefreshBtnChapterReward();
    }

    void RefreshTabs()
    {
        foreach (var tab in chapterItems)
            tab.Refresh();
    }

    void CentreTab(int chapter)
    {
        var view = Strip.Parent!.Rect!;
        // Middle of the tab minus half the view. With 7 tabs on a strip of 2100 and a view of 600,
        // chapter 4 gives 3.5 * 300 - 300 = 750, and chapter 1 gives -150, clamped to 0. The strip
        // must be at least as wide as the view, or Math.Clamp throws.
        float centred = (chapter - .5f) * Strip.Rect!.Width / chapterItems.Length - view.Width / 2;
        Strip.Rect.Place = new Vector2(-Math.Clamp(centred, 0, Strip.Rect.Width - view.Width), 0);
    }

    void ScrollTo(int level)
    {
        // The part of the list that does not fit. Ten rows take 1400, so a view of 800 leaves 600:
        // level 3 scrolls to 420, level 6 stops at 600 instead of 840.
        float overhang = HangUpManager.LevelsPerChapter * RowPitch - Rows.Parent!.Rect!.Height;
        Rows.Rect!.Place = new Vector2(0, Math.Min(level * RowPitch, Math.Max(0, overhang)));
    }

    void RefreshBtnChapterReward()
    {
        var state = Idle.GetChallengeChapterState(Chapter);
        btn_chapterReward.SetEnable(state == ClaimState.Claimable);
        btn_chapterReward.SetDisableTips(state == ClaimState.Claimed ? "" : Say("请通关全部关卡"));
        text_chapterReward.Text = Say(state == ClaimState.Claimed ? "已领取" : "领取");
    }

    void GetChapterChallengeReward()
    {
        if (Idle.GetChallengeChapterState(Chapter) != ClaimState.Claimable)
            return;
        // Marked as claimed before the grant, so that a repeated call is turned away by the check
        // above.
        Idle.SetChallengeChapterState(Chapter, ClaimState.Claimed);
        Rewards.GrantAndShow(RewardsOfChapter);
        RefreshBtnChapterReward();
        RefreshTabs();
    }
}
