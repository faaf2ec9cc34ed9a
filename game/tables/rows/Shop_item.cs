namespace TableTool;

[Table(nameof(ItemID))]
public sealed partial class Shop_item
{
    /// <summary>Key: the potion.</summary>
    public int ItemID { get; set; }
    public int Type { get; set; }

    /// <summary>Of the notice that shows it.</summary>
    public int Quality { get; set; }

    /// <summary>1 has effects of its own, 2 draws another potion.</summary>
    public int EffectType { get; set; }

    /// <summary>Attribute texts; or weight,potion with potion 0 for a blank.</summary>
    public string[] EffectArgs { get; set; } = [];
}
