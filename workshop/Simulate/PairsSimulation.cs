using System.Numerics;
using Engine.Input;
using Kilnheart;

namespace Workshop.Simulate;

/// <summary>
/// Every two skills that are offered, together in one fight. It tells which two are much weaker than one of them alone, and
/// after which somebody can no longer move or shoot: only that is a fault. Tens of minutes; a part of the pairs at a time.
/// </summary>
public sealed class PairsSimulation : Simulation
{
    /// <summary>Less than this of the better one's damage is worth a second look.</summary>
    const double LeastShare = .93;

    /// <summary>What comes by chance differs from fight to fight.</summary>
    const int SecondLooks = 40;

    /// <summary>Whoever falls at the first hit can't be compared.</summary>
    const int InstantFalls = 1000013;

    readonly record struct Outcome(double Damage, string Trouble);

    public override string Options =>
        "[--hero 1001] [--ids ID,ID: pairs with one of these] [--part 0 --parts 1] [--seed 1]";

    public override void Run(Arguments arguments)
    {
        int hero = arguments.Hero();
        int part = arguments.Whole("part", 0);
        int parts = arguments.Whole("parts", 1);
        int seed = arguments.Whole("seed", 1);
        int[] skills = [.. Duel.OfferedSkills.Except([InstantFalls])];
        int[] wanted = arguments.WholeNumbers("ids", skills);
        var pairs =
            from one in skills
            from other in skills
            where one < other && (wanted.Contains(one) || wanted.Contains(other))
            select (one, other);
        var alone = new Dictionary<(int Skill, bool IsAverage), double>();
        foreach (var (one, other) in pairs.Where((_, index) => index % parts == part))
        {
            var both = Fight(hero, seed, one, other);
            double better = Math.Max(Alone(one, false), Alone(other, false));
            if (both.Damage < LeastShare * better)
            {
                better = Math.Max(Alone(one, true), Alone(other, true));
                both = both with { Damage = Average(hero, seed + 1, one, other) };
            }
            if (both.Damage < LeastShare * better || both.Trouble != "")
                Console.WriteLine(
                    $"{(both.Trouble == "" ? "weak " : "FAULT")} {one} {other}: {100 * both.Damage / better:0} % of the better one{both.Trouble}"
                );
        }

        double Alone(int skill, bool isAverage)
        {
            if (!alone.TryGetValue((skill, isAverage), out double damage))
                alone[(skill, isAverage)] = damage = isAverage
                    ? Average(hero, seed + 1, skill)
                    : Fight(hero, seed, skill).Damage;
            return damage;
        }
    }

    static double Average(int hero, int firstSeed, params int[] skills) =>
        Enumerable.Range(firstSeed, SecondLooks).Average(seed => Fight(hero, seed, skills).Damage);

    /// <summary>The hero shoots into a crowd, is hit and kills now and then. Then he walks away from it.</summary>
    static Outcome Fight(int hero, int seed, params int[] skills)
    {
        using var arena = new Arena(new ArenaSetup { Hero = hero, Seed = seed });
        var state = arena.Hero.m_EntityData;
        state.ExcuteAttributes("HPMax", 3000);
        state.CurrentHP = state.MaxHP / 2;
        foreach (int skill in skills)
            arena.Hero.AddSkill(skill);
        long dealt = 0;
        var crowd = Duel.Scenes[2].Select(place => arena.SpawnDummy(place.X, place.Y)).ToList();
        crowd.ForEach(dummy => dummy.OnChangeHPAction += (_, _, _, change) => dealt -= change);
        arena.HeroShoots = true;
        for (int i = 0; i < 5; i++)
        {
            var victim = arena.Spawn(3001, .7f, -1);
            victim.bCall = true; // it drops nothing, so no level-up interrupts
            arena.Kill(victim);
            arena.Play(2);
            GameLogic.SendHit_Body(arena.Hero, crowd[0], -20);
        }
        return new(dealt, TroubleAfter(arena, crowd));
    }

    static string TroubleAfter(Arena arena, List<EntityBase> crowd)
    {
        const float FadeSeconds = 8;
        arena.HeroShoots = false;
        var hero = arena.Hero;
        var place = hero.position;
        Controls.PressKey(Keys.S);
        arena.Play(1);
        Controls.ReleaseKey(Keys.S);
        bool walks = Vector3.Distance(place, hero.position) > .5f;
        foreach (var pet in hero.m_EntityData.mBabies.ToList())
            GameLogic.Entities.RemoveBaby(pet);
        crowd.ForEach(dummy => dummy.SetPosition(dummy.position with { Z = 7 }));
        hero.SetPosition(new(0, 0, -7));
        arena.Play(FadeSeconds);
        int attacks = 0;
        hero.Event_OnAttack += () => attacks++;
        arena.HeroShoots = true;
        arena.Play(3);
        return (walks ? "" : ", and the hero is stuck")
            + (attacks > 0 ? "" : ", and the hero shoots no more")
            + (crowd.Exists(IsHeld) ? ", and a monster stays held" : "");
    }

    static bool IsHeld(EntityBase monster) => monster.m_EntityData.IsDizzy() || monster.m_EntityData.SlienceAttack;
}
