using Kilnheart;

namespace TableTool;

/// <summary>The corps' levels.</summary>
public partial class Mercenary_MercenaryModel
{
    public List<Goods_goods.GoodData> GetMercenaryAddAttr(string[] attrs) =>
        [.. attrs.Select(text => Goods_goods.GetGoodData(text))];

    /// <summary>The values alone: the page names them.</summary>
    public List<string> GetMercenaryShowAddAttr(string[] AddtionSkills, bool IsBaby) =>
        [
            .. AddtionSkills.Select(line =>
                Column.IsSkill(line) ? Column.Shown(line, IsBaby) : "+" + Goods_goods.GetGoodShowData(line).value
            ),
        ];

    /// <summary>What the player's corps gives the hero.</summary>
    public List<string> GetAttributes() =>
        MercenarySkill_MercenarySkillModel.Lines(
            GetBeanById(LocalSave.Instance.GetUserInfo().MercenaryLevel)?.GetProptyAdd ?? [],
            true
        );
}
