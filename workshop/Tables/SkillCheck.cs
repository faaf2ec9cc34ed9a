/*
 * Checks skills, the effects and buffs they are made of, the pools they are drawn from, and the
 * talents with their prices. Look checks the rows of skills, effects and buffs and demands the ids
 * that must exist, then calls Pools and Talents. Pools looks at what can be drawn and uses Events
 * for the three tables of offers in rooms. Talents adds up the levels of the talents first,
 * because the length of the price table depends on that sum.
 */
using System.Globalization;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Skills, what they are made of, buffs, and the pools that skills are offered from.</summary>
public sealed class SkillCheck : TableCheck
{
    const int Heal = 1100001;
    const int Harvest = 108;
    /// <summary>
    /// Taken from the game's own choice window, so the pool sizes demanded in Pools follow when the
    /// number of choices changes.
    /// </summary>
    const int Choices = ChooseSkillUICtrl.SkillCount;

    // What each hero's weapon can do already is never offered to that hero.
    static readonly int[] own = [1000031, 1000032, 1000033, 1000036];
    static readonly string[] elements =
    [
        "",
        "Att_Fire",
        "Att_Ice",
        "Att_Poison",
        "Att_Thunder",
        "Att_Slience",
        "Att_Chaos",
        "Att_Footban",
    ];
    /// <summary>
    /// These kinds are accepted in the effects of any buff; the comparison is exact, so case and
    /// the percent sign count.
    /// </summary>
    static readonly string[] kinds =
    [
        "Attack%",
        "AttackBase%",
        "BodyHit%",
        "FixedDamage",
        "HPRecover",
        "HPRecover%",
        "HPRecoverBase%",
        "SourceHP%",
        "SourceHPMax%",
        "TargetHP%",
        "TargetHPMax%",
    ];
    /// <summary>
    /// These are accepted only in buffs whose Attribute is "Att_Thunder"; Buff adds them to the
    /// common kinds.
    /// </summary>
    static readonly string[] thunder =
    [
        "SelfAttack%",
        "OtherAttack%",
        "SelfFixedDamage",
        "OtherFixedDamage",
        "Range",
        "Thunder_Damdge",
    ];

    /// <summary>
    /// Buffs that must have a row. The range at the end adds 10601 to 10610.
    /// </summary>
    static readonly int[] buffs =
    [
        1001,
        1002,
        1003,
        1005,
        1006,
        1008,
        1009,
        1010,
        1011,
        1012,
        1013,
        1014,
        1015,
        1016,
        1017,
        1020,
        1022,
        1023,
        1024,
        1025,
        1026,
        1027,
        1028,
        1029,
        1031,
        1039,
        1040,
        1042,
        1100,
        2004,
        .. Enumerable.Range(10601, 10),
    ];

    protected override void Look()
    {
        foreach (var row in All<Skill_skill>())
            Skill(row);
        // The range covers 1000001 to 1000045; the single ids come on top.
        Fixed<Skill_skill>([
            .. Enumerable.Range(1000001, 45),
            Heal,
            1100003,
            1100012,
            1100013,
            1100014,
            1200001,
            1300008,
            1400018,
        ]);
        foreach (var row in All<Skill_alone>())
        {
            Attributes(row, row.Attributes);
            Rows<Buff_alone>(row, row.DeBuffs);
            Row<Fx_fx>(row, row.CreateEffectID, true);
        }
        foreach (var row in All<Buff_alone>())
            Buff(row);
        Fixed<Buff_alone>(buffs);
        Fixed<Skill_super>([.. Enumerable.Range(1001, 10)]);
        foreach (var row in All<Skill_super>())
            Need(row, row.CD > 0, row.CD, "write the seconds until it can be used again");
        Pools();
        Talents();
    }

    void Skill(Skill_skill row)
    {
        Attributes(row, row.Attributes);
        Rows<Skill_alone>(row, row.Effects);
        Rows<Buff_alone>(row, row.Buffs);
        Rows<Buff_alone>(row, row.Debuffs);
        Row<Fx_fx>(row, row.LearnEffectID, true);
        // A row in Skill_slotin means that the skill can be offered. Other skills, such as mere
        // building blocks, may keep SkillIcon 0.
        if (Find<Skill_slotin>(row.SkillID) != null)
            Need(
                row,
                row.SkillIcon != 0,
                row.SkillIcon,
                "players see this skill: write the number of its icon and texts"
            );
    }

