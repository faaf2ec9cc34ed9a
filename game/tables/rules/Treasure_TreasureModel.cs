using Kilnheart;

namespace TableTool;

/// <summary>Treasures, with a row for each level. Where there is no row, an empty one answers.</summary>
public partial class Treasure_TreasureModel
{
    Dictionary<(int, int), Treasure_Treasure>? found;

    public override void Init()
    {
        found = [];
        foreach (var row in GetAllBeans())
            found[(row.skillId, row.level)] = row;
    }

    public Treasure_Treasure GetMercenarySkillByskillIdAndLevel(int skillId, int level)
    {
        if (found == null)
            Init();
        return found!.GetValueOrDefault((skillId, level)) ?? new();
    }

    /// <summary>The hero's own skill.</summary>
    public Treasure_Treasure GetCurRoleSkill(int roleId, int level) =>
        GetAllBeans().Find(row => row.roleId != 0 && row.roleId == roleId && row.level == level) ?? new();

    public List<Treasure_Treasure> GetAllRoleTreasures() => GetAllBeans().FindAll(row => row.roleId != 0);

    public List<int> GetAllTreasureSkillId() => [.. GetAllBeans().Select(row => row.skillId).Distinct()];

    public bool checkIsContainSkillId(int id, List<Treasure_Treasure> list) => list.Exists(row => row.skillId == id);

    IEnumerable<Treasure_Treasure> Everybodys =>
        GetAllBeans().Where(row => row is { roleId: 0, skillId: > 0 }).DistinctBy(row => row.skillId);

    /// <summary>Everybody's, each by its first row, and last the own skill of the present hero.</summary>
    public List<Treasure_Treasure> GetAllSkillTreasures() =>
        [.. Everybodys, GetCurRoleSkill(LocalSave.Instance.CurRole, 1)];

    /// <summary>Whether the player knows everybody's treasures, as from the first look at them on.</summary>
    public bool AreAllKnown() =>
        Everybodys.All(static row => LocalSave.Instance.GetTreasureInfo().mList.ContainsKey(row.skillId));

    /// <summary>Makes everybody's treasures known to the player, still locked. Known ones keep their level.</summary>
    public void SetAllTreasures()
    {
        foreach (var row in Everybodys)
            LocalSave.Instance.GetTreasureInfo().AddOne(row.skillId, 0);
    }
}
