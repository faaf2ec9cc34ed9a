/*
 * Checks equipment and the tables around it: upgrades, extras, suits and gems. Look sends each row
 * of Equip_equip to Material or Piece, and Piece goes on to Icon and Merge. Ids carry meaning
 * throughout: the row with the next id is what a merge makes, and Merge, Extras and Gems each
 * compare a row with that successor. Suits and Whole look at all pieces together, to see that a
 * suit can be completed and survives a change of stage.
 */
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Equipment, its materials, extras, suits and gems.</summary>
public sealed class EquipmentCheck : TableCheck
{
    /// <summary>
    /// Both limits come from the save's own constants, so the tables are held to the same bounds as
    /// the saved pieces.
    /// </summary>
    const int HighestQuality = LocalSave.EquipOne.HighestQuality;
    const int HighestLevel = LocalSave.EquipOne.HighestLevel;
    /// <summary>
    /// The effect a skill must have for a pet to name it as its icon.
    /// </summary>
    const int Pet = 1027;

    protected override void Look()
    {
        Fixed<Equip_equip>(1010101, 1010102, 1010201, 1010301, 1010401, 30101, 30102, 30103, 30104);
        // Everything that is not a material goes to Piece, even a wrong PropType such as 7, and
        // Piece then reports it.
        foreach (var row in All<Equip_equip>())
            if (row.PropType == 1)
                Material(row);
            else
                Piece(row);
        // The rows stop one short of the highest level, from which no upgrade leads further.
        Gapless<Equip_Upgrade>(All<Equip_Upgrade>().Select(r => r.LevelId), 1, HighestLevel - 1);
        foreach (var row in All<Equip_Upgrade>())
            Need(row, row.UpCoins >= 0 && row.UpMaterials >= 0, row.UpCoins, "costs are 0 or more");
        foreach (var row in All<EquipAttr_equipattr>())
            Extras(row);
        Suits();
        Gems();
    }

    void Material(Equip_equip row)
    {
        Need(row, row.Overlying != 0, row.Overlying, "materials lie in stacks: write 1");
        Need(row, row.UpgradeNeed == row.Id, row.UpgradeNeed, $"a material names itself here: write {row.Id}");
        // One id must not name both: DropCheck looks an idle reward up among the camp items first,
        // and would take the material for one of them.
        Need(
            row,
            Find<TreasureCurrency_TreasureCurrency>(row.Id) == null,
            row.Id,
            "a camp item has this id; a material needs another"
        );
    }

    void Piece(Equip_equip row)
    {
        // Whole division drops the last two digits: 1010203 belongs to family 10102.
        int family = row.Id / 100;
        Need(row, row.PropType == 0, row.PropType, "write 0 for what is worn, 1 for a material");
        Need(row, row.Overlying == 0, row.Overlying, "only materials lie in stacks: write 0");
        Need(
            row,
            row.Position is >= 1 and <= 6,
            row.Position,
            "write 1 weapon, 2 cloth, 3 forehead, 4 scroll, 5 ornament or 6 pet"
        );
        Need(row, row.Quality is >= 1 and <= HighestQuality, row.Quality, $"quality goes from 1 to {HighestQuality}");
        Need(row, row.MaxLevel is >= 1 and <= HighestLevel, row.MaxLevel, $"levels go from 1 to {HighestLevel}");
        Need(row, row.BreakNeed is 2 or 3, row.BreakNeed, "a merge takes 2 or 3 pieces, the main one included");
        // The condition was already decided above, so Need is called with false merely to report.
        // 0 is allowed and asks for no material.
        if (row.UpgradeNeed != 0 && Find<Equip_equip>(row.UpgradeNeed) is not { PropType: 1 })
            Need(row, false, row.UpgradeNeed, "write the id of a material, or 0");
        foreach (string text in List(row.attributes))
            EarnedAttribute(row, text, name: nameof(row.attributes));
        var gains = List(row.attributesUp);
        Need(
            row,
            gains.Length == List(row.attributes).Length && gains.All(gain => float.TryParse(gain, out _)),
            row.attributesUp,
            "write a number for each entry of attributes"
        );
        Icon(row, family);
        Merge(row);
        // The lowest quality has no extras, so only from quality 2 on must a row with the same id
        // exist in EquipAttr_equipattr.
        if (row.Quality >= 2)
            Row<EquipAttr_equipattr>(row, row.Id, false, nameof(row.Id));
    }

