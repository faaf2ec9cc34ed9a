/*
 * Feeds small tables with a known fault to AllTables.In and looks for the message that names it.
 * Most tests go through Troubles, which builds a Book in memory from rows written as plain text.
 * One test takes the other way: it copies the design files, spoils one of them and lets
 * DerivedTables.Make fail on it. The last test turns the question round and hands over sound rows,
 * which must cause no complaint.
 */
using System.Text.RegularExpressions;
using Engine.Assets;
using Workshop;
using Workshop.Derive;

namespace Tests;

/// <summary>A check is worth something if it finds the fault, says where it is, and leaves sound rows alone.</summary>
public sealed class TableCheckTests
{
    /// <summary>
    /// Runs the checks over a book that holds only the tables given. Such a book may bring further
    /// troubles, for columns or tables that it lacks, so callers look for one message in the list
    /// and don't count them.
    /// </summary>
    static List<string> Troubles(params (string Name, string Rows)[] tables)
    {
        var book = new Book();
        foreach (var (name, rows) in tables)
            book.Add(name + ".tsv", SmallTables.Text(rows));
        return [.. AllTables.In(book).Select(flaw => flaw.Message)];
    }

    public static TheoryData<string, string, string> Faults =>
        new()
        {
            {
                "Goods_food",
                "GoodID  Values\n1001  Exp + 1\n1001  Exp + 2",
                "Goods_food.tsv:3: GoodID: 1001 stands in line 2"
            },
            { "Goods_food", "GoodID  Values\n1001  Exp + 1 | Exp+1", "Goods_food.tsv:2: Values: \"Exp+1\"" },
            { "Goods_food", "GoodID  Values\n1001  Expp + 1", "No actor has \"Expp\"" },
            { "Goods_food", "GoodID  Value\n1001  Exp + 1", "Goods_food.tsv:1: Goods_food has no column \"Value\"" },
            { "Equip_Upgrade", "LevelId  UpCoins\n1  10\n3  10", "Row 2 is missing" },
            {
                "Drop_Drop",
                "DropID  DropType  Prob  Rand1\n5  1  10000  1,1,5,5",
                "Rand1: \"1,1,5,5\" must be 5 whole numbers"
            },
            {
                "Drop_Drop",
                "DropID  DropType  Prob  Rand1\n5  1  10000  1,1,5,5,0",
                "Rand1: \"1,1,5,5,0\"; without a weight"
            },
            { "Drop_Drop", "DropID  DropType  Prob  Rand1\n5  1  50%  1,1,5,5,1", "Prob: \"50%\"" },
            {
                "Box_SilverNormalBox",
                "ID  Price1\n1  40 | 50",
                "Price1: 40 | 50; write one price in diamonds at least, and none"
            },
            { "Drop_FakeDrop", "ID  RandNum  JumpDrop\n1001  1  7", "JumpDrop: Drop_FakeDrop has no row 7" },
            {
                "Skill_slotout",
                "GroupID  BaseAttributes  AddAttributes  LevelLimit  Quality\n101  Attack + 5 | HPMax + 5  1  5  1",
                "AddAttributes: 1; write one number for each"
            },
            {
                "BlackShop_BlackShop",
                "Id  EquipId  Weight  CostType  CostNum  UnlockStage\n1  5 | 6  1 | 0  1 | 1  9 | 9  1",
                "Weight: 1 | 0; two different pieces"
            },
            {
                "Weapon_weapon",
                "WeaponID  SpecialAttribute  Speed  Distance  AttackSpeed\n1001  1  5  9  1",
                "Speed: 5; a bullet that stays in play"
            },
            { "Curve_curve", "ID  Values\n100002  0,0,0,0 | .5,1,0,0 | .4,1,0,0", "times rise from 0 to 1" },
            { "Goods_water", "CheckID  WaterID\n1111_1111  1501\n____0____  1501", "has no picture" },
            { "Gem_gem", "Id  Attribution\n7101  HPRecover% + 5", "\"HPRecover%\" does nothing in a run" },
            {
                "Suit_suit",
                "Id  suitNum  suitAttr\n1  2,3,4  Attack + 5,LevelUp:Attack + 5,HitBack% + 5",
                "\"LevelUp:Attack\" does nothing in a run"
            },
            {
                "Stage_Level_chapter5",
                "RoomID  StandardDefence  RoomIDs\n1  100  Main_N01\n2  100  Main_N01",
                "1 rooms before may have used up all maps"
            },
            {
                "Treasure_Treasure",
                "id  skillId  level  maxLevel  teamId  skillType  costEnery\n1  1  0  0  1  1  31",
                "costEnery: 31; whoever carries it has 30 energy"
            },
            { "CampTask_camptask", "ID  Type  Aims  Rewards\n1  2  3  9_10_5", "Aims: \"3\" must be 2 whole numbers" },
            {
                "Language_lauguage",
                "TID  CN_s  CN_t  EN  FR  DE  ID  JP  KR  PT_BR  RU  ES_ES  AB\na  %s1  %s1  %s1  %s1  %s1  %s1  %s1  %s1  %s1  x  %s1  %s1",
                "RU: \"a\" must have the places %s1"
            },
            { "Language_lauguage", "TID  EN\na  %s1 days", "EN: \"a\" lacks a form" },
            { "Language_lauguage", "TID  EN  RU\na  %s1 [day|days]  %s1 дней", "RU: \"a\" lacks a form" },
            {
                "Language_lauguage",
                "TID  EN  RU\na  %s1 [day|days]  %s1 [день|дней]",
                "RU: \"a\" needs the forms [one|few|many]"
            },
            { "Language_lauguage", "TID  EN\na  [day|days]: %s1", "EN: \"a\" has forms of a word before any number" },
        };

