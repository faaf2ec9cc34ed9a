using Kilnheart;

namespace TableTool;

public sealed partial class Gem_gemModel
{
    public string GetGemShowAttr(int id) =>
        GetBeanById(id)?.Attribution is not { } text ? ""
        : Column.IsSkill(text) ? LocalSave.Texts.GetLanguageByTID(Utils.FormatString("Attr_{0}", text))
        : Goods_goods.GetGoodShowData(text).ToString();
}
