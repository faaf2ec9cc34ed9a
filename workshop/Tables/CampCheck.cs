using TableTool;

namespace Workshop;

/// <summary>The camps and their people, the mercenary corps and its treasures.</summary>
public sealed class CampCheck : TableCheck
{
    static readonly string[] functions = Enum.GetNames<CampFunctionType>();
    static readonly int[] perDay = [3, 6, 2, 3, 3, 3, 3, 1, 5, 5, 5, 5, 5],
        rewards = [1, 3, 7, 9],
        heroes = [1001, 1002, 1003, 1004];
    static readonly Dictionary<int, int> energies = new()
    {
        [1001] = 40,
        [1002] = 30,
        [1003] = 80,
        [1004] = 40,
    };
    const int Contribution = 16,
        CorpsLevels = 90;

    protected override void Look()
    {
        Gapless<Camp_camp>(All<Camp_camp>().Select(row => row.Id), 1, 5);
        foreach (var row in All<Camp_camp>())
            Camp(row);
        foreach (var row in All<CampRole_camprole>())
            Person(row);
        foreach (var row in All<CampTask_camptask>())
            Task(row);
        foreach (var camp in All<Camp_camp>())
            for (int type = 1; type <= 3 && Book.Has<CampTask_camptask>(); type++)
                Need(
                    camp,
                    All<CampTask_camptask>()
                        .Any(task => task.CampID == camp.Id && task.Type == type && task.RoleType == 0),
                    camp.Id,
                    $"it needs a task of type {type} with RoleType 0 in CampTask_camptask"
                );
        Corps();
        Treasures();
        Items();
    }

    // ---- camps

    static string[][] Records(string text) => [.. List(text).Select(record => record.Split('_'))];

    void Camp(Camp_camp row)
    {
        Whole(row, row.UnLock, '_', 2);
        foreach (var name in List(row.CampFunTion))
            Need(
                row,
                functions.Contains(name),
                name,
                "write names of " + string.Join(", ", functions),
                nameof(row.CampFunTion)
            );
        Need(
            row,
            Records(row.Donate) is [["金币", _, _, _], ["钻石", _, _, _]] records
                && records.All(record => record.Skip(1).All(Positive)),
            row.Donate,
            "write two: 金币_price_prestige_perDay,钻石_price_prestige_perDay"
        );
        var ranks = Records(row.Position);
        for (int i = 0; i < ranks.Length; i++)
            Need(
                row,
                ranks[i] is [_, var cost, var number] && Positive(cost) && number == (i + 1).ToString(),
                string.Join('_', ranks[i]),
                $"rank {i + 1} is written nameText_cost_{i + 1}",
                nameof(row.Position)
            );
        Exchange(row);
        var skills = Records(row.Skill);
        Need(row, skills.Length == ranks.Length + 1, row.Skill, $"write one for each rank from 0 to {ranks.Length}");
        Need(
            row,
            skills.Select(skill => skill[0]).Distinct().Count() == skills.Length,
            row.Skill,
            "each needs an icon of its own in this camp"
        );
        for (int i = 0; i < skills.Length; i++)
            if (
                Need(
                    row,
                    skills[i] is [_, _, _, var rank, var id] && rank == i.ToString() && int.TryParse(id, out _),
                    string.Join('_', skills[i]),
                    $"it is written icon_kindText_roleText_{i}_skill",
                    nameof(row.Skill)
                ) && Book.Has<MercenarySkill_MercenarySkill>()
            )
                Need(
                    row,
                    All<MercenarySkill_MercenarySkill>()
                        .Any(skill => skill.skillId == int.Parse(skills[i][4]) && skill.Level == 1),
                    skills[i][4],
                    "MercenarySkill_MercenarySkill has no level 1 of this skill",
                    nameof(row.Skill)
                );
        foreach (var other in All<Camp_camp>().Take(1))
        foreach (
            var (name, mine, first) in new[]
            {
                (nameof(row.Position), row.Position, other.Position),
                (nameof(row.Exchange), row.Exchange, other.Exchange),
                (nameof(row.Skill), row.Skill, other.Skill),
            }
        )
            Need(
                row,
                List(mine).Length == List(first).Length,
                List(mine).Length,
                $"all camps need as many entries as the first one, which has {List(first).Length}",
                name
            );
    }

    static bool Positive(string text) => int.TryParse(text, out int number) && number > 0;

