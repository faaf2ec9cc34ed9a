namespace TableTool;

[Table(nameof(Id), Property = "TreasureCurrency_TreasureCurrencyModel")]
public sealed partial class TreasureCurrency_TreasureCurrency
{
    /// <summary>Key: 10 prestige, 13 flower, 14 chicken leg, 15 beer, 16 contribution.</summary>
    public int Id { get; set; }

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>Its sprite.</summary>
    public string Icon_Name { get; set; } = "";

    /// <summary>The camps that it belongs to.</summary>
    public int[] TeamId { get; set; } = [];

    /// <summary>The treasure that it raises, or 0.</summary>
    public int SkillId { get; set; }

    /// <summary>1 lies in the bag, 0 does not.</summary>
    public int ArticleType { get; set; }

    /// <summary>From 1.</summary>
    public int Quality { get; set; }

    /// <summary>Consumables or Material.</summary>
    public string Type { get; set; } = "";

    /// <summary>What using it gives: type_id_count.</summary>
    public string UseGive { get; set; } = "";

    /// <summary>Text id.</summary>
    public string Describ { get; set; } = "";
}
