using Engine.Steps;
using Kilnheart;

namespace Workshop.Simulate;

/// <summary>The same rooms of the meadow for everybody, without level-ups: so that one thing about a hero can be weighed.</summary>
public static class Gauntlet
{
    const float LongestFightSeconds = 90;

    /// <summary>In hundredths of a percent.</summary>
    const int NoExperience = -10000;

    /// <summary>So long a room must be empty: splitters leave their pieces a moment later.</summary>
    const float CalmSeconds = .6f;

    /// <summary>Monsters have the strength of one of the game's first rooms, so that no damage hits their health just right.</summary>
    const int StrengthSteps = 8;

    static readonly string[] maps =
    [
        .. from ten in (int[])[1, 2, 3, 4] from map in Enumerable.Range(3, 6) select $"Level_M1_{ten}_{map:00}",
        "Level_B1_10",
        "Level_B1_30",
        "Level_B1_50",
    ];

    /// <param name="Harm">In full health bars.</param>
    /// <param name="Healed">The same. The hero never has full health, so that all healing counts.</param>
    public readonly record struct Result(double Seconds, double Harm, double Healed);

    /// <summary>The mean of several passes, the first with the setup's own seed.</summary>
    public static Result Play(ArenaSetup setup, int passes, Action<EntityHero>? prepare = null)
    {
        var all = Enumerable
            .Range(setup.Seed, passes)
            .Select(seed => Pass(setup with { Seed = seed }, prepare))
            .ToList();
        return new(all.Average(one => one.Seconds), all.Average(one => one.Harm), all.Average(one => one.Healed));
    }

    static Result Pass(ArenaSetup setup, Action<EntityHero>? prepare)
    {
        using var arena = new Arena(setup with { Room = maps[0] });
        var state = arena.Hero.m_EntityData;
        prepare?.Invoke(arena.Hero);
        state.attribute.ExpGet.InitValuePercent(NoExperience);
        arena.HeroShoots = true;
        long healed = 0;
        arena.Hero.OnChangeHPAction += (_, _, _, change) => healed += Math.Max(0, change);
        var pilot = new Pilot { Reflexes = Reflexes.Practised, Visits = false };
        double seconds = 0;
        foreach (var (index, map) in maps.Index())
        {
            GameLogic.Room!.GoToSelectDoor(1 + index % StrengthSteps, map);
            seconds += Fight(arena, pilot);
        }
        return new(seconds, (double)arena.DamageToHero / state.MaxHP, (double)healed / state.MaxHP);
    }

    static double Fight(Arena arena, Pilot pilot)
    {
        double start = Clock.Time;
        double lastFoeTime = start;
        for (int frame = 0; Clock.Time - lastFoeTime < CalmSeconds && frame < LongestFightSeconds * 60; frame++)
        {
            bool hasFoes = arena.Monsters.Exists(one => !GameLogic.IsHeroTeam(one) && !one.GetIsDead());
            if (hasFoes)
                lastFoeTime = Clock.Time;
            if (!hasFoes)
                pilot.LetGo();
            else if (frame % pilot.Reflexes.FramesBetweenGlances == 0)
                pilot.Steer(arena.Hero);
            arena.Hero.m_EntityData.CurrentHP = arena.Hero.m_EntityData.MaxHP * 3 / 5;
            arena.Game.Step();
        }
        pilot.LetGo();
        return lastFoeTime - start;
    }
}
