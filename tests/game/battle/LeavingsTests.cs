using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>What is left of a monster that has fallen, and what it counts for.</summary>
public sealed class LeavingsTests : IDisposable
{
    const int Monster = 3001;
    const int Challenge = 2101;
    const int Achievement = 2011;

    readonly Arena arena = new();
    readonly ChangedRows rows = new();

    static LocalModelManager Tables => LocalModelManager.Instance;
    static BattleModuleData Run => GameLogic.BattleData;

    public void Dispose()
    {
        rows.Dispose();
        arena.Dispose();
    }

    [Theory]
    [InlineData(100, 0, 0, 1)]
    [InlineData(100, 0, 100, 2)]
    [InlineData(0, 100, 100, 2)]
    [InlineData(100, 100, 100, 3)]
    public void Each_of_its_three_hearts_falls_by_a_chance_of_its_own(int first, int second, int third, int hearts)
    {
        var row = Tables.Soldier_soldier.GetBeanById(Monster)!;
        row.HPDrop1 = first;
        row.HPDrop2 = second;
        row.HPDrop3 = third;
        Assert.Equal(hearts, LeftOf(FoodType.eHP));
    }

    [Theory]
    [InlineData("201", true, true)]
    [InlineData("202", true, false)]
    [InlineData("203", false, true)]
    public void A_challenge_may_leave_no_experience_or_nothing_that_heals(string rule, bool experience, bool hearts)
    {
        Tables.Soldier_soldier.GetBeanById(Monster)!.HPDrop1 = 100;
        Tables.Stage_Level_activity.GetBeanById(Challenge)!.Args = ["101:240", rule];
        Run.Challenge_Init(Challenge);
        Assert.Equal(experience, LeftOf(FoodType.eExp) > 0);
        Assert.Equal(hearts, LeftOf(FoodType.eHP) > 0);
    }

    [Fact]
    public void Each_kill_gives_the_treasures_six_energy()
    {
        var hero = arena.Hero.m_EntityData;
        hero.CurrentMp = 0;
        arena.Kill(arena.Spawn(Monster));
        Assert.Equal(6, hero.CurrentMp);
    }

    /// <summary>Room 1 with two hits at most; within a minute.</summary>
    [Theory]
    [InlineData(1001, "1 | 1 | 2", 2, false, true)]
    [InlineData(1001, "1 | 1 | 2", 3, false, false)]
    [InlineData(1001, "1 | 2 | 2", 0, false, false)] // that room is still ahead
    [InlineData(1002, "1 | 60", 0, true, true)]
    [InlineData(1002, "1 | 60", 0, false, false)]
    public void An_achievement_is_met(int kind, string arguments, int hits, bool won, bool isMet)
    {
        var row = Tables.Achieve_Achieve.GetBeanById(Achievement)!;
        row.CondType = kind;
        row.CondTypeArgs = arguments.Split(" | ");
        for (int hit = 0; hit < hits; hit++)
            Run.AddHittedCount(room: 1);
        Run.SetWin(won);
        var record = new LocalSave.AchieveDataOne { achieveid = Achievement };
        record.mCondition!.Excute();
        Assert.Equal(isMet, LocalSave.Instance.Achieve_IsFinish(Achievement));
    }

    int LeftOf(FoodType kind) =>
        ((EntityMonsterBase)arena.Spawn(Monster)).OnGetGoodList().Count(drop => drop.type == kind);
}
