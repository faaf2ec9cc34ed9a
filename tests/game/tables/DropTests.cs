using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>
/// What falls decides how the game is won over weeks: the odds must be those that are written, and no row may hold the
/// game up.
/// </summary>
public sealed class DropTests
{
    static LocalModelManager Tables => LocalModelManager.Instance;

    static string Said(IEnumerable<Drop_DropModel.DropData> drops) =>
        string.Join(' ', drops.Select(drop => $"{(int)drop.type},{drop.id},{drop.count}"));

    const string Rules = """
        DropID  DropType  Prob  Rand1  Rand2  Fixed
        1  1  10000 | 10000  1,1,5,5,1  3,7,1,1,1
        2  1  10000 | 0  1,1,5,5,0 | 1,2,6,6,3  3,7,1,1,1
        3  1  10000  1,1,5,5,0 | 1,1,5
        4  3  10000  1,1,5,5,1
        """;

    public static TheoryData<int, string, int> Rolls =>
        new()
        {
            { 1, "1,1,5 3,7,1", 20 }, // each slot by itself
            { 2, "1,2,6", 20 }, // never a weight of 0, never a chance of 0; several at a time ask for no chance
            { 3, "", 0 }, // nothing has a weight
            { 4, "", 0 }, // no such type
            { 9, "", 0 }, // no such row
        };

    [Theory, MemberData(nameof(Rolls))]
    public void A_roll_gives_what_the_rule_says(int id, string expected, int ten)
    {
        using var tables = new SmallTables(("Drop_Drop", Rules));
        for (int i = 0; i < 50; i++)
            Assert.Equal(expected, Said(Tables.Drop_Drop.GetDropList(id)));
        Assert.Equal(
            (ten, 0),
            (Tables.Drop_Drop.GetTenDropList(id).Count, Tables.Drop_Drop.GetNeedDropList(id, 0).Count)
        );
    }

    [Fact]
    public void A_fixed_list_is_given_whole_and_only_at_once()
    {
        using var tables = new SmallTables(("Drop_Drop", "DropID  DropType  Fixed\n5  2  1,1,5 | 7,501,2,2,0"));
        Assert.Equal(
            ("1,1,5 7,501,2", ""),
            (Said(Tables.Drop_Drop.GetDropList(5)), Said(Tables.Drop_Drop.GetTenDropList(5)))
        );
    }

    [Fact]
    public void Chances_and_weights_are_those_that_are_written()
    {
        using var tables = new SmallTables(
            ("Drop_Drop", "DropID  DropType  Prob  Rand1\n1  1  2500  1,1,1,1,1 | 1,2,1,1,3")
        );
        Chance.Seed = 5;
        const int rolls = 40000;
        var drops = Enumerable.Range(0, rolls).SelectMany(_ => Tables.Drop_Drop.GetDropList(1)).ToList();
        Assert.InRange(drops.Count / (float)rolls, .24f, .26f);
        Assert.InRange(drops.Count(drop => drop.id == 2) / (float)drops.Count, .73f, .77f);
    }

    sealed class Rooms : RoomGenerateBase
    {
        public int RoomID
        {
            set => currentRoomID = value;
        }
    }

    [Fact]
    public void A_runs_gold_grows_with_the_room_and_never_shrinks_on_the_way_back()
    {
        using var tables = new SmallTables(
            ("Drop_Drop", "DropID  DropType  Fixed\n1  2  1,2001,10\n2  2  1,1,10"),
            ("Stage_Level_chapter1", "RoomID  Attributes\na  HPMax% + 5\nb  GoldDrop% + 0.5")
        );
        new Node("hold").Add<HoldManager>();
        var rooms = new Rooms();
        new Node("run").Add<ReleaseManager>().Mode.RoomGenerate = rooms;
        var said = new List<int>();
        foreach (int room in new[] { 1, 2, 1 })
        {
            rooms.RoomID = room;
            said.Add(Tables.Drop_Drop.GetDropList(1)[0].count);
        }
        Tables.Drop_Drop.ClearGoldDrop();
        said.Add(Tables.Drop_Drop.GetDropList(1)[0].count);
        Assert.Equal([10, 15, 15, 10], said);
        Assert.Equal(10, Tables.Drop_Drop.GetDropList(2)[0].count);
    }

