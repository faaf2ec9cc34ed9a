using System.Globalization;
using System.Text.RegularExpressions;
using TableTool;

namespace Workshop;

/// <summary>
/// The figures of an English description, found again in a fight. The hero is the mage, whose weapon hits harder than his
/// attack says, and he has doubled attack and health in the run: so a promise that is reckoned from anything else comes out
/// wrong. "50% of your attack" and "50% of a shot" differ by what the weapon makes of the attack; "50% damage" may be either.
/// </summary>
public static class SkillFigures
{
    /// <summary>What the words around a figure mean.</summary>
    /// <param name="Seen">What the fight has shown of it; nothing to ask where it is a condition.</param>
    /// <param name="Band">How far the fight may be off, as a share of the figure.</param>
    sealed record Promise(string Words, Func<FightRecord, string, IEnumerable<double>>? Seen, double Band = .05);

    /// <summary>The first that fits counts. N stands for the figure.</summary>
    static readonly Promise[] promises =
    [
        new("first N rooms|(at|below) N% health|×N, each bounce", null),
        new("N% (damage|of a shot) a second", DamageASecond),
        new(
            "N% (of a shot) in all",
            (fight, what) => fight.Counts.SelectMany(count => Shares(fight, what).Select(share => count * share))
        ),
        new("N% (damage|of a shot|of starting attack|of your (?:attack|strength))", Shares),
        new("(attack speed|attack|speed|dodge|damage taken) N%", (fight, what) => Levels(fight, what)),
        new("up to N%", (fight, _) => [fight.Hits.Max(hit => hit.Gain)], Band: .45),
        new(
            "N% chance",
            (fight, _) => [.. fight.Chances, .. Levels(fight, "dodge"), .. Levels(fight, "aim").Select(Math.Abs)],
            Band: .4
        ),
        new("keeps N%", (fight, _) => Kept(fight)),
        new("every N s|needs N s|takes N s", (fight, _) => fight.Intervals, Band: .1),
        new("(for|stays|up to) N s", (fight, _) => fight.Durations, Band: .1),
        new("[×–]N", (fight, _) => fight.Counts, Band: 0),
        new("for N damage", (fight, _) => Levels(fight, "shield")),
        new("N% of starting health", (fight, _) => fight.Heals.Select(heal => heal.OfStart), Band: .1),
        new("N% (of your )?health", (fight, _) => fight.Heals.Select(heal => heal.Percent), Band: .1),
        new(
            "N%",
            (fight, _) => [.. fight.Spans.Select(span => span.Percent), .. fight.Heals.Select(heal => heal.Percent)]
        ),
    ];

    public static string TextOf(string id) => LocalModelManager.Instance.Language_lauguage.GetBeanById(id)?.EN ?? "";

    /// <summary>The longest time that a text promises.</summary>
    public static float LongestSeconds(string text) =>
        Regex
            .Matches(text, "([0-9.]+) s\\b")
            .Select(match => float.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture))
            .DefaultIfEmpty()
            .Max();

    /// <summary>The figures of a text that none of these fights has shown, or that nothing reads.</summary>
    public static IEnumerable<string> Broken(string text, IReadOnlyCollection<FightRecord> fights)
    {
        var read = new HashSet<int>();
        foreach (var promise in promises)
        foreach (Match match in Regex.Matches(text, promise.Words.Replace("N", "(?<N>[+-]?[0-9.]+)")))
        {
            var figure = match.Groups["N"];
            if (!read.Add(figure.Index) || promise.Seen == null)
                continue;
            double promised = double.Parse(figure.Value, CultureInfo.InvariantCulture);
            var seen = fights.SelectMany(fight => promise.Seen(fight, match.Groups[1].Value)).ToList();
            if (!seen.Exists(value => Math.Abs(value - promised) <= Math.Abs(promised) * promise.Band))
                yield return $"no {match.Value}, but {string.Join(" ", seen.Select(value => $"{value:0.#}").Distinct())}";
        }
        foreach (Match number in Regex.Matches(text, "[+-]?[0-9.]*[0-9]"))
            if (!read.Contains(number.Index))
                yield return $"nothing looks for the {number.Value}: add its words to {nameof(SkillFigures)}";
    }

    static IEnumerable<double> Levels(FightRecord fight, string what) =>
        fight.Spans.Where(span => span.What == what).Select(span => span.Percent);

    /// <summary>How much each hit was, in percent of what the words name.</summary>
    static IEnumerable<double> Shares(FightRecord fight, string what) =>
        fight.Hits.SelectMany(hit => Shares(hit, what));

    static double[] Shares(FightRecord.Hit hit, string what) =>
        what switch
        {
            "damage" => [hit.Percent, hit.OfShot],
            "of a shot" => [hit.OfShot],
            "of starting attack" => [hit.OfStart],
            _ => [hit.Percent],
        };

    /// <summary>What a victim loses by hits of one size that follow each other.</summary>
    static IEnumerable<double> DamageASecond(FightRecord fight, string what) =>
        from hits in fight.Hits.GroupBy(hit => (hit.Victim, Math.Round(hit.Percent)))
        from pair in hits.Zip(hits.Skip(1))
        where pair.Second.Time > pair.First.Time
        from share in Shares(pair.First, what)
        select share / (pair.Second.Time - pair.First.Time);

    /// <summary>How large each hit is, in percent of the next larger one.</summary>
    static IEnumerable<double> Kept(FightRecord fight)
    {
        var sizes = fight.Hits.Select(hit => hit.Gain + 100).Append(100).Distinct().OrderDescending().ToList();
        return sizes.Zip(sizes.Skip(1)).Select(pair => 100 * pair.Second / pair.First);
    }
}
