namespace TableTool;

[Table(nameof(Id), Property = "Suit_Suit")]
public sealed partial class Suit_suit
{
    /// <summary>Key.</summary>
    public int Id { get; set; }

    /// <summary>The Stage of the equipment that it belongs to.</summary>
    public int Stage { get; set; }

    /// <summary>Text id; the same at all stages.</summary>
    public string Name { get; set; } = "";

    /// <summary>Pieces that each line takes, apart by ",", or empty.</summary>
    public string suitNum { get; set; } = "";

    /// <summary>The lines, apart by ",": attribute texts or skill ids; or empty.</summary>
    public string suitAttr { get; set; } = "";
}
