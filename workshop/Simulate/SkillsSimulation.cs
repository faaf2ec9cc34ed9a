using Kilnheart;

namespace Workshop.Simulate;

/// <summary>
/// Each skill in the <see cref="Gauntlet"/>, in percent of a hero without any, and in the <see cref="Duel"/>s of all
/// heroes, with much or little learnt before: there it tells whom a skill that is offered makes weaker.
/// </summary>
public sealed class SkillsSimulation : Simulation
{
    const int PassesWithoutSkill = 12;
    const float DuelSeconds = 20;

    public override string Options => "[--ids ID,ID] [--passes 1, 0 for the duels alone] [--hero 1001] [--seed 1]";

    public override void Run(Arguments arguments)
    {
        int[] skills = arguments.WholeNumbers("ids", Duel.OfferedSkills);
        int passes = arguments.Whole("passes", 1);
        int seed = arguments.Whole("seed", 1);
        if (passes > 0)
            PlayRooms(skills, passes, new() { Hero = arguments.Hero(), Seed = seed });
        Shoot(skills, seed);
    }

    static void PlayRooms(int[] skills, int passes, ArenaSetup setup)
    {
        var plain = Gauntlet.Play(setup, PassesWithoutSkill);
        Console.WriteLine(
            $"Without a skill: {plain.Seconds:0} s, {plain.Harm:0.0} health bars lost, {plain.Healed:0.0} healed."
        );
        Console.WriteLine("  skill  time  harm  healed");
        foreach (int skill in skills)
        {
            var with = Gauntlet.Play(setup, passes, hero => hero.AddSkill(skill));
            Console.WriteLine(
                $"{skill}{100 * with.Seconds / plain.Seconds, 6:0}{100 * with.Harm / plain.Harm, 6:0}{100 * (with.Healed - plain.Healed) / plain.Harm, 8:0}"
            );
        }
    }

    static void Shoot(int[] skills, int seed)
    {
        Console.WriteLine(
            "Damage against dummies, in percent of the same hero without the skill: each hero's average, the least, and where."
        );
        var situations = (
            from hero in Heroes.All
            from build in Duel.Builds
            from scene in Duel.Scenes
            select (hero, build, scene, plain: Duel.Fight(hero, build, scene, DuelSeconds, seed))
        ).ToList();
        foreach (int skill in skills)
        {
            var shares = situations
                .Where(one => !one.build.Contains(skill))
                .Select(one =>
                    (
                        Hero: one.hero,
                        Share: Duel.Fight(one.hero, [.. one.build, skill], one.scene, DuelSeconds, seed) / one.plain,
                        Where: $"hero {one.hero}, {one.scene.Length} dummies, after {string.Join(" ", one.build)}"
                    )
                )
                .ToList();
            var averages = shares
                .GroupBy(one => one.Hero, one => 100 * one.Share)
                .Select(own => $"{own.Average(), 5:0}");
            var (_, least, where) = shares.MinBy(one => one.Share);
            string weaker = least < Duel.LeastShare ? "  WEAKER" : "";
            Console.WriteLine($"{skill} {string.Concat(averages)} {100 * least, 5:0}{weaker}  {where}");
        }
    }
}
