using TableTool;

namespace Workshop.Simulate;

/// <summary>Each skill of the level-ups in the <see cref="Gauntlet"/>, in percent of a hero without any.</summary>
public sealed class SkillsSimulation : Simulation
{
    const int PassesWithoutSkill = 12;

    public override string Options => "[--ids ID,ID] [--passes 1] [--hero 1001]";

    public override void Run(Arguments arguments)
    {
        int passes = arguments.Whole("passes", 1);
        var offered = LocalModelManager.Instance.Skill_slotin.GetAllBeans().Select(row => row.SkillID).Order();
        int[] skills = arguments.WholeNumbers("ids", offered);
        var setup = new ArenaSetup { Hero = arguments.Whole("hero", 1001) };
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
}
