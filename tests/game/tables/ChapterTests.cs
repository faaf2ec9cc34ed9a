/*
 * Checks the counting rules of the table models against small tables written inside each test, so
 * that rebalancing the game's own figures does not disturb them. A test puts its SmallTables in
 * place, asks the model through Tables, and compares the answer, often joined into one string so
 * that several cases show at once. The using declaration ends the replacement with the test. The
 * last test needs no table, because it builds its row directly.
 */
using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>Chapters, activities and levels: what unlocks when hangs on these counts.</summary>
public sealed class ChapterTests
{
    /// <summary>
    /// Looked up at each use, not kept, so that a test gets the manager that is current after its
    /// small tables are in place.
    /// </summary>
    static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>
    /// Without 104 the count stops at 3, though 105 exists. Nine rows in sequence still give 7, so
    /// a gap is not the only limit. The answer is 1 when 101 is missing or the table is empty.
    /// </summary>
    public static TheoryData<string, int> Chapters =>
        new()
        {
            { "101 102 103 105", 3 },
            { "101 102 103 104 105 106 107 108 109", 7 },
            { "102 103", 1 },
            { "", 1 },
        };

    [Theory, MemberData(nameof(Chapters))]
    public void A_gap_ends_the_chapters(string ids, int expected)
    {
        using var tables = new SmallTables(("Stage_Level_stagechapter", "ID\n" + ids.Replace(' ', '\n')));
        Assert.Equal(expected, Tables.Stage_Level_stagechapter.GetMaxChapter());
    }

    [Fact]
    public void Rooms_are_counted_by_their_place()
    {
        // Both rows of the first chapter are called x, so only their position can tell them apart.
        // Two spaces part the columns, while "a b" is a single cell.
        using var tables = new SmallTables(
            (
                "Stage_Level_chapter1",
                "RoomID  StandardDefence  Attributes  RoomIDs  RoomIDs1\nx  10  HPMax + 1  a b  first\nx  20  HPMax + 2  c"
            ),
            ("Stage_Level_chapter2", "RoomID\ny\nz\nw")
        );
        var (rooms, chapters) = (Tables.Stage_Level_chapter1, Tables.Stage_Level_stagechapter);
        // Levels count from 1: level 1 is the row with 10 and level 2 the row with 20. Levels 0
        // and 3 have no row and give 100.
        Assert.Equal(
            "100 10 20 100",
            string.Join(' ', Enumerable.Range(0, 4).Select(level => rooms.GetStageLevel_Defence(1, level)))
        );
        // RoomIDs1 comes before RoomIDs: room 1 gives "first" at index 0 and "ab" at index 1, its
        // space dropped. Room 2 has no RoomIDs1, so index 0 is already "c".
        Assert.Equal(
            "first ab c",
            string.Join(
                ' ',
                rooms
                    .GetStageLevel_RoomIds(1, 1, 0)
                    .Concat(rooms.GetStageLevel_RoomIds(1, 1, 1))
                    .Concat(rooms.GetStageLevel_RoomIds(1, 2, 0))
            )
        );
        // A running total over chapters of 2 and 3 rooms: 2 after the first, 5 after the second.
        // Chapter 3 adds nothing, and chapters below 1 give 0. In chapter 2, room 3 is the last,
        // and numbers past it count as the last too.
        Assert.Equal([0, 0, 2, 5, 5], new[] { -2, 0, 1, 2, 3 }.Select(chapters.GetAllMaxLevel));
        Assert.Equal([false, true, true], new[] { 2, 3, 4 }.Select(room => chapters.IsMaxLevel(2, room)));
    }

    /// <summary>
    /// Rooms 1 to 10 take A, 11 to 20 B and 21 to 30 C, and room 31 starts again at A. Room 0 also
    /// takes A.
    /// </summary>
    [Fact]
    public void Each_ten_rooms_have_their_style() =>
        Assert.Equal(
            "A A A B C A",
            string.Join(
                ' ',
                new[] { 0, 1, 10, 11, 30, 31 }.Select(room =>
                    Stage_Level_stagechapterModel.GetStyleStringInternal(["A", "B", "C"], room)
                )
            )
        );

    /// <summary>
    /// Both results come from row 101: two drops of 3 from ScrollRate for the soldier, one of 8
    /// from ScrollRateBoss for the boss. The soldier gets nothing from the group after the bar.
    /// </summary>
    [Fact]
    public void Enemies_leave_experience_for_equipment_as_their_chapter_says()
    {
        using var tables = new SmallTables(
            ("Stage_Level_stagechapter", "ID  ScrollRate  ScrollRateBoss\n101  2,5,3,3 | 9,0,1,1  1,1,8,8\n102  x")
        );
        Assert.Equal("3 3", string.Join(' ', Tables.Stage_Level_stagechapter.GetEquipExpDrop(EntityType.Soldier)));
        Assert.Equal("8", string.Join(' ', Tables.Stage_Level_stagechapter.GetEquipExpDrop(EntityType.Boss)));
    }

