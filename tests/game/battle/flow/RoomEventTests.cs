using System.Numerics;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

public class RoomEventTests : RunPlayer
{
    const int Cups = 9003;
    const int PotionSeller = 9005;

    [Fact]
    public void A_drop_with_a_low_number_is_not_gold() =>
        Assert.NotEqual(TurnTableType.Gold, TurnTableData.OfChapter(["equip:1,3"], [1], withItems: true)[0].type);

    [Theory]
    [InlineData(9001, WindowID_EventAngel)]
    [InlineData(9002, WindowID_GameTurnTable)]
    [InlineData(9003, WindowID_GameThree)]
    [InlineData(9004, WindowID_EventBlackShop)]
    [InlineData(9006, WindowID_EventRewardTurn)]
    [InlineData(9007, WindowID_EventAdTurnTable)]
    [InlineData(9008, WindowID_EventDemon)]
    [InlineData(9013, WindowID_EventFirstGold)]
    [InlineData(9030, WindowID_EventPoorUI)]
    public void A_figure_opens_its_window_once_and_stays_behind_in_its_room(int goods, WindowID window)
    {
        StartInRun();
        var figure = Meet(goods, window);
        var place = figure.Position;
        Assert.Equal(0, Clock.Scale);
        WindowUI.CloseWindow(window);

        Hero.SetPosition(place - Vector3.UnitZ * 3);
        game.Play(.2f);
        Hero.SetPosition(place);
        game.Play(1);
        Assert.False(IsOpen(window));
        Assert.Equal(1, Clock.Scale);

        Hero.TriggerDoor();
        game.Play(2);
        Assert.False(figure.Exists());
    }

    [Fact]
    public void The_angel_gives_each_skill_once_and_then_only_heals()
    {
        StartInRun();
        int gifts = LocalModelManager.Instance.Room_eventangelskill.GetAllBeans().Count;
        for (int i = 0; i < gifts; i++)
        {
            Open(WindowID_EventAngel);
            DoubleTap("btn_sure");
        }
        Assert.Equal(gifts, Hero.GetSkillList().Count);

        Hero.ChangeHPMust(null, 1 - Hero.m_EntityData.CurrentHP);
        Open(WindowID_EventAngel);
        Assert.Null(Finger.Find("buttonok1"));
        Tap("btn_sure");
        Assert.Equal(.4 * Hero.m_EntityData.attribute.GetHPBase(), Hero.m_EntityData.CurrentHP, tolerance: 2);
    }

    [Fact]
    public void Only_who_has_been_heard_stays_away_when_the_room_is_played_again()
    {
        const int Room = 7;
        StartInRun();
        GameLogic.Room!.GoToSelectDoor(Room, "emptyroom");
        GameLogic.Map.ExpectEvent(GoodsId.Angel, 2, 3);
        GameLogic.Map.ExpectEvent(GoodsId.MysticShop, 8, 3);
        GameLogic.Map.BringExpectedEvents();
        Open(WindowID_EventAngel);
        Tap("btn_sure");
        Assert.True(Save.BattleIn_IsAnswered(Room, GoodsId.Angel));
        Assert.False(Save.BattleIn_IsAnswered(Room, GoodsId.MysticShop));
    }

