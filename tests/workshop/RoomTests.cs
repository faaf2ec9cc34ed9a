/*
 * Draws rooms as text and follows them through the code that uses them. RoomPlan reads a drawing,
 * a legend of signs and ids with plans of 11 cells a row behind it, and throws a Flaw at a slip.
 * MapText.Map turns a plan into the XML that the game loads, and RoomCheck.In lists what can't be
 * played in a plan that could be read. The last two tests look at the real content instead: rooms
 * that two paths share, and events that no room shows.
 */
using System.Xml.Linq;
using Engine.Assets;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>
/// Rooms are drawn by hand: what is drawn must arrive in the game, and what can't be played must be found.
/// </summary>
public sealed class RoomTests
{
    /// <summary>
    /// Only b and A need a line here; signs such as o, ~, % and those of the rails have a meaning
    /// without one.
    /// </summary>
    const string Legend = "b 3001\nA 5001\n";

    [Fact]
    public void What_is_drawn_is_what_the_game_reads()
    {
        // The four plans become layers 1 to 4, from left to right and then down: the A at the
        // upper right lands in layer 2, the b at the lower left in layer 3.
        var plan = new RoomPlan(
            Legend
                + """

                ...........   A..........
                .→..|......   ...........

                .......b..o   ..........%
                ...........   ...........
                """
        );
        var map = XElement.Parse(MapText.Map(plan));
        Assert.Equal(("11", "2"), (map.Attribute("width")!.Value, map.Attribute("height")!.Value));
        Assert.Equal(
            ["layer1", "layer2", "layer3", "layer4"],
            map.Elements("layer").Select(layer => layer.Attribute("name")!.Value)
        );

        // Joins three tile sets into one lookup from a tile to the id it stands for. ToDictionary
        // throws if two sets claim the same tile, so their numbers must not overlap.
        var meaning = ((string[])["map_boss", "map_monster", "map_good"])
            .Select(name => XElement.Parse(Resources.Load<MapText>("Game/Map/Tiled/" + name)!.text))
            .SelectMany(set => set.Element("terraintypes")!.Elements("terrain"))
            .ToDictionary(one => (int)one.Attribute("tile")!, one => (int)one.Attribute("name")!);
        List<(int, int, int, int)> found = [];
        int number = 0;
        foreach (var layer in map.Elements("layer"))
        {
            number++;
            // The text of a layer begins and ends with a line break, so the first and the last
            // piece hold no row.
            string[] rows = layer.Element("data")!.Value.Split('\n')[1..^1];
            // A cell of 0 is empty. Others are taken modulo 10000 and count from 1, so 20006 would
            // mean tile 5. The loops run by layer, row and column, which is the order of the
            // expected list.
            for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < 11; x++)
                if (int.Parse(rows[y].Split(',')[x]) is > 0 and var tile)
                    found.Add((number, x, y, meaning[tile % 10000 - 1]));
        }
        Assert.Equal(
            [(1, 1, 1, 2007), (1, 4, 1, 2008), (2, 0, 0, 5001), (3, 7, 0, 3001), (3, 10, 0, 1001), (4, 10, 0, 1007)],
            found
        );
    }

    /// <summary>
    /// These drawings fail while the plan is being built, so no check of the room gets to see them.
    /// The last case gives b a second meaning, after the one in Legend.
    /// </summary>
    [Theory]
    [InlineData("..........", "has 10 cells")]
    [InlineData(".....q.....", "\"q\" means nothing yet")]
    [InlineData("→..........", "has no end")]
    [InlineData("......|....", "No rail leads")]
    [InlineData("...........\n...........   ...........", "2 plans side by side, in the row above 1")]
    [InlineData("...........\n\n...........\n...........", "has 2 rows, the first one has 1")]
    [InlineData("b 7", "has a meaning already")]
    public void A_slip_of_the_pen_is_named(string drawn, string expected) =>
        Assert.Contains(expected, Assert.Throws<Flaw>(() => new RoomPlan(Legend + drawn)).Message);

    const string Sound = """
        ...........
        ..b........
        ...........
        ..ooo......
        ...........
        ...........
        ...........
        ...........
        ...........
        ...........
        ...........
        """;

    /// <summary>
    /// The row counts from 0 and takes the place of one line of Sound. A swap in row 1 can also
    /// remove the only b and so cause a second trouble, which is why the expected one need only be
    /// among them. With "ooooo.ooooo" column 5 stays open: there is a way, but it is one cell wide.
    /// </summary>
    [Theory]
    [InlineData(1, "..b........", null)]
    [InlineData(1, ".....o.....", "The middle of row 1 stays free")]
    [InlineData(1, "...........", "Nobody is here")]
    [InlineData(1, "..b.A......", "Only rooms with a B as")]
    [InlineData(1, "..b@.......", "they come in twos")]
    [InlineData(2, "ooooooooooo", "no way from the entry to the door")]
    [InlineData(2, "~~~~~~~~~~~", "no way from the entry to the door")]
    [InlineData(2, "ooooo.ooooo", "as narrow as one cell")]
    [InlineData(2, "...b.......", null)]
    [InlineData(9, ".....b.....", "stands where the hero comes in")]
    public void What_cannot_be_played_is_found(int row, string drawn, string? expected)
    {
        var rows = Sound.Split('\n');
        rows[row] = drawn;
        var troubles = RoomCheck
            .In(new(Legend + string.Join('\n', rows)), "eLevel/Main1/Level_M1_1_01", Book.OfContent())
            .Select(flaw => flaw.Message)
            .ToList();
        if (expected == null)
            Assert.Empty(troubles);
        else
            Assert.Contains(troubles, trouble => trouble.Contains(expected));
    }

    [Fact]
    public void Whoever_is_walled_in_is_found_and_an_island_is_no_wall()
    {
        // Puts b at column 2 of row 2 with a ring of the sign around it; 1 + 3 + 7 rows make the
        // 11 of a room.
        string Around(char sign) =>
            Legend
            + $"...........\n.{sign}{sign}{sign}.......\n.{sign}b{sign}.......\n.{sign}{sign}{sign}.......\n"
            + string.Join('\n', Enumerable.Repeat("...........", 7));
        Assert.Contains(
            RoomCheck.In(new(Around('o')), "eLevel/Main1/Level_M1_1_01", Book.OfContent()),
            flaw => flaw.Message.Contains("3001 is walled in")
        );
        // A full row of ~ bars the way to the door, yet a ring of it doesn't count as walling a
        // creature in.
        Assert.Empty(RoomCheck.In(new(Around('~')), "eLevel/Main1/Level_M1_1_01", Book.OfContent()));
    }

    [Fact]
    public void A_wave_of_its_own_leaves_free_what_stands_in_the_entry_room()
    {
        // Only the column of b differs between the two checks: in column 0 it stands where a wave
        // would arrive, in column 3 it doesn't.
        string At(int column) =>
            Legend
            + new string('.', column)
            + "b"
            + new string('.', 10 - column)
            + "\n"
            + string.Join('\n', Enumerable.Repeat("...........", 10));
        Assert.Contains(
            RoomCheck.In(new(At(0)), "eMatchDefenceTime/1/Match_a01", Book.OfContent()),
            flaw => flaw.Message.Contains("would arrive in what stands there")
        );
        Assert.Empty(RoomCheck.In(new(At(3)), "eMatchDefenceTime/1/Match_a01", Book.OfContent()));
    }

    [Fact]
    public void Challenges_borrow_the_rooms_of_their_chapter()
    {
        var own = Resources.Load<MapText>("Game/Map/Tiled/eLevel/Main2/Level_M2_1_01");
        // Two nulls would pass as the same object, so the next line proves nothing without this
        // one.
        Assert.NotNull(own);
        Assert.Same(own, Resources.Load<MapText>("Game/Map/Tiled/eChallenge101/1/Level_M2_1_01"));
        Assert.False(Resources.TryLoad<MapText>("Game/Map/Tiled/eChallenge101/1/Level_M2_9_99", out _));
    }

    [Fact]
    public void Every_event_stands_in_some_room_unless_the_code_brings_it()
    {
        // Goods with this id or a higher one count as events. Each must occur in some layer of
        // some room file or be listed in brought; the ids left over after both are taken away make
        // the test fail.
        const int FirstEvent = 9001;
        int[] brought = [GoodsId.Angel, GoodsId.Demon, GoodsId.WishingPool, GoodsId.MysticShop, GoodsId.GoldWheel];
        var drawn = Rooms
            .Files.Values.SelectMany(file => RoomPlan.Read(file).Layers)
            .SelectMany(plan => plan.All())
            .Select(thing => thing.Id)
            .ToHashSet();
        var events = LocalModelManager.Instance.Goods_goods.GetAllBeans().Where(row => row.GoodID >= FirstEvent);
        Assert.Empty(events.Select(row => row.GoodID).Except(brought).Except(drawn));
    }
}