    /// <summary>
    /// The expected text may be any part of a message, so an entry can leave out the file and line
    /// where only the wording matters.
    /// </summary>
    [Theory, MemberData(nameof(Faults))]
    public void A_fault_is_found_where_it_stands(string table, string rows, string expected) =>
        Assert.Contains(Troubles((table, rows)), trouble => trouble.Contains(expected));

    [Fact]
    public void What_tables_say_of_each_other_must_fit()
    {
        // These faults show only when tables are read together. The drop names gem 501, which
        // exists, and gem 502, which doesn't, so just the second may be reported. Id 501 is also
        // given to a camp item, which the gem table must not share.
        var troubles = Troubles(
            ("Gem_gem", "Id  Stage  Name  Attribution\n501  6  gem  Attack + 5"),
            ("TreasureCurrency_TreasureCurrency", "Id  Type  Quality\n501  Material  1"),
            ("Drop_Drop", "DropID  DropType  Prob  Rand1\n30001  1  10000  7,501,1,1,1 | 7,502,1,1,1")
        );
        Assert.Contains(troubles, trouble => trouble.Contains("Drop_Drop.tsv:2: Rand1: \"7,502,1,1,1\" names gem 502"));
        Assert.Contains(troubles, trouble => trouble.Contains("Gem_gem.tsv:2: Id: 501; a camp item has this id"));
        Assert.DoesNotContain(troubles, trouble => trouble.Contains("7,501"));
    }

    [Fact]
    public void Lines_that_the_player_reads_have_their_texts()
    {
        // The suit raises Attack, which has its text Attr_Attack, and HPMax, which has none. The
        // expected part ends with a comma and an opening quote, so the message must go on behind
        // Attr_HPMax with another quoted word.
        var troubles = Troubles(
            ("Language_lauguage", "TID\nAttr_Attack"),
            ("Suit_suit", "Id  Stage  Name  suitNum  suitAttr\n1  1  Attr_Attack  2,3,4  Attack + 5,HPMax + 5,1021")
        );
        Assert.Contains(
            troubles,
            trouble => trouble.Contains("Suit_suit.tsv:2: suitAttr: There is no text \"Attr_HPMax\", \"")
        );
    }

    /// <summary>
    /// The second argument is a regular expression and each match in the file is replaced. If the
    /// design changes so that nothing matches, the file stays sound, no Flaw is thrown and the case
    /// fails; then the pattern has to follow the design.
    /// </summary>
    [Theory]
    [InlineData("curves.txt", "danger=", "dangr=", "\"chapter\" knows no dangr=")]
    [InlineData("equipment.txt", @"  Attack \d+ \d+\.\d+", "  Attack 10 1,6", "\"1,6\" is no number")]
    [InlineData("weapons.txt", "weapon 1000,1001 hero ", "weapon 1000,1001 ", "\"weapon\" needs 2 words behind it")]
    [InlineData("weapons.txt", "weapon 1000,1001 ", "weapon 1000,1oo1 ", "\"1oo1\" is no id of a weapon")]
    [InlineData("economy.txt", "odds normal 2 ", "odds normal ", "The line \"odds normal 2 ...\" is missing")]
    public void A_slip_in_the_design_is_named(string name, string right, string slip, string expected)
    {
        // Listed before SmallTables is made, because Design.Folder leads elsewhere afterwards and
        // the real files could no longer be found through it.
        var written = Directory.GetFiles(Design.Folder);
        using var tables = new SmallTables();
        Directory.CreateDirectory(Design.Folder);
        // The whole design is copied, so that the one slip made below is the only thing wrong with
        // it.
        foreach (var file in written)
            File.Copy(file, Path.Combine(Design.Folder, Path.GetFileName(file)));
        var wrong = Path.Combine(Design.Folder, name);
        File.WriteAllText(wrong, Regex.Replace(File.ReadAllText(wrong), right, slip));
        // Count() runs through all that Make returns; a sequence that is made lazily throws
        // nothing until it is read.
        Assert.Contains(expected, Assert.Throws<Flaw>(() => DerivedTables.Make().Count()).Message);
    }

    /// <summary>
    /// The rows resemble those in Faults but keep the rules: levels 1 to 59 without a gap, a water
    /// pattern with 1 in the middle instead of 0, effects with spaces around the sign. Only
    /// troubles that say something "is missing" are let through; any other fails the test.
    /// </summary>
    [Fact]
    public void Sound_rows_are_left_alone() =>
        Assert.DoesNotContain(
            Troubles(
                (
                    "Equip_Upgrade",
                    "LevelId  UpMaterials  UpCoins\n"
                        + string.Join('\n', Enumerable.Range(1, 59).Select(level => $"{level}  1  {level * 10}"))
                ),
                ("Goods_water", "CheckID  WaterID\n1111_1111  1501\n____1____  1502 | 1503"),
                (
                    "Buff_alone",
                    "BuffID  Attribute  FirstEffects  Effects  Time\n1003  Att_Fire  HPRecover% + 10  Attack% - 500/20 | SourceHP% - 1000/1.5  2000"
                )
            ),
            trouble => !trouble.Contains("is missing")
        );
}
