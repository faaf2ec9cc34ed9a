using Kilnheart;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>What a player has who closes the game at a bad moment of a run, and starts it again.</summary>
public sealed class ClosedRunTests : RunPlayer
{
    const int Piece = 1010201;
    const int Flower = 13;
    const int Boss = 5013;

    static readonly Dictionary<string, (Action Prepare, Action Begin, Func<int> Left)> entrances = new()
    {
        ["a chapter"] = (SamplePlayer.SkipTutorial, GameLogic.PlayBattle_Main, static () => Save.GetKey()),
        ["the tutorial"] = (static () => { }, GameLogic.PlayBattle_Main, static () => Save.GetKey()),
        ["a chapter in hero difficulty"] = (
            static () =>
            {
                SamplePlayer.Mid.Become(chapter: 3);
                GameLogic.Hold.Guide.Init();
            },
            static () =>
            {
                GameLauncher.Instance.curLevelModel = LevelModel.Hero;
                GameLogic.PlayBattle_Main();
            },
            static () => Save.GetKey()
        ),
        ["the guard fight"] = (
            static () => SamplePlayer.Mid.Become(),
            static () =>
            {
                WindowUI.ShowWindow(WindowID_CampGuard);
                Shown<CampGuardUICtrl>().Button_Go.onClick!();
            },
            static () => Save.GetUserInfo().CampGuardCount
        ),
    };

    public static TheoryData<string> Entrances => [.. entrances.Keys];

    [Theory]
    [MemberData(nameof(Entrances))]
    public void A_run_is_paid_from_the_moment_it_can_be_taken_up(string entrance)
    {
        var (prepare, begin, left) = entrances[entrance];
        HashSet<bool> seen = [];
        foreach (int steps in (int[])[0, 5, 20, 35, 50, 120])
        {
            StartNamed(prepare);
            WindowUI.CloseWindow(WindowID_CheckBattleIn);
            Save.BattleIn_DeInit();
            int before = left();
            begin();
            game.Step(steps);
            Start();
            Assert.Equal(IsOpen(WindowID_CheckBattleIn), left() < before);
            seen.Add(left() < before);
        }
        Assert.Equal(2, seen.Count);
    }

    [Theory]
    [InlineData("Button_Sure")]
    [InlineData("Button_Refuse")]
    public void The_finds_of_a_fallen_hero_are_paid_without_a_revive(string answer)
    {
        StartInRun();
        GoTo(6);
        Run.AddGold(70);
        DropFinds();
        Fall();
        game.Play(.2f);

        Start();
        WaitFor(WindowID_CheckBattleIn);
        Tap(answer);
        if (answer == "Button_Sure")
        {
            WaitFor(WindowID_BattleReborn);
            Tap("Button_Close");
        }
        WaitFor(WindowID_GameOver);
        Start();
        Assert.False(IsOpen(WindowID_CheckBattleIn));
        Assert.Equal(StartGold + 70, Save.GetGold());
        AssertFindsBookedOnce();
    }

