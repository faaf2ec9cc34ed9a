using Engine.Files;
using Engine.Objects;
using Kilnheart;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>
/// Whoever closes the game while a run offers, sells or asks something has in the end what he would have had anyway.
/// </summary>
public sealed class ClosedOfferTests : RunPlayer
{
    const int FramesBetweenTaps = 40;
    const int FramesOfQuiet = 120;
    const int MostFrames = 2 * 60 * 60;
    const int GoldMaps = 1010;
    const int ChestRooms = 1020;
    const int FallingBombs = 3002;
    const int FramesOfAnActivity = 40 * 60;
    const int Biscuit = 1;
    const int OneMoreTurnOfTheWheel = 1100111;

    /// <param name="Bring">Called before the room is cleared, for those who come when its door opens.</param>
    /// <param name="Begin">Called after that.</param>
    /// <param name="Buttons">The first that can be reached is tapped.</param>
    sealed record Offer(WindowID Window, Action? Bring, Action? Begin, params string[] Buttons)
    {
        /// <summary>It costs something. Otherwise all is free that a phone would give for a video.</summary>
        public bool IsPaid { get; init; }
    }

    static readonly Dictionary<string, Offer> offers = new()
    {
        ["the angel"] = Visitor(GoodsId.Angel, WindowID_EventAngel, "btn_sure"),
        ["the demon"] = Visitor(GoodsId.Demon, WindowID_EventDemon, "buttonok"),
        ["the wheel of fortune"] = Visitor(9002, WindowID_GameTurnTable, "Button_Start", "Button_Ad"),
        ["the potions"] = Visitor(9005, WindowID_EventFirstShop, "Button_Buy"),
        ["the rewards' wheel"] = Visitor(9006, WindowID_EventRewardTurn, "Button_Start"),
        ["the video's wheel"] = Visitor(9007, WindowID_EventAdTurnTable, "Button_Start"),
        ["the golden wheel"] = Visitor(GoodsId.GoldWheel, WindowID_EventFirstGold, "Button_Start"),
        ["the merchant"] = Visitor(GoodsId.MysticShop, WindowID_EventBlackShop, "btn_buy"),
        ["the merchant, for gold that is lacking"] = Visitor(
            GoodsId.MysticShop,
            WindowID_EventBlackShop,
            "Button_Free",
            "Button_Buy",
            "btn_buy"
        ) with
        {
            Begin = static () => Save.UserInfo_SetGold(0),
        },
        ["a free wish"] = Visitor(GoodsId.WishingPool, WindowID_EventPoorUI, "buttonAd", "btn_sure"),
        ["a wish for gold"] = Visitor(GoodsId.WishingPool, WindowID_EventPoorUI, "buttonok1", "btn_sure") with
        {
            IsPaid = true,
        },
        ["three levels at once"] = new(
            WindowID_ChooseSkill,
            Bring: null,
            static () => GainLevels(3),
            "btn_refresh",
            "btn_sure"
        ),
        ["a first skill"] = new(
            WindowID_FirstAd,
            Bring: null,
            static () =>
            {
                Save.BattleIn_OfferFirstSkill(true);
                WindowUI.ShowWindow(WindowID_FirstAd);
            },
            "Button_Sure",
            "btn_sure"
        ),
        ["a free revive"] = new(WindowID_BattleReborn, Bring: null, Fall, "Button_AdReborn"),
        ["a revive that the player has"] = new(
            WindowID_BattleReborn,
            Bring: null,
            static () =>
            {
                Save.Modify_RebornCount(1);
                Fall();
            },
            "Button_Buy"
        )
        {
            IsPaid = true,
        },
        ["a revive for diamonds"] = new(WindowID_BattleReborn, Bring: null, Fall, "Button_Buy") { IsPaid = true },
    };

    /// <summary>Windows that open in runs, and offer nothing there.</summary>
    static readonly WindowID[] others =
    [
        WindowID_Battle,
        WindowID_Pause,
        WindowID_BattleAchieve,
        WindowID_EquipBuyInfo,
        WindowID_GameThree,
        WindowID_Rate,
        WindowID_GameOver, // it books all as it opens
        WindowID_EventChect1, // no run that has it can be taken up again
        // the idle page, where no run ends
        WindowID_HangUp,
        WindowID_HangUpAssist,
        WindowID_HangUpFast,
        WindowID_HangUpChallenge,
        WindowID_FirstHangUpReward,
    ];

    public static TheoryData<string> Offers => [.. offers.Keys];

    static Offer Visitor(int goods, WindowID window, params string[] buttons) =>
        new(
            window,
            () => GameLogic.Map.ExpectEvent(goods, 2, 3),
            Begin: null,
            [.. buttons, "btn_sure", "Button_Close"]
        );

    [Fact]
    public void No_window_of_a_run_is_left_out()
    {
        var windows =
            from row in UIResourceDefine.windowClass
            where row.Value.State == UIResourceDefine.WindowState.Run
            select row.Key;
        Assert.Equal(windows.Order(), offers.Values.Select(static offer => offer.Window).Union(others).Order());
    }

