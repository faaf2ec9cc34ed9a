using Engine.Files;
using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>The idle mode's flags, and what it keeps in the plain preferences.</summary>
public sealed class HangUpManager : CInstance<HangUpManager>
{
    public const int LevelsPerChapter = 10;

    const string AssistRoleKey = "AssistHeroRoleId";
    const string AssistTimeKey = "ChooseAssistTime";
    const string AssistRefusalKey = "AssistRefused";
    const string HANGUPCHAPTERTIME_KEY = "HangUpChapterTime";
    const string BegunFindsKey = "HangUpBegunMinutes";
    const string LadderStartKey = "HangUpRewardTime";
    const string LadderStateKey = "HangUpRewardState";
    const string LevelStateKey = "ChapterLevelState";
    const string ChapterStateKey = "ChapterState";
    const string CompletedChapterKey = "unLockChallengeChapter";

    /// <summary>An idle battle is running, by itself or as a challenge.</summary>
    public bool isHangUpModel { get; set; }
    public bool isHangUpChallengeModel { get; set; }

    /// <summary>The battle's map is that of <see cref="hangUpChallengeChapter"/>, not of the chosen chapter.</summary>
    public bool clickHangUpChallenge { get; set; }

    /// <summary>From 1.</summary>
    public int hangUpChallengeChapter { get; set; } = 1;

    /// <summary>From 0.</summary>
    public int hangUpChallengeChapterLevel { get; set; }

    /// <summary>The hero that is being created is the assist hero.</summary>
    public bool canCreateAssistHero { get; set; }

    /// <summary>0 for none.</summary>
    public int chooseAssistRoleId => Preferences.Get(AssistRoleKey, 0);

    /// <summary>Of the running challenge, as counted at its last full second.</summary>
    public int hangUpChallengeKillCount { get; set; }

    /// <summary>Whether the last challenge that was started has been won.</summary>
    public bool hangUpChallengeState { get; set; }

    public IdleSettings.ChallengeLevelInfo challengeLevelInfo =>
        GetChallengeLevelInfosByLevel(hangUpChallengeChapter, hangUpChallengeChapterLevel);

    static LocalSave Save => LocalSave.Instance;

    /// <summary>
    /// At the game's start: forgets an interrupted idle battle, and puts starts right that a clock which was ahead had set.
    /// </summary>
    public void Init()
    {
        foreach (string start in (string[])[HANGUPCHAPTERTIME_KEY, LadderStartKey])
            if (Preferences.Has(start))
                GetOrSetStart(start);
        if (Save.BattleIn_GetTmxID().Contains('H'))
            Save.BattleIn_DeInit();
    }

    // ---- fast idle

    internal const string FastDayKey = "HangUpFastDay";

    /// <summary>Whether a day has begun since the uses of fast idle were last renewed.</summary>
    public bool IsNewDay() =>
        LocalSave.DateOf(UPlayerUtils.GetString(FastDayKey, LocalSave.TextOf(Clock.Now))).Date < Clock.Now.Date;

    // ---- the assist hero

    public bool HaveAssistHero() => chooseAssistRoleId != 0;

    /// <summary>The player wants no assist hero today.</summary>
    public bool IsAssistRefused => Preferences.Get(AssistRefusalKey, "") == Today;

    static string Today => Save.GetCurZeroPointTime().ToString();

    public void RefuseAssist() => Preferences.Set(AssistRefusalKey, Today);

    /// <summary>Whether a whole day, from midnight to midnight, has passed without a fight at home.</summary>
    public bool GetResetAssistHero()
    {
        long secondsSinceYesterdayBegan = 2 * LocalSave.Day - LocalSave.SecondsToMidnight;
        return Utils.GetTimeStamp() - GetOrSetStart(AssistTimeKey) > secondsSinceYesterdayBegan;
    }

    /// <summary>
    /// Forgets a hero whom nobody has visited for a day, or whom the player leads by now. The idle page then offers another.
    /// </summary>
    public void ResetAssistRoleId()
    {
        if (!GetResetAssistHero() && chooseAssistRoleId != Save.CurRole)
            return;
        Preferences.Set(AssistRoleKey, 0);
        Debugger.Log("重置重置重置");
    }

    /// <summary>Adds the hero to the running battle, and keeps the choice until the end of the next day.</summary>
    public void CreateAssitHero(int roleId)
    {
        canCreateAssistHero = true;
        Preferences.Set(AssistTimeKey, Save.GetNowTime());
        Preferences.Set(AssistRoleKey, roleId);
        GameLogic.Release.Mode.CreatePlayerForAssist(roleId);
    }

    // ---- accrual and ladder; the first question starts each

    public long GetHangUpChapterTime() => GetOrSetStart(HANGUPCHAPTERTIME_KEY);

    public void RestartAccrual(long start) => Preferences.Set(HANGUPCHAPTERTIME_KEY, Utils.TextOfMoment(start));

    /// <summary>Minutes that were paid already, and go on for the finds of full hours.</summary>
    public int BegunFindMinutes
    {
        get => Preferences.Get(BegunFindsKey, 0);
        set => Preferences.Set(BegunFindsKey, value);
    }