    /// <summary>
    /// The column has two meanings. For a pet it is the id of a skill; for everything else it is
    /// the family followed by two digits for the stage, so 1010203 of stage 2 needs 1010202.
    /// </summary>
    void Icon(Equip_equip row, int family)
    {
        if (row.Position == 6)
        {
            if (!Book.Has<Skill_skill>())
                return;
            // The skill must exist, have the pet effect, and begin its arguments with a number.
            // Whether that number is a character is asked only if the character table is there.
            Need(
                row,
                Find<Skill_skill>(row.EquipIcon) is { Effects: var effects, Args: [var pet, ..] }
                    && effects.Contains(Pet)
                    && int.TryParse(pet, out int id)
                    && (!Book.Has<Character_Char>() || Find<Character_Char>(id) != null),
                row.EquipIcon,
                $"a pet names its skill: a row of Skill_skill with effect {Pet} and the pet's character as first argument"
            );
            return;
        }
        Need(
            row,
            row.EquipIcon == family * 100 + row.Stage,
            row.EquipIcon,
            $"names are looked up by family and stage: write {family * 100 + row.Stage}"
        );
        if (row.Position == 5)
            Need(
                row,
                Find<Skill_skill>(row.EquipIcon) == null,
                row.EquipIcon,
                "a skill has this number, which would make the ornament a pet; move it to another family"
            );
        if (row.Position != 1)
            return;
        Row<Weapon_weapon>(row, row.EquipIcon);
        Need(row, row.Stage is >= 1 and <= 4, row.Stage, "weapons have the stages 1 to 4");
        Need(row, row.WearType is >= 0 and <= 3, row.WearType, "write the hero's id less 1001");
        // Family 10101 gives type 101 and 10104 gives 104. Weapons of families outside these four
        // are not held to a type.
        int type = family - 10101 + 101;
        if (type is >= 101 and <= 104)
            Need(row, row.Type == type, row.Type, $"weapons of this family are of type {type}");
    }

    void Merge(Equip_equip row)
    {
        if (row.Quality >= HighestQuality)
            return;
        var next = Find<Equip_equip>(row.Id + 1);
        // A failed Need returns false and ends the method, so next is known to be a row in all
        // that follows.
        if (
            !Need(
                row,
                next != null && next.Quality == row.Quality + 1,
                row.Id,
                $"merging makes {row.Id + 1} of quality {row.Quality + 1} from it: add that row"
            )
        )
            return;
        // Only the names are compared, so the values may grow: "Attack + 5" and "Attack + 8"
        // match. The report goes to the better piece, as its row is the one to change.
        Need(
            next!,
            Names(next!).SequenceEqual(Names(row)),
            next!.attributes,
            $"it must have the attributes of {row.Id} in the same order",
            nameof(row.attributes)
        );
        Need(
            next!,
            next!.MaxLevel >= row.MaxLevel,
            next!.MaxLevel,
            $"a better piece has no lower limit than {row.Id}, which has {row.MaxLevel}"
        );
    }

    static IEnumerable<string> Names(Equip_equip row) => List(row.attributes).Select(text => text.Split(' ')[0]);

    void Extras(EquipAttr_equipattr row)
    {
        Row<Equip_equip>(row, row.Id);
        string[] pool = List(row.randomAttr);
        string[] own = List(row.haveAttr);
        // If haveAttr has any entries, one of RandomNum is taken up by them, however many there
        // are: 3 with a filled haveAttr leaves 2 to draw. The pool is counted without duplicates,
        // so repeating an entry does not help.
        int drawn = row.RandomNum - (own.Length > 0 ? 1 : 0);
        Need(
            row,
            drawn >= 0 && pool.Distinct().Count() >= drawn,
            row.RandomNum,
            $"{drawn} are drawn from randomAttr, which has {pool.Distinct().Count()} different ones"
        );
        Lines(row, pool, nameof(row.randomAttr));
        Lines(row, own, nameof(row.haveAttr));
        // The best quality has no successor to compare with. Below it a missing next row ends the
        // work quietly here; Piece asks for that row when it checks the piece itself.
        if (
            Find<Equip_equip>(row.Id) is not { Quality: < HighestQuality }
            || Find<EquipAttr_equipattr>(row.Id + 1) is not { } next
        )
            return;
        var better = Values(next);
        // A name that is gone and a value that is equal or lower are both reported, on the next
        // row. Skills are not compared, because Values leaves plain numbers out.
        foreach (var (name, value) in Values(row))
            Need(
                next,
                better.TryGetValue(name, out float more) && more > value,
                name,
                $"{row.Id} has it with {value}; after a merge it must be there with more",
                nameof(row.randomAttr)
            );
    }

    /// <summary>
    /// Only texts of three parts with a number at the end are kept, such as "Attack + 5". If a name
    /// occurs twice the later value wins, and haveAttr is read after randomAttr.
    /// </summary>
    static Dictionary<string, float> Values(EquipAttr_equipattr row)
    {
        var values = new Dictionary<string, float>();
        foreach (var parts in List(row.randomAttr).Concat(List(row.haveAttr)).Select(text => text.Split(' ')))
            if (parts.Length == 3 && float.TryParse(parts[2], out float value))
                values[parts[0]] = value;
        return values;
    }