    [Theory]
    [MemberData(nameof(Offers))]
    public void An_offer_takes_and_gives_once_whenever_the_game_is_closed(string name)
    {
        var offer = offers[name];
        if (offer.Window == WindowID_BattleReborn)
            KeepLevel();
        EnterWealthyRun();
        GoTo(7);
        offer.Bring?.Invoke();
        ClearRoom();
        offer.Begin?.Invoke();
        AssertSameWheneverClosed(inEachFrame => Answer(offer, inEachFrame));
    }

    [Fact]
    public void Whoever_falls_as_a_skill_is_chosen_has_his_revive_and_his_skill()
    {
        EnterWealthyRun();
        GoTo(7);
        ClearRoom();
        GainLevels(1);
        WaitFor(WindowID_ChooseSkill);
        Fall();
        var both = offers["a free revive"] with { Buttons = ["Button_AdReborn", "btn_sure"] };
        AssertSameWheneverClosed(inEachFrame => Answer(both, inEachFrame));
    }

    /// <summary>After a restart that room is played again.</summary>
    [Theory]
    [InlineData("the wheel of fortune")]
    [InlineData("the video's wheel")]
    [InlineData("the rewards' wheel")]
    [InlineData("the potions")]
    public void An_offer_gives_once_also_in_a_room_that_is_still_guarded(string name)
    {
        var offer = offers[name];
        EnterWealthyRun();
        GoTo(4);
        ClearRoom();
        AssertSameWheneverClosed(inEachFrame =>
        {
            if (GameLogic.Room!.GetCurrentRoomID() == 4)
            {
                GoTo(5);
                Hero.CloseAttack = true;
                Hero.m_EntityData.Modify_Invincible(true);
                offer.Bring!();
                GameLogic.Map.BringExpectedEvents();
            }
            Answer(offer, inEachFrame);
            ClearRoom();
            Answer(offer, inEachFrame);
        });
    }

    [Fact]
    public void A_door_that_is_half_gone_through_gives_and_takes_once()
    {
        EnterWealthyRun();
        GoTo(7);
        ClearRoom();
        GameLogic.Release.Mode.CreateGoods(
            Hero.position,
            [new(FoodType.eGold, 70), .. GameLogic.GetExpList(400)],
            radius: 1
        );
        AssertSameWheneverClosed(inEachFrame =>
        {
            Hero.TriggerDoor();
            for (int frame = 0; GameLogic.Room!.GetCurrentRoomID() == 7 || !IsPlaying; frame++)
            {
                Assert.True(frame < MostFrames, "The door leads nowhere.");
                inEachFrame();
                game.Step();
            }
        });
    }

    /// <summary>It ends with the program. What it has given by then stays, and comes no second time.</summary>
    [Theory]
    [InlineData(GoldMaps)]
    [InlineData(ChestRooms)]
    [InlineData(FallingBombs)]
    public void A_run_that_cannot_be_taken_up_keeps_what_it_has_given(int activity)
    {
        StartNamed(static () => SamplePlayer.Mid.Become(chapter: 1));
        WindowUI.CloseWindow(WindowID_CheckBattleIn);
        GameLogic.PlayBattle_Activity(activity);
        Assert.True(game.PlayUntil(static () => IsPlaying, 10));
        Hero.m_EntityData.Modify_TurnTableCount(5);
        Hero.TriggerDoor();

        using var album = new Album();
        List<object> purses = [];
        for (int frame = 0; !IsOpen(WindowID_GameOver); frame++)
        {
            Assert.True(frame < MostFrames, "It never ends.");
            if (frame % FramesBetweenTaps == 0)
            {
                if (World.GetAll<EventWindowCtrl>().Find(static one => one.IsWaiting) is { } wheel)
                    Hero.SetPosition(wheel.Node.Position);
                Finger.Tap(Finger.Find("Button_Start") ?? Finger.Find("Button_Close"));
            }
            if (frame == FramesOfAnActivity)
                Hero.Reborn_DeadEnd();
            game.Step();
            if (album.Look(Purse()))
                purses.Add(Purse());
        }
        Assert.NotEqual(purses[0], purses[^1]);
        foreach (var (moment, purse) in album.Moments.Zip(purses))
        {
            Start(tamper: folder => Album.Copy(moment, folder));
            Assert.False(IsOpen(WindowID_CheckBattleIn));
            Assert.Equal(purse, Purse());
        }
    }

