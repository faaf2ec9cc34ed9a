using Kilnheart;
using TableTool;
using Workshop.Simulate;

namespace Workshop;

/// <summary>
/// Every skill makes good on each of its claims, against a hero without it, and deals the damage that its text promises.
/// Taking it off restores its holder. Of one that is offered it tells whom it makes weaker, and fails if it does nothing for
/// one hero while the others hit harder; "./kiln simulate skills" tries that in more situations.
/// </summary>
public sealed class SkillsSweep : Sweep
{
    /// <summary>Effects that are meant to outlast their skill: other weapons, what pets have learned, their twins.</summary>
    static readonly int[] lasting = [1001, 1020, 1024, 1025, 1026, 1060, 1070];

    /// <summary>A new weapon has to be worth taking.</summary>
    const double LeastShareWithAnotherWeapon = 1.1;

    /// <summary>
    /// Who gets less than this, also against one monster and with nothing else learnt, while somebody else has a clear gain, was
    /// offered nothing.
    /// </summary>
    const double LeastGain = 1.03;
    const double ClearGain = 1.08;

    const float DuelSeconds = 10;

    /// <summary>Who stands there, by the order of <see cref="Duel.Scenes"/>.</summary>
    enum Scene
    {
        One,
        Row,
    }

    readonly Dictionary<(string Claim, bool WithPet), double> withoutSkill = [];
    readonly Dictionary<(int Hero, int[] Build, Scene Scene), double> duelsWithoutSkill = [];

    public override IEnumerable<string> Rows => Skills.GetAllBeans().Select(row => $"{row.SkillID}");

    static Skill_skillModel Skills => LocalModelManager.Instance.Skill_skill;

    protected override string Try(string row)
    {
        var skill = Skills.GetBeanById(int.Parse(row))!;
        var claims = SkillClaims.Of(skill).ToList();
        Expect(claims.Count > 0, "it claims nothing");
        string text = SkillFigures.TextOf($"技能描述{skill.SkillID}");
        var fights = claims.ConvertAll(claim => Prove(skill, claim, SkillFigures.LongestSeconds(text)));
        var broken = SkillFigures.Broken(text, fights.ConvertAll(fight => fight.Record)).ToList();
        Expect(broken.Count == 0, string.Join("; ", broken));
        if (!skill.Effects.Any(lasting.Contains))
            ProveRestored(skill);
        var seen = fights.Select(fight => fight.Seen);
        if (Duel.OfferedSkills.Contains(skill.SkillID))
            seen = seen.Concat(WhoIsWeaker(skill.SkillID, claims.Exists(claim => claim.Name == "another weapon")));
        return string.Join(", ", seen);
    }

    /// <param name="seconds">How long to look on afterwards.</param>
    (string Seen, FightRecord Record) Prove(Skill_skill skill, SkillClaims.Claim claim, float seconds)
    {
        bool withPet = SkillTrial.NeedsPet(skill);
        if (!withoutSkill.TryGetValue((claim.Name, withPet), out double without))
            withoutSkill[(claim.Name, withPet)] = without = Fight(claim, null, withPet, seconds: 0).Outcome;
        var (with, record) = Fight(claim, skill, withPet, seconds);
        string seen = $"{claim.Name} {without:0.##} -> {with:0.##}";
        Expect(with > without, "no better: " + seen);
        return (seen, record);
    }

    IEnumerable<string> WhoIsWeaker(int skill, bool handsWeapon)
    {
        int[] build = handsWeapon ? Duel.Builds[0] : Duel.Builds[1];
        double least = handsWeapon ? LeastShareWithAnotherWeapon : Duel.LeastShare;
        var shares = Heroes
            .All.Select(hero => (Hero: hero, Share: ShareOfDamage(hero, build, Scene.Row, skill)))
            .ToList();
        foreach (var (hero, share) in shares.Where(one => one.Share < least))
            yield return $"WEAK: with it hero {hero} deals {share:0%} of the damage";
        if (shares.Max(one => one.Share) < ClearGain)
            yield break;
        foreach (var (hero, _) in shares.Where(one => one.Share < LeastGain))
            Expect(
                ShareOfDamage(hero, Duel.Builds[0], Scene.One, skill) > LeastGain,
                $"it gives nothing to hero {hero}"
            );
    }

    double ShareOfDamage(int hero, int[] build, Scene scene, int skill)
    {
        var dummies = Duel.Scenes[(int)scene];
        if (!duelsWithoutSkill.TryGetValue((hero, build, scene), out double without))
            duelsWithoutSkill[(hero, build, scene)] = without = Duel.Fight(hero, build, dummies, DuelSeconds);
        return Duel.Fight(hero, [.. build, skill], dummies, DuelSeconds) / without;
    }

    static (double Outcome, FightRecord Record) Fight(
        SkillClaims.Claim claim,
        Skill_skill? skill,
        bool withPet,
        float seconds
    )
    {
        using var trial = new SkillTrial(withPet, Heroes.Mage);
        trial.Data.ExcuteAttributes("Attack% + 100");
        trial.Data.ExcuteAttributes("HPMax% + 100");
        trial.Begin(skill);
        double outcome = claim.Measure(trial);
        trial.Wait(seconds);
        return (outcome, trial.Record);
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
