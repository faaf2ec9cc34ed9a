namespace Kilnheart;

/// <summary>The second tab of the corps: what was learned in the camps, the latest first.</summary>
public sealed class MercenarySkillUICtrl : Component
{
    public Node Rows = null!;
    public Node Empty = null!;

    public void Refresh()
    {
        var skills = LocalSave.Instance.GetMercenarySkillInfo().GetAllUnlockSkill();
        skills.Reverse();
        Empty.Active = skills.Count == 0;
        foreach (
            var (item, skill) in Rows.Fill<MercenarySkillItem>("UIPanel/MercenaryUI/Skill", skills.Count).Zip(skills)
        )
            item.Init(skill);
    }

    /// <summary>For testers: learns the skills of these rows at the rows' levels.</summary>
    public void Test(params int[] rowIds)
    {
        foreach (int id in rowIds)
            if (LocalModelManager.Instance.MercenarySkill_MercenarySkillModel.GetBeanById(id) is { } row)
                LocalSave.Instance.GetMercenarySkillInfo().AddOne(row.skillId, row.Level);
        Refresh();
    }
}
