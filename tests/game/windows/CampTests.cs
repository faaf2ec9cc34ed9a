using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using Workshop;

namespace Tests;

/// <summary>The camps, by taps through their real windows and with a clock that is moved.</summary>
public sealed class CampTests : MenuPlayer
{
    const int Flowers = 13;
    const int Beer = 15;
    const int Timed = 0;
    const int Hunt = 1;
    const int Chapter = 2;

    static LocalSave.CampOne Knights => Save.mCampData.GetCampOne(1)!;
    static LocalSave.CampRoleOne Agatha => Save.mCampRoleData.GetCampRoleOne(11)!;
    static CampUICtrl Page => Shown<CampUICtrl>();
    static CampTaskItem[] Tasks => Shown<CampTaskUICtrl>().Task;

    public CampTests()
    {
        ChangeRows(
            "Camp_camp",
            """
            Id  UnLock  Donate
            1  0_4  金币_500_10_3,钻石_20_30_3
            2  1_6  金币_500_10_3,钻石_20_30_3
            3  2_10  金币_500_10_3,钻石_20_30_3
            4  3_15  金币_500_10_3,钻石_20_30_3
            5  4_20  金币_500_10_3,钻石_20_30_3
            """
        );
        ChangeRows("Camp_camp", "Id  Position\n1  Camp1Rank1_300_1,Camp1Rank2_900_2,Camp1Rank3_2000_3");
        ChangeRows(
            "CampTask_camptask",
            """
            ID  Aims  Rewards
            110  2  9_10_20,1_1_300
            120  1_60  9_10_30,1_1_500
            130  1  9_10_60,1_2_10
            """
        );
    }

    [Fact]
    public void The_tutorial_leaves_one_button_at_a_time_and_ends_with_the_first_lesson()
    {
        StartNamed(static () => Save.SetLevel(4));

        Assert.Single(Finger.Reachable());
        Turn(MainPage.Camp);
        foreach (string name in (string[])["Camp0", "Role0", "CampFunLearn", "Button_Learn"])
        {
            var inHole = Finger.Find(name)?.Node.GetAllBelow<ButtonCtrl>() ?? [];
            Assert.Empty(Finger.Reachable().Except(inHole));
            Tap(name);
        }

        Assert.Equal(1, Save.GetMercenarySkillInfo().GetOneLevel(1));
        Assert.False(IsOpen(WindowID.WindowID_Guide));
        Tap("Button_Close");
        Tap("CampFunOut");
    }

    [Fact]
    public void A_week_of_talks_donations_and_tasks_ends_in_a_rank_and_a_skill_that_counts_in_the_next_run()
    {
        ChangeRows("MercenarySkill_MercenarySkill", "id  ProptyAdds\n201  HPMax + 50");
        StartInCamp();
        for (int day = 0; day < 7; day++)
        {
            Tap("Role0");
            Tap("CampFunTalk");
            CloseRewards();
            Tap("Button_Close");

            Tap("CampFunDonate");
            Donate(offer: 0, times: 3);
            Tap("Button_Close");

            Offer(110, 120, 130);
            Tap("CampFunMission");
            Tap(Tasks[Timed].Button_Task);
            PassTime(TimeSpan.FromHours(24));
            Tap(Tasks[Timed].Button_Task);
            CloseRewards();
            Tap("Button_Close");
        }
        Assert.Equal(7 * (30 + 20), Camps.Prestige);
        Assert.InRange(Agatha.Favorability + 100 * Agatha.FavoriteIndex, 7 * 8, 7 * 15);

        Tap("CampFunLearn");
        Refused(Shown<CampSkillUICtrl>().Skill[1].Button_Learn, "Camp_Learn_Low");
        Tap("Button_Close");
        Tap("CampFunPromotion");
        var ranks = Shown<CampPromotionUICtrl>().Rows.GetAllBelow<PromotionItem>();
        Refused(ranks[2].Button_Up, "Advanced_Tips");
        Tap(ranks[0].Button_Up);
        Assert.False(ranks[0].Button_Up.Node.Active); // a rank is paid once
        Refused(ranks[1].Button_Up, "Camp_ExchangeMat_NotEnough");
        Assert.Equal(1, Knights.NowPoisition);
        Assert.Contains(">50<", Page.Text_Prestige.Text);
        Tap("Button_Close");

        long healthBefore = HealthInNextRun();
        Tap("CampFunLearn");
        Tap(Shown<CampSkillUICtrl>().Skill[1].Button_Learn);
        Tap("Button_Close");
        Assert.True(HealthInNextRun() >= healthBefore + 50);
    }