    [Fact]
    public void A_fallen_hero_gets_up_for_a_revive_only_also_when_the_last_monster_dies_after_him()
    {
        StartInRun(static () => Save.Modify_RebornCount(1 - Save.GetRebornCount()));
        GoTo(6);
        var monster = Arena.SpawnAt(3001, 0, 5, elite: false);
        Fall();
        monster.ChangeHP(Hero, -monster.m_EntityData.CurrentHP);
        game.Play(.2f);

        Start();
        WaitFor(WindowID_CheckBattleIn);
        Tap("Button_Sure");
        OfferNoVideos();
        WaitFor(WindowID_BattleReborn);
        Assert.True(Hero.GetIsDead());
        Tap("Button_Buy");
        Assert.Equal(0, Save.GetRebornCount());
        Assert.Equal(Hero.m_EntityData.MaxHP, Hero.m_EntityData.CurrentHP);

        Resume();
        game.Play(2);
        Assert.False(Hero.GetIsDead());
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(false, 40)]
    [InlineData(true, 1)]
    public void What_a_boss_has_dropped_is_there_after_a_restart(bool othersLeft, int steps)
    {
        StartInRun(static () => Save.SaveExtra.SetGuideDeadProcess(1)); // the first result's gift would count too
        GoTo(10, "Level_B1_10");
        if (othersLeft)
            Arena.SpawnAt(3001, 0, 5, elite: false);
        var boss = GameLogic.Entities.GetEntities().First(static one => one.Type == EntityType.Boss);
        boss.ChangeHP(Hero, -boss.m_EntityData.CurrentHP);
        DropFinds();
        GameLogic.Release.Mode.CreateGoods(
            Hero.position,
            [new(FoodType.eGold, 7), new(FoodType.eGold, 700)],
            radius: 1
        );
        int gold = (int)Run.GetEarnedGold();
        float exp = Hero.m_EntityData.GetCurrentExp();
        int found = Run.GetEquips().Count;
        game.Step(steps);

        Resume();
        Assert.Equal(found, Run.GetEquips().Count);
        if (othersLeft)
            return; // the room is played again
        Assert.Equal(gold, (int)Run.GetEarnedGold());
        Assert.True(Hero.m_EntityData.GetCurrentExp() > exp || Hero.m_EntityData.GetLevel() > 1);
    }

    [Theory]
    [InlineData("fight fall")]
    [InlineData("fight close fight close fight fall")]
    [InlineData("fight clear close fall")]
    [InlineData("fight close fight clear close fall close")]
    [InlineData("fight fall close")]
    [InlineData("fight fall close close close")]
    [InlineData("fight fall close revive fight fall")]
    [InlineData("fight fall revive close fight clear fall")]
    [InlineData("fight close fight fall close revive close fight clear close fall close")]
    public void A_room_pays_once_whatever_happens_on_the_way(string way)
    {
        const int Hunt = 120;
        const int MoreGold = 15;
        StartInRun(static () =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            Save.GetMercenarySkillInfo().AddOne(MoreGold, 5);
            Save.SaveExtra.SetGuideDeadProcess(1); // the first result's gift would count too
            Save.Modify_RebornCount(1 - Save.GetRebornCount());
            Save.mCampData.GetCampOne(1)!.campTaskOnes[Hunt] = new() { ID = Hunt, isAccept = true };
        });
        Assert.NotEqual(0, GameLogic.SelfAttribute.InGameExp.Value);
        GoTo(9);
        game.Play(2);
        long goldBefore = Save.GetGold();
        object? given = null;
        long? energy = null;
        bool isFallen = false;
        foreach (string happening in way.Split(' '))
            switch (happening)
            {
                case "fight":
                    GoTo(10, "Level_M1_1_02");
                    GameLogic.Entities.GetEntities().ForEach(Arena.Toughen); // nobody else kills one
                    Beat(Arena.SpawnAt(Boss, 0, 5, elite: false));
                    Beat(GameLogic.Entities.GetEntities()[0]);
                    given ??= Given();
                    Assert.Equal(given, Given());
                    energy ??= Hero.m_EntityData.CurrentMp;
                    Assert.Equal(energy, Hero.m_EntityData.CurrentMp);
                    break;
                case "clear":
                    while (GameLogic.Entities.GetActiveEntityCount() > 0)
                        GameLogic.Entities.GetEntities().ToList().ForEach(Beat);
                    game.Play(4);
                    while (IsOpen(WindowID_ChooseSkill))
                        ChooseSkill();
                    given = Given();
                    break;
                case "fall":
                    Fall();
                    game.Play(.2f);
                    isFallen = true;
                    break;
                case "close" when isFallen:
                    Start();
                    WaitFor(WindowID_CheckBattleIn);
                    Tap("Button_Sure");
                    Assert.True(game.PlayUntil(static () => Hero.GetIsDead(), 5));
                    break;
                case "close":
                    Resume();
                    break;
                case "revive":
                    WaitFor(WindowID_BattleReborn);
                    Tap("Button_AdReborn");
                    isFallen = false;
                    break;
            }
        game.PlayUntil(static () => IsOpen(WindowID_BattleReborn) || IsOpen(WindowID_GameOver), 5);
        if (IsOpen(WindowID_BattleReborn))
            Tap("Button_Close");
        WaitFor(WindowID_GameOver);

