namespace TableTool;

/// <summary>The skills that level-ups offer.</summary>
public partial class Skill_slotinModel
{
    /// <summary>What a chapter adds; of skills that look the same only the first.</summary>
    public List<int> GetSkillsByStage(int stage)
    {
        var list = new List<int>();
        foreach (var row in GetAllBeans())
            if (row.UnlockStage == stage && !is_have_same_skill(list, row.SkillID))
                list.Add(row.SkillID);
        return list;
    }

    public bool is_have_same_skill(List<int> list, int skillid) =>
        Icon(skillid) is { } icon && list.Exists(other => Icon(other) == icon);

    static int? Icon(int skillid) => LocalModelManager.Instance.Skill_skill.GetBeanById(skillid)?.SkillIcon;

    /// <summary>What a hero's weapon can do already.</summary>
    public bool IsWeaponSkillID(int id) => id is 1000031 or 1000032 or 1000033 or 1000036;
}
