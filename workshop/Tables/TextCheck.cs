/*
 * Looks up the texts that table rows point at and reports those that the language table lacks.
 * Look sends the rows of one table after another through Text, some by way of Line, which turns an
 * entry into a text id first. Text writes nothing to the book itself: it gathers absent ids in the
 * shared dictionary, by row type and column. Look reports that dictionary at the end, so a new
 * pass over a table has to run before its last loop. Translated works apart from this and reports
 * directly, language by language.
 */
using System.Text.RegularExpressions;
using TableTool;

namespace Workshop;

/// <summary>Names and descriptions that tables point at.</summary>
public sealed partial class TextCheck : TableCheck
{
    /// <summary>
    /// With five ids missing in a column, three are quoted and the message ends in "and 2 more of
    /// this column".
    /// </summary>
    const int MostNamed = 3;

    // One trouble for a column: texts come in hundreds.
    readonly Dictionary<(Type, string), (LocalBean Row, HashSet<string> Ids)> missing = [];

    protected override void Look()
    {
        // Without the language table each id would count as missing, so nothing is looked at.
        if (!Book.Has<Language_lauguage>())
            return;
        Things();
        Camps();
        Corps();
        Runs();
        Lines();
        foreach (var row in All<Language_lauguage>())
            Translated(row);
        // The row is the first one that lacked a text in this column; the ids may come from later
        // rows as well.
        foreach (var ((_, column), (row, ids)) in missing)
            Book.Wrong(
                row,
                column,
                $"There is no text {string.Join(", ", ids.Take(MostNamed).Select(id => $"\"{id}\""))}{(ids.Count <= MostNamed ? "" : $" and {ids.Count - MostNamed} more of this column")}; write it in content/texts."
            );
    }

    void Things()
    {
        foreach (var row in All<Soldier_soldier>())
            Text(row, row.Name);
        foreach (var row in All<Gem_gem>())
        {
            Text(row, row.Name);
            Text(row, "宝石描述" + row.Id, nameof(row.Id));
        }
        foreach (var row in All<Suit_suit>())
            Text(row, row.Name);
        foreach (var row in All<Video_video>())
            Text(row, row.Name);
        foreach (var row in All<TreasureCurrency_TreasureCurrency>())
        {
            Text(row, row.Name);
            Text(row, row.Describ);
            Text(row, "宝石描述" + row.Id, nameof(row.Id));
        }
        foreach (var row in All<Equip_equip>())
        {
            // A row with Overlying other than 0 has texts under its own id, the others share those
            // of their icon. The column is given by hand below because the expression with
            // "number" in it holds no column name.
            int number = row.Overlying != 0 ? row.Id : row.EquipIcon;
            Text(row, "装备名称" + number, nameof(row.EquipIcon));
            Text(row, "装备描述" + number, nameof(row.EquipIcon));
        }
    }

    void Camps()
    {
        foreach (var row in All<Camp_camp>())
        {
            Text(row, row.Name);
            Text(row, row.beginPositionName);
            // Only what stands before the first "_" is the text id: "abc_5" asks for "abc". An
            // empty list yields no ranks.
            foreach (var rank in List(row.Position))
                Text(row, rank.Split('_')[0], nameof(row.Position));
        }
        foreach (var row in All<CampRole_camprole>())
        {
            Text(row, row.Name);
            Text(row, row.Position);
            Text(row, row.Describe);
            Text(row, row.GiftTalk);
            foreach (var id in List(row.FavoriteName))
                Text(row, id, nameof(row.FavoriteName));
        }
        foreach (var row in All<CampTask_camptask>())
        {
            Text(row, row.Name);
            // The description is asked for in tasks of type 1 alone; in others it may point at
            // nothing without a trouble.
            if (row.Type == 1)
                Text(row, row.Describtion);
        }
    }

    void Corps()
    {
        foreach (var row in All<Mercenary_Mercenary>())
            Text(row, row.LevelName);
        foreach (var row in All<MercenarySkill_MercenarySkill>())
            Text(row, row.Name);
        foreach (var row in All<Treasure_Treasure>())
        {
            Text(row, row.name);
            Text(row, row.describe);
        }
    }

    void Runs()
    {
        foreach (var row in All<Room_eventdemontext2lose>())
            Text(row, row.Content1);
        foreach (var row in All<Shop_ReadyShop>())
            Text(row, "药水效果描述" + row.ProductId, nameof(row.ProductId));
        // Groups up to and including 100 are passed over, so 101 is the first that needs a name
        // and a description.
        foreach (var row in All<Skill_slotout>().Where(row => row.GroupID > 100))
        {
            Text(row, "宝物名称" + row.GroupID, nameof(row.GroupID));
            Text(row, "宝物描述" + row.GroupID, nameof(row.GroupID));
        }
        // The slot row only leads to the skill. A trouble is put on the skill's row, since the
        // icon number that makes the id stands there; a SkillID without a row is passed over here.
        foreach (var row in All<Skill_slotin>())
            if (Find<Skill_skill>(row.SkillID) is { } skill)
            {
                Text(skill, "技能名称" + skill.SkillIcon, nameof(skill.SkillIcon));
                Text(skill, "技能描述" + skill.SkillIcon, nameof(skill.SkillIcon));
            }
        foreach (var row in All<Stage_Level_stagechapter>())
        {
            // Chapter 101 reads "ChapterName_1". The column is named by hand, as the expression
            // would be cut down to "ID - 100".
            Text(row, "ChapterName_" + (row.ID - 100), nameof(row.ID));
            Text(row, "ChapterInfo_" + (row.ID - 100), nameof(row.ID));
        }
    }

    // What the player reads of a thing: attributes by their names, plain numbers as the description of a skill.
    void Lines()
    {
        foreach (var row in All<Equip_equip>())
            Line(row, List(row.attributes), nameof(row.attributes));
        foreach (var row in All<EquipAttr_equipattr>())
        {
            Line(row, List(row.randomAttr), nameof(row.randomAttr));
            Line(row, List(row.haveAttr), nameof(row.haveAttr));
        }
        foreach (var row in All<Suit_suit>())
            Line(row, List(row.suitAttr), nameof(row.suitAttr));
        foreach (var row in All<Gem_gem>())
            Line(row, [row.Attribution], nameof(row.Attribution));
        foreach (var row in All<Mercenary_Mercenary>())
            Line(row, List(row.ProptyAdds, ';'), nameof(row.ProptyAdds));
        foreach (var row in All<MercenarySkill_MercenarySkill>())
            Line(row, List(row.ProptyAdds, ';'), nameof(row.ProptyAdds));
        foreach (var row in All<Skill_slotout>())
            Line(row, row.BaseAttributes, nameof(row.BaseAttributes));
    }

    void Line(LocalBean row, string[] lines, string name)
    {
        // "1001" becomes "技能描述1001", while "Attack% + 5" is cut at the first blank and becomes
        // "Attr_Attack%".
        foreach (var line in lines)
            Text(row, int.TryParse(line, out _) ? "技能描述" + line : "Attr_" + line.Split(' ')[0], name);
    }

    void Text(
        LocalBean row,
        string id,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(id))] string name = ""
    )
    {
        if (Find<Language_lauguage>(id) != null)
            return;
        // Column makes "Name" of "row.Name", so calls for one column meet under one key. A later
        // row with the same key adds its id but doesn't replace the row kept first.
        if (!missing.TryGetValue((row.GetType(), Column(name)), out var column))
            missing.Add((row.GetType(), Column(name)), column = (row, []));
        // The tuple is a copy, but its set is the one in the dictionary, so the id arrives there.
        // The same id twice counts once.
        column.Ids.Add(id);
    }

    // What is filled into a text has its place in every language.
    void Translated(Language_lauguage row)
    {
        var places = Places(row.EN);
        // The first column is left out; the rest must hold strings, or the cast below throws.
        foreach (var column in Columns.Of(typeof(Language_lauguage)).Skip(1))
        {
            var text = (string)column.GetValue(row)!;
            if (text == "")
                Book.Wrong(row, column.Name, $"\"{row.TID}\" is not translated.");
            else if (!Places(text).SetEquals(places))
                Book.Wrong(
                    row,
                    column.Name,
                    $"\"{row.TID}\" must have the places {string.Join(" ", places)} as in English."
                );
        }
    }

    static HashSet<string> Places(string text) => [.. Place().Matches(text).Select(match => match.Value)];

    /// <summary>
    /// One digit is taken: "%s1" and "{0}" are places, "{10}" is not, and "%s12" counts as "%s1".
    /// </summary>
    [GeneratedRegex(@"%s\d|\{\d\}")]
    private static partial Regex Place();
}
