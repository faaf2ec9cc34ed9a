using Engine.Drawing;
using static Kilnheart.LocalSave;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>One of the four ways to open a chest, with what the tables say of it in the player's chapter.</summary>
public readonly record struct DiamondChest(TimeBoxType Type)
{
    public static readonly DiamondChest Normal = new(TimeBoxType.BoxChoose_DiamondNormal);
    public static readonly DiamondChest Large = new(TimeBoxType.BoxChoose_DiamondLarge);

    public bool IsLarge => Type is TimeBoxType.BoxChoose_DiamondLarge or TimeBoxType.BoxChoose_DiamondLargeTen;
    public bool IsTen => Type is TimeBoxType.BoxChoose_DiamondLargeTen or TimeBoxType.BoxChoose_DiamondNormalTen;
    public DiamondChest Single => IsLarge ? Large : Normal;
    public DiamondChest Ten =>
        new(IsLarge ? TimeBoxType.BoxChoose_DiamondLargeTen : TimeBoxType.BoxChoose_DiamondNormalTen);

    public string NameId => IsLarge ? "shopui_diamondbox_title_large" : "shopui_diamondbox_title_normal";
    public EquipSource Source => IsLarge ? EquipSource.EDiamond_box_large : EquipSource.EDiamond_box_normal;

    /// <summary>In diamonds, for each paid opening in a row; the last one holds for all that follow.</summary>
    public int[] Prices =>
        (IsLarge, IsTen) switch
        {
            (false, false) => NormalRow.Price1,
            (false, true) => NormalRow.Price2,
            (true, false) => LargeRow.Price1,
            (true, true) => [LargeRow.Price10],
        };

    public int SecondsPerFreeOpen => (IsLarge ? LargeRow.Time : NormalRow.Time) * 60;
    public int SingleDrop => IsLarge ? LargeRow.SingleDrop : NormalRow.SingleDrop;

    /// <summary>Keys to this chest that the player holds. One pays for one chest.</summary>
    public int Credits => Save.GetDiamondExtraCount(Type);
    public int CreditCost => IsTen ? 10 : 1;
    public bool HasCredits => Credits >= CreditCost;
    public string CreditText => $"{Credits}/{CreditCost}";
    public Sprite? CreditIcon =>
        SpriteManager.GetUICommonCurrency(IsLarge ? CurrencyType.DiamondBoxLarge : CurrencyType.DiamondBoxNormal);

    /// <summary>Free opens that the timer has banked. Ten at once have none.</summary>
    public int BankedOpens => Save.GetTimeBoxCount(Type);

    /// <summary>The large chest's one opening a day for a video.</summary>
    public int DailyOpens => IsTen ? 0 : Save.GetDiamondBoxAdFreeCount(Type);

    static LocalSave Save => LocalSave.Instance;
    static Box_SilverNormalBox NormalRow =>
        LocalModelManager.Instance.Box_SilverNormalBox.GetBeanById(Save.ChapterReached)!;
    static Box_SilverBox LargeRow => LocalModelManager.Instance.Box_SilverBox.GetBeanById(Save.ChapterReached)!;

    public List<DropData> Roll()
    {
        var drops = LocalModelManager.Instance.Drop_Drop;
        return (IsLarge, IsTen) switch
        {
            (false, false) => drops.GetDiamondBoxNormal(),
            (false, true) => drops.GetDiamondBoxNormalTen(),
            (true, false) => drops.GetDiamondBoxLarge(),
            (true, true) => drops.GetDiamondBoxLargeTen(),
        };
    }
}
