using System.Numerics;
using Kilnheart;
using TableTool;

namespace Workshop.Simulate;

/// <summary>A hero shoots at dummies that neither move nor fall: so every difference comes from what it has learnt.</summary>
public static class Duel
{
    /// <summary>Less than this of the damage without a skill means that it makes its hero weaker.</summary>
    public const double LeastShare = .98;

    /// <summary>What the hero has learnt before, such as many players do.</summary>
    public static readonly int[][] Builds =
    [
        [],
        [1000001, 1000002], // shoots twice, and two abreast
        [1000006, 1000007, 1000010], // stronger, quicker, piercing
        [1000001, 1000002, 1000003, 1000006, 1000011], // many shots that hop on
        [1000001, 1000008, 1000011, 1000021], // lucky and burning ones that hop on
    ];

    /// <summary>Where the dummies stand, seen from the middle of the room.</summary>
    public static readonly Vector2[][] Scenes =
    [
        [new(0, 2)],
        [new(0, 1), new(0, 2.5f), new(0, 4)],
        [new(0, 1), new(0, 2.5f), new(1.5f, 1), new(-1.5f, 1), new(2, 3), new(-2, 3), new(0, 4), new(3, 0), new(-3, 0)],
    ];

    /// <summary>All that level-ups, angels and demons offer.</summary>
    public static IEnumerable<int> OfferedSkills =>
        Tables
            .Skill_slotin.GetAllBeans()
            .Select(row => row.SkillID)
            .Concat(Tables.Room_eventangelskill.GetAllBeans().Select(row => row.GetID))
            .Concat(Tables.Room_eventdemontext2skill.GetAllBeans().Select(row => row.GetID))
            .Distinct()
            .Order();

    static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>The damage in a second, in percent of the attack that the hero came with.</summary>
    public static double Fight(int hero, IEnumerable<int> skills, Vector2[] scene, float seconds, int seed = 1)
    {
        using var arena = new Arena(new ArenaSetup { Hero = hero, Seed = seed });
        var state = arena.Hero.m_EntityData;
        long attack = state.GetAttackBase();
        foreach (int skill in skills)
            arena.Hero.AddSkill(skill);
        long dealt = 0;
        foreach (var place in scene)
            arena.SpawnDummy(place.X, place.Y).OnChangeHPAction += (_, _, _, change) => dealt -= change;
        arena.HeroShoots = true;
        arena.Play(seconds);
        return 100.0 * dealt / attack / seconds;
    }
}
