using Kilnheart;

namespace TableTool;

/// <summary>Pieces worn together unlock lines by their number.</summary>
public sealed partial class Suit_suitModel
{
    /// <summary>Any suit of the stage; 0 where it has none.</summary>
    public int GetSuitId(int stage)
    {
        var suits = GetAllBeans().FindAll(suit => suit.Stage == stage);
        int drawn = GameLogic.Random(0, suits.Count);
        return suits.Count == 0 ? 0 : suits[drawn].Id;
    }

    /// <summary>The same suit at another stage; 0 where it ends.</summary>
    public int RefreshSuitId(int stage, string name) =>
        GetAllBeans().Find(suit => suit.Stage == stage && suit.Name == name)?.Id ?? 0;

    public List<Goods_goods.GoodData> GetSuitAttr(string[] attrs) =>
        [.. attrs.Select(text => Goods_goods.GetGoodData(text))];

    /// <summary>All lines, unlocked or not.</summary>
    public List<string> GetShowSuitAttr(int id, bool IsBaby) =>
        [.. (GetBeanById(id)?.SuitAttr ?? []).Select(line => Column.Shown(line, IsBaby))];

    /// <summary>The lines that so many pieces unlock.</summary>
    public List<string> GetSuitAttrByNum(int id, int num) =>
        GetBeanById(id) is not { } suit
            ? []
            : [.. suit.SuitNum.Zip(suit.SuitAttr).Where(step => num >= step.First).Select(step => step.Second)];
}
