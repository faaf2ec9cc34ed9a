namespace TableTool;

[Table(82, nameof(Id), Property = "Suit_Suit")]
public sealed partial class Suit_suit
{
    /// Key.
    public int Id { get; set; }
    /// The Stage of the equipment that it belongs to.
    public int Stage { get; set; }
    /// Text id; the same at all stages.
    public string Name { get; set; } = "";
    /// Pieces that each line takes, apart by ",", or empty.
    public string suitNum { get; set; } = "";
    /// The lines, apart by ",": attribute texts or skill ids; or empty.
    public string suitAttr { get; set; } = "";
}
