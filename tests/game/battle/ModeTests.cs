using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

public sealed class ModeTests
{
    const int GuardFight = 12103;
    const int Match = 13101;

    static LocalSave Save => LocalSave.Instance;

    [Theory]
    [InlineData(1010)]
    [InlineData(1021)]
    [InlineData(2101)]
    [InlineData(2102)]
    [InlineData(2103)]
    [InlineData(2104)]
    [InlineData(2105)]
    [InlineData(2106)]
    [InlineData(3001)]
    [InlineData(3002)]
    [InlineData(3003)]
    [InlineData(GuardFight)]
    public void Every_mode_is_won_and_the_save_gains_the_gold_that_was_shown(int activity)
    {
        using var run = Start(activity);
        string goal = "";
        run.Play(() => (goal = GameLogic.BattleData.Challenge_GetSuccessString()) != "");
        run.Play(IsOver);
        Assert.Equal(goal, GameLogic.BattleData.Challenge_GetGoal());
        run.Play(() => Finger.Find("Button_Close") != null);
        long shown = ShownGold();
        run.Play();
        Assert.True(run.Player.Won, run.Summary);
        Assert.Equal(SamplePlayer.Rich.Gold + shown, Save.GetGold());
        Assert.Equal(activity == LocalSave.ChallengeData.First ? 1 : 0, Save.Challenge_GetPassCount());
        AssertBackInMenu(run);
    }

    [Theory]
    [InlineData(2101)]
    [InlineData(2106)]
    [InlineData(2107)]
    [InlineData(GuardFight)]
    public void A_hero_who_only_stands_about_loses_to_the_clock_or_the_rule(int activity)
    {
        using var run = Start(activity);
        run.Play(() => GameLogic.Self != null && (GameLogic.Entities.GetEntityCount() > 0 || run.Player.Room > 0));
        run.Player.Pilot.LetGo();
        run.Player.On = false;
        GameLogic.Self!.CloseAttack = true;
        GameLogic.Entities.DeInitBabies();
        foreach (var monster in GameLogic.Entities.GetEntities())
            Arena.Toughen(monster);
        Assert.True(run.Game.PlayUntil(IsOver, seconds: 300));
        run.Player.On = true;
        run.Play();
        Assert.False(run.Player.Won);
        Assert.Equal(0, Save.Challenge_GetPassCount());
        AssertBackInMenu(run);
    }

    [Theory]
    [InlineData(1010)]
    [InlineData(1021)]
    [InlineData(2101)]
    [InlineData(2102)]
    [InlineData(2106)]
    [InlineData(3001)]
    [InlineData(3002)]
    [InlineData(3003)]
    [InlineData(GuardFight)]
    public void Every_mode_is_lost_with_the_hero_and_the_save_gains_the_gold_that_was_shown(int activity)
    {
        const int Found = 70;
        using var run = Start(activity);
        run.Play(() =>
            run.Player.Seconds > 8 && !GameLogic.IsPauseHeld && GameLogic.Release.Game.RoomState == RoomState.Runing
        );
        GameLogic.BattleData.AddGold(Found);
        run.Player.Safe = false;
        while (!IsOver() && !run.IsStuck)
        {
            if (GameLogic.Self is { } hero && !hero.GetIsDead() && !GameLogic.IsPauseHeld)
                hero.ChangeHPMust(null, -hero.m_EntityData.CurrentHP);
            run.Step();
        }
        run.Play(() => Finger.Find("Button_Close") != null);
        long shown = ShownGold();
        run.Play();

        Assert.False(run.Player.Won);
        Assert.True(shown >= Found);
        Assert.Equal(SamplePlayer.Rich.Gold + shown, Save.GetGold());
        Assert.Equal(0, Save.Challenge_GetPassCount());
        AssertBackInMenu(run);
    }