    [Fact]
    public void A_real_run_fulfils_the_tasks_of_its_chapter()
    {
        StartInCamp(static () => BattleModuleData.Level_CurrentStage = 1);
        Offer(110, 120, 130);
        Tap("CampFunMission");
        Tap(Tasks[Hunt].Button_Task);
        Tap(Tasks[Chapter].Button_Task);
        Assert.Equal(["0/60", "0/1"], Tasks[Hunt..].Select(static row => row.Text_Progress.Text));
        Tap("Button_Close");
        Turn(MainPage.Battle);

        PlayToMenu();

        Start();
        Enter(camp: 0);
        Tap("CampFunMission");
        foreach (int slot in (int[])[Hunt, Chapter])
        {
            Tap(Tasks[slot].Button_Task);
            CloseRewards();
        }
        Assert.True(Camps.Prestige >= 30 + 60);
        Assert.Empty(Knights.campTaskOnes);
        Assert.Equal(2, Save.GetAccTaskNum());
    }

    [Fact]
    public void Tasks_count_down_and_are_limited_over_all_camps()
    {
        StartInCamp();
        Offer(110, 122, 130);
        Save.mCampData.GetCampOne(2)!.campTaskID = [210, 220, 230];
        Tap("CampFunMission");
        Refused(Tasks[Hunt].Button_Task, "Low profile");
        Tap(Tasks[Timed].Button_Task);
        PassTime(TimeSpan.FromSeconds(1));
        Assert.Equal("1 h 59 min", Tasks[Timed].Text_Progress.Text);
        PassTime(TimeSpan.FromMinutes(119));
        Assert.Matches(@"^5\d s$", Tasks[Timed].Text_Progress.Text);
        PassTime(TimeSpan.FromMinutes(1));
        Assert.Equal("Done!", Tasks[Timed].Text_Button.Text);
        Tap("Button_Close");

        Tap("CampFunOut");
        Tap("Camp1");
        Tap("CampFunMission");
        Refused(Tasks[Timed].Button_Task, "Task_Choose_Tips");
        Save.Modify_AccTaskNum(4);
        Refused(Tasks[Hunt].Button_Task, "Task_Enough_Tips");
        PassTime(TimeSpan.FromHours(18));
        Tap(Tasks[Hunt].Button_Task);
        Assert.Equal(1, Save.GetAccTaskNum());
    }

    [Fact]
    public void Another_task_is_of_the_same_kind_and_changes_no_other()
    {
        StartInCamp();
        Offer(110, 120, 130);
        for (int round = 0; round < 10; round++)
            foreach (int kind in (int[])[1, 2, 3])
            {
                int[] before = [.. Knights.campTaskID];
                Knights.ChangeTask(kind);
                Assert.Equal([1, 2, 3], Knights.campTaskLst.Select(static task => task.TaskIndex));
                before[kind - 1] = Knights.campTaskID[kind - 1];
                Assert.Equal(before, Knights.campTaskID);
            }
    }

    [Fact]
    public void The_last_foe_of_a_hunt_ends_it()
    {
        StartInCamp();
        Offer(110, 120, 130);
        Tap("CampFunMission");
        Tap(Tasks[Hunt].Button_Task);
        var task = Knights.campTaskOnes[Hunt + 1];
        task.EnemyItem!.KillCount = task.EnemyItem.Count - 1;
        Assert.False(task.isFinish);
        task.EnemyItem.KillCount++;
        Assert.True(task.isFinish);
    }

    [Fact]
    public void Talks_win_favour_up_to_the_limit_of_a_day()
    {
        StartInCamp();
        int talks = 0;
        for (; CampFavour.TalkRefusal(Agatha) == null && talks < 100; talks++)
        {
            Agatha.RandTalkTime = 1; // each goes especially well, and begins the day's talks anew
            CampFavour.Talk(Agatha);
            Agatha.lastTalkTime = default;
        }
        Assert.Equal(Wording.Say("Today_Filling_Enough"), CampFavour.TalkRefusal(Agatha));
        Assert.Equal((3, 3 * 40), (talks, Agatha.TodayGet));
        PassTime(TimeSpan.FromHours(24));
        Assert.Null(CampFavour.TalkRefusal(Agatha));
    }

