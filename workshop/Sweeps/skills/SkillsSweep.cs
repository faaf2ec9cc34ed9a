using TableTool;

namespace Workshop;

/// <summary>
/// Every skill makes good on each of its claims, against a hero without it, and taking it off restores its holder.
/// </summary>
public sealed class SkillsSweep : Sweep
{
    /// <summary>Effects that are meant to outlast their skill: other weapons, what pets have learned, their twins.</summary>
    static readonly int[] lasting = [1001, 1020, 1024, 1025, 1026, 1060, 1070];

    readonly Dictionary<(string Claim, bool WithPet), double> withoutSkill = [];

    public override IEnumerable<string> Rows => Skills.GetAllBeans().Select(row => $"{row.SkillID}");

    static Skill_skillModel Skills => LocalModelManager.Instance.Skill_skill;

    protected override string Try(string row)
    {
        var skill = Skills.GetBeanById(int.Parse(row))!;
        var claims = SkillClaims.Of(skill).ToList();
        Expect(claims.Count > 0, "it claims nothing");
        string seen = string.Join(", ", claims.Select(claim => Prove(skill, claim)));
        if (!skill.Effects.Any(lasting.Contains))
            ProveRestored(skill);
        return seen;
    }

    string Prove(Skill_skill skill, SkillClaims.Claim claim)
    {
        bool withPet = SkillTrial.NeedsPet(skill);
        if (!withoutSkill.TryGetValue((claim.Name, withPet), out double without))
            withoutSkill[(claim.Name, withPet)] = without = Measure(claim, null, withPet);
        double with = Measure(claim, skill, withPet);
        string seen = $"{claim.Name} {without:0.##} -> {with:0.##}";
        Expect(with > without, "no better: " + seen);
        return seen;
    }

    static double Measure(SkillClaims.Claim claim, Skill_skill? skill, bool withPet)
    {
        using var trial = new SkillTrial(withPet);
        trial.Begin(skill);
        return claim.Measure(trial);
    }

    static void ProveRestored(Skill_skill skill)
    {
        using var trial = new SkillTrial(SkillTrial.NeedsPet(skill));
        var holder = trial.HolderOf(skill);
        var before = ActorState.Of(holder);
        var installed = trial.Begin(skill);
        trial.Wait(7);
        holder.RemoveSkillAttribute(installed);
        trial.Wait(4);
        string left = string.Join(", ", ActorState.Of(holder).Except(before));
        Expect(left == "", "it leaves behind: " + left);
    }
}