    [Fact]
    public void Who_falls_just_before_the_time_is_up_has_not_stayed_alive()
    {
        const int StayAlive = 2102;
        using var run = Start(StayAlive);
        run.Play(() => GameLogic.BattleData.Challenge_UseTime() == 5);
        GameLogic.SetPause(true);
        run.Game.Play(3);
        Assert.Equal(5, GameLogic.BattleData.Challenge_UseTime());
        Assert.Equal(Wording.Say("生存{0}秒", 55), GameLogic.BattleData.Challenge_GetSuccessString());
        GameLogic.SetPause(false);
        run.Play(() => GameLogic.BattleData.Challenge_UseTime() == 59);
        run.Player.Safe = false;
        var hero = GameLogic.Self!;
        hero.ChangeHPMust(null, -2 * hero.m_EntityData.MaxHP);
        run.Play(IsOver);
        Assert.False(GameLogic.BattleData.Win);
    }

    [Fact]
    public void Monsters_of_a_match_that_die_together_bring_one_wave()
    {
        using var run = Start(Match);
        run.Play(() => GameLogic.Self != null && GameLogic.Entities.GetActiveEntityCount() > 1);
        int wave = GameLogic.Room!.currentRoomID;

        foreach (var monster in GameLogic.Entities.GetEntities().ToList())
            monster.ChangeHP(GameLogic.Self, -monster.m_EntityData.CurrentHP);
        run.Play(() => GameLogic.Room!.currentRoomID > wave);
        GameLogic.Room!.CheckOpenDoor();

        Assert.Equal(wave + 1, GameLogic.Room!.currentRoomID);
    }

    [Fact]
    public void An_achievement_is_played_from_its_list_in_a_chapter_of_waves_and_booked_once()
    {
        const int InTime = 2052;
        const int LastBoss = 2053;
        const int ManyMonsters = 2054;
        using var run = new ScriptedRun(
            new()
            {
                Chapter = 5,
                Player = SamplePlayer.Rich,
                Safe = true,
            }
        );
        run.Play(() => run.Player.Room == 1 && GameLogic.Release.Game.RoomState == RoomState.Runing);
        run.Player.On = false;
        run.Player.Pilot.LetGo();
        Tap("Button_Pause");
        Tap("Button_Achieve");
        Assert.True(Finger.Tap(World.GetAll<BattleAchieveOneCtrl>()[1].mButton));
        Tap("Button_Sure");
        run.Game.Play(3);
        Assert.Equal(InTime, GameLogic.BattleData.ActiveID);
        Tap("Button_Pause");
        Assert.Null(Finger.Find("Button_Achieve")); // or one run's keys would pay for many
        Tap("Button_Continue");
        Assert.NotNull(World.Get<BattleConditionUI1002>());
        GameLogic.Self!.m_EntityData.ExcuteAttributes("Attack%", 1000 * 10000);
        run.Player.On = true;
        run.Play();
        Assert.Equal(1, Save.Achieve_Get(InTime).currentcount);
        Assert.Equal(1, Save.Achieve_Get(LastBoss).currentcount);
        Assert.InRange(Save.Achieve_Get(ManyMonsters).currentcount, 1, 2500);
        Assert.NotNull(Finger.Find("Button_Achieve"));
        AssertBackInMenu(run);

        void Tap(string button)
        {
            run.Game.Play(1);
            Assert.True(Finger.Tap(Finger.Find(button)), button);
            run.Game.Play(1);
        }
    }

    [Fact]
    public void A_round_of_bombs_always_leaves_a_safe_cell()
    {
        var tiles = new int[11, 11];
        var bombs = ChallengeMode105.PlanRound(tiles, count: 121);
        Assert.Equal(10, bombs.DistinctBy(bomb => bomb.x).Count());
        Assert.Equal(10, bombs.DistinctBy(bomb => bomb.y).Count());
    }

    static bool IsOver() => WindowUI.IsWindowOpened(WindowID.WindowID_GameOver);

    static ScriptedRun Start(int activity) =>
        new(
            new()
            {
                Activity = activity,
                Player = SamplePlayer.Rich,
                Safe = true,
            }
        );

    static long ShownGold() =>
        World
            .GetAll<RewardGrid>()
            .SelectMany(grid => grid.Rewards)
            .Where(one => one is { type: PropType.eCurrency, id: 1 })
            .Sum(one => (long)one.count);

    static void AssertBackInMenu(ScriptedRun run)
    {
        Assert.True(run.Player.IsBackInMenu, run.Summary);
        Assert.False(GameLogic.IsPauseHeld);
        Assert.False(Save.BattleIn?.bHaveBattle ?? false);
        Assert.Empty(run.Errors);
    }
}
