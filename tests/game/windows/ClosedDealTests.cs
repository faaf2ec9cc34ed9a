using System.Text.Json.Nodes;
using Engine.Files;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.Util;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>
/// Whoever pays, sells or collects, and ends the program at any moment and in any way, has the whole of it or nothing: what
/// is saved changes in one step, and is written in one.
/// </summary>
public sealed class ClosedDealTests : RunPlayer
{
    const int SecondsOfAReveal = 8;

    /// <summary>Sees what the player has at the moment in which it would be written.</summary>
    sealed class Witness : Component
    {
        public readonly List<string> States = [];
        public Func<string> See = Possessions;

        protected internal override void Frame()
        {
            if (See() is var now && States.LastOrDefault() != now)
                States.Add(now);
        }
    }

    /// <param name="way">Pages, windows and buttons. The last button makes the deal.</param>
    [Theory]
    [InlineData("Shop > Normal/Button_Get")]
    [InlineData("Shop > Normal/Button_Sure")]
    [InlineData("Shop > Large/Button_Get")]
    [InlineData("Shop > Large/Button_Sure")]
    [InlineData("Shop > Normal/Button_Get > Button_Retry")]
    [InlineData("Shop > freeDiamond/btn_Ads")]
    [InlineData("Shop > goldCoin/btn_Ads")]
    [InlineData("Button_Gold > Pack0/Button_Get > Button_Sure")]
    [InlineData("Button_Key > Button_Ad")]
    [InlineData("Button_Key > Button_Buy", false)]
    [InlineData("DiamondLacked > Button_Get")]
    [InlineData("GoldBuy > Button_Free")]
    [InlineData("GoldBuy > Button_Buy", false)]
    [InlineData("Button_Mail > Button_Open > Button_Get")]
    [InlineData("Button_7Days > button_SignIn")]
    [InlineData("Button_7Days > Repair")]
    [InlineData("Button_Harvest > Buttons/Button_Harvest")]
    [InlineData("Right/Button_Ad > Button_Ad")]
    [InlineData("VideoUnLock > Button_Video")]
    [InlineData("LayerBox > Button_Get")]
    [InlineData("Achieve > Button_Get")]
    [InlineData("Card > Button_Upgrade")]
    [InlineData("Equip > EquipBG0/Worn > Button_Upgrade > Button_UpLv")]
    [InlineData("Equip > Button_Combine > copyone > copyone > copyone > Button_Combine")]
    [InlineData("Equip > Button_Sold > copyone > Button_SoldSure")]
    [InlineData("Equip > Tab_Material > copyone > Button_Use > Buttons/Button_Use")]
    [InlineData("Idle > Button_Refuse > Button_Reward")]
    [InlineData("Idle > Button_Refuse > Button_Fast > btn_Free")]
    [InlineData("Idle > Button_Refuse > Button_Fast > btn_Free > Button_Close > btn_Ad")]
    [InlineData("Idle > Button_Refuse > Button_Fast > btn_Free > Button_Close > btn_Power", false)]
    [InlineData("Idle > Button_Refuse > Button_First > btn_Get")]
    [InlineData("Idle > Button_Refuse > Button_Challenge > btn_Get")]
    [InlineData("Idle > Button_Refuse > Button_Challenge > btn_chapterReward")]
    [InlineData("Mercenary > Button_UpGrade")]
    [InlineData("Mercenary > Tab_Skills > Button_UpGrade")]
    [InlineData("UnlockTreasure > Button_Unlock")]
    [InlineData("Camp > Camp0 > Role0 > CampFunTalk")]
    [InlineData("Camp > Camp0 > Role0 > CampFunGift > Gift0 > Button_GiveAll")]
    [InlineData("Camp > Camp0 > CampFunDonate > Button_Donate")]
    [InlineData("Camp > Camp0 > CampFunExchange > Button_Exchange")]
    [InlineData("Camp > Camp0 > CampFunPromotion > Button_Up")]
    [InlineData("Camp > Camp0 > CampFunPromotion > Button_Up > Button_Close > CampFunLearn > Button_Learn")]
    [InlineData("Camp > Camp0 > CampFunMission > Button_Task")]
    public void Price_and_prize_change_hands_together(string way, bool hasVideos = true)
    {
        Start(Prosper);
        PassTime(TimeSpan.FromDays(2));
        if (!hasVideos)
            OfferNoVideos();
        string[] steps = way.Split(" > ");
        foreach (var (index, step) in steps.SkipLast(1).Index())
            Go(step, cellsBefore: steps.Take(index).Count(one => one == step));
        AssertDoneInOneStep(() => Go(steps[^1]));
    }