    [Fact]
    public void A_level_up_at_the_angel_waits_for_its_turn()
    {
        StartInRun();
        GainLevels(1);
        game.Play(1.2f);
        Open(WindowID_EventAngel);
        game.Play(2);
        Assert.False(IsOpen(WindowID_ChooseSkill));
        Tap("btn_sure");
        ChooseSkill();

        Assert.Equal(2, Hero.GetSkillList().Count);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void The_demon_takes_the_health_that_he_names_and_the_deal_outlasts_a_restart()
    {
        StartInRun();
        long before = Hero.m_EntityData.MaxHP;
        Open(WindowID_EventDemon);
        Tap("buttoncancel");
        Assert.Empty(Hero.GetSkillList());

        Open(WindowID_EventDemon);
        game.Play(1);
        long named = NamedByDemon();
        DoubleTap("buttonok");
        long after = Hero.m_EntityData.MaxHP;
        Assert.Equal(named, before - after);

        Resume();
        Assert.Equal(after, Hero.m_EntityData.MaxHP);
        int bought = Assert.Single(Hero.GetSkillList());
        Hero.AddSkill(1000001);
        Assert.DoesNotContain(1000001, Enumerable.Range(0, 50).SelectMany(_ => Hero.GetSkill9()));
        var demon = LocalModelManager.Instance.Room_eventdemontext2skill;
        for (int draw = 0; draw < 200; draw++)
            Assert.NotEqual(
                bought,
                demon.GetBeanById(GameLogic.Release.Form.GetRandomID(GameFormManager.DemonSkill))!.GetID
            );
    }

    [Fact]
    public void The_demon_takes_what_he_names_to_the_point_whatever_the_hero_has()
    {
        (long Base, int Percent)[] healths =
        [
            (600, 0),
            (605, 0),
            (5205, 0),
            (5209, 0),
            (1003, 25),
            (1007, 37),
            (777, -18),
            (333, -56),
            (123_457, 45),
            (640, -95), // less is left than he asks for
        ];
        StartInRun();
        foreach (var (health, percent) in healths)
        {
            var data = Hero.m_EntityData;
            data.ExcuteAttributes("HPMax", health - data.attribute.HPValue.ValueCount);
            data.ExcuteAttributes("HPMax%", percent * 100 - data.attribute.HPValue.ValuePercent);
            Hero.ChangeHPMust(null, -data.CurrentHP / 3);
            Open(WindowID_EventDemon);
            long before = data.MaxHP;
            long named = NamedByDemon();
            Tap("buttonok");
            Assert.Equal((health, percent, named), (health, percent, before - data.MaxHP));
        }
    }

    static long NamedByDemon() =>
        long.Parse(string.Concat(Shown<EventDemonUICtrl>().text_content1.Text.Where(char.IsDigit)));

    [Fact]
    public void A_restart_in_the_middle_of_the_golden_wheel_keeps_its_prize_and_gives_no_second_spin()
    {
        StartInRun(() => SamplePlayer.Mid.Become(chapter: 2));
        var wheel = World.GetAll<EventWindowCtrl>().Single(figure => figure.windowID == WindowID_EventFirstGold);
        Hero.SetPosition(wheel.Node.Position);
        WaitFor(WindowID_EventFirstGold);
        Shown<GameTurnTableCtrl>()
            .InitGood([.. Enumerable.Repeat(new TurnTableData(TurnTableType.Gold, 70), 6)], seed: 0);
        Tap("Button_Start");
        Assert.True(game.PlayUntil(() => Run.GetGold() > 0, 20));
        game.Play(.2f);
        Assert.True(IsOpen(WindowID_EventFirstGold));

        Resume();
        Assert.Equal(70, Run.GetGold());
        Assert.Empty(World.GetAll<EventWindowCtrl>());
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void A_run_that_goes_on_in_its_entry_room_has_the_golden_wheel_ahead()
    {
        StartInRun(() => SamplePlayer.Mid.Become(chapter: 2));
        var entry = Hero.position;

        Resume();
        Assert.Equal(entry.Z, Hero.position.Z, tolerance: .1f);
        Assert.Contains(World.GetAll<EventWindowCtrl>(), figure => figure.windowID == WindowID_EventFirstGold);
    }

    [Fact]
    public void A_restart_does_not_use_up_the_merchants_chance()
    {
        const int Certain = 10000;
        StartInRun();
        GameLogic.Room!.GoToSelectDoor(7, "emptyroom");
        game.Play(2);
        Save.mSaveData.mMysticShopData.Reset(stage: 1, Certain);

        Resume();
        Assert.Equal(Certain, Save.mSaveData.mMysticShopData.rate);
    }

    [Fact]
    public void A_mystic_offer_is_paid_and_delivered_once()
    {
        StartInRun();
        Open(WindowID_EventBlackShop);
        var shop = Shown<EventBlackShopUICtrl>();
        var offer = shop.Offer[0];
        offer.Init(
            0,
            new()
            {
                ProductId = 1010201,
                ProductNum = 1,
                PriceType = 1,
                Price = StartGold,
            }
        );
        int pieces = Save.GetHaveEquips(haveWear: true).Count;

        shop.OnClickBuyInternal(offer);
        shop.OnClickBuyInternal(offer);
        game.Play(.5f);
        Assert.Equal(0, Save.GetGold());
        Assert.Equal(pieces + 1, Save.GetHaveEquips(haveWear: true).Count);
    }

    [Fact]
    public void The_merchant_sells_each_offer_once_and_leaves_when_all_is_sold()
    {
        const int Plenty = 100_000;
        using var rows = new ChangedRows();
        StartInRun();
        Save.UserInfo_SetGold(Plenty);
        Save.UserInfo_SetDiamond(Plenty);
        Open(WindowID_EventBlackShop);
        var offers = Shown<EventBlackShopUICtrl>().Offer;
        offers[0].mData.PriceType = (int)CurrencyType.Gold;
        offers[1].mData.PriceType = (int)CurrencyType.Diamond;

        Tap("btn_buy");
        Tap("btn_buy"); // nothing is chosen any more
        Tap(offers[0].button);
        Assert.True(IsGrey("btn_buy"));
        Tap("btn_buy");
        Assert.Contains(Wording.Say(nameof(ETips.Tips_AlreadyBuy)), Tips());
        Assert.True(IsOpen(WindowID_EventBlackShop));
        Assert.Single(offers, offer => offer.bBuy);
        Tap(offers[1].button);
        Assert.False(IsGrey("btn_buy"));
        Tap("btn_buy");

        Assert.False(IsOpen(WindowID_EventBlackShop));
        Assert.False(IsOpen(WindowID_Currency));
        Assert.Equal(Plenty - offers[0].mData.Price, Save.GetGold());
        Assert.Equal(Plenty - offers[1].mData.Price, Save.GetDiamond());
        Assert.All(
            offers,
            offer => Assert.Contains(Save.mEquip.list.Values, piece => piece.EquipID == offer.mData.ProductId)
        );

        static bool IsGrey(string button) => Finger.Find(button)!.Get<Image>()!.Grey;
    }

    [Fact]
    public void A_potion_is_sold_once_in_a_run_and_outlasts_a_restart()
    {
        StartInRun();
        long before = Hero.m_EntityData.MaxHP;
        Meet(PotionSeller, WindowID_EventFirstShop);
        var potion = Shown<EventFirstShopUICtrl>().Offer[0];
        Tap(potion.Button_Buy);
        long after = Hero.m_EntityData.MaxHP;
        Assert.True(after > before);
        Assert.Equal(StartGold - potion.mData.Price, Save.GetGold());

        Resume();
        Open(WindowID_EventFirstShop);
        Assert.Equal(after, Hero.m_EntityData.MaxHP);
        Assert.False(Shown<EventFirstShopUICtrl>().Offer[0].Button_Buy.Running);
        game.Step(60);
        Controls.Tap(new(20, 640)); // beside the bottles
        game.Step(10);
        Assert.False(IsOpen(WindowID_EventFirstShop));
    }

    [Fact]
    public void The_pool_trades_the_chosen_skill_for_a_new_choice_for_good()
    {
        StartInRun();
        GainLevels(1);
        int old = ChooseSkill();
        OfferNoVideos();
        Open(WindowID_EventPoorUI);
        Tap("buttonok1");
        Assert.Equal(StartGold, Save.GetGold());

        Tap(Shown<PauseUISkillIconCtrl>().btnSelect);
        DoubleTap("buttonok1");
        Assert.Equal(StartGold - 500, Save.GetGold());
        Assert.Equal(0, Clock.Scale);
        int levelUps = 0;
        Hero.OnLevelUp += _ => levelUps++;
        int fresh = ChooseSkill();
        Assert.NotEqual(old, fresh);
        Assert.Equal(1, levelUps);

        Resume();
        Assert.Equal([fresh], Hero.GetSkillList());
    }

    [Fact]
    public void A_free_wish_may_be_made_without_giving_a_skill_up()
    {
        StartInRun();
        GainLevels(1);
        int old = ChooseSkill();
        Open(WindowID_EventPoorUI);
        Tap("buttonAd");
        Assert.Equal([old, ChooseSkill()], Hero.GetSkillList());
    }

    [Fact]
    public void A_wish_takes_no_level_ups_choice_away_also_after_a_restart()
    {
        StartInRun();
        GainLevels(1);
        ChooseSkill();
        GainLevels(1);
        OfferNoVideos();
        Open(WindowID_EventPoorUI);
        Tap(Shown<PauseUISkillIconCtrl>().btnSelect);
        Save.UserInfo_SetGold(StartGold);
        Tap("buttonok1");
        Assert.True(IsOpen(WindowID_ChooseSkill));

        Resume();
        Assert.Equal("Level 3!", Shown<ChooseSkillUICtrl>().Text_Level.Text);
        ChooseSkill();
        ChooseSkill();
        Assert.Equal(2, Hero.GetSkillList().Count);
    }

    [Fact]
    public void A_wheel_grants_what_stands_under_its_pointer()
    {
        StartInRun();
        HashSet<TurnTableType> won = [];
        for (int spin = 0; spin < 8; spin++)
        {
            Run.SetRewardType(TurnTableType.eInvalid);
            Save.BattleIn!.eventseed = spin;
            Open(WindowID_EventRewardTurn);
            var slots = Shown<GameTurnTableCtrl>().mList.ToDictionary(slot => slot, slot => slot.mData.type);
            Tap("Button_Start");
            WaitUntilClosed(WindowID_EventRewardTurn);
            Assert.Equal(slots.MaxBy(slot => slot.Key.child.Position.Y).Value, Run.GetRewardType());
            Assert.Equal(RunResult.BonusOf(Run.GetRewardType()), Shown<TipsCtrl>().Text1.Text);
            game.Play(4); // until the next tip can be told
            won.Add(Run.GetRewardType());
        }
        Assert.True(won.Count > 2);
    }

    [Theory]
    [InlineData(TurnTableType.Reward_Gold3, TurnTableType.Reward_Gold2, TurnTableType.Reward_Gold3)]
    [InlineData(TurnTableType.Reward_Gold2, TurnTableType.Reward_Gold3, TurnTableType.Reward_Gold3)]
    [InlineData(TurnTableType.Reward_All2, TurnTableType.Reward_Item2, TurnTableType.Reward_All2)]
    [InlineData(TurnTableType.Reward_Gold2, TurnTableType.Reward_Item2, TurnTableType.Reward_All2)]
    [InlineData(TurnTableType.Reward_Item3, TurnTableType.Reward_Gold2, TurnTableType.Reward_All3)]
    public void A_second_prize_of_the_wheel_takes_nothing_of_the_first(
        TurnTableType first,
        TurnTableType second,
        TurnTableType both
    )
    {
        StartInRun();
        WheelPrizes.Grant(new(first), Hero);
        WheelPrizes.Grant(new(second), Hero);
        Assert.Equal(both, Run.GetRewardType());
    }

    [Fact]
    public void The_wheel_of_fortune_holds_two_skills_that_the_hero_can_still_learn()
    {
        const int SpareSkills = 3;
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 7));
        var pool = Enumerable.Range(0, 1000).Select(static _ => Hero.GetRandomSkill()).Distinct().ToList();
        var spare = LocalModelManager
            .Instance.Room_eventgameturn.GetAllBeans()
            .Select(static row => row.GetID)
            .Intersect(pool)
            .Take(SpareSkills)
            .ToList();
        foreach (int skill in pool.Except(spare))
            Hero.AddSkill(skill);

        for (int opening = 0; opening < 5; opening++)
        {
            Open(WindowID_GameTurnTable);
            var skills = Shown<GameTurnTableCtrl>()
                .mList.Select(static slot => slot.mData)
                .Where(static prize => prize.type is TurnTableType.PlayerSkill or TurnTableType.EventSkill)
                .Select(static prize => (int)prize.value)
                .ToList();
            Assert.Equal(2, skills.Distinct().Count());
            Assert.All(skills, skill => Assert.Contains(skill, spare));
            WindowUI.CloseWindow(WindowID_GameTurnTable);
            game.Play(.5f);
        }
    }

