/*
 * Show fills one line from a group of odds. Worn equipment, known by a quality above 0, takes its
 * name and colour from the group's first thing; all else gets a general name by type, in white.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A line of the chest preview: what it is, a few examples, and the chance.</summary>
public sealed class ChestOddsRow : Component
{
    public Label Text_Name = null!;
    public Label Text_Chance = null!;
    public PropOneEquip[] Example = [];

    public void Show(ChestOdds odds)
    {
        // The group must hold at least one thing.
        var first = new Prize(odds.Things[0]);
        bool isWorn = odds.Group.Quality > 0;
        Text_Name.Text = isWorn ? first.QualityName : Say(NameIdOf(odds.Group.Type));
        Text_Name.Colour = isWorn ? first.Colour : Colour.White;
        Text_Chance.Text = Digits.Percent(Math.Round(odds.Chance * 100, 1));

        int examples = Math.Min(Example.Length, odds.Things.Count);
        foreach (var (index, cell) in Example.Index())
        {
            cell.Node.Active = index < examples;
            if (index >= examples)
                continue;
            // Spreads the examples over the whole group: 10 things and 3 cells give the things at
            // 0, 3 and 6.
            var thing = odds.Things[index * odds.Things.Count / examples];
            cell.Init(new PropOneEquip.Transfer(thing.type, thing.id, count: 0));
            cell.SetButtonEnable(false);
        }
    }

    /// <summary>
    /// Equipment gets here only with quality 0, which ChestOdds gives to whatever it doesn't count
    /// as worn.
    /// </summary>
    static string NameIdOf(PropType type) =>
        type switch
        {
            PropType.eEquip => "chest_odds_notes",
            PropType.eGem => "chest_odds_gems",
            _ => "chest_odds_goods",
        };
}