    [Fact]
    public void A_run_is_booked_in_the_step_in_which_its_record_ends()
    {
        ReachTheLastDoor();
        AssertDoneInOneStep(() =>
        {
            Hero.TriggerDoor();
            WaitFor(WindowID_GameOver);
        });
    }

    [Fact]
    public void A_result_is_multiplied_once()
    {
        ReachTheLastDoor();
        Hero.TriggerDoor();
        Assert.True(game.PlayUntil(static () => Finger.Find("Button_Ad") != null, SecondsOfAReveal));
        AssertDoneInOneStep(() => DoubleTap("Button_Ad"));
    }

    [Fact]
    public void A_revive_is_paid_in_the_step_in_which_the_hero_gets_up()
    {
        ReachTheLastDoor();
        OfferNoVideos();
        Fall();
        WaitFor(WindowID_BattleReborn);
        AssertDoneInOneStep(
            static () => Finger.Tap(Finger.Find("Button_Buy")),
            static () => $"{Save.GetRebornCount()} {Save.GetDiamond()} {Save.BattleIn!.fallen}"
        );
    }

    /// <summary>With gold and finds, and tasks of the camps that the run counts for.</summary>
    void ReachTheLastDoor()
    {
        const int Hunt = 120;
        const int ChapterEnd = 130;
        StartInRun(static () =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            var tasks = Save.mCampData.GetCampOne(1)!.campTaskOnes;
            foreach (int task in (int[])[Hunt, ChapterEnd])
                tasks[task] = new() { ID = task, isAccept = true };
        });
        GameLogic.Room!.GoToSelectDoor(50, "emptyroom");
        game.Play(2);
        Run.AddGold(1000);
        Run.AddKillMonsters(3001);
        Run.AddEquip(new() { EquipID = 1010201, Count = 1 });
    }

    void AssertDoneInOneStep(Action deal, Func<string>? see = null)
    {
        see ??= Possessions;
        Assert.True(Save.SaveNow());
        var filesBefore = new SavedFiles();
        var witness = new Node("Witness").Add<Witness>(one => one.See = see);
        game.Step(2);
        deal();
        game.Play(3);
        string before = witness.States[0];
        string after = witness.States[^1];
        Assert.NotEqual(before, after);
        Assert.Equal(witness.States[1], after);

        var filesAfter = AssertWrittenTogether(filesBefore);
        AssertGivenUpTogetherAtTheEnd(filesBefore);
        filesAfter.PutBack();
        date = Clock.Calendar();
        Start();
        Assert.Equal(after, see());
    }

    /// <summary>
    /// Whichever change of a file is the first to fail, and though the game is killed then: a start finds the files of one
    /// moment.
    /// </summary>
    static SavedFiles AssertWrittenTogether(SavedFiles before)
    {
        List<SavedFiles> found = [];
        bool isWritten;
        Assert.True(Save.WaitForWriter()); // the deal itself may still be on its way to the disk
        MarkAllAsChanged();
        do
        {
            before.PutBack();
            int changesLeft = found.Count;
            DataFolder.Refuses = _ => changesLeft-- <= 0;
            isWritten = Save.SaveNow();
            DataFolder.Refuses = null;
            AtomicFiles.FinishInterruptedWrite();
            found.Add(new());
        } while (!isWritten);
        var after = found[^1];
        Assert.NotEqual(before.Texts, after.Texts);
        Assert.All(found, files => Assert.Contains(files.Texts, (IEnumerable<object>)[before.Texts, after.Texts]));
        return after;
    }

    /// <summary>As on an almost full disk, or with a folder inside the player's that is closed: a small file finds room.</summary>
    void AssertGivenUpTogetherAtTheEnd(SavedFiles before)
    {
        before.PutBack();
        MarkAllAsChanged();
        DataFolder.Refuses = static path => path.StartsWith(FileUtils.GetPath());
        game.Close();
        DataFolder.Refuses = null;
        Assert.Equal(before.Texts, new SavedFiles().Texts);
    }

    static void MarkAllAsChanged()
    {
        foreach (var file in Enum.GetValues<LocalSave.EThreadWriteType>())
            Save.DoThreadSave(file);
        Preferences.Return();
    }

    /// <summary>Of equal cells it takes the first that was not taken before.</summary>
    void Go(string step, int cellsBefore = 0)
    {
        if (Enum.TryParse<MainPage>(step, out var page))
            Tap(TabOf(page));
        else if (Enum.TryParse<WindowID>($"WindowID_{step}", out var window))
        {
            WindowExample.Open(window);
            game.Play(.6f);
        }
        else
        {
            game.PlayUntil(() => Button() != null, SecondsOfAReveal);
            Tap(Button(), step);
        }

        ButtonCtrl? Button() =>
            Finger.Reachable().Where(one => one.Node.Path.EndsWith($"/{step}")).ElementAtOrDefault(cellsBefore);
    }

    /// <summary>All that is saved, but for what changes by itself.</summary>
    static string Possessions()
    {
        var records = JsonNode.Parse(FileUtils.SerializeObject(Save.mSaveData))!.AsObject();
        records.Remove("mHarvest");
        foreach (string shown in (string[])["Show_Gold", "Show_Diamond", "Show_Exp"])
            records["userInfo"]!.AsObject().Remove(shown);
        object[] left =
        [
            Save.BattleIn?.GetHaveBattle() == true && !HangUpManager.Instance.isHangUpModel,
            Save.mHarvest.can_reward,
            IdleIncome.Minutes > 0,
            HangUpManager.Instance.HasChallengeReward(),
            FirstHangUpRewardUICtrl.Unclaimed.Count(),
            DailyGift.Gold.Left,
            DailyGift.Diamonds.Left,
            Save.diamondVideoCount,
            SignInWeek.IsSigned(SignInWeek.Today),
            SignInWeek.FirstMissed,
        ];
        return string.Join(
            "\n",
            records.ToJsonString(),
            FileUtils.SerializeObject(Save.mEquip),
            FileUtils.SerializeObject(Save.mGem),
            string.Join(" ", left)
        );
    }

    /// <summary>A player for whom everything lies ready two days later.</summary>
    static void Prosper()
    {
        const int Plenty = 10_000;
        const int Chapter = 1;
        var idle = HangUpManager.Instance;
        SamplePlayer.Mid.Become();
        Save.UserInfo_SetGold(100 * Plenty);
        Save.UserInfo_SetDiamond(100 * Plenty);
        foreach (int goods in Camps.Goods.mList.Keys.ToList())
            Camps.Goods.AddNum(goods, Plenty);
        Save.Mail.NPCAndServerSendMail("7_Hello_You_2_1000_70_50_", "1_2_5,7_7101_1");
        SignInWeek.Sign(0);
        foreach (int achievement in LocalModelManager.Instance.Achieve_Achieve.GetStageList(Chapter, haveglobal: true))
            Save.Achieve_AddProgress(achievement, Plenty);
        idle.RestartAccrual(Utils.GetTimeStamp());
        idle.SetHangUpRewardTime();
        for (int level = 0; level < HangUpManager.LevelsPerChapter; level++)
            idle.SetChallengeLevelState(Chapter, level, ChallengeLevelState.Won);
        idle.SetChallengeChapterState(Chapter, ClaimState.Claimable);

        var camp = Save.mCampData.GetCampOne(1)!;
        var task = camp.campTaskLst[0];
        task.isAccept = true;
        task.taskShedule = Save.GetNowTime();
        camp.campTaskOnes[task.TaskIndex] = task;
    }
}