    /// <summary>
    /// Mind the units: Time counts milliseconds and Delay_time seconds. The limit of 100 on the
    /// latter catches a value such as 500 that was meant as milliseconds.
    /// </summary>
    void Buff(Buff_alone row)
    {
        Row<Fx_fx>(row, row.FxId, true);
        Need(row, row.DizzyChance is >= 0 and <= 100, row.DizzyChance, "it is a chance in percent");
        Need(row, row.Time >= 0, row.Time, "write milliseconds, or 0 for ever");
        Need(row, row.Delay_time is >= 0 and < 100, row.Delay_time, "this one is in seconds");
        Need(
            row,
            elements.Contains(row.Attribute),
            row.Attribute,
            "write one of " + string.Join(", ", elements.Skip(1)) + ", or nothing"
        );
        Attributes(row, row.Attributes);
        var known = row.Attribute == "Att_Thunder" ? [.. kinds, .. thunder] : kinds;
        // A text must split at single spaces into exactly three parts, so "HPRecover% + 10"
        // passes, while "HPRecover%+10" or a doubled space fails.
        foreach (var text in row.FirstEffects)
            Need(
                row,
                text.Split(' ') is [var kind, "+" or "-", var value] && known.Contains(kind) && Number(value),
                text,
                "write a kind, a sign and a value such as \"HPRecover% + 10\"",
                nameof(row.FirstEffects)
            );
        // As above, but the last part is a beat and a value: "Attack% - 500/20" acts with 20 every
        // 500 milliseconds. The beat must be a whole number above 0.
        foreach (var text in row.Effects)
            Need(
                row,
                text.Split(' ') is [var kind, "+" or "-", var beat]
                    && known.Contains(kind)
                    && beat.Split('/') is [var every, var value]
                    && int.TryParse(every, out int ms)
                    && ms > 0
                    && Number(value),
                text,
                "write a kind, a sign, and milliseconds/value such as \"Attack% - 500/20\"",
                nameof(row.Effects)
            );
    }