    void Exchange(Camp_camp row)
    {
        var offers = Records(row.Exchange);
        Need(
            row,
            offers.Length <= perDay.Length,
            offers.Length,
            $"there is room for {perDay.Length} offers",
            nameof(row.Exchange)
        );
        for (int i = 0; i < Math.Min(offers.Length, perDay.Length); i++)
        {
            var text = string.Join('_', offers[i]);
            if (
                !Need(
                    row,
                    offers[i].Length == 5
                        && Positive(offers[i][2])
                        && offers[i][3] == perDay[i].ToString()
                        && int.TryParse(offers[i][4], out _),
                    text,
                    $"offer {i + 1} is written good_priceIcon_price_{perDay[i]}_id",
                    nameof(row.Exchange)
                )
            )
                continue;
            string good = offers[i][0];
            int id = int.Parse(offers[i][4]);
            if (!good.StartsWith("equip:") && !good.StartsWith("gem:"))
            {
                Row<TreasureCurrency_TreasureCurrency>(row, id, false, nameof(row.Exchange));
                continue;
            }
            int item = int.TryParse(good.Split(':')[1], out int number) ? number : -1;
            Row<Drop_Drop>(row, item, false, nameof(row.Exchange));
            if (good[0] == 'e')
                Row<Equip_equip>(row, item, false, nameof(row.Exchange));
            else
                Row<Gem_gem>(row, item, false, nameof(row.Exchange));
        }
    }

    void Person(CampRole_camprole row)
    {
        Row<Camp_camp>(row, row.CampType);
        Need(row, row.TalkCD > 0, row.TalkCD, "write the minutes between two talks");
        if (Whole(row, row.TalkCrit, ',', 3) is [var a, var b, var favour])
            Need(
                row,
                a >= 1 && a < b && favour > 0,
                row.TalkCrit,
                "write from,to,favour such as 1,4,30 with from below to"
            );
        if (Whole(row, row.CommonTalkAdd, ',', 2) is [var min, var max])
            Need(row, min <= max, row.CommonTalkAdd, "write the lower number first");
        Need(row, List(row.FavoriteName).Length == 6, row.FavoriteName, "write six names, for the levels 0 to 5");
        if (Whole(row, row.FavoriteUpValue, ',', 6) is { } steps)
            Need(
                row,
                row.FavMaxValue >= steps.Max() + 2000,
                row.FavMaxValue,
                $"it must lie well above the highest step, {steps.Max()}: 2000 more at least"
            );
        Need(
            row,
            row.GiftType is 13 or 14 or 15,
            row.GiftType,
            "write the gift that pleases most: 13 flower, 14 chicken leg or 15 beer"
        );
        foreach (var name in List(row.Function))
            Need(
                row,
                functions.Contains(name),
                name,
                "write names of " + string.Join(", ", functions),
                nameof(row.Function)
            );
        if (All<CampRole_camprole>().First(other => other.CampType == row.CampType) == row)
            Need(
                row,
                List(row.Function) is [_, _, "CampFunLearn", ..],
                row.Function,
                "the first person of a camp teaches: the third entry is CampFunLearn"
            );
        Need(
            row,
            List(row.Chat).Any(line => line != "") && !row.Chat.Contains(':') && !row.Name.Contains(':'),
            row.Chat,
            "write one line at least, and no \":\" in names and chat"
        );
        Need(row, List(row.Gift).Length > 0, row.Gift, "write one return gift at least, such as 1_1_500");
        foreach (var gift in List(row.Gift))
            Reward(row, gift, '_', rewards, nameof(row.Gift));
        foreach (var gift in List(row.MailGift))
            Reward(row, gift, '_', rewards, nameof(row.MailGift));
        int count = All<CampRole_camprole>().Count(other => other.CampType == row.CampType),
            first = All<CampRole_camprole>().Count(other => other.CampType == 1);
        Need(
            row,
            count == first,
            row.CampType,
            $"this camp has {count} people, the first one {first}; all need as many as each other"
        );
    }

    void Task(CampTask_camptask row)
    {
        Row<Camp_camp>(row, row.CampID);
        switch (row.Type)
        {
            case 1:
                if (Whole(row, row.Aims, ',', 1) is [var hours])
                    Need(row, hours is >= 1 and <= 23, row.Aims, "write hours from 1 to 23");
                break;
            case 2:
                if (Whole(row, row.Aims, '_', 2) is [var chapter, var kills])
                    Need(
                        row,
                        chapter is >= 1 and <= ChapterCheck.Count && kills > 0,
                        row.Aims,
                        "write a chapter and how many to defeat, such as 2_50"
                    );
                break;
            case 3:
                if (Whole(row, row.Aims, ',', 1) is [var goal])
                    Need(row, goal is >= 1 and <= ChapterCheck.Count, row.Aims, "write a chapter");
                break;
            default:
                Need(row, false, row.Type, "write 1 for time, 2 for kills, 3 for a chapter");
                break;
        }
        Need(row, List(row.Rewards).Length > 0, row.Rewards, "write one reward at least, such as 9_10_50 for prestige");
        foreach (var reward in List(row.Rewards))
            Reward(row, reward, '_', rewards, nameof(row.Rewards));
    }

    // ---- the corps

