namespace Kilnheart;

/// <summary>What a level or a merge does to one attribute, as the player reads it.</summary>
/// <param name="Before">None for an attribute that is new.</param>
public readonly record struct AttributeChange(string Name, string? Before, string After)
{
    static Equip_equipModel Table => LocalModelManager.Instance.Equip_equip;

    public static List<AttributeChange> OfNextLevel(LocalSave.EquipOne piece) =>
        [
            new(Say("EquipUI_Level"), $"{piece.Level}", $"{piece.Level + 1}"),
            .. Table.GetEquipShowAttrs(piece).Zip(Table.GetEquipShowAttirbuteNext(piece), Between),
        ];

    public static List<AttributeChange> OfMerge(BagEntry before, BagEntry after) =>
        before.Piece != null
            ? OfMerge(before.Piece, after.Piece!)
            : [Between(before.Gem!.AttriButionStr, after.Gem!.AttriButionStr)];

    static List<AttributeChange> OfMerge(LocalSave.EquipOne before, LocalSave.EquipOne after)
    {
        string[] had = before.AtrSring;
        string unlocked = Say("equip_combine_unlock_newatt");
        return
        [
            new(Say("EquipUI_MaxLevel"), $"{before.CurrentMaxLevel}", $"{after.CurrentMaxLevel}"),
            .. Table.GetEquipShowAttrs(before).Zip(Table.GetEquipShowAttrs(after), Between),
            // A merge leaves each extra in its place, and adds new ones at the end.
            .. had.Zip(after.AtrSring)
                .Where(pair => pair.First != pair.Second)
                .Select(pair => Between(pair.First, pair.Second)),
            .. after.AddtionSkills.Skip(had.Length).Select(extra => new AttributeChange(unlocked, null, extra)),
        ];
    }

    static AttributeChange Between(string before, string after) =>
        Between(Goods_goods.GetGoodShowData(before), Goods_goods.GetGoodShowData(after));

    static AttributeChange Between(Goods_goods.GoodShowData before, Goods_goods.GoodShowData after) =>
        new(after.goodType, before.symbol + before.value, after.symbol + after.value);
}