    [Fact]
    public void Gifts_are_counted_anew_on_each_day()
    {
        StartInCamp();
        Camps.Goods.AddNum(Flowers, 2);
        CampFavour.Give(Agatha, Flowers, 2);
        Assert.Equal(1, Agatha.TodayGiftTime);
        PassTime(TimeSpan.FromHours(24));
        Assert.Equal(0, Agatha.TodayGiftTime);
    }

    [Fact]
    public void Only_the_first_talk_of_a_day_pays_and_the_log_outlives_a_restart()
    {
        StartInCamp();
        for (int i = 0; i < 9; i++)
            Knights.SetChat("CampPerson12:CampChat12b");
        Agatha.RandTalkTime = 9;
        long gold = Save.GetGold();
        long diamonds = Save.GetDiamond();
        Tap("Role0");
        Assert.Equal(Wording.Say("Camp_SayHello"), Silence);
        Tap("CampFunTalk");
        CloseRewards();
        Refused(Finger.Find("CampFunTalk"), "Talk_CD_tips", Agatha.TalkCD);
        Tap("Button_Close");
        Tap("Role0");
        Assert.Equal(Wording.Say("Talk_CD_tips", Agatha.TalkCD), Silence);
        PassTime(TimeSpan.FromHours(1));
        Tap("Button_Close");
        Tap("Role0");
        Assert.Equal(Wording.Say("Camp_SayMore"), Silence);
        TalkLater();
        TalkLater();
        PassTime(TimeSpan.FromHours(1));
        Refused(Finger.Find("CampFunTalk"), "Camp_Talk_Enough");
        Tap("Button_Close");
        Tap("Role0");
        Assert.Equal(Wording.Say("Camp_Talk_Enough"), Silence);
        Assert.Contains((Save.GetGold() - gold, Save.GetDiamond() - diamonds), ((long, long)[])[(100, 0), (0, 5)]);

        Agatha.TodayTalkTime = 1;
        Agatha.RandTalkTime = 2;
        int favour = Agatha.Favorability;
        TalkLater();
        Assert.Equal(favour + 40, Agatha.Favorability);
        TalkLater();
        CloseRewards();

        Start();
        Turn(MainPage.Camp);
        Assert.True(Page.ListPanel.Active);
        Tap("Camp0");
        var lines = Page.Chat.Lines.GetAllBelow<CampTalkItem>();
        Assert.Equal(10, lines.Count);
        var (newestLow, _) = lines[^1].Node.Rect!.BoundsIn(Page.Chat.View);
        Assert.Equal(Page.Chat.View.Rect!.Low.Y, newestLow.Y, tolerance: 1);
        Assert.Contains("Dame\u00a0Agatha</color>:\u00a0", lines[^1].Text.Text);
        Assert.All(lines, static line => Assert.DoesNotContain(' ', line.Text.Text));
    }

    [Fact]
    public void A_talk_never_costs_favour()
    {
        const int HighestRank = 6;
        StartInCamp();
        Agatha.FavoriteIndex = HighestRank;
        var rewards = Enumerable.Range(0, 50).Select(static _ => CampFavour.RollFirstTalkReward(Agatha).count);
        Assert.Equal([30, 800], rewards.Distinct().Order()); // diamonds or gold of the highest rank
        Assert.Equal(HighestRank, Agatha.FavoriteIndex);
    }

    [Theory]
    [InlineData(Beer, 7, 1, 180)]
    [InlineData(Flowers, 7, 1, 40)]
    [InlineData(Beer, 30, 3, 100)]
    [InlineData(Beer, 600, 6, 12400)] // more than the highest favour, and still every rank is paid for
    public void All_of_a_kind_are_one_gift(int good, int count, int rank, int favour)
    {
        StartInCamp();
        Tap("Role0");
        Refused(Finger.Find("CampFunGift"), "Gift_NotEnough");
        Camps.Goods.AddNum(good, count);
        Tap("CampFunGift");
        Assert.True(Finger.Find("Button_GiveAll")!.Node.GetBelow<Image>()!.Grey);
        Tap("Gift1");
        Assert.True(Finger.Find("Button_GiveAll")!.Node.GetBelow<Image>()!.Grey);
        Refused(Finger.Find("Button_GiveAll"), "Count_NotEnough");
        Tap($"Gift{good - Flowers}");
        DoubleTap("Button_GiveAll");
        CloseRewards();

        Assert.Equal((rank, favour), (Agatha.FavoriteIndex, Agatha.Favorability));
        Assert.Equal(1, Agatha.TodayGiftTime);
        Assert.Equal(0, Camps.Goods.GetCurrencyNum(good));
        Assert.Equal(rank >= 3, Save.GetUserInfo().BestNPC.ContainsKey(Agatha.Id));
        Assert.Equal(Save.GetGold(), Save.GetUserInfo().Show_Gold);
    }

