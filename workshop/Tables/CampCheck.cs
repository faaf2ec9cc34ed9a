/*
 * Checks the rows for camps, their people and their tasks, many of whose columns pack several
 * values into one string. Look goes through the three tables in turn and hands each row to Camp,
 * Person or Task, which split those strings and report through Need, Row, Whole and Reward. Code
 * that indexes or parses a piece runs only after a check of its shape has passed. Some limits are
 * read from the game's own types, so a change there changes what the rows must say. Rows are also
 * compared with each other, so the book must be filled before Look runs.
 */
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>The camps, their people and their tasks.</summary>
public sealed class CampCheck : TableCheck
{
    /// <summary>
    /// Read from the enum, so a new member of CampFunctionType is accepted in CampFunTion and
    /// Function without a change here.
    /// </summary>
    static readonly string[] functions = Enum.GetNames<CampFunctionType>();
    /// <summary>
    /// Entry i is what the fourth field of offer i must say, and the length is the highest number
    /// of offers a camp may have.
    /// </summary>
    static readonly int[] perDay = LocalSave.UserInfo._exchangeNum;
    static readonly int talksADay = (int)new LocalSave.CampRoleOne().TalkLimit;
    /// <summary>
    /// Reward gets this same list for gifts, mail gifts and task rewards, so a change here reaches
    /// all three.
    /// </summary>
    static readonly int[] rewards = [1, 3, 7, 9];

    protected override void Look()
    {
        Gapless<Camp_camp>(All<Camp_camp>().Select(row => row.Id), 1, 5);
        foreach (var row in All<Camp_camp>())
            Camp(row);
        foreach (var row in All<CampRole_camprole>())
            Person(row);
        foreach (var row in All<CampTask_camptask>())
            Task(row);
        // A camp without any task gives three troubles, one for each type. The test for rows
        // stands in the loop's condition: with no task rows at all the loop ends at once, rather
        // than blaming each camp for an empty or missing table.
        foreach (var camp in All<Camp_camp>())
            for (int type = 1; type <= 3 && Book.Has<CampTask_camptask>(); type++)
                Need(
                    camp,
                    All<CampTask_camptask>()
                        .Any(task => task.CampID == camp.Id && task.Type == type && task.RoleType == 0),
                    camp.Id,
                    $"it needs a task of type {type} with RoleType 0 in CampTask_camptask"
                );
    }

