/*
 * Checks the corps in four passes over its tables: levels, skills, treasures and camp items. Look
 * starts them, and they share no fields here, only the row access and reporting inherited from
 * TableCheck. Levels and Skills both hand their gains to Lines, while Treasures groups rows by
 * skillId and sends each group to the rules for everybody's treasures or for a hero's own. Items
 * also looks back at the treasures, to see that a camp item exists for each locked one.
 */
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>The mercenary corps, its treasures, and the camp items that raise both.</summary>
public sealed class CorpsCheck : TableCheck
{
    protected override void Look()
    {
        Levels();
        Skills();
        Treasures();
        Items();
    }

    void Levels()
    {
        Gapless<Mercenary_Mercenary>(All<Mercenary_Mercenary>().Select(row => row.id), 1, LocalSave.HighestCorpsLevel);
        foreach (var row in All<Mercenary_Mercenary>())
        {
            // If a level cost less than one training gives, the surplus could pay for a second
            // level, which a single training never grants.
            Need(
                row,
                row.needExp >= CorpsOverview.ExpPerUpgrade,
                row.needExp,
                $"one training gives {CorpsOverview.ExpPerUpgrade} experience, and raises one level at most"
            );
            Lines(row, row.ProptyAdds, bySkill: false);
            Row<TreasureCurrency_TreasureCurrency>(row, row.CostUpType);
            Need(row, row.CostUpNum > 0, row.CostUpNum, "training has a price");
            // Only a level that completes a rank needs a break-through price, and the highest
            // level has nothing after it, so for the others the break columns are not looked at.
            if (row.id % CorpsLevels.LevelsPerRank != 0 || row.id == LocalSave.HighestCorpsLevel)
                continue;
            Row<TreasureCurrency_TreasureCurrency>(row, row.CostBreakType);
            Need(row, row.CostBreakNum > 0, row.CostBreakNum, "every tenth level has a break-through with a price");
        }
    }

    void Skills()
    {
        foreach (var skill in All<MercenarySkill_MercenarySkill>().GroupBy(row => row.skillId))
        {
            var row = skill.First();
            // Comparing the sorted levels with the full run catches gaps and duplicates alike:
            // with MaxLevel 3, both 1,3 and 1,2,2,3 fail. The group's first row supplies MaxLevel.
            Need(
                row,
                skill.Select(one => one.Level).Order().SequenceEqual(Enumerable.Range(1, row.MaxLevel)),
                row.MaxLevel,
                $"skill {skill.Key} needs one row for each level from 1 to {row.MaxLevel}"
            );
            foreach (var level in skill)
            {
                Lines(level, level.ProptyAdds, bySkill: true);
                foreach (var hero in List(level.isOnlyRole, ';'))
                    Need(
                        level,
                        int.TryParse(hero, out int id) && Heroes.Has(id),
                        hero,
                        "write heroes from 1001 to 1004 apart by \";\", or empty",
                        nameof(row.isOnlyRole)
                    );
            }
        }
        // This looks at isRole, the hero a skill belongs to, and not at the isOnlyRole list
        // checked above.
        if (Book.Has<MercenarySkill_MercenarySkill>())
            foreach (int hero in Heroes.All)
                if (!All<MercenarySkill_MercenarySkill>().Any(row => row.isRole == hero))
                    Book.Wrong<MercenarySkill_MercenarySkill>(
                        $"Hero {hero} has no skill of the corps: add one with isRole {hero}."
                    );
    }

    /// <summary>
    /// An entry that is a whole number is looked up as a skill, and anything else is read as
    /// attribute text: "12;Attack + 5" gives one of each. The parameter bears the column's name
    /// because nameof passes it on with each entry; renaming it would change the name that is
    /// passed.
    /// </summary>
    void Lines(LocalBean row, string ProptyAdds, bool bySkill)
    {
        Need(row, ProptyAdds != "", ProptyAdds, "write what it gives, such as \"Attack + 5\"");
        foreach (var line in List(ProptyAdds, ';'))
            if (int.TryParse(line, out int skill))
                Row<Skill_skill>(row, skill, false, nameof(ProptyAdds));
            else
                EarnedAttribute(row, line, bySkill, nameof(ProptyAdds));
    }

