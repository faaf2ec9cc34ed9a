using Engine.Assets;
using Kilnheart;
using TableTool;
using static TableTool.Drop_DropModel;

namespace Workshop.Simulate;

/// <summary>
/// All that the menu gives to somebody who takes whatever is free. Tables are read and rolled as the game does, and sums
/// come from the windows that pay them.
/// </summary>
public sealed class Income
{
    const int GiftsADay = 25;

    int stepsClimbed;

    static LocalSave Save => LocalSave.Instance;
    static LocalModelManager Tables => LocalModelManager.Instance;
    static int Chapter => Save.mStage.CurrentStage;

    /// <summary>One for each of seven days, as the window's panel names them.</summary>
    public static List<DropData> SignInGifts
    {
        get
        {
            string panel = Path.Combine(Content.Folder, "templates", "UIPanel", "SignInPanel.txt");
            return Rewards.ReadList(Entry.Read(panel)[0].Children[0].Needed("str_SignInCode"));
        }
    }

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
            for (int i = 0; i < AchivementUICtrl.VideoFactor; i++)
                Rewards.Grant(ChapterBoxes.RewardsOf(box));
        }
    }

    /// <summary>Only real runs finish any.</summary>
    public static void TakeAchievements()
    {
        foreach (var row in Tables.Achieve_Achieve.GetAllBeans().Where(row => Save.Achieve_MarkGot(row.ID)))
            Rewards.Grant(row.GetRewards());
    }

    /// <summary>What comes back once a day. The first day is 1.</summary>
    public static void TakeDailyGifts(int day)
    {
        Rewards.Grant([.. SignInGifts.Skip(day - 1).Take(1)]);
        Save.Modify_Gold(DailyGift.TimesADay * DailyGift.Gold.Amount, updateui: true);
        Save.Modify_Diamond(DailyGift.TimesADay * DailyGift.Diamonds.Amount, updateui: true);
        Save.Modify_Diamond(LocalSave.VideosADay * DiamondLackedUICtrl.Diamonds, updateui: true);
        Save.Modify_Key(LocalSave.VideosADay * GameConfig.GetAdKeyCount(), over: true);
        foreach (var mission in Tables.Video_video.GetAllBeans())
            Rewards.Grant([new LocalSave.VideoMissinOne { Id = mission.Id }.DropData]);
        for (int pack = 0; pack < HangUpFastUICtrl.DailyFreeUses + HangUpFastUICtrl.DailyVideoUses; pack++)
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
        Save.Modify_Gold(
            hoursAway * 60 * LocalSave.HarvestData.WithCorpsBonus(Save.Card_GetHarvestGold()),
            updateui: true
        );
        var harvest = Tables.Drop_harvest.GetBeanById(Chapter)!;
        string[] goods = [.. harvest.EquipIdAndWeight.Select(good => good.Split('_')[0])];
        for (int finds = hoursAway * 60 * harvest.EquipExp / 10000; finds > 0; finds--)
            Rewards.Grant(Rewards.ReadList($"9_{goods[GameLogic.Random(0, goods.Length)]}_1"));
    }

    /// <summary>The longer errands of an evening: the camps' people, gate and tasks, and fast packs for the keys that are left.</summary>
    public static void RunErrands()
    {
        var camps = Save.mCampData.mList.Values.Where(camp => camp.isUnLock).ToList();
        camps.SelectMany(Camps.PeopleOf).ToList().ForEach(Visit);
        if (camps.Count > 0)
            GuardTheGate();
        var tasks = Tables.CampTask_camptask.GetAllBeans().Where(CanAccept).ToList();
        for (int i = 0; i < CampTaskUICtrl.TasksPerDay && tasks.Count > 0; i++)
            Rewards.Grant(Tables.CampTask_camptask.DropData(tasks[GameLogic.Random(0, tasks.Count)]));
        while (Save.GetKey() >= HangUpFastUICtrl.KeyPrice)
        {
            Save.Modify_Key(-HangUpFastUICtrl.KeyPrice, over: true);
            HangUpFastUICtrl.GrantPack();
        }
    }

    /// <summary>The first talk of a day pays, and so does every gift. Nobody keeps more than a day's gifts.</summary>
    static void Visit(LocalSave.CampRoleOne person)
    {
        Rewards.Grant([CampFavour.RollFirstTalkReward(person)]);
        for (int given = 0; given < person.GiftLimit && Camps.Goods.ShowGift; given++)
        {
            int gift = CampFavour.Gifts.MaxBy(Camps.Goods.GetCurrencyNum);
            CampFavour.Give(person, gift, Math.Max(1, Camps.Goods.GetCurrencyNum(gift) / GiftsADay));
            Rewards.Grant([person.RandomGift!]);
        }
    }

    static void GuardTheGate()
    {
        const int MeanPerWave = // rounded up
            (GameOverChallengeCtrl.LeastContributionPerWave + GameOverChallengeCtrl.MostContributionPerWave + 1) / 2;
        int wavesPerFight = Column.Whole(Tables.Stage_Level_activitylevel.GetBeanById("Guard001")!.Args[1]);
        int waves = LocalSave.UserInfo.GuardFightsADay * wavesPerFight;
        var pay = new LocalSave.TreasureCurrencyOne { Id = GameOverChallengeCtrl.ContributionGood }.DropData!;
        Rewards.Grant([new(pay.type, pay.id, pay.count * waves * MeanPerWave)]);
    }

    static bool CanAccept(CampTask_camptask task) =>
        Save.mCampData.GetCampOne(task.CampID) is { isUnLock: true } camp && camp.NowPoisition >= task.RoleType;
}