    /// <summary>
    /// Cuts at two levels, first into records and then at "_". Split returns at least one piece, so
    /// index 0 can be read without a test, but higher ones need a length check or a list pattern
    /// first.
    /// </summary>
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
        // The pattern asks for exactly two records of four fields in this order. Skip(1) leaves
        // the three numbers, each of which must be above 0: 金币_100_5_3,钻石_10_20_1 passes, and the
        // same two swapped fail.
        Need(
            row,
            Records(row.Donate) is [["金币", _, _, _], ["钻石", _, _, _]] records
                && records.All(record => record.Skip(1).All(Positive)),
            row.Donate,
            "write two: 金币_price_prestige_perDay,钻石_price_prestige_perDay"
        );
        var ranks = Records(row.Position);
        // The third field repeats the rank's place counted from 1, so ranks cannot be moved or
        // dropped without renumbering: the second record must end in _2.
        for (int i = 0; i < ranks.Length; i++)
            Need(
                row,
                ranks[i] is [_, var cost, var number] && Positive(cost) && number == (i + 1).ToString(),
                string.Join('_', ranks[i]),
                $"rank {i + 1} is written nameText_cost_{i + 1}",
                nameof(row.Position)
            );
        Exchange(row);
        Skills(row, ranks.Length);
        SameLengths(row);
    }

    /// <summary>
    /// Rank 0 has a skill though Position does not list it: 4 ranks in Position ask for 5 skills,
    /// numbered 0 to 4.
    /// </summary>
    void Skills(Camp_camp row, int ranks)
    {
        var skills = Records(row.Skill);
        Need(row, skills.Length == ranks + 1, row.Skill, $"write one for each rank from 0 to {ranks}");
        Need(
            row,
            skills.Select(skill => skill[0]).Distinct().Count() == skills.Length,
            row.Skill,
            "each needs an icon of its own in this camp"
        );
        // The lookup needs both conditions: the shape, because it parses field 4 without a test,
        // and a skill table with rows, because otherwise each record would be blamed for the one
        // missing table.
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
    }

    void SameLengths(Camp_camp row)
    {
        // First finds a row, since the one being checked is in the table itself. The first camp
        // passes against itself, so a difference is reported at the later camps even where the
        // first is the odd one out.
        var other = All<Camp_camp>().First();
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

    /// <summary>
    /// Text that is no whole number, or one too large for int, counts as not positive.
    /// </summary>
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
        // Offers beyond perDay were reported above by their number and are left out here, since
        // there is no perDay[i] to compare them with.
        for (int i = 0; i < Math.Min(offers.Length, perDay.Length); i++)
        {
            var text = string.Join('_', offers[i]);
            // A record of the wrong shape ends here, because the lines below parse field 4 without
            // a test. The length comes first in the condition, so the indexes after it are in
            // range.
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
            // A good without a prefix is looked up by field 4; with a prefix its id stands in the
            // good itself, as in equip:1010, and field 4 only has to be a number.
            if (!good.StartsWith("equip:") && !good.StartsWith("gem:"))
            {
                Row<TreasureCurrency_TreasureCurrency>(row, id, false, nameof(row.Exchange));
                continue;
            }
            // The prefix guarantees a piece after the colon, but not that it is a number; if it is
            // none, -1 is looked up in its place.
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
        Favour(row);
        Gifts(row);
        foreach (var name in List(row.Function))
            Need(
                row,
                functions.Contains(name),
                name,
                "write names of " + string.Join(", ", functions),
                nameof(row.Function)
            );
        // The row itself matches, so First finds one. File order decides who teaches: putting
        // another person of the camp above this one moves the duty to them.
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
        // Camp 1 sets the measure. If it has 3 people and another camp 2, both rows of that camp
        // get a trouble.
        int count = All<CampRole_camprole>().Count(other => other.CampType == row.CampType);
        int first = All<CampRole_camprole>().Count(other => other.CampType == 1);
        Need(
            row,
            count == first,
            row.CampType,
            $"this camp has {count} people, the first one {first}; all need as many as each other"
        );
    }

    void Favour(CampRole_camprole row)
    {
        Need(row, row.TalkCD > 0, row.TalkCD, "write the minutes between two talks");
        // The upper end may be one above the number of talks: with 5 talks a day, 1,6,30 would
        // pass and 1,7,30 would not.
        if (Whole(row, row.TalkCrit, ',', 3) is [var a, var b, var favour])
            Need(
                row,
                a >= 1 && a < b && b <= talksADay + 1 && favour > 0,
                row.TalkCrit,
                $"write from,to,favour such as 1,4,30 with from below to, and to at most {talksADay + 1}: there are {talksADay} talks a day"
            );
        if (Whole(row, row.CommonTalkAdd, ',', 2) is [var min, var max])
            Need(row, min <= max, row.CommonTalkAdd, "write the lower number first");
        Need(row, List(row.FavoriteName).Length == 6, row.FavoriteName, "write six names, for the levels 0 to 5");
        // The pattern skips a null result, so Max works on parsed steps only. A highest step of
        // 3000 asks for a FavMaxValue of 5000 or more.
        if (Whole(row, row.FavoriteUpValue, ',', 6) is { } steps)
            Need(
                row,
                row.FavMaxValue >= steps.Max() + 2000,
                row.FavMaxValue,
                $"it must lie well above the highest step, {steps.Max()}: 2000 more at least"
            );
    }

    void Gifts(CampRole_camprole row)
    {
        Need(
            row,
            row.GiftType is 13 or 14 or 15,
            row.GiftType,
            "write the gift that pleases most: 13 flower, 14 chicken leg or 15 beer"
        );
        Need(row, List(row.Gift).Length > 0, row.Gift, "write one return gift at least, such as 1_1_500");
        foreach (var gift in List(row.Gift))
            Reward(row, gift, '_', rewards, nameof(row.Gift));
        foreach (var gift in List(row.MailGift))
            Reward(row, gift, '_', rewards, nameof(row.MailGift));
    }

    void Task(CampTask_camptask row)
    {
        Row<Camp_camp>(row, row.CampID);
        // Type decides how Aims is read: one number for 1 and 3, two joined by "_" for 2. A
        // further type needs a case here and a longer loop in Look, which asks each camp for one
        // task of each type.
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
}