    // A plain number is a skill.
    void Lines(LocalBean row, string[] lines, string name)
    {
        foreach (var line in lines)
            if (int.TryParse(line, out int skill))
                Row<Skill_skill>(row, skill, false, name);
            else
            {
                EarnedAttribute(row, line, name: name);
                // The percent sign is looked for in the attribute's name, the first part, and not
                // behind the number.
                if (line.Split(' ') is [var attribute, _, var number] && attribute.Contains('%'))
                    Need(
                        row,
                        int.TryParse(number, out int percent) && percent is >= 1 and <= 99,
                        line,
                        "percents are whole numbers from 1 to 99 here",
                        name
                    );
            }
    }

    void Suits()
    {
        foreach (var row in All<Suit_suit>())
        {
            string[] counts = List(row.suitNum);
            string[] lines = List(row.suitAttr);
            // A count that is no number becomes 0, which the test for 1 to 5 then refuses.
            int[] steps = [.. counts.Select(count => int.TryParse(count, out int pieces) ? pieces : 0)];
            // Sorting the distinct steps must change nothing: 2,4 passes, while 4,2 is out of
            // order and 2,2 repeats.
            Need(
                row,
                steps.All(pieces => pieces is >= 1 and <= 5) && steps.SequenceEqual(steps.Distinct().Order()),
                row.suitNum,
                "write rising numbers of pieces, 5 at most"
            );
            Need(
                row,
                lines.Length == counts.Length,
                row.suitAttr,
                $"suitNum has {counts.Length} steps: write a line for each"
            );
            foreach (var line in lines)
                if (int.TryParse(line, out int skill))
                    Row<Skill_skill>(row, skill, false, nameof(row.suitAttr));
                else
                    EarnedAttribute(row, line, name: nameof(row.suitAttr));
        }
        if (!Book.Has<Suit_suit>())
            return;
        Whole();
        // The names of all stages together. Each stage that has pieces able to join a suit must
        // then offer exactly this set, or a piece would lose its suit when its stage changes.
        var names = All<Suit_suit>().Select(suit => suit.Name).ToHashSet();
        foreach (
            int stage in All<Equip_equip>()
                .Where(piece => piece is { PropType: 0, Quality: >= 3, Position: >= 2 and <= 5 })
                .Select(piece => piece.Stage)
                .Distinct()
        )
            if (!names.SetEquals(All<Suit_suit>().Where(suit => suit.Stage == stage).Select(suit => suit.Name)))
                Book.Wrong<Suit_suit>(
                    $"Stage {stage} needs a row for each of the suits {string.Join(", ", names)}: a piece that grows keeps its suit by name."
                );
    }

    // Only pieces of one stage make a suit, and the best ones must be able to.
    void Whole()
    {
        // Counts for each stage how many different positions its best pieces fill, pets left out.
        // If the fullest stage fills four, a suit step of 5 can never be reached and is reported.
        var best = All<Equip_equip>()
            .Where(piece => piece is { PropType: 0, Quality: HighestQuality, Position: not 6 })
            .GroupBy(piece => piece.Stage)
            .Select(stage => stage.Select(piece => piece.Position).Distinct().Count())
            .ToList();
        // Max would throw on an empty list, and without best pieces there is nothing to measure
        // by.
        if (best.Count == 0)
            return;
        foreach (var row in All<Suit_suit>())
            Need(
                row,
                List(row.suitNum).All(count => int.TryParse(count, out int pieces) && pieces <= best.Max()),
                row.suitNum,
                $"of the best pieces {best.Max()} at most have one stage, so more are never worn together"
            );
    }

    void Gems()
    {
        foreach (var row in All<Gem_gem>())
        {
            EarnedAttribute(row, row.Attribution);
            Need(row, row.Stage is >= 1 and <= 6, row.Stage, "gems have the stages 1 to 6");
            // Stage 6 is the last and has no successor. For the others a missing row gives null,
            // which equals no stage, so it fails like a wrong stage does: gem 12 of stage 2 needs
            // gem 13 of stage 3.
            if (row.Stage < 6)
                Need(
                    row,
                    Find<Gem_gem>(row.Id + 1)?.Stage == row.Stage + 1,
                    row.Id,
                    $"three of it make {row.Id + 1}: add that row with stage {row.Stage + 1}"
                );
            Need(
                row,
                Find<TreasureCurrency_TreasureCurrency>(row.Id) == null,
                row.Id,
                "a camp item has this id, and both take their text from it; a gem needs another"
            );
        }
    }
}