    void Corps()
    {
        Gapless<Mercenary_Mercenary>(All<Mercenary_Mercenary>().Select(row => row.id), 1, CorpsLevels);
        foreach (var row in All<Mercenary_Mercenary>())
        {
            Need(
                row,
                row.needExp >= 300,
                row.needExp,
                "one training gives 300 experience, and raises one level at most"
            );
            Lines(row, row.ProptyAdds);
            Row<TreasureCurrency_TreasureCurrency>(row, row.CostUpType);
            Need(row, row.CostUpNum > 0, row.CostUpNum, "training has a price");
            if (row.id % 10 != 0 || row.id == CorpsLevels)
                continue;
            Row<TreasureCurrency_TreasureCurrency>(row, row.CostBreakType);
            Need(row, row.CostBreakNum > 0, row.CostBreakNum, "every tenth level has a break-through with a price");
        }
        foreach (var skill in All<MercenarySkill_MercenarySkill>().GroupBy(row => row.skillId))
        {
            var row = skill.First();
            Need(
                row,
                skill.Select(one => one.Level).Order().SequenceEqual(Enumerable.Range(1, row.MaxLevel)),
                row.MaxLevel,
                $"skill {skill.Key} needs one row for each level from 1 to {row.MaxLevel}"
            );
            foreach (var level in skill)
            {
                Lines(level, level.ProptyAdds);
                foreach (var hero in List(level.isOnlyRole, ';'))
                    Need(
                        level,
                        int.TryParse(hero, out int id) && heroes.Contains(id),
                        hero,
                        "write heroes from 1001 to 1004 apart by \";\", or empty",
                        nameof(row.isOnlyRole)
                    );
            }
        }
        if (Book.Has<MercenarySkill_MercenarySkill>())
            foreach (int hero in heroes)
                if (!All<MercenarySkill_MercenarySkill>().Any(row => row.isRole == hero))
                    Book.Wrong<MercenarySkill_MercenarySkill>(
                        $"Hero {hero} has no skill of the corps: add one with isRole {hero}."
                    );
    }

    void Lines(LocalBean row, string ProptyAdds)
    {
        Need(row, ProptyAdds != "", ProptyAdds, "write what it gives, such as \"Attack + 5\"");
        foreach (var line in List(ProptyAdds, ';'))
            if (int.TryParse(line, out int skill))
                Row<Skill_skill>(row, skill, false, nameof(ProptyAdds));
            else
                Attribute(row, line, nameof(ProptyAdds));
    }

    // ---- treasures and camp items

    void Treasures()
    {
        foreach (var treasure in All<Treasure_Treasure>().GroupBy(row => row.skillId))
        {
            var row = treasure.First();
            if (row.roleId == 0)
            {
                Need(
                    row,
                    treasure.Select(one => one.level).Order().SequenceEqual(Enumerable.Range(0, row.maxLevel + 1)),
                    row.maxLevel,
                    $"treasure {treasure.Key} needs one row for each level from 0 (locked) to {row.maxLevel}"
                );
                Need(row, row.teamId is >= 1 and <= 5, row.teamId, "write the camp that unlocks it");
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
            else
            {
                Need(
                    row,
                    heroes.Contains(row.roleId),
                    row.roleId,
                    "write a hero from 1001 to 1004, or 0 for everybody's"
                );
                Need(row, treasure.Any(one => one.level == 1), row.level, "a hero's own treasure needs its level 1");
                foreach (var one in treasure)
                {
                    Need(one, one.skillType is not (4 or 5), one.skillType, "4 and 5 belong to everybody's treasures");
                    Need(one, one.cdTime >= 30, one.cdTime, "a hero's own treasure rests 30 seconds at least");
                }
            }
            int energy = row.roleId == 0 ? energies.Values.Min() : energies.GetValueOrDefault(row.roleId);
            foreach (var one in treasure)
                Need(
                    one,
                    one.costEnery <= energy,
                    one.costEnery,
                    $"whoever carries it has {energy} energy; the first full bar waits until it is used"
                );
            foreach (var one in treasure)
                Row<TreasureCurrency_TreasureCurrency>(
                    one,
                    one.upCurrency,
                    one.roleId != 0 || one.level == one.maxLevel
                );
        }
    }

    void Items()
    {
        Gapless<TreasureCurrency_TreasureCurrency>(
            All<TreasureCurrency_TreasureCurrency>().Select(row => row.Id),
            1,
            Contribution
        );
        foreach (var row in All<TreasureCurrency_TreasureCurrency>())
        {
            Need(row, row.Type is "Consumables" or "Material", row.Type, "write Consumables or Material");
            Need(row, row.Quality >= 1, row.Quality, "qualities begin at 1");
            if (row.Type == "Consumables" || row.UseGive != "")
                Reward(row, row.UseGive, '_', [3, 7, 9]);
        }
        if (!Book.Has<Treasure_Treasure>() || !Book.Has<TreasureCurrency_TreasureCurrency>())
            return;
        foreach (var row in All<Treasure_Treasure>().Where(row => row is { roleId: 0, level: 0 }))
            Need(
                row,
                All<TreasureCurrency_TreasureCurrency>().Any(item => item.SkillId == row.skillId),
                row.skillId,
                "no camp item has this SkillId, so nothing raises the treasure; add one"
            );
    }
}
