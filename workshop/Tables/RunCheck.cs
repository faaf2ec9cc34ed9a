/*
 * Checks the activity modes with their rooms, the objects, foods and room shapes, the water
 * pictures, and the lists of things to load ahead. Look walks through the tables and gives the
 * larger topics to Activity, Goods and Water. Activity follows the rooms of one mode by ids built
 * in Layer and has Args judge each room by the mode's number. Findings are only reported, so one
 * bad row does not keep the next from being checked.
 */
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Runs besides the chapters, and what lies in rooms.</summary>
public sealed class RunCheck : TableCheck
{
    // Modes that play in a room of their own before the first numbered one.
    static readonly int[] withHall = [1020, 2102, 2103, 2105, 3101];

    protected override void Look()
    {
        Fixed<Stage_Level_activity>(12103, 12105, 13101, 3001, 3002);
        foreach (var row in All<Stage_Level_activity>())
            Activity(row);
        // Rows with an ID below 2000 may not share both Type and Difficult. The first of a group
        // is taken as right, so of three equal rows the second and third are reported, each naming
        // the first.
        foreach (
            var group in All<Stage_Level_activity>()
                .Where(row => row.ID < 2000)
                .GroupBy(row => (row.Type, row.Difficult))
        )
        foreach (var row in group.Skip(1))
            Need(row, false, row.Difficult, $"{group.First().ID} has it too; difficulties of one type differ");
        foreach (var row in All<Stage_Level_activitylevel>())
        {
            Attributes(row, row.Attributes);
            Attributes(row, row.MapAttributes);
            Need(row, row.StandardDefence > 0, row.StandardDefence, "write more than 0, such as 100");
            Need(row, row.RoomIDs.Length > 0, row.RoomIDs, "name at least one map");
        }
        Goods();
        Water();
        foreach (var row in All<Preload_load>())
        {
            Ahead<Weapon_weapon>(row, row.PlayerBulletsPath);
            Ahead<Weapon_weapon>(row, row.BulletsPath);
            Ahead<Goods_food>(row, row.GoodsPath);
            Rows<Sound_sound>(row, row.SoundPath);
        }
    }

    void Activity(Stage_Level_activity row)
    {
        Need(row, Enum.IsDefined((GameMode)row.Type), row.Type, "this is no game mode");
        Need(row, row.Args.Length > 0, row.Args, "write the mode's task, such as 101:60");
        Need(
            row,
            row.StyleSequence.Length > 0 && row.StyleSequence.All(style => style.Length >= 4),
            row.StyleSequence,
            "write a style such as 0101 for each ten rooms"
        );
        // Without the table of rooms, each lookup below would fail and blame the activity, so the
        // method ends here.
        if (!Book.Has<Stage_Level_activitylevel>())
            return;
        if (withHall.Contains(row.Type))
            Need(
                row,
                Layer(row, 0) != null,
                row.StageLevel,
                $"this mode begins in room {row.StageLevel}000: add it to Stage_Level_activitylevel"
            );
        Need(
            row,
            Layer(row, 1) != null,
            row.StageLevel,
            $"its first room {row.StageLevel}001 is missing in Stage_Level_activitylevel"
        );
        // Walks up from room 1 and stops at the first id without a row, so rooms behind a gap are
        // not reached. Room 0 is not part of the walk.
        for (int layer = 1; Layer(row, layer) is { } room; layer++)
            Args(row.Type, room);
    }

    /// <summary>
    /// The id is the StageLevel followed by the layer in three digits: 12 and layer 1 give "12001".
    /// It is null if there is no such row, which ends the walk in Activity.
    /// </summary>
    Stage_Level_activitylevel? Layer(Stage_Level_activity row, int layer) =>
        Find<Stage_Level_activitylevel>($"{row.StageLevel}{layer:D3}");

