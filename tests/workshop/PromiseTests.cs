/*
 * Holds PromiseCheck against a small invented design instead of the real one. Curves, Rows and
 * Promises agree with one another as they stand. Each case swaps one piece of text, writes all
 * three out, and looks for the message that names file, line and figure. The first case swaps
 * nothing and must yield no trouble.
 */
using Engine.Assets;
using Workshop;
using Workshop.Derive;

namespace Tests;

public sealed class PromiseTests
{
    const string Curves = """
        curve gold 100 200 390
        chapter 1 danger=2
        chapter 2 danger=3
          boss 5
        odds room 1 70,30
        odds room 2 60,40
        """;

    /// <summary>
    /// Price may fall from 20 to 5 between the last two rows, because its promise counts by Group.
    /// The reward 1,2,5 is not held against 50 to 60, as it doesn't begin with "1,1,".
    /// </summary>
    const string Rows = """
        Id  Group  Price  Rewards
        1  a  10  1,1,50 | 1,2,5
        2  a  20  1,1,60
        3  b  5  1,2,5
        """;

    /// <summary>Sound figures keep all of these; each slip breaks one.</summary>
    const string Promises = """
        curves.txt curve gold rises=2
        curves.txt curve gold within=100,500
        curves.txt chapter danger rises=2
        curves.txt chapter boss within=1,9
        curves.txt odds room * odds=1.2
        Shop_Gold Price rises=2 by=Group
        Shop_Gold 3 Price within=5,5
        Shop_Gold Rewards behind="1,1," within=50,60
        """;

    /// <summary>
    /// 390 is 1.95 times 200 and passes; 490 is 2.45 times as much and fails, though it lies within
    /// 500. Odds are compared by their mean place: 70,30 gives 0.7 + 2 x 0.3 = 1.3, and 80,20 gives
    /// 1.2, which is a fall.
    /// </summary>
    [Theory]
    [InlineData("", "", null)]
    [InlineData("200 390", "200 39", "curves.txt:1: curve gold: 39 comes after 200, but this rises.")]
    [InlineData(
        "200 390",
        "200 490",
        "curves.txt:1: curve gold: 490 comes after 200, but this rises by 2 times at most"
    )]
    [InlineData("gold 100", "gold 99", "curves.txt:1: curve gold: 99 lies outside of 100 to 500")]
    [InlineData("danger=3", "danger=1", "curves.txt:3: chapter danger: 1 comes after 2")]
    [InlineData("boss 5", "boss 50", "curves.txt:4: chapter boss: 50 lies outside")]
    [InlineData("60,40", "80,20", "curves.txt:6: odds room *: 1.2 comes after 1.3")]
    [InlineData("60,40", "60,4", "curves.txt:6: odds room *: 60 and the odds behind it must be 100 together")]
    [InlineData("a  20", "a  2", "Shop_Gold.tsv:3: Price: 2 comes after 10")]
    [InlineData("b  5", "b  6", "Shop_Gold.tsv:4: 3 Price: 6 lies outside")]
    [InlineData("1,1,60", "1,1,600", "Shop_Gold.tsv:3: Rewards: 600 lies outside")]
    [InlineData("chapter danger", "chapter dangr", "promises.txt:3: There is no such figure")]
    [InlineData("Shop_Gold Price", "Shop_Golt Price", "promises.txt:6: There is no such figure")]
    [InlineData("curve gold 100", "curve silver 100", "curves.txt:1: Nothing is promised of \"curve silver\"")]
    public void A_figure_that_breaks_a_promise_is_named(string right, string slip, string? expected)
    {
        // Comes before the first use of Design.Folder, which leads to another place from here on.
        using var tables = new SmallTables(("Shop_Gold", Slip(Rows)), ("Config_config", "ID  Value"));
        Directory.CreateDirectory(Design.Folder);
        File.WriteAllText(Path.Combine(Design.Folder, "curves.txt"), Slip(Curves));
        File.WriteAllText(Path.Combine(Design.Folder, "promises.txt"), Slip(Promises));
        var troubles = new PromiseCheck().Troubles().ToList();
        if (expected == null)
            Assert.Empty(troubles);
        else
            Assert.Contains(troubles, trouble => trouble.Contains(expected));

        // The swap is made in all three texts, so a piece must occur only in the one it is meant
        // for. Replace would throw on an empty piece.
        string Slip(string text) => right == "" ? text : text.Replace(right, slip);
    }
}