    void Treasures()
    {
        foreach (var treasure in All<Treasure_Treasure>().GroupBy(row => row.skillId))
        {
            var row = treasure.First();
            if (row.roleId == 0)
                CommonTreasure(treasure);
            else
                HeroTreasure(treasure);
            // Any hero may carry a treasure with roleId 0, so the smallest energy among them is
            // the limit: with 80 and 100 it may cost 80 at most. A hero's own treasure is measured
            // by that hero alone.
            int energy =
                row.roleId == 0
                    ? SelfAttributeData.roleBases.Values.Min(own => own.Energy)
                    : SelfAttributeData.roleBases.GetValueOrDefault(row.roleId).Energy;
            foreach (var one in treasure)
                Need(
                    one,
                    one.costEnery <= energy,
                    one.costEnery,
                    $"whoever carries it has {energy} energy; the first full bar waits until it is used"
                );
            // The flag marks the rows of a hero's own treasure and the top level of everybody's,
            // which has no further level to pay for.
            foreach (var one in treasure)
                Row<TreasureCurrency_TreasureCurrency>(
                    one,
                    one.upCurrency,
                    one.roleId != 0 || one.level == one.maxLevel
                );
        }
    }

    void CommonTreasure(IGrouping<int, Treasure_Treasure> treasure)
    {
        var row = treasure.First();
        // Level 0 is a row of its own, so a maxLevel of 5 needs six rows, hence the + 1.
        Need(
            row,
            treasure.Select(one => one.level).Order().SequenceEqual(Enumerable.Range(0, row.maxLevel + 1)),
            row.maxLevel,
            $"treasure {treasure.Key} needs one row for each level from 0 (locked) to {row.maxLevel}"
        );
        Need(row, row.teamId is >= 1 and <= 5, row.teamId, "write the camp that unlocks it");
        // The type follows from the treasure's id: 5 must have type 3, and an id not listed must
        // have type 1. A new treasure of another type needs an arm here, or its rows are reported.
        int type = treasure.Key switch
        {
            9 => 2,
            5 => 3,
            8 => 4,
            7 => 5,
            _ => 1,
        };
        foreach (var one in treasure)
            Need(one, one.skillType == type, one.skillType, $"treasure {treasure.Key} is of type {type}");
    }

    void HeroTreasure(IGrouping<int, Treasure_Treasure> treasure)
    {
        var row = treasure.First();
        Need(row, Heroes.Has(row.roleId), row.roleId, "write a hero from 1001 to 1004, or 0 for everybody's");
        // Unlike everybody's treasures, these need neither a level 0 nor an unbroken run, only a
        // level 1 somewhere in the group.
        Need(row, treasure.Any(one => one.level == 1), row.level, "a hero's own treasure needs its level 1");
        foreach (var one in treasure)
        {
            Need(one, one.skillType is not (4 or 5), one.skillType, "4 and 5 belong to everybody's treasures");
            Need(one, one.cdTime >= 30, one.cdTime, "a hero's own treasure rests 30 seconds at least");
        }
    }

    void Items()
    {
        Gapless<TreasureCurrency_TreasureCurrency>(
            All<TreasureCurrency_TreasureCurrency>().Select(row => row.Id),
            1,
            GameOverChallengeCtrl.ContributionGood
        );
        foreach (var row in All<TreasureCurrency_TreasureCurrency>())
        {
            Need(row, row.Type is "Consumables" or "Material", row.Type, "write Consumables or Material");
            Need(row, row.Quality >= 1, row.Quality, "qualities begin at 1");
            // A consumable must say what it gives even if the cell is empty; a material is checked
            // only when something is written there.
            if (row.Type == "Consumables" || row.UseGive != "")
                Reward(row, row.UseGive, '_', [1, 3, 7, 9]);
        }
        if (!Book.Has<Treasure_Treasure>() || !Book.Has<TreasureCurrency_TreasureCurrency>())
            return;
        // The level 0 row stands for the whole treasure, so a missing camp item is reported once
        // and not for each level.
        foreach (var row in All<Treasure_Treasure>().Where(row => row is { roleId: 0, level: 0 }))
            Need(
                row,
                All<TreasureCurrency_TreasureCurrency>().Any(item => item.SkillId == row.skillId),
                row.skillId,
                "no camp item has this SkillId, so nothing raises the treasure; add one"
            );
    }
}
