using System.Globalization;
using System.Text.RegularExpressions;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// The damage that a skill's English description promises, found again among the hits of a fight. The hero is the mage,
/// whose weapon hits harder than his attack says, and he has doubled his attack in the run: so a promise that is reckoned
/// from anything but his attack comes out wrong.
/// </summary>
public static partial class SkillFigures
{
    const int Mage = 1003;
    const double Band = .04;

    /// <summary>The figures that no hit has shown.</summary>
    public static IEnumerable<string> Broken(Skill_skill skill)
    {
        string text = LocalModelManager.Instance.Language_lauguage.GetBeanById($"技能描述{skill.SkillID}")?.EN ?? "";
        foreach (Match promise in Damage().Matches(text))
        {
            double percent = double.Parse(promise.Groups[1].Value, CultureInfo.InvariantCulture);
            bool isPerSecond = promise.Groups[2].Success;
            var seen = SkillClaims.Of(skill).SelectMany(claim => HitsIn(skill, claim, isPerSecond)).Distinct().ToList();
            if (!seen.Exists(share => Math.Abs(share / percent - 1) < Band))
                yield return $"no {promise.Value}, but {string.Join(" ", seen.Select(share => $"{share:0}").Distinct())}";
        }
    }

    /// <summary>In percent of the attack; per second, what a victim loses by hits of one size that follow each other.</summary>
    static IEnumerable<double> HitsIn(Skill_skill skill, SkillClaims.Claim claim, bool isPerSecond)
    {
        using var trial = new SkillTrial(SkillTrial.NeedsPet(skill), Mage);
        trial.Data.ExcuteAttributes("Attack% + 100");
        trial.Begin(skill);
        claim.Measure(trial);
        double attack = trial.Data.GetAttackBase() / 100.0;
        if (!isPerSecond)
            return trial.Hits.ConvertAll(hit => hit.Damage / attack);
        return
        [
            .. from hit in trial.Hits.GroupBy(hit => (hit.Victim, hit.Damage))
            from pair in hit.Zip(hit.Skip(1))
            where pair.Second.Time > pair.First.Time
            select pair.First.Damage / attack / (pair.Second.Time - pair.First.Time),
        ];
    }

    [GeneratedRegex("([0-9.]+)% damage( a second)?")]
    private static partial Regex Damage();
}
