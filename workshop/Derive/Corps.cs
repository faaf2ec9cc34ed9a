/*
 * Turns each "skill" entry of corps.txt into one row per level. Rows takes the number of levels
 * from the file's "skills" line, and Row works out value, price and power for a single level. Row
 * is handed the top level too, because each row carries it as MaxLevel.
 */
using Engine.Assets;
using TableTool;

namespace Workshop.Derive;

/// <summary>The skills that corps and camps teach, a row for each level. From corps.txt.</summary>
public sealed class Corps : Derivation
{
    public override IEnumerable<LocalBean> Rows(Design design)
    {
        var entries = Design.Read("corps.txt");
        var skills = Design.One("corps.txt", "skills");
        return entries
            .Where(e => e.Name == "skill")
            .SelectMany(e =>
            {
                int levels = skills.Whole(e.Has("contribution") ? "ownlevels" : "levels");
                return Enumerable.Range(1, levels).Select(level => Row(e, level, levels));
            });
    }

    static MercenarySkill_MercenarySkill Row(Entry e, int level, int levels)
    {
        int skill = e.WholeWord(1);
        int hero = e.Whole("hero");
        int contribution = e.Whole("contribution");
        // Word 3 is the value at level 1 and word 4 what each further level adds: 5 and 2 give 9
        // at level 3.
        double value = Design.Word(e, 3) + Design.Word(e, 4) * (level - 1);
        // Ids of neighbouring skills stay apart for up to 100 levels. With gold=100, level 3 costs
        // 100 * 3 * (1 + 3 / 1.5) = 900.
        return new()
        {
            id = skill * 100 + level,
            skillId = skill,
            Level = level,
            MaxLevel = levels,
            icon = $"MercenarySkill_{skill}",
            Name = $"MercenarySkill_{skill}",
            ProptyAdds = Plus(e.Words[2], value),
            isRole = hero,
            isOnlyRole = hero > 0 ? $"{hero}" : "empty",
            costType = contribution > 0 ? 1 : 0,
            costNum = contribution > 0 ? contribution * level : Tidy(e.Whole("gold") * level * (1 + level / 1.5)),
            teamId = hero > 0 ? 2 : 1,
            powerNum = 12 * level,
        };
    }
}
