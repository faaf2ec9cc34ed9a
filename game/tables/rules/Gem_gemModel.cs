/*
 * Words a gem's Attribution: empty if missing, an "Attr_" text for a skill, otherwise name, sign
 * and value.
 */
using Kilnheart;

namespace TableTool;

public sealed partial class Gem_gemModel
{
    public string GetGemShowAttr(int id) =>
        GetBeanById(id)?.Attribution is not { } text ? ""
        : Column.IsSkill(text) ? Say($"Attr_{text}")
        : Goods_goods.GetGoodShowData(text).ToString();
}