    [Fact]
    public void Activities_are_grouped_and_their_rooms_end_at_the_first_gap()
    {
        // The rows are out of order on purpose of the check: the groups have to come back sorted
        // by type, with 1001 ahead of 1002. Type 1030 and the challenge rows of type 2102 must
        // stay out of the groups.
        using var tables = new SmallTables(
            (
                "Stage_Level_activity",
                "ID  Type  Difficult  Number  StageLevel\n1101  1020  1  9  Y\n1002  1010  2  2  X\n1001  1010  1  1  X\n2000  1030  1  1  X\n2101  2102  1  1  X\n2102  2102  1  1  X\n2104  2102  1  1  X"
            ),
            ("Stage_Level_activitylevel", "RoomID\nX001\nX002\nX003\nX005")
        );
        Assert.Equal(
            "0:1010:1001,1002:1 1:1020:1101:9",
            string.Join(
                ' ',
                Tables
                    .Stage_Level_activity.GetDifficults()
                    .Select(group => $"{group.index}:{group.type}:{string.Join(',', group.mIds)}:{group.GetCount(0)}")
            )
        );
        // The list ends at the missing 2103, so 2104 is left out. Layers stop likewise: X005 does
        // not count after X003. Activity 1101 has no Y rooms and 5 is no activity, so both give 0.
        Assert.Equal([2101, 2102], Tables.Stage_Level_activity.GetChallengeList().Select(row => row.ID));
        Assert.Equal([3, 0, 0], new[] { 1001, 1101, 5 }.Select(Tables.Stage_Level_activitylevel.GetMaxLayer));
        Assert.Equal(
            ("X007", "X1234"),
            (Stage_Level_activitylevelModel.GetID("X", 7), Stage_Level_activitylevelModel.GetID("X", 1234))
        );
    }

    /// <summary>
    /// Rows, experience held, experience gained and levels expected. In the first case 50 + 300 =
    /// 350 pays 100 and then 200, and the 50 left cannot pay 300, so 2. In the second, 103 pays 100
    /// and the other 3 points bring 3 more levels, so 4.
    /// </summary>
    public static TheoryData<string, int, int, int> Levels =>
        new()
        {
            { "1  100\n2  200\n3  300", 50, 300, 2 },
            { "1  100", 0, 103, 4 }, // beyond the table each point is a level
            { "1  0\n2  200", 0, 50, 1 }, // a row without experience never holds the count up
            { "1  100", 0, int.MaxValue, int.MaxValue - 99 },
        };

    [Theory, MemberData(nameof(Levels))]
    public void Experience_brings_levels(string rows, int have, int more, int expected)
    {
        using var tables = new SmallTables(("Character_Level", "ID  Exp\n" + rows));
        // GetLevelUpCount is given only the gain and takes the starting point from the save, so
        // both values are written before it is asked.
        LocalSave.Instance.mSaveData.userInfo.Level = 1;
        LocalSave.Instance.mSaveData.userInfo.Exp = have;
        Assert.Equal(expected, Tables.Character_Level.GetLevelUpCount(more));
    }

    /// <summary>
    /// Between two rows the rate is interpolated: 9 lies an eighth of the way from 8 to 16, so 0.2
    /// + 0.8 / 8 = 0.3. Past the last row the line goes on, and 30 gives 150%. A score of 0 shows
    /// 0.1% rather than nothing. With no rows the results are 100% for 150 and 0% for -3.
    /// </summary>
    public static TheoryData<string, int, string> Beaten =>
        new()
        {
            { "0  0  0\n1  10  0.5", 0, "0.1%" },
            { "0  0  0\n1  10  0.5", 5, "25%" },
            { "0  0  0\n1  10  0.5", 30, "150%" },
            { "0  0  0\n1  8  0.2\n2  16  1", 9, "30%" },
            { "", 150, "100%" },
            { "", -3, "0%" },
        };

    [Theory, MemberData(nameof(Beaten))]
    public void A_score_beats_a_share_of_players(string rows, int score, string expected)
    {
        using var tables = new SmallTables(("Beat_beat", "ID  Score  Rate\n" + rows));
        Assert.Equal(expected, Tables.Beat_beat.GetBeat(score));
    }

    /// <summary>
    /// The sums are of powers of two: 6 is 2 + 4, wall and entity, and 10 is 2 + 8, wall and
    /// inside. 1 brings entity along with cache. Passing walls makes the layer eNone, and inside
    /// without wall makes it eOnlyOut. 32 turns everything on and -1 nothing.
    /// </summary>
    public static TheoryData<int, string> Weapons =>
        new()
        {
            { 0, "eAll" },
            { 1, "cache entity eAll" },
            { 6, "wall entity eNone" },
            { 8, "inside eOnlyOut" },
            { 10, "wall inside eNone" },
            { 16, "more eAll" },
            { 32, "cache wall entity inside more eNone" },
            { -1, "eAll" },
        };

    [Theory, MemberData(nameof(Weapons))]
    public void A_bullets_flags_are_a_sum(int sum, string expected)
    {
        var row = new Weapon_weapon { SpecialAttribute = sum };
        var flags = new[]
        {
            (row.bCache, "cache "),
            (row.bThroughWall, "wall "),
            (row.bThroughEntity, "entity "),
            (row.bThroughInsideWall, "inside "),
            (row.bMoreHit, "more "),
        };
        // Names are joined in the order of the array, each with its own trailing space, so a row
        // without flags leaves just the layer.
        Assert.Equal(expected, string.Concat(flags.Where(flag => flag.Item1).Select(flag => flag.Item2)) + row.mLayer);
    }
}