    /// <summary>Starts the ladder, unless it runs already.</summary>
    public void SetHangUpRewardTime()
    {
        long start = GetOrSetStart(LadderStartKey);
        Debugger.Log("保存时间：" + start);
    }

    public long GetHangUpRewardTime() => GetOrSetStart(LadderStartKey);

    public bool HasLadderStarted() => Preferences.Has(LadderStartKey);

    public ClaimState GetHangUpRewardStateById(int id) => (ClaimState)Preferences.Get(LadderStateKey + id, 0);

    /// <summary>A claimed step never becomes claimable again.</summary>
    public void SetHangUpRewardStateById(int id, ClaimState state)
    {
        if (state != ClaimState.Claimable || GetHangUpRewardStateById(id) != ClaimState.Claimed)
            Preferences.Set(LadderStateKey + id, (int)state);
    }

    // ---- challenges: chapters count from 1, levels from 0

    public static IReadOnlyList<IdleSettings.ChallengeLevelInfo> GetChallengeLevelInfoByChapter(int chapter) =>
        IdleSettings.Instance.Challenges[chapter - 1].Levels;

    public static IdleSettings.ChallengeLevelInfo GetChallengeLevelInfosByLevel(int chapter, int level) =>
        GetChallengeLevelInfoByChapter(chapter)[level];

    public static int GetChapterLevelCount(int chapter) => GetChallengeLevelInfoByChapter(chapter).Count;

    public ChallengeLevelState GetChallengeLevelState(int chapter, int level) =>
        (ChallengeLevelState)Preferences.Get($"{LevelStateKey}{chapter}{level}", 0);

    public void SetChallengeLevelState(int chapter, int level, ChallengeLevelState state)
    {
        Preferences.Set(LevelStateKey + chapter, 1);
        Preferences.Set($"{LevelStateKey}{chapter}{level}", (int)state);
    }

    public ClaimState GetChallengeChapterState(int chapter) =>
        (ClaimState)Preferences.Get(ChapterStateKey + chapter, 0);

    public void SetChallengeChapterState(int chapter, ClaimState state) =>
        Preferences.Set(ChapterStateKey + chapter, (int)state);

    /// <summary>The last chapter that was completed; 0 for none.</summary>
    public int GetUnLockChallengeChapter() => Preferences.Get(CompletedChapterKey, 0);

    public void SetUnLockChallengeChapter(int chapter) => Preferences.Set(CompletedChapterKey, chapter);

    public bool HasChallengeReward() =>
        Enumerable.Range(1, IdleSettings.Instance.Challenges.Length).Any(HasChallengeReward);

    /// <summary>Whether the reward of a level that was won, or of the whole chapter, has not been taken yet.</summary>
    public bool HasChallengeReward(int chapter) =>
        GetChallengeChapterState(chapter) == ClaimState.Claimable
        || Enumerable
            .Range(0, GetChapterLevelCount(chapter))
            .Any(level => GetChallengeLevelState(chapter, level) == ChallengeLevelState.Won);

    /// <summary>Marks the level that is being played as won, and opens the next one.</summary>
    public void WinChallengeLevel()
    {
        int chapter = hangUpChallengeChapter;
        int next = hangUpChallengeChapterLevel + 1;
        hangUpChallengeState = true;
        SetChallengeLevelState(chapter, hangUpChallengeChapterLevel, ChallengeLevelState.Won);
        if (next < GetChapterLevelCount(chapter))
        {
            SetChallengeLevelState(chapter, next, ChallengeLevelState.Open);
            return;
        }
        SetChallengeLevelState(chapter + 1, 0, ChallengeLevelState.Open);
        SetChallengeChapterState(chapter, ClaimState.Claimable);
        SetUnLockChallengeChapter(chapter);
    }

    // ---- what the idle windows share

    public static List<DropData> Roll(int dropId, int times) =>
        LocalModelManager.Instance.Drop_Drop.GetDropListByIdAndCount(dropId, times);

    /// <summary>Days and hours from one day on, else hours, minutes and seconds.</summary>
    public static void RefreshText_HMS(long seconds, Label text, string prefix = "")
    {
        var time = TimeSpan.FromSeconds(seconds);
        string shown = time.Days > 0 ? Say("倒计时_dh", time.Days, time.Hours) : Utils.GetSecond3String(seconds);
        text.Text = prefix + shown;
    }

    /// <summary>A start that is unset, or from a clock that was ahead, becomes now.</summary>
    static long GetOrSetStart(string key)
    {
        long start = Utils.MomentOf(Preferences.Get(key, ""));
        return start != 0 && start <= Utils.GetTimeStamp() ? start : StartNow(key);
    }

    static long StartNow(string key)
    {
        long now = Utils.GetTimeStamp();
        Preferences.Set(key, Utils.TextOfMoment(now));
        return now;
    }
}

/// <summary>Of a ladder step or a chapter's reward. The numbers are stored.</summary>
public enum ClaimState
{
    Pending = 0,
    Claimable = 1,
    Claimed = 2,
}

/// <summary>The numbers are stored.</summary>
public enum ChallengeLevelState
{
    Locked = 0,
    Open = 1,
    Won = 2,
    Rewarded = 3,
}
