/*
 * Checks that the numbers quoted in the descriptions of skills, super skills, potions and treasure
 * items trace back to table rows. Each of those tests collects the figures a text may quote and
 * hands them, with the text's key, to Faults, which yields a message per mismatch. For skills,
 * FiguresOf gathers them from the row, its effects and its buffs, and the dictionaries supply what
 * stands in code. A figure or buff that an effect's code adds needs an entry there before a text
 * can quote it. A separate test compares a reward with the price of a run.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Engine.Assets;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>Whoever tunes a row and forgets its description, or one of its languages, is told here.</summary>
public sealed partial class SkillTextTests
{
    /// <summary>Figures that stand in the code of an effect, and in no row.</summary>
    static readonly Dictionary<int, double[]> figuresOfEffects = new()
    {
        [1037] = [3],
        [1036] = [100],
        [1041] = [50],
        [1044] = [100],
        [1052] = [100],
        [1058] = [50],
        [1063] = [60],
        [1088] = [33],
    };

    /// <summary>The buff that an effect's code sends.</summary>
    static readonly Dictionary<int, int> buffsOfEffects = new()
    {
        [1022] = 1031,
        [1032] = 1017,
        [1057] = 1022,
        [1101] = 2006,
    };

    /// <summary>
    /// Leads from a buff in a skill's Buffs to a second buff whose figures the text may quote too:
    /// a skill with 1009 may also quote the figures of 1010.
    /// </summary>
    static readonly Dictionary<int, int> buffsOfAuras = new()
    {
        [1009] = 1010,
        [1011] = 1012,
        [1013] = 1014,
        [1039] = 1040,
    };

    static LocalModelManager Tables => LocalModelManager.Instance;

    [Fact]
    public void A_description_quotes_the_figures_of_its_rows_in_every_language()
    {
        using var arena = new Arena();
        // Nothing is checked yet. The query runs when string.Join walks it, while the arena is
        // still open.
        var wrong =
            from skill in Tables.Skill_skill.GetAllBeans()
            from fault in Faults($"技能描述{skill.SkillID}", FiguresOf(skill))
            select fault;
        // Joining the faults instead of stopping at the first puts them all into one failure
        // message.
        Assert.Equal("", string.Join("\n", wrong));
    }

    [Theory]
    [InlineData(1001, 0, 16)]
    [InlineData(1002, 1001)]
    [InlineData(1003, 1024)]
    [InlineData(1004, 0, 10)]
    [InlineData(1005, 0)]
    [InlineData(1006, 1025)]
    [InlineData(1007, 1026)]
    [InlineData(1008, 1027)]
    [InlineData(1009, 1029)]
    [InlineData(1010, 1028)]
    public void So_does_that_of_a_super_skill(int id, int buff, int arrows = 0)
    {
        using var arena = new Arena();
        var row = Tables.Skill_super.GetBeanById(id)!;
        // The buff and the number of arrows come from the test case, not from the row. A buff id
        // without a row adds no figures.
        Assert.Empty(Faults($"SuperSkill_Info{id}", [row.CD, arrows, .. row.Args, .. FiguresOfBuff(buff)]));
    }

    [Fact]
    public void So_does_that_of_a_potion()
    {
        using var arena = new Arena();
        var wrong =
            from potion in Tables.Shop_item.GetAllBeans()
            from fault in Faults($"药水效果描述{potion.ItemID}", [.. potion.EffectArgs.SelectMany(Figures)])
            select fault;
        Assert.Equal("", string.Join("\n", wrong));
    }

    [Fact]
    public void So_does_that_of_a_thing_that_holds_others()
    {
        using var arena = new Arena();
        // Rows whose DropData is null hold nothing to count and are passed over.
        var wrong =
            from row in Tables.TreasureCurrency_TreasureCurrencyModel.GetAllBeans()
            let held = new LocalSave.TreasureCurrencyOne { Id = row.Id }.DropData
            where held != null
            from fault in Faults($"物品描述{row.Id}", [held.count])
            select fault;
        Assert.Equal("", string.Join("\n", wrong));
    }

    [Fact]
    public void The_energy_for_one_run_among_the_daily_rewards_pays_one()
    {
        using var arena = new Arena();
        // The id of the reward, not an amount. The expected amount is read from GameConfig, so
        // price and reward have to change together.
        const int Energy = 3;
        Assert.Equal(
            GameConfig.GetModeLevelKey(),
            new LocalSave.VideoMissinOne { Id = Energy }
                .DropData
                .count
        );
    }

    /// <summary>
    /// Works in one direction: a figure in the text without a source is a fault, but a known figure
    /// that the text leaves out is not. Callers can therefore pass generous lists, with several
    /// readings of one argument.
    /// </summary>
    static IEnumerable<string> Faults(string tid, List<double> known)
    {
        if (Languages(tid) is not [var english, .. var others])
            yield break;
        // The tolerance absorbs rounding noise: 100 * 0.07 is not exactly 7 in a double.
        foreach (double figure in Figures(english).Where(figure => !known.Any(one => Math.Abs(one - figure) < .01)))
            yield return $"{tid}: no row has {figure}: {english}";
        // A set difference, so order and repetition don't matter, and a figure that only the
        // translation has is not reported. "1,5" against an English "1.5" passes, since Figures
        // reads both alike.
        foreach (string other in others.Where(other => Figures(english).Except(Figures(other)).Any()))
            yield return $"{tid}: other figures than in English: {other}";
    }

    /// <summary>English first; none for a skill without a description.</summary>
    static string[] Languages(string tid) =>
        Directory
            .EnumerateFiles(Path.Combine(Content.Folder, "texts"), "*.tsv")
            .SelectMany(File.ReadLines)
            .Select(static line => line.Split('\t'))
            .FirstOrDefault(cells => cells[0].Split(" | ").Contains(tid))
            ?[2..]
        ?? [];

    static List<double> FiguresOf(Skill_skill skill)
    {
        var effects = skill.Effects.Select(id => Tables.Skill_alone.GetBeanById(id)!).ToList();
        // The skill's own arguments come first, then those of its effects. FiguresOfEffect picks
        // by position from this joined list, so the order matters.
        double[] args = [.. skill.Args.Concat(effects.SelectMany(effect => effect.Args)).SelectMany(Figures)];
        // Candidates rather than known buffs: any argument might be a buff id, so each is tried as
        // one. Arguments that are no id, and the 0 that a failed lookup gives, drop out in
        // FiguresOfBuff when no row bears that number.
        int[] buffs =
        [
            .. skill.Buffs,
            .. skill.Debuffs,
            .. args.Select(arg => (int)arg),
            .. effects.SelectMany(effect => effect.DeBuffs),
            .. skill.Effects.Select(effect => buffsOfEffects.GetValueOrDefault(effect)),
            .. skill.Buffs.Select(buff => buffsOfAuras.GetValueOrDefault(buff)),
        ];
        return
        [
            .. skill.Attributes.Concat(effects.SelectMany(effect => effect.Attributes)).SelectMany(Figures),
            .. skill.Attributes.SelectMany(FiguresOfSettings),
            .. args.SelectMany(Readings),
            .. buffs.SelectMany(FiguresOfBuff),
            .. skill.Effects.SelectMany(effect => FiguresOfEffect(effect, args)),
            .. skill.Buffs.Contains(1015) ? [100.0] : Array.Empty<double>(), // a bolt has the whole attack
        ];
    }

    /// <summary>As it is, a share in percent, what a share takes away, ten-thousandths in percent, milliseconds in seconds.</summary>
    static double[] Readings(double arg) => [arg, arg * 100, 100 - arg * 100, arg / 100, arg / 1000];

    /// <summary>The percent of its damage that a shot keeps at a hop or at a wall.</summary>
    static double[] FiguresOfSettings(string attribute) =>
        attribute.Split(' ')[0] switch
        {
            "ArrowEjectCount" => [100 * GameConfig.GetArrowEject()],
            "ReboundWall" => [100 * GameConfig.GetReboundHit()],
            _ => [],
        };

    /// <summary>
    /// Effect 1001 takes its first argument as the id of another skill and goes back into
    /// FiguresOf, so such references must not form a circle. For 1043, arguments of 0.5 and 0.2
    /// give 100 * 0.2 / 0.5 = 40.
    /// </summary>
    static double[] FiguresOfEffect(int effect, double[] args) =>
        effect switch
        {
            1001 => [.. FiguresOf(Tables.Skill_skill.GetBeanById((int)args[0])!)], // what the pets learn
            1043 => [100 * args[1] / args[0]], // the beam, in percent a second
            1053 => [EntityHero.HitIntervalSeconds + args[0]],
            _ => figuresOfEffects.GetValueOrDefault(effect, []),
        };

    static double[] FiguresOfBuff(int id)
    {
        if (Tables.Buff_alone.GetBeanById(id) is not { } buff)
            return [];
        var ticks = BuffRule.Of(buff).Effects;
        // Time is stored in milliseconds, so 3000 is quoted as 3. A tick counts both by its
        // interval and as a rate: -0.2 every 0.5 seconds gives 40 percent a second, without its
        // sign because Figures never reads one.
        return
        [
            buff.Time / 1000.0,
            .. buff.Args,
            .. buff.Attributes.Concat(buff.FirstEffects).SelectMany(Figures),
            .. ticks.Select(tick => tick.updatetime),
            .. ticks.Select(tick => Math.Abs(100 * tick.value / tick.updatetime)),
        ];
    }

    /// <summary>
    /// Takes a comma for a decimal point and leaves signs and words out, so "-0,3" gives 0.3. Table
    /// strings and descriptions both pass through here, which makes them comparable.
    /// </summary>
    static IEnumerable<double> Figures(string text) =>
        Figure()
            .Matches(text)
            .Select(match => double.Parse(match.Value.Replace(',', '.'), CultureInfo.InvariantCulture));

    [GeneratedRegex(@"[0-9]+([.,][0-9]+)?")]
    private static partial Regex Figure();
}
