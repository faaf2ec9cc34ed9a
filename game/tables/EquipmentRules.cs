using System.Globalization;
using Kilnheart;

namespace TableTool;

// Lists inside the columns of the tables: entries stand apart by ",", and "empty" stands for none.
static class Column
{
    public static string[] Texts(string column) => column is "empty" or "" ? [] : column.Split(',');
    public static int[] Numbers(string column) => [.. Texts(column).Select(Drop_DropModel.Whole)];
    public static float[] Floats(string column) => [.. Texts(column).Select(text => float.Parse(text, CultureInfo.InvariantCulture))];

    /// A line as the player reads it: a number stands for the description of a skill. A pet's lines say whom they are for.
    public static string Line(string text, bool IsBaby)
    {
        var texts = GameLogic.Hold!.Language;
        if (int.TryParse(text, out int skill)) return texts.GetLanguageByTID("技能描述" + skill);
        var shown = Goods_goods.GetGoodShowData(text);
        if (IsBaby && !text.Contains("EquipBaby:")) shown.goodType = texts.GetLanguageByTID("Attr_BabyParentContent") + shown.goodType;
        return shown.ToString();
    }
}

public sealed partial class Equip_equip
{
    public string[] Attributes => Column.Texts(attributes);
    public float[] AttributesUp => Column.Floats(attributesUp);
}

public sealed partial class Equip_equipModel
{
    /// At the item's level.
    public List<Goods_goods.GoodData> GetEquipAttributes(LocalSave.EquipOne equip)
    {
        var row = GetBeanById(equip.EquipID)!;
        var up = row.AttributesUp;
        return [.. row.Attributes.Select((text, i) =>
        {
            var data = Goods_goods.GetGoodData(text);
            float gain = up[i] * (equip.Level - 1);
            return data with { value = data.value + (long)(data.percent ? gain * 100 : gain) };
        })];
    }

    /// Of what the item was given beyond its row: attributes, and skills.
    public List<string> GetEquipAddAttributes(LocalSave.EquipOne equip) => [.. equip.AtrSring.Where(text => !int.TryParse(text, out _))];
    public List<int> GetSkills(LocalSave.EquipOne equip) => [.. equip.AtrSring.Where(text => int.TryParse(text, out _)).Select(int.Parse)];
    public List<string> GetEquipGemAttributes(LocalSave.EquipOne equip) => [.. equip.mosaicaGem.Values.Select(gem => gem.AttriButionStr)];
}

public sealed partial class EquipAttr_equipattr
{
    public string[] RandomAttr => Column.Texts(randomAttr);
    public string[] HaveAttr => Column.Texts(haveAttr);
}

public sealed partial class EquipAttr_equipattrModel
{
    public List<Goods_goods.GoodData> GetEquipAddAttr(string[] attrs) => [.. attrs.Select(text => Goods_goods.GetGoodData(text, true))];
    public List<string> GetEquipShowAddAttr(string[] AddtionSkills, bool IsBaby) => [.. AddtionSkills.Select(text => Column.Line(text, IsBaby))];
}

public sealed partial class Gem_gemModel
{
    public string GetGemShowAttr(int id)
    {
        var text = GetBeanById(id)!.Attribution;
        return int.TryParse(text, out int number) ? GameLogic.Hold!.Language.GetLanguageByTID("Attr_" + number) : Goods_goods.GetGoodShowData(text).ToString();
    }
}

public sealed partial class Suit_suit
{
    public int[] SuitNum => Column.Numbers(suitNum);
    public string[] SuitAttr => Column.Texts(suitAttr);
}

public sealed partial class Suit_suitModel
{
    /// Any suit of the stage; 0 where it has none.
    public int GetSuitId(int stage)
    {
        var suits = GetAllBeans().FindAll(suit => suit.Stage == stage);
        return suits.Count == 0 ? 0 : suits[GameLogic.Random(0, suits.Count)].Id;
    }
    /// The same suit at another stage.
    public int RefreshSuitId(int stage, string name) => GetAllBeans().Find(suit => suit.Stage == stage && suit.Name == name)?.Id ?? 0;
    public List<string> GetShowSuitAttr(int id, bool IsBaby) => [.. GetBeanById(id)!.SuitAttr.Select(text => Column.Line(text, IsBaby))];
    /// What so many pieces give.
    public List<string> GetSuitAttrByNum(int id, int num)
    {
        var suit = GetBeanById(id)!;
        return [.. suit.SuitNum.Zip(suit.SuitAttr).Where(step => num >= step.First).Select(step => step.Second)];
    }
}
