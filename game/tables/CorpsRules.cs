/*
 * Finds skill and treasure rows by skill and level, and keeps each answer, so the table is
 * searched once per pair. Misses are kept too, as empty rows. Callers with the same pair share one
 * row object and must not change it.
 */
namespace TableTool;

// Rows by skill and level; an empty row where there is none.

public sealed partial class MercenarySkill_MercenarySkillModel
{
    readonly Dictionary<(int, int), MercenarySkill_MercenarySkill> found = [];
    public MercenarySkill_MercenarySkill GetMercenarySkillByskillIdAndLevel(int skillId, int level)
    {
        if (found.TryGetValue((skillId, level), out var row)) return row;
        // With duplicate rows the last one wins, unlike GetCurRoleSkill, which takes the first.
        return found[(skillId, level)] = GetAllBeans().FindLast(one => one.skillId == skillId && one.Level == level) ?? new();
    }
}

public sealed partial class Treasure_TreasureModel
{
    readonly Dictionary<(int, int), Treasure_Treasure> found = [];
    public Treasure_Treasure GetMercenarySkillByskillIdAndLevel(int skillId, int level)
    {
        if (found.TryGetValue((skillId, level), out var row)) return row;
        return found[(skillId, level)] = GetAllBeans().FindLast(one => one.skillId == skillId && one.level == level) ?? new();
    }
    /// A hero's own treasure.
    public Treasure_Treasure GetCurRoleSkill(int roleId, int level) => GetAllBeans().Find(one => one.roleId != 0 && one.roleId == roleId && one.level == level) ?? new();
}
