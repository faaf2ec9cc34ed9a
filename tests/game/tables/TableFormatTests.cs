using Engine.Assets;
using TableTool;

namespace Tests;

/// <summary>
/// Table files may come from elsewhere, and from another version: what is in them counts to the byte, and none may stop
/// the game.
/// </summary>
public sealed class TableFormatTests
{
    sealed class Two : LocalBean
    {
        public int Id;
        public string Name = "";

        protected override bool ReadImpl()
        {
            (Id, Name) = (readInt(), readLocalString());
            return true;
        }
    }

    sealed class TwoModel : LocalModel<Two, int>
    {
        public override string Filename => "Two";

        protected override int GetBeanKey(Two bean) => bean.Id;
    }

    static string? builtIn;

    static TableFormatTests() =>
        Resources.Source(
            path => path == "ExcelData/Two" && builtIn != null ? new TableFile(Bytes(builtIn)) : null,
            () => []
        );

    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    const string Seven = "000A 00000007 0004 6162";
    const string Eight = "0009 00000008 0003 63";

    public static TheoryData<string, string?, string?, string> Files =>
        new()
        {
            { "one row", $"00000001 {Seven}", null, "7ab" },
            { "bytes behind the last row", $"00000001 {Seven} FFFF", null, "7ab" },
            { "nothing at all", null, null, "" },
            { "the row length is not used", "00000002 0000 00000007 0002 0063 00000008 0003 63", null, "7 8c" },
            { "fewer rows than it says", $"00000003 {Seven} {Eight}", null, "7ab 8c" },
            { "a text of negative length", $"00000002 {Seven} 000A 00000008 8000", null, "7ab" },
            { "a text shorter than its own length", $"00000002 {Seven} 000A 00000008 0001", null, "7ab" },
            { "a replacement", $"00000001 {Seven}", $"00000001 {Eight}", "8c" },
            { "an empty replacement", $"00000001 {Seven}", "00000000", "7ab" },
            { "a replacement with a negative count", $"00000001 {Seven}", "FFFFFFFF", "7ab" },
            { "a replacement too short to be one", $"00000001 {Seven}", "000000", "7ab" },
            { "a torn replacement", $"00000001 {Seven}", $"00000002 {Eight}", "7ab" },
        };

    [Theory, MemberData(nameof(Files))]
    public void A_table_has_the_rows_that_can_be_read(string what, string? own, string? replacement, string expected)
    {
        using var tables = new SmallTables();
        builtIn = own;
        if (replacement != null)
            DownloadedFile.Write("data/excel", "Two.bytes", Bytes(replacement));
        Assert.True(expected == string.Join(' ', new TwoModel().GetAllBeans().Select(row => row.Id + row.Name)), what);
    }

    [Theory]
    [InlineData("1002,4", "1002,4")]
    [InlineData("10[2,4", "1203,12")]
    [InlineData("1002,400000000", "1203,12")]
    public void A_damaged_list_of_what_to_load_ahead_gives_way_to_the_built_in_one(string bullet, string expected)
    {
        using var tables = new SmallTables(("Preload_load", "RoomID  BulletsPath\n0  1203,12"));
        string table = SmallTables.Text("RoomID  BulletsPath\n0  " + bullet);
        DownloadedFile.Write(
            "data/excel",
            "Preload_load.bytes",
            TableText.Compile(typeof(Preload_load), table, "outside")
        );
        Assert.Equal([expected], LocalModelManager.Instance.Preload_load.GetBeanById(0)!.BulletsPath);
    }

    [Fact]
    public void Of_two_rows_with_one_key_the_later_is_found_and_both_are_listed()
    {
        using var tables = new SmallTables();
        builtIn = $"00000002 {Seven} 0009 00000007 0003 63";
        var model = new TwoModel();
        Assert.Equal(("c", 2, null), (model.GetBeanById(7)!.Name, model.GetBeanKeyList().Count, model.GetBeanById(8)));
    }

    const string EveryType =
        "TypeId  Notes  DeltaValue  Startlong  Test  Testfloat  Testdouble  Testshort  Testarrayint  Testarrayfloat  Testarrayshort  Testarraylong  Testarraydouble  Testarraybool  Testarraystring  Testint\n"
        + "a  ü  -2  5000000000  1  0.1  0.25  -3  1 | -2  1.5  7  -5000000000  1E+100  1 | 0  x | y  9";

    [Fact]
    public void What_is_written_reads_back()
    {
        using var tables = new SmallTables(("Test_AttrValue", EveryType));
        var row = LocalModelManager.Instance.Test_AttrValue.GetBeanById("a")!;
        var expected = SmallTables.Text(EveryType).Split('\n')[1];
        Assert.Equal((expected, expected), (TableText.Line(row), TableText.Line(row.Copy())));
        Assert.Equal(
            LocalModelManager.RowTypes.Count,
            LocalModelManager.Instance.All.Select(model => model.Filename).Distinct().Count()
        );
    }

    public static TheoryData<string, string, string> Orders =>
        new()
        {
            { "Soldier_soldier", "CharID  Name  Notes\n1  b  a", "00000001 0003 61 0003 62" },
            { "Gem_gem", "Id  Name  GemIcon\n1  b  2", "00000001 00000002 0003 62" },
            { "Drop_Drop", "DropID  ShowId  DropType\n1  3  2", "00000001 0002 00000002 00000003" },
            { "Stage_Level_chapter3", "RoomID  Notes\na  b", "0003 61 0003 62 0000 0000" },
            { "Stage_Level_chapter4", "RoomID  StandardDefence\na  5", "0003 61 0000 0000 0000000000000005" },
        };

    [Theory, MemberData(nameof(Orders))]
    public void Columns_stand_in_the_order_of_the_file(string table, string rows, string expected) =>
        Assert.StartsWith(
            expected.Replace(" ", ""),
            Convert.ToHexString(
                TableText.Compile(LocalModelManager.RowTypes[table], SmallTables.Text(rows), table)[6..]
            )
        );

    public static TheoryData<string, string> Flaws =>
        new()
        {
            { "ID  Value\n1  2\n\n1  x", "Config_config.tsv:4: Value is \"x\"" },
            { "ID  Value\n1  0,5", "Config_config.tsv:2: Value is \"0,5\"" },
            { "ID  Worth\n1  2", "Config_config.tsv:1: Config_config has no column \"Worth\"" },
            { "ID  Value\n1  2  3", "Config_config.tsv:2: There are 3 cells" },
        };

    [Theory, MemberData(nameof(Flaws))]
    public void A_flaw_names_its_place(string rows, string expected) =>
        Assert.StartsWith(
            expected,
            Assert
                .Throws<Flaw>(() =>
                    TableText.Compile(typeof(Config_config), SmallTables.Text(rows), "Config_config.tsv")
                )
                .Message
        );

    [Fact]
    public void A_wrong_line_costs_itself_alone()
    {
        using var tables = new SmallTables(("Config_config", "ID  Value\n1  2\n2  x\n3  4"));
        var texts = Directory.CreateDirectory(Path.Combine(Content.Folder, "texts")).FullName;
        File.WriteAllText(Path.Combine(texts, "a.tsv"), "TID\tEN\nGold\tGold");
        File.WriteAllText(Path.Combine(texts, "b.tsv"), "TID\tEN\nGold\tMoney\nKey\tKey");
        var all = LocalModelManager.Instance;
        Assert.Equal("1 3", string.Join(' ', all.Config_config.GetBeanKeyList()));
        Assert.Equal("Gold Key", string.Join(' ', all.Language_lauguage.GetAllBeans().Select(row => row.EN)));
    }
}