    [Fact]
    public void Extra_spins_pay_each_slot_once_at_most()
    {
        StartInRun();
        Hero.m_EntityData.Modify_TurnTableCount(3);
        long diamonds = Save.GetDiamond();
        Open(WindowID_EventFirstGold);
        var slots = Shown<GameTurnTableCtrl>().mList.ToDictionary(slot => slot, slot => slot.mData);
        int spins = 0;
        Shown<GameTurnTableCtrl>().Granted += () => spins++;
        Tap("Button_Start");
        while (IsOpen(WindowID_EventFirstGold))
        {
            Assert.True(
                game.PlayUntil(static () => !IsOpen(WindowID_EventFirstGold) || IsOpen(WindowID_RewardSimple), 30)
            );
            game.Play(1);
            if (IsOpen(WindowID_RewardSimple))
                CloseRewards(); // the wheel waits beneath it
        }
        Assert.Equal(4, spins);

        var won = slots.Where(slot => slot.Key.mData.type == TurnTableType.Get).Select(slot => slot.Value).ToList();
        Assert.InRange(won.Count, 2, 4);
        Assert.Equal(won.Where(prize => prize.type == TurnTableType.Gold).Sum(prize => prize.value), Run.GetGold());
        Assert.Equal(
            won.Where(prize => prize.type == TurnTableType.Diamond).Sum(prize => prize.value),
            Save.GetDiamond() - diamonds
        );
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void The_wheel_of_fortune_offers_an_extra_spin_while_the_day_has_one(int spinsLeft)
    {
        StartInRun();
        Save.BattleAd_Set(spinsLeft);
        Open(WindowID_GameTurnTable);
        Tap("Button_Start");
        if (spinsLeft > 0)
            TapWhenThere("Button_Ad");
        WaitUntilClosed(WindowID_GameTurnTable);

        Assert.Equal(0, Save.BattleAd_Get());
        Assert.False(IsOpen(WindowID_Currency));
        if (IsOpen(WindowID_RewardSimple))
            CloseRewards(); // the second wheel holds items too
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void The_video_wheel_pays_its_diamonds_once_and_uses_a_spin_of_the_day()
    {
        StartInRun();
        Save.BattleAd_Set(2);
        long diamonds = Save.GetDiamond();
        Open(WindowID_EventAdTurnTable);
        Shown<GameTurnTableCtrl>()
            .InitGood([.. Enumerable.Repeat(new TurnTableData(TurnTableType.Diamond, 7), 6)], seed: 0);
        DoubleTap("Button_Start");
        WaitUntilClosed(WindowID_EventAdTurnTable);
        game.Play(3);

        Assert.Equal(diamonds + 7, Save.GetDiamond());
        Assert.Equal(1, Save.BattleAd_Get());
        Assert.Equal(0, Clock.Scale); // nobody walks into a fight beneath a prize
        CloseRewards();
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void A_deadly_blow_of_the_chest_wheel_ends_its_spins_and_leads_to_the_revive()
    {
        StartInRun();
        Hero.m_EntityData.Modify_TurnTableCount(2);
        Hero.ChangeHPMust(null, 1 - Hero.m_EntityData.CurrentHP);
        Facade.Instance.RegisterProxy(new EventChest1Proxy(["60102", "60101"]));
        Open(WindowID_EventChect1);
        Shown<GameTurnTableCtrl>()
            .InitGood([.. Enumerable.Repeat(new TurnTableData(TurnTableType.Hitted), 6)], seed: 0);
        Tap("Button_Start");

        WaitUntilClosed(WindowID_EventChect1);
        WaitFor(WindowID_BattleReborn);
    }

    [Fact]
    public void A_third_argument_of_the_chest_wheel_is_reported_and_the_wheel_turns()
    {
        StartInRun();
        game.ExpectError("Length != 2");
        Facade.Instance.RegisterProxy(new EventChest1Proxy(["60102", "60101", "60101"]));
        Open(WindowID_EventChect1);
        Assert.True(IsOpen(WindowID_EventChect1));
    }

    [Fact]
    public void A_chest_wheel_without_its_prizes_closes_and_play_goes_on()
    {
        StartInRun();
        game.ExpectError("is not all int");
        Facade.Instance.RegisterProxy(new EventChest1Proxy(["30101", "many"]));
        Open(WindowID_EventChect1);

        Assert.False(IsOpen(WindowID_EventChect1));
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void The_star_is_under_the_cup_that_hid_it_for_three_tries()
    {
        StartInRun();
        Meet(Cups, WindowID_GameThree);
        var table = Shown<GameThreeUICtrl>();
        for (int attempt = 0; attempt < 3; attempt++)
        {
            Assert.True(game.PlayUntil(() => table.IsAsking, 10));
            Assert.Equal([-216, 0, 216], table.Seat.Select(seat => MathF.Round(seat.LocalPosition.X)).Order());
            Assert.Equal(table.Seat[1].Position, table.sieve.Position);
            Tap(table.Seat[attempt].GetBelow<ButtonCtrl>());
            Assert.Equal(
                attempt == 1,
                table.Text_Content.Text == GameLogic.Hold.Language.GetLanguageByTID("Cups_Right")
            );
            Assert.True(table.Seat[1].GetBelow<ButtonCtrl>()!.Node.MakeRect().Place.Y > 0, "The star stays hidden.");
        }
        WaitUntilClosed(WindowID_GameThree);
    }

    [Fact]
    public void The_cups_are_not_shuffled_under_the_pause()
    {
        StartInRun();
        Meet(Cups, WindowID_GameThree);
        var table = Shown<GameThreeUICtrl>();
        game.Leave();
        game.Return();
        game.Play(10);
        Assert.True(IsOpen(WindowID_Pause));
        Assert.False(table.IsAsking);

        Tap("Button_Continue");
        Assert.True(game.PlayUntil(() => table.IsAsking, 10));
    }

    /// <summary>Cups and wheels wait for whatever else is open. Under them, nobody could close it.</summary>
    [Theory]
    [InlineData(Cups, WindowID_GameThree)]
    [InlineData(9002, WindowID_GameTurnTable)]
    public void A_figure_opens_no_window_over_a_pause_that_begins_in_the_same_step(int goods, WindowID window)
    {
        const int MostFramesOfATap = 8;
        StartInRun();
        GameLogic.Map.CreateGoodExtra(goods, 5, 5);
        Hero.SetPosition(GameLogic.Map.GetWorldPosition(5, 5));
        int steps = 0;
        for (; !IsOpen(window); steps++)
            game.Step();
        for (int early = 0; early < MostFramesOfATap; early++)
        {
            WindowUI.CloseWindow(window);
            game.Play(1);
            GameLogic.Map.CreateGoodExtra(goods, 5, 5);
            game.Step(steps - early);
            Finger.Tap(Finger.Find("Button_Pause"));
            game.Play(.5f);
            Assert.NotEqual(IsOpen(WindowID_Pause), IsOpen(window));
            if (IsOpen(WindowID_Pause))
                Tap("Button_Continue");
            WaitFor(window);
        }
    }

    [Fact]
    public void Every_skill_that_is_offered_can_be_read_in_every_language()
    {
        StartInRun();
        var tables = LocalModelManager.Instance;
        ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eFirst);
        game.Play(3);
        var choice = Shown<ChooseSkillUICtrl>();
        Read(
            WindowID_ChooseSkill,
            choice.columns[0].Text_Name,
            choice.txt_Des,
            tables.Skill_slotin.GetAllBeans().Select(row => row.SkillID)
        );
        Open(WindowID_EventAngel);
        var angel = Shown<EventAngelUICtrl>();
        Read(
            WindowID_EventAngel,
            angel.buttonok1.text_content,
            angel.txt_Des,
            tables.Room_eventangelskill.GetAllBeans().Select(row => row.GetID)
        );
        Open(WindowID_EventDemon);
        var demon = Shown<EventDemonUICtrl>();
        Read(
            WindowID_EventDemon,
            demon.text_content2,
            demon.txt_Des,
            tables.Room_eventdemontext2skill.GetAllBeans().Select(row => row.GetID)
        );
        Hero.AddSkill(tables.Skill_slotin.GetAllBeans()[0].SkillID);
        Open(WindowID_EventPoorUI);
        Read(
            WindowID_EventPoorUI,
            Shown<PauseUISkillIconCtrl>().Text_SkillID,
            description: null,
            tables.Skill_slotin.GetAllBeans().Select(row => row.SkillID)
        );
    }

    void Read(WindowID window, Label name, Label? description, IEnumerable<int> skills)
    {
        game.Play(1);
        var texts = GameLogic.Hold.Language;
        HashSet<string> findings = [];
        foreach (string language in LanguageManager.languagedic.Keys)
        {
            texts.ChangeLanguage(language);
            foreach (int skill in skills)
            {
                name.Text = texts.GetSkillName(skill);
                description?.Text = texts.GetSkillContent(skill);
                game.Step();
                findings.UnionWith(WindowFindings.Of(WindowUI.PanelOf(window)!));
            }
        }
        Assert.True(findings.Count == 0, string.Join("\n", findings));
        WindowUI.CloseWindow(window);
    }

    /// <summary>The figure rises right where the hero stands.</summary>
    Node Meet(int goods, WindowID window)
    {
        var figure = GameLogic.Map.CreateGoodExtra(goods, 5, 5)!;
        game.Step(3);
        Assert.True(figure.Get<EventFigure>()!.ani.Playing, "It has no entrance.");
        Hero.SetPosition(figure.Position);
        WaitFor(window);
        return figure;
    }
}