    /// <summary>
    /// The invariant culture makes "0.5" read the same on a machine whose own language writes a
    /// decimal comma.
    /// </summary>
    static bool Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out _);

    void Pools()
    {
        foreach (var row in All<Skill_slotin>())
        {
            Row<Skill_skill>(row, row.SkillID);
            Need(
                row,
                row.UnlockStage is >= 1 and <= ChapterCheck.Count,
                row.UnlockStage,
                "write the chapter that adds the skill"
            );
        }
        // Counts what every hero can be offered in chapter 1: skills of later chapters, without a
        // weight, or listed in own do not help. With 3 choices, for example, 6 such skills are
        // needed.
        int first = All<Skill_slotin>()
            .Count(row => row is { UnlockStage: 1, Weight: > 0 } && !own.Contains(row.SkillID));
        if (Book.Has<Skill_slotin>() && first < 2 * Choices)
            Book.Wrong<Skill_slotin>(
                $"Chapter 1 offers {first} skills; choices of {Choices} at each level need {2 * Choices} at least."
            );
        // This table names skills but the weight comes from Skill_slotin, so both a missing row
        // and a weight of 0 there fail.
        foreach (var row in All<Skill_slotfirst>())
            if (Book.Has<Skill_slotin>())
                Need(
                    row,
                    Find<Skill_slotin>(row.SkillID) is { Weight: > 0 },
                    row.SkillID,
                    "it is drawn by its weight in Skill_slotin: add it there"
                );
        if (Book.Has<Skill_slotfirst>() && All<Skill_slotfirst>().Count() < Choices)
            Book.Wrong<Skill_slotfirst>($"The first choice of a run takes {Choices} of these; write as many at least.");
        foreach (var row in All<Skill_greedyskill>())
            Row<Skill_skill>(row, row.SkillID);

        // An angel's or demon's offer is gone once it was taken.
        Events(All<Room_eventangelskill>().Select(r => ((LocalBean)r, r.GetID, r.Weight)), 8);
        // The rows are turned into tuples so that one method can serve row types that differ.
        Events(All<Room_eventdemontext2skill>().Select(r => ((LocalBean)r, r.GetID, r.Weight)), 8);
        Events(All<Room_eventgameturn>().Select(r => ((LocalBean)r, r.GetID, r.Weight)), 6);
        foreach (var row in All<Room_eventdemontext2skill>())
        {
            Need(row, row.Loses.Length > 0, row.Loses, "a demon's gift has a price: rows of Room_eventdemontext2lose");
            Rows<Room_eventdemontext2lose>(row, row.Loses);
        }
        foreach (var row in All<Room_eventgameturn>())
            Need(row, !own.Contains(row.GetID), row.GetID, "weapon skills never lie on the wheel");
        foreach (var row in All<Room_eventdemontext2lose>())
        {
            Row<Goods_food>(row, row.LoseID);
            // Only the first word of the first entry is looked at, so "%" must belong to the kind
            // and not to the value. The finding lands on the row of Goods_food, where the text is
            // written. A missing row is left to the check above.
            if (Find<Goods_food>(row.LoseID) is { } price)
                Need(
                    price,
                    price.Values is [var loss, ..] && loss.Split(' ')[0].Contains('%'),
                    price.Values,
                    "a demon takes a share of the health: the first entry must be a percent one"
                );
        }
    }

    /// <summary>
    /// Checks each offer and then the size of the table. Since the rows come as tuples, the last
    /// one is kept to have a row to pin the finding on; an empty table has none and passes.
    /// </summary>
    void Events(IEnumerable<(LocalBean Row, int GetID, int Weight)> rows, int fewest)
    {
        int count = 0;
        LocalBean? last = null;
        foreach (var (row, GetID, Weight) in rows)
        {
            Row<Skill_skill>(row, GetID);
            Need(row, Weight > 0, Weight, "without a weight it never comes");
            last = row;
            count = count + 1;
        }
        if (last != null && count < fewest)
            Book.Wrong(last, "EventID", $"These are {count} rows; a long run needs {fewest}.");
    }

    void Talents()
    {
        int levels = 0;
        // Rows with a GroupID of 100 or less are no talents here, and they count neither for the
        // levels nor for the limit of 16.
        foreach (var row in All<Skill_slotout>().Where(row => row.GroupID > 100))
        {
            Attributes(row, row.BaseAttributes);
            // The two lists belong together by position: each number in AddAttributes goes with
            // the attribute at the same place.
            Need(
                row,
                row.BaseAttributes.Length > 0 && row.AddAttributes.Length == row.BaseAttributes.Length,
                row.AddAttributes,
                "write one number for each entry of BaseAttributes"
            );
            // It looks for a minus with a space on each side, the way attributes write their sign.
            Need(
                row,
                row.BaseAttributes.All(text => !text.Contains(" - ")),
                row.BaseAttributes,
                "a talent only gives: take the minus away"
            );
            Need(row, row.LevelLimit >= 1, row.LevelLimit, "it needs one level at least");
            Need(row, row.Quality is >= 1 and <= 3, row.Quality, "talents have the qualities 1 to 3");
            levels += row.LevelLimit;
        }
        if (!Book.Has<Skill_slotout>())
            return;
        if (All<Skill_slotout>().Count(row => row.GroupID > 100) is > 16 and var count)
            Book.Wrong<Skill_slotout>($"There are {count} talents; their page has room for 16.");
        // The first entry has to be this very text; more entries may follow. If the row is
        // missing, Fixed in the else branch reports that instead.
        if (Find<Skill_slotout>(Harvest) is { } harvest)
            Need(
                harvest,
                harvest.BaseAttributes is ["Global_HarvestLevel + 1", ..],
                harvest.BaseAttributes,
                "this talent opens the harvest: begin with \"Global_HarvestLevel + 1\""
            );
        else
            Fixed<Skill_slotout>(Harvest);
        // The prices depend on the sum of all LevelLimits: two talents with 5 and 10 levels give
        // 15, and 16 is handed over. Raising a LevelLimit therefore calls for more price rows too.
        Gapless<Skill_slotoutcost>(All<Skill_slotoutcost>().Select(row => row.Id), 1, levels + 1);
        foreach (var row in All<Skill_slotoutcost>())
        {
            Need(row, row.LowerLimit == row.Id, row.LowerLimit, $"write {row.Id}: each row prices one talent");
            Need(row, row.CoinCost > 0, row.CoinCost, "write a price in gold");
        }
    }
}
