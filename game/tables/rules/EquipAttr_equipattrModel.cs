/*
 * Converts attribute texts one for one, in order. The true tells GetGoodData to scale only percent
 * numbers below 1.
 */
namespace TableTool;

public sealed partial class EquipAttr_equipattrModel
{
    public List<Goods_goods.GoodData> GetEquipAddAttr(string[] attrs) =>
        [.. attrs.Select(text => Goods_goods.GetGoodData(text, true))];

    public List<string> GetEquipShowAddAttr(string[] AddtionSkills, bool IsBaby) =>
        [.. AddtionSkills.Select(line => Column.Shown(line, IsBaby))];
}