    [Fact]
    public void The_first_chest_gives_no_weapon_if_there_is_anything_else()
    {
        const string equipment = "Id  Position\n100  1\n200  2";
        foreach (var (drops, first) in new[] { ("3,100,1,1,9 | 3,200,1,1,1", 200), ("3,100,1,1,1", 100) })
        {
            using var tables = new SmallTables(
                ("Equip_equip", equipment),
                ("Box_SilverBox", "ID  SingleDrop\n1  5"),
                ("Drop_Drop", "DropID  DropType  Prob  Rand1\n5  1  10000  " + drops)
            );
            LocalSave.Instance.mStage.CurrentStage = 1;
            Chance.Seed = 3;
            Assert.Equal(first, Tables.Drop_Drop.GetDiamondBoxLarge()[0].id);
            Assert.Contains(100, Enumerable.Range(0, 50).Select(_ => Tables.Drop_Drop.GetDiamondBoxLarge()[0].id));
        }
    }

    [Fact]
    public void Lists_are_put_together()
    {
        using var tables = new SmallTables();
        static List<Drop_DropModel.DropData> List(params string[] texts) => Drop_DropModel.GetDropDatas(texts);
        var list = List("1,1,5", "3,7,1");
        Tables.Drop_Drop.GetDiamondBox_ExcuteHave(list, List("1,1,3", "7,501,1", "7,501,1"));
        Assert.Equal("1,1,8 3,7,1 7,501,2", Said(list));
        Tables.Drop_Drop.RandomList(list);
        Assert.Equal("3,7,1 7,501,2 1,1,8", Said(list));
        Assert.Equal(
            (8, 0, "7,501,2"),
            (
                Tables.Drop_Drop.GetDropGold(list),
                Tables.Drop_Drop.GetDropKey(null),
                Said(Tables.Drop_Drop.GetDropGems(list))
            )
        );
    }

    [Fact]
    public void Gold_comes_in_pieces_and_broken_piles_are_left_out()
    {
        using var tables = new SmallTables(("Drop_Gold", "ID  GoldDropLevel\n1  3,1,5,5 | 9,x | 4,0,1,1\n2  3,0,1,1"));
        Assert.Equal([5, 5, 5], Tables.Drop_Gold.GetDropList(1).Select(gold => gold.Gold));
        Assert.Empty(Tables.Drop_Gold.GetDropList(2));
        Assert.Empty(Tables.Drop_Gold.GetDropList(3));
    }

    [Fact]
    public void A_gift_pack_rolls_the_stacks_in_it()
    {
        using var tables = new SmallTables(
            ("Equip_equip", "Id  Overlying\n30101  1\n100  0"),
            ("Drop_Drop", "DropID  DropType  Prob  Rand1\n30101  1  1  3,30102,5,5,1"),
            ("Box_Activity", "ID  Reward\n7  3,30101,9 | 3,100,2 | 1,1,0 | 1,1 | 1,1,5")
        );
        Assert.Equal("3,30102,1 3,100,2 1,1,5", Said(Tables.Box_Activity.GetDropDatas("7")));
        Assert.Equal("3,30101,9 3,100,2 1,1,5", Said(Tables.Box_Activity.GetShowDropDatas("7")));
        Assert.Empty(Tables.Box_Activity.GetDropDatas("x"));
    }

    public static TheoryData<int, int, int> Boxes =>
        new()
        {
            { 4, 0, 0 },
            { 5, 0, 1 },
            { 12, 0, 2 },
            { 12, 3, -1 },
            { 20, 0, 3 },
            { 99, 1, 2 },
        };

    [Theory, MemberData(nameof(Boxes))]
    public void Chapter_boxes_open_one_after_another(int room, int taken, int waiting)
    {
        using var tables = new SmallTables(("Box_ChapterBox", "ID  Chapter\n1  5\n2  10\n3  20\n5  30"));
        Assert.Equal(waiting, Tables.Box_ChapterBox.GetOpenCount(room, taken));
    }
}
