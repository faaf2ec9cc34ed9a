using Kilnheart;

namespace TableTool;

// Which skills are offered, and what the player's talents give.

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

public partial class Skill_slotoutModel
{
    /// <summary>The attribute texts of a talent at its level.</summary>
    public List<string> GetAttributes(LocalSave.CardOne one)
    {
        if (GetBeanById(one.CardID) is not { } row)
            return [];
        if (row.AddAttributes.Length != row.BaseAttributes.Length)
        {
            SdkManager.Bugly_Report(
                "Skill_slotoutModel_Extra",
                Utils.FormatString("GetAttributes[{0}] attributes is error.", one.CardID)
            );
            return [];
        }
        int steps = one.level - 1;
        return
        [
            .. row.BaseAttributes.Zip(
                row.AddAttributes,
                (text, add) =>
                {
                    var data = Goods_goods.GetGoodData(text);
                    if (!data.percent)
                        return Column.Attribute(data with { value = data.value + steps * (long)add });
                    float value = (add * steps * 100 + data.value) / 100;
                    return Utils.FormatString("{0} {1} {2}", data.goodType, value < 0 ? "-" : "+", MathF.Abs(value));
                }
            ),
        ];
    }
}
