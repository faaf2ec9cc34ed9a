namespace TableTool;

[Table(82, nameof(Id), Property = "Suit_Suit")]
public sealed partial class Suit_suit
{
    /// The suit id an item keeps.
    public int Id { get; set; }
    /// Equipment stage the suit belongs to.
    public int Stage { get; set; }
    /// Language text id of the suit's name.
    public string Name { get; set; } = "";
    /// Piece counts of the steps: decimal integers separated by ",".
    public string suitNum { get; set; } = "";
    /// One entry per step, in the same order, separated by ",": an attribute expression of , or a decimal integer that names a skill description text.
    public string suitAttr { get; set; } = "";
}