    /// <summary>
    /// What Args means depends on the mode that uses the room, which the row itself does not tell;
    /// hence the mode comes in from Activity. Modes not named here have no rule.
    /// </summary>
    void Args(int mode, Stage_Level_activitylevel row)
    {
        // All is true for an empty list, so each branch has to test the length as well.
        bool numbers = row.Args.All(arg => float.TryParse(arg, out _));
        if (mode == 1010)
            Need(row, numbers && row.Args.Length == 2, row.Args, "write two numbers: waves, and seconds between them");
        else if (mode == 1020)
        {
            if (
                Need(
                    row,
                    numbers && row.Args.Length == 2,
                    row.Args,
                    "write two drop ids: the small prize and the large one"
                )
            )
                foreach (var drop in row.Args)
                    Row<Drop_Drop>(row, int.Parse(drop), false, nameof(row.Args));
        }
        else if (mode is 2102 or 3101)
            Need(row, numbers && row.Args.Length >= 1, row.Args, "write the seconds until this wave");
        else if (mode is 2103 or 2105)
            Need(
                row,
                numbers && row.Args.Length >= 2,
                row.Args,
                "write two numbers: seconds between waves, and the waves"
            );
    }

    void Goods()
    {
        foreach (var row in All<Goods_goods>())
        {
            Attributes(row, row.Args);
            Need(
                row,
                row.SizeX >= 1 && row.SizeY >= 1,
                row.SizeX,
                "an object covers one cell at least: SizeX and SizeY are 1 or more"
            );
            // The bound leaves out 9000 itself; the first figure of an event is 9001.
            if (row.GoodID > 9000)
                Need(
                    row,
                    row.GoodsType >= 900,
                    row.GoodsType,
                    "figures of events must not block the way: write 900 or more"
                );
        }
        foreach (var row in All<Goods_food>())
        {
            Attributes(row, row.Values);
            Row<Sound_sound>(row, row.GetSound, true);
        }
        Fixed<Goods_goods>(1001, 1006, 1007, 1008, 1009, 2011, 2012, 2013, 2014, 9001, 9004, 9008, 9013, 9030);
        Fixed<Goods_food>(1001, 2001, 2002, 2003, 2004, 3001, 3002, 1000001);
        Fixed<Room_room>(1, 2, 3);
        foreach (var row in All<Room_room>())
        {
            Need(row, row.GoodsOffset.Length == 2, row.GoodsOffset, "write x and z of the first cell");
            Need(
                row,
                row.CameraRound is [var x, var x2, var y, var y2] && x <= x2 && y <= y2,
                row.CameraRound,
                "write lowest x, highest x, lowest y, highest y"
            );
        }
    }

    // "_" is either; every neighbourhood of a water cell must find a picture.
    void Water()
    {
        // Without this table every neighbourhood would seem to lack a picture.
        if (!Book.Has<Goods_water>())
            return;
        foreach (var row in All<Goods_water>())
        {
            Need(
                row,
                row.CheckID.Length == 9 && row.CheckID.All(cell => cell is '0' or '1' or '_'),
                row.CheckID,
                "write nine of 0, 1 and _: the rows above, own and below"
            );
            Need(row, row.WaterID.Length > 0, row.WaterID, "write the numbers of its pictures");
        }
        // Patterns of a wrong length were reported above and must stay out: Zip stops at the
        // shorter side, so a short pattern would match on its first cells alone.
        var patterns = All<Goods_water>().Select(row => row.CheckID).Where(id => id.Length == 9).ToList();
        // Nine cells, each water or not, make 2 to the power of 9 = 512 neighbourhoods. Bit i of
        // the number becomes cell i, so 16 gives 000010000, a single water cell in the middle.
        for (int around = 0; around < 512; around++)
        {
            var cells = string.Concat(Enumerable.Range(0, 9).Select(i => (around >> i & 1) == 1 ? '1' : '0'));
            // Cell 4 is the middle one; if it is no water it needs no picture. Otherwise one
            // pattern must agree in all nine cells, where "_" agrees with both.
            if (
                cells[4] != '1'
                || patterns.Exists(pattern =>
                    pattern.Zip(cells).All(pair => pair.First == '_' || pair.First == pair.Second)
                )
            )
                continue;
            Book.Wrong<Goods_water>(
                $"Water among {cells} has no picture; add a pattern for it, or ____1____ as the last row for all others."
            );
            // The first gap ends the search, so a missing pattern gives one message and not up to
            // 256.
            return;
        }
    }

    /// <summary>
    /// Each entry is a pair of whole numbers, of which only the first is an id in the table T. By
    /// default name is the caller's expression, and it is passed on so that a finding names the
    /// column and not the loop variable.
    /// </summary>
    void Ahead<T>(
        Preload_load row,
        string[] things,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(things))] string name = ""
    )
        where T : LocalBean
    {
        foreach (var thing in things)
            if (Whole(row, thing, ',', 2, name) is [var id, _])
                Row<T>(row, id, false, name);
    }
}
