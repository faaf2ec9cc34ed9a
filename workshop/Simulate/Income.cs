using Kilnheart;
using TableTool;
using static TableTool.Drop_DropModel;

namespace Workshop.Simulate;

/// <summary>
/// All that the menu gives to somebody who takes whatever is free. Tables are read and rolled as the game does; the
/// constants repeat sums that stand in windows and their panels.
/// </summary>
public sealed class Income
{
    const int FreeOffersADay = 5;
    const int FreeGold = 3000;
    const int FreeDiamonds = 15;
    const int KeyVideosADay = 5;
    const int KeysPerFastPack = 10;
    const int FreeFastPacks = 3;
    const int ChallengesADay = 5;
    const int CampTasksADay = 4;
    const string SignInGifts = "1_1_2000,1_3_20,1_21_3,1_2_150,1_1_15000,7_7102_2,1_22_2";

    /// <summary>By chapter: gold of the first idle challenge, more for each further one, gems, and their stage.</summary>
    static readonly (int Gold, int More, int Gems, int Stage)[] challenges =
    [
        (1000, 500, 1, 1),
        (2000, 700, 1, 1),
        (3000, 900, 2, 1),
        (4000, 1100, 1, 2),
        (5000, 1300, 1, 2),
        (6000, 1500, 2, 2),
        (7000, 1500, 1, 3),
    ];

    int challengesWon;
    int stepsClimbed;

    static LocalSave Save => LocalSave.Instance;
    static LocalModelManager Tables => LocalModelManager.Instance;
    static int Chapter => Save.mStage.CurrentStage;

    /// <summary>Experience, with the gifts of the levels that it brings.</summary>
    public static void Learn(int experience)
    {
        Save.Modify_Exp(experience, updateui: true);
        while (Save.GetCanLevelUp() && Save.GetLevel() < Tables.Character_Level.GetMaxLevel())
        {
            Rewards.Grant(GetDropDatas(Tables.Character_Level.GetBeanById(Save.GetLevel())!.Rewards));
            Save.LevelUp();
        }
    }

    public static void TakeChapterBoxes()
    {
        foreach (int box in Enumerable.Range(0, ChapterBoxes.Count).Where(ChapterBoxes.IsReady))
        {
            ChapterBoxes.MarkTaken(box);
            Rewards.Grant(ChapterBoxes.RewardsOf(box));
        }
    }

    /// <summary>What comes back once a day. The first day is 1.</summary>
    public static void TakeDailyGifts(int day)
    {
        Rewards.Grant([.. Rewards.ReadList(SignInGifts).Skip(day - 1).Take(1)]);
        Save.Modify_Gold(FreeOffersADay * FreeGold, updateui: true);
        Save.Modify_Diamond(FreeOffersADay * FreeDiamonds, updateui: true);
        Save.Modify_Key(KeyVideosADay * GameConfig.GetAdKeyCount(), over: true);
        foreach (var mission in Tables.Video_video.GetAllBeans())
            Rewards.Grant([new LocalSave.VideoMissinOne { Id = mission.Id }.DropData]);
        for (int pack = 0; pack < FreeFastPacks; pack++)
            HangUpFastUICtrl.GrantPack();
        Rewards.Grant(DiamondChest.Large.Roll());
        foreach (var chest in (DiamondChest[])[DiamondChest.Normal, DiamondChest.Large])
            if ((day - 1) % Math.Max(1, TimeSpan.FromSeconds(chest.SecondsPerFreeOpen).Days) == 0)
                Rewards.Grant(chest.Roll());
    }

    /// <summary>The steps of the idle page's ladder that have come due.</summary>
    public void ClimbLadder(int minutesSinceStart)
    {
        var ladder = IdleSettings.Instance.Ladder;
        while (
            stepsClimbed < ladder.Length && ladder.Take(stepsClimbed + 1).Sum(step => step.Minutes) <= minutesSinceStart
        )
            Rewards.Grant(Rewards.ReadList(ladder[stepsClimbed++].RewardCode));
    }

    /// <summary>What has piled up since the last visit: keys, the idle page and the harvest.</summary>
    public static void ComeBack(int hoursAway)
    {
        Save.Modify_Key(GameConfig.GetMaxKeyCount(), over: true);
        IdleIncome.Grant(Math.Min(hoursAway * 60, IdleIncome.MostSeconds / 60));
        Save.Modify_Gold(hoursAway * 60 * Save.Card_GetHarvestGold(), updateui: true);
        var harvest = Tables.Drop_harvest.GetBeanById(Chapter)!;
        string[] goods = [.. harvest.EquipIdAndWeight.Select(good => good.Split('_')[0])];
        for (int finds = hoursAway * 60 * harvest.EquipExp / 10000; finds > 0; finds--)
            Rewards.Grant(Rewards.ReadList($"9_{goods[GameLogic.Random(0, goods.Length)]}_1"));
    }

    /// <summary>The longer errands of an evening: idle challenges, camp tasks, and fast packs for the keys that are left.</summary>
    public void RunErrands()
    {
        for (int i = 0; i < ChallengesADay && challengesWon < challenges.Length * HangUpManager.LevelsPerChapter; i++)
            WinChallenge();
        var tasks = Tables.CampTask_camptask.GetAllBeans().Where(CanAccept).ToList();
        for (int i = 0; i < CampTasksADay && tasks.Count > 0; i++)
            Rewards.Grant(Tables.CampTask_camptask.DropData(tasks[GameLogic.Random(0, tasks.Count)]));
        while (Save.GetKey() >= KeysPerFastPack)
        {
            Save.Modify_Key(-KeysPerFastPack, over: true);
            HangUpFastUICtrl.GrantPack();
        }
    }

    static bool CanAccept(CampTask_camptask task) =>
        Save.mCampData.GetCampOne(task.CampID) is { isUnLock: true } camp && camp.NowPoisition >= task.RoleType;

    void WinChallenge()
    {
        var (chapter, level) = Math.DivRem(challengesWon++, HangUpManager.LevelsPerChapter);
        var prize = challenges[chapter];
        Save.Modify_Gold(prize.Gold + level * prize.More, updateui: true);
        Rewards.Grant(HangUpManager.Roll(IdleIncome.GemDrop + prize.Stage - 1, prize.Gems));
        if (level + 1 < HangUpManager.LevelsPerChapter)
            return;
        Save.Modify_Gold(IdleSettings.Instance.Challenges[chapter].Gold, updateui: true);
        Save.Modify_Diamond(IdleSettings.Instance.Challenges[chapter].Diamonds, updateui: true);
    }
}