        Assert.Equal(given, Given());
        Assert.Equal((int)Run.GetEarnedGold(), Save.GetGold() - goldBefore);
        Assert.Equal(Run.GetKillMonsters(), Save.GetCampTasks().Single().EnemyItem!.KillCount);

        static object Given() =>
            (
                Gold: (int)Run.GetEarnedGold(),
                Monsters: Run.GetKillMonsters(),
                Bosses: Run.GetKillBoss(),
                Pieces: Run.GetEquips().Sum(static piece => piece.Count),
                Goods: Run.GetTreasures().Sum(static good => good.num),
                Script: (Save.mFakeStageDrop.fakerid, Save.mFakeStageDrop.count)
            );

        static void Beat(EntityBase monster) => monster.ChangeHP(Hero, -monster.m_EntityData.CurrentHP);
    }

    [Fact]
    public void A_revive_that_was_declined_is_not_offered_again()
    {
        StartInRun();
        Fall();
        game.Play(.2f);
        Start();
        WaitFor(WindowID_CheckBattleIn);
        Finger.Tap(Finger.Find("Button_Refuse"));
        game.PlayUntil(static () => !IsOpen(WindowID_CheckBattleIn), 5);

        Start(); // closed before the result is there
        WaitFor(WindowID_CheckBattleIn);
        Tap("Button_Sure");
        game.PlayUntil(static () => IsOpen(WindowID_GameOver) || IsOpen(WindowID_BattleReborn), 15);
        Assert.True(IsOpen(WindowID_GameOver));
    }

    [Fact]
    public void What_lay_beside_a_hero_who_got_up_is_not_paid_when_he_falls_as_he_lands_after_a_restart()
    {
        StartInRun(static () => Save.SaveExtra.SetGuideDeadProcess(1)); // the first result's gift would count too
        GoTo(10, "Level_M1_1_02");
        var monster = GameLogic.Entities.GetEntities()[0];
        monster.ChangeHP(Hero, -monster.m_EntityData.CurrentHP);
        Assert.NotEqual(0, Run.GetEarnedGold());
        Fall();
        WaitFor(WindowID_BattleReborn);
        Tap("Button_AdReborn");

        Start();
        WaitFor(WindowID_CheckBattleIn);
        Tap("Button_Sure");
        Assert.True(game.PlayUntil(static () => GameLogic.Self != null, 5));
        Fall();
        WaitFor(WindowID_BattleReborn);
        Tap("Button_Close");
        WaitFor(WindowID_GameOver);
        Assert.Equal(0, Run.GetEarnedGold());
    }

    [Fact]
    public void Coins_beside_who_falls_in_a_cleared_room_are_paid_once()
    {
        StartInRun(static () =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            Save.SaveExtra.SetGuideDeadProcess(1);
        });
        GameLogic.Room!.GoToSelectDoor(9, "emptyroom");
        game.Play(2);
        long before = Save.GetGold();
        GameLogic.Release.Mode.CreateGoods(new(5, 0, 8), [new(FoodType.eGold, 700)], radius: 1);
        int earned = (int)Run.GetEarnedGold();
        Assert.True(earned >= 700);
        Fall();
        game.Play(.2f);
        Start();
        WaitFor(WindowID_CheckBattleIn);
        Tap("Button_Sure");
        WaitFor(WindowID_BattleReborn);
        Tap("Button_Close");
        WaitFor(WindowID_GameOver);
        Assert.Equal(earned, Save.GetGold() - before);
    }

    [Fact]
    public void Coins_lie_beside_every_find_and_the_last_boss_leaves_twice_as_much()
    {
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 1));
        double ordinary = CoinsOfFinds(room: 49);
        Assert.InRange(CoinsOfFinds(room: 50) / ordinary, 1.6, 2.4);

        static double CoinsOfFinds(int room)
        {
            GoTo(room);
            var drops = Enumerable.Range(0, 100).SelectMany(static _ => GameLogic.Hold.Drop.GetDropList());
            return drops.Sum(static drop => drop.data as int? ?? 0);
        }
    }

    [Fact]
    public void A_room_that_is_left_again_after_a_restart_counts_once_towards_the_first_piece_of_gear()
    {
        StartInRun();
        Assert.Equal(1, RoomsCountedBehind(6));
        Resume();
        Assert.Equal(0, RoomsCountedBehind(6));
        Assert.Equal(1, RoomsCountedBehind(7));

        int RoomsCountedBehind(int room)
        {
            int before = Save.SaveExtra.guideequipalllayer;
            if (GameLogic.Room!.GetCurrentRoomID() != room)
                GoTo(room);
            game.Play(2);
            GameLogic.Room!.IsBattleLoad();
            return Save.SaveExtra.guideequipalllayer - before;
        }
    }

    [Fact]
    public void A_heart_heals_once_also_when_its_room_is_played_again()
    {
        StartInRun();
        GoTo(9);
        game.Play(2);
        GoTo(10, "Level_M1_1_02");
        Hero.ChangeHPMust(null, -Hero.m_EntityData.MaxHP / 2);
        long wounded = Hero.m_EntityData.CurrentHP;
        Run.Drop([new(FoodType.eHP, FoodOneType.eHP0020, 0)]);
        Run.PickUpRest(Hero);
        long healed = Hero.m_EntityData.CurrentHP;
        Assert.True(healed > wounded);

        Resume();
        Assert.Equal(healed, Hero.m_EntityData.CurrentHP);
        GoTo(10, "Level_M1_1_02");
        const int Toadstool = 3003;
        using var rows = new ChangedRows();
        var row = TableTool.LocalModelManager.Instance.Soldier_soldier.GetBeanById(Toadstool)!;
        row.HPDrop1 = 100;
        var monster = (EntityMonsterBase)Arena.SpawnAt(Toadstool, 0, 5, elite: false);
        Assert.DoesNotContain(monster.OnGetGoodList(), static drop => drop.type == FoodType.eHP);
        Assert.Contains(monster.OnGetGoodList(), static drop => drop.type == FoodType.eHP);
    }

    [Fact]
    public void The_next_room_stays_the_same()
    {
        StartInRun();
        string next = Save.BattleIn_GetNextMap()!;

        Resume();
        Hero.TriggerDoor();
        game.Play(3);
        Assert.Equal(next, GameLogic.Map.MapID);
    }

    [Fact]
    public void The_finds_that_an_older_game_has_counted_are_not_found_again()
    {
        const int Room = 10;
        StartInRun();
        Save.BattleIn!.findsroom = Room;
        Save.BattleIn.findscount = 1;
        GoTo(Room);
        var find = new BattleDropData(FoodType.eEquip, Save.GetNewEquipByID(Piece, 1)!);
        Assert.Equal([0, 1, 1], Enumerable.Range(0, 3).Select(_ => Run.Loot(Boss, () => [find]).Count));
    }

    static void GoTo(int room, string map = "emptyroom") => GameLogic.Room!.GoToSelectDoor(room, map);

    static void DropFinds() =>
        GameLogic.Release.Mode.CreateGoods(
            Hero.position,
            [
                new(FoodType.eEquip, Save.GetNewEquipByID(Piece, 1)!),
                new(FoodType.eCamp, new LocalSave.TreasureCurrencyOne { Id = Flower, num = 2 }),
            ],
            radius: 1
        );

    static void AssertFindsBookedOnce()
    {
        Assert.Single(Save.GetHaveEquips(haveWear: true), static one => one.EquipID == Piece);
        Assert.Equal(2, Camps.Goods.GetCurrencyNum(Flower));
    }
}
