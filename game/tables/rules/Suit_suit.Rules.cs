/*
 * Splits a suit's texts into piece counts and lines, paired by position.
 */
namespace TableTool;

public sealed partial class Suit_suit
{
    public int[] SuitNum => Column.Numbers(suitNum);
    public string[] SuitAttr => Column.Texts(suitAttr);
}
