/*
 * Carries one row of a table keyed by Id; its text and array columns start empty, not null, so a
 * column left unset can still be read.
 */
namespace TableTool;

[Table(nameof(Id))]
public sealed partial class Equip2_equip2
{
    /// <summary>
    /// Key, as the Table attribute names it.
    /// </summary>
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public int Position { get; set; }
    public int Type { get; set; }
    public int Icon { get; set; }
    public int DropIcon { get; set; }
    public string BaseAttributes { get; set; } = "";
    public int LevelBaseAttributes { get; set; }
    public string[] AdditionSkills { get; set; } = [];
    public int[] UnlockCondition { get; set; } = [];
    public int[] SuperID { get; set; } = [];
    public int[] CoinCost { get; set; } = [];
}