    void EnterWealthyRun()
    {
        StartInRun(static () =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            Save.BattleIn_DeInit(); // the run before
            Save.UserInfo_SetGold(100_000);
            Save.UserInfo_SetDiamond(100_000);
            Save.BattleAd_Set(2);
            Save.SaveExtra.SetGuideDeadProcess(1); // the first result's gift would count too
        });
        Save.BattleIn!.eventseed = 7;
        Hero.AddSkill(OneMoreTurnOfTheWheel);
    }

    static void GoTo(int room) => GameLogic.Room!.GoToSelectDoor(room, OwnRooms.Guarded);

    void ClearRoom()
    {
        foreach (var monster in GameLogic.Entities.GetEntities().ToList())
            monster.ChangeHP(Hero, -monster.m_EntityData.CurrentHP);
        game.Play(4);
    }

    /// <summary>Plays, and then once more from each moment at which the game could have been closed meanwhile.</summary>
    /// <param name="play">It is told what to do in each frame.</param>
    void AssertSameWheneverClosed(Action<Action> play)
    {
        using var album = new Album();
        object untouched = Possessions();
        play(() => album.Look((FileUtils.SerializeObject(Save.BattleIn!), Possessions())));
        object expected = Possessions();
        Assert.NotEqual(untouched, expected);
        Assert.All(
            album.Moments,
            moment =>
            {
                Start(tamper: folder => Album.Copy(moment, folder));
                WaitFor(WindowID_CheckBattleIn);
                Tap("Button_Sure");
                Assert.True(game.PlayUntil(static () => IsPlaying, 5));
                play(static () => { });
                Assert.Equal(expected, Possessions());
            }
        );
    }

    /// <summary>Goes to whoever waits, and taps whatever there is, until nothing more is offered.</summary>
    void Answer(Offer offer, Action inEachFrame)
    {
        if (offer.IsPaid)
            OfferNoVideos();
        int quiet = 0;
        for (int frame = 0; quiet < FramesOfQuiet; frame++)
        {
            Assert.True(frame < MostFrames, "It never ends.");
            var visitor = World.GetAll<EventWindowCtrl>().Find(static one => one.IsWaiting);
            bool isAsked = GameLogic.IsPauseHeld || IsOpen(WindowID_FirstAd) || Save.BattleIn_GetLevelUpsDue() > 0;
            bool isOver = visitor == null && !isAsked && !Hero.GetIsDead();
            bool hasAll = Run.Pickups.Count == 0 || !GameLogic.Room!.IsCleared;
            quiet = isOver && hasAll ? quiet + 1 : 0;
            if (frame % FramesBetweenTaps == 0)
            {
                if ((visitor ?? (EventFigure?)World.Get<EventNormalWindowCtrl>()) is { } figure)
                    Hero.SetPosition(figure.Node.Position);
                Finger.Tap(NextButton(offer));
            }
            inEachFrame();
            game.Step();
        }
    }

    static ButtonCtrl? NextButton(Offer offer) =>
        Finger
            .Reachable()
            .Where(button => offer.Buttons.Contains(button.Node.Name) || IsChoice(button))
            .Where(static button => button.Node.Name != "btn_refresh" || Save.GetSkillRefreshCount() == 0)
            .MinBy(button => Array.IndexOf(offer.Buttons, button.Node.Name));

    /// <summary>Before the button beneath does something: a piece to buy, or a skill to give away, while none is selected.</summary>
    static bool IsChoice(ButtonCtrl button) =>
        button.Node.Get<BlackItemOnectrl>() is { bBuy: false }
            ? World.GetAll<BlackItemOnectrl>().TrueForAll(static piece => !piece.marks[0].Active)
            : button.Node.GetAbove<PauseUISkillIconCtrl>() != null
                && World.GetAll<PauseUISkillIconCtrl>().TrueForAll(static icon => !icon.selectImage.Active);

    static object Purse() =>
        (
            (Save.GetGold(), Save.GetDiamond(), Spins: Save.BattleAd_Get(), Camps.Goods.GetCurrencyNum(Biscuit)),
            string.Join(" ", Save.mEquip.list.Values.Select(static piece => (piece.EquipID, piece.Count)).Order())
        );

    static object Possessions() =>
        (
            Purse(),
            (Revives: Save.GetRebornCount(), Run.GetRebornCount(), Redraws: Save.GetSkillRefreshCount()),
            (Gold: (int)Run.GetEarnedGold(), Run.GetEquips().Count, Run.GetTreasures().Count, Run.GetRewardType()),
            (Skills: string.Join(" ", Hero.GetSkillList().Order()), Hero.m_EntityData.GetLevel()),
            (Exp: MathF.Round(Hero.m_EntityData.GetCurrentExp()), Hero.m_EntityData.MaxHP, Hero.m_EntityData.CurrentHP)
        );

    /// <summary>The player's folder, each time as it would be after a restart in a frame that has changed something.</summary>
    sealed class Album : IDisposable
    {
        readonly string folder = Directory.CreateTempSubdirectory("album").FullName;
        object? before;

        public List<string> Moments { get; } = [];

        public void Dispose() => Directory.Delete(folder, recursive: true);

        /// <summary>True if the state has changed, and the moment is kept.</summary>
        public bool Look(object state)
        {
            if (state.Equals(before))
                return false;
            before = state;
            Save.SaveNow();
            Moments.Add(Path.Combine(folder, $"{Moments.Count}"));
            Copy(DataFolder.Home, Moments[^1]);
            return true;
        }

        public static void Copy(string from, string to)
        {
            if (Directory.Exists(to))
                Directory.Delete(to, recursive: true);
            foreach (string file in Directory.GetFiles(from, "*.txt", SearchOption.AllDirectories))
            {
                string copy = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
        }
    }
}