    [Fact]
    public void Donations_are_used_up_for_all_camps_until_morning_even_after_a_restart()
    {
        StartInCamp();
        long diamonds = Save.GetDiamond();
        Tap("CampFunDonate");
        Donate(offer: 1, times: 5);
        Assert.Equal(diamonds - 3 * 20, Save.GetDiamond());
        Assert.Equal(3 * 30, Camps.Prestige);

        Start();
        Enter(camp: 1);
        Tap("CampFunDonate");
        var offer = Shown<CampDonateUICtrl>().Offer[1];
        Refused(offer.Button_Donate, "Camp_DonateMax");
        PassTime(TimeSpan.FromHours(20));
        Tap(offer.Button_Donate);
        Assert.Equal("1/2", offer.Text_Count.Text);

        Save.Modify_Diamond(-Save.GetDiamond(), updateui: true);
        Refused(offer.Button_Donate, nameof(ETips.Tips_DiamondNotEnough));
        var price = Shown<CampDonateUICtrl>().Offer[0].Text_Price;
        Assert.Equal("price", price.Style);
        Save.Modify_Gold(-Save.GetGold(), updateui: true);
        Assert.Equal("lack", price.Style);
        Knights.ChangeDonateNum(0, -Knights.DonateNum[0]);
        Donate(offer: 0, times: 1); // who has no gold is led to some first, even when no donation is left
        Assert.True(IsOpen(WindowID.WindowID_ShopSingle));
        Assert.Equal(4 * 30, Camps.Prestige);
    }

    [Fact]
    public void The_shop_sells_each_place_a_few_times_a_day_and_a_treasure_once()
    {
        StartInCamp();
        Camps.AddPrestige(2 * 220 + 1200);
        Tap("CampFunExchange");
        var shop = Shown<CampExchangeUICtrl>();
        var goods = shop.mInfinity.Cells;
        Assert.Equal([22, 60, 220], goods.Take(3).Select(static good => good.Price));
        Assert.Equal(["6/6", "3/3", "2/2"], goods.Take(3).Select(static good => good.Text_Count.Text));
        int Owned() => Save.GetHaveEquips(true).Count(piece => piece.EquipID == goods[2].Id);
        int before = Owned();
        for (int i = 0; i < 2; i++)
        {
            Tap(goods[2].Button_Exchange);
            CloseRewards();
        }
        Refused(goods[2].Button_Exchange, "Camp_Donate_Enough");
        Assert.Equal(before + 2, Owned());
        Assert.Equal("0/2", goods[2].Text_Count.Text);

        shop.mInfinity.infinity.scrollRect!.Content!.Rect!.Place = new(0, 700);
        game.Play(.5f);
        var treasure = shop.mInfinity.Cells.Find(static good => good.Treasure != 0)!;
        Tap(treasure.Button_Exchange);
        CloseRewards();
        Assert.True(Save.GetTreasureInfo().isLearn(treasure.Treasure));
        Assert.Equal(0, Camps.Goods.GetCurrencyNum(treasure.Id));
        Assert.Equal(0, Camps.Prestige);
        PassTime(TimeSpan.FromDays(1));
        Refused(treasure.Button_Exchange, "Skill_Have_Learn");
        var next = shop.mInfinity.Cells[shop.mInfinity.Cells.IndexOf(treasure) + 1];
        Refused(next.Button_Exchange, "Camp_ExchangeMat_NotEnough");
    }

    [Fact]
    public void The_gate_can_be_guarded_twice_a_day()
    {
        StartInCamp();
        Save.Modify_GuardCount(-1);
        Tap("CampFunDefine");
        Tap("Button_Go");
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle)));
        PlayToMenu();
        Assert.Equal(0, Save.GetUserInfo().CampGuardCount);

        Start();
        Enter(camp: 0);
        Tap("CampFunDefine");
        Refused(Finger.Find("Button_Go"), "Challenge_NotEnough");
        PassTime(TimeSpan.FromDays(1));
        DoubleTap("Button_Go");
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle)));
        Assert.Equal(GameMode.eChallenge103, GameLogic.BattleData.GetMode());
        Assert.Equal(1, Save.GetUserInfo().CampGuardCount);
    }

    [Fact]
    public void Every_camp_fits_its_windows_in_every_language_and_a_locked_one_says_what_opens_it()
    {
        StartInCamp();
        Tap("CampFunOut");
        Tap("Camp3");
        Assert.Contains("Opens after chapter 3, at level 15", Tips());
        Assert.True(Page.ListPanel.Active);

        Save.SetLevel(20);
        SamplePlayer.OpenChapter(5);
        List<string> findings = [];
        for (int camp = 0; camp < Page.Camp.Length; camp++)
        {
            Tap($"Camp{camp}");
            Save.mCampData.GetCampOne(camp + 1)!.ChangeRolePosition(2);
            findings.AddRange(FindingsOf(Page.Node));
            foreach (
                string name in (string[])
                    ["Role0", "Role1", "CampFunExchange", "CampFunPromotion", "CampFunLearn", "CampFunMission"]
            )
            {
                Tap(name);
                findings.AddRange(FindingsOf(Shown<CampWindowCtrl>().Node));
                Tap("Button_Close");
            }
            Tap("CampFunOut");
        }
        findings.AddRange(FindingsOf(Page.Node));
        Assert.True(findings.Count == 0, string.Join('\n', findings.Distinct()));
    }

    IEnumerable<string> FindingsOf(Node window)
    {
        foreach (string language in LanguageManager.languagedic.Keys)
        {
            GameLogic.Hold.Language.ChangeLanguage(language);
            game.Step(30);
            foreach (string finding in WindowFindings.Of(window))
                yield return finding;
        }
    }

    /// <summary>A player who knows the game, has founded the corps, and has no prestige and no gifts.</summary>
    void StartInCamp(Action? prepare = null)
    {
        Start(() =>
        {
            var recruit = SamplePlayer.Mid with { Level = 14, Chapter = 3, CampRank = 0, SkillLevel = 1 };
            recruit.Become();
            Save.SetMercenaryName("Potters");
            Camps.AddPrestige(-Camps.Prestige);
            Camps.Goods.AddNum(Flowers, -Camps.Goods.GetCurrencyNum(Flowers));
            prepare?.Invoke();
        });
        Enter(camp: 0);
    }

    void Turn(MainPage page) => Tap(Shown<MainDownCtrl>()[page].Button);

    void Enter(int camp)
    {
        Turn(MainPage.Camp);
        Tap($"Camp{camp}");
    }

    static void Offer(params int[] tasks)
    {
        Knights.ChangeTask(-1);
        Knights.campTaskID = [.. tasks];
    }

    void Donate(int offer, int times)
    {
        var card = Shown<CampDonateUICtrl>().Offer[offer];
        for (int i = 1; i < times; i++)
            Tap(card.Button_Add);
        Tap(card.Button_Donate);
    }

    void TalkLater()
    {
        PassTime(TimeSpan.FromMinutes(30));
        Tap("CampFunTalk");
    }

    static string Silence => Shown<CampRoleDetailUICtrl>().Text_Silence.Text;

    void Refused(ButtonCtrl? button, string tip, params object[] args)
    {
        int prestige = Camps.Prestige;
        Tap(button);
        Assert.Contains(Wording.Say(tip, args), Tips());
        Assert.Equal(prestige, Camps.Prestige);
    }

    /// <summary>Begins a run, and leaves it by starting the game anew.</summary>
    long HealthInNextRun()
    {
        Turn(MainPage.Battle);
        Tap("Button_Start");
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle) && GameLogic.Self.Exists()));
        long health = GameLogic.Self!.m_EntityData.MaxHP;
        Save.BattleIn_DeInit();
        Start();
        Enter(camp: 0);
        return health;
    }

    void PlayToMenu()
    {
        const int MostSteps = 30 * 60 * 60;
        var player = new Node("ScriptedPlayer").Add<ScriptedPlayer>(static one => one.Safe = true);
        for (int step = 0; step < MostSteps && !player.IsBackInMenu; step++)
            game.Step();
        Assert.True(
            player.IsBackInMenu,
            $"Stuck in room {player.Room}, with {string.Join(", ", Finger.Reachable().Select(one => one.Node.Path))}"
        );
    }
}
