/*
 * Checks the chapters, the rooms of each, the progress boxes and the tables that hold one row per
 * chapter. Look takes the chapter rows first, then the room table of each chapter, then the boxes,
 * and last the ids that must run from 1 to Count. Chapter ids start at 101, while room tables are
 * named by the plain number and the arrays here start at index 0, so the code converts between the
 * three. Layers carries the maps of earlier rooms along to find rooms that could run out, and
 * Boxes carries a room count across chapters.
 */
using System.Text.RegularExpressions;
using TableTool;

namespace Workshop;

/// <summary>Chapters, their rooms, and what there is one of for each chapter.</summary>
public sealed partial class ChapterCheck : TableCheck
{
    /// <summary>
    /// Must stay a constant, since CampCheck uses it inside patterns. The arrays for rooms and
    /// boxes need one entry for each chapter, so raising it means extending both.
    /// </summary>
    internal const int Count = 7;

    // Progress boxes stand at fixed rooms, so a chapter must reach them.
    static readonly int[] rooms = [50, 50, 20, 50, 11, 20, 30];
    /// <summary>
    /// How many boxes belong to each chapter. The sum, 31, is also the last id that Boxes expects,
    /// so a change here asks for other rows in Box_ChapterBox.
    /// </summary>
    static readonly int[] boxes = [5, 5, 4, 5, 5, 4, 3];

    protected override void Look()
    {
        Gapless<Stage_Level_stagechapter>(All<Stage_Level_stagechapter>().Select(r => r.ID), 101, 100 + Count);
        foreach (var row in All<Stage_Level_stagechapter>())
            Chapter(row);
        // Each chapter's rooms have a row type of their own, so they are found by name and cast to
        // ChapterLayer, which they share.
        for (int chapter = 1; chapter <= Count; chapter++)
            Layers(
                chapter,
                [.. Book.All(LocalModelManager.RowTypes["Stage_Level_chapter" + chapter]).Cast<ChapterLayer>()]
            );
        Boxes();
        OneEach<Box_SilverNormalBox>(r => r.ID);
        OneEach<Box_SilverBox>(r => r.ID);
        OneEach<Box_TimeBox>(r => r.ID);
        OneEach<Drop_harvest>(r => r.ID);
        OneEach<Shop_MysticShopShow>(r => r.ID);
        OneEach<StageDrop_StageDrop>(r => r.stageID);
        OneEach<BlackShop_BlackShop>(r => r.UnlockStage);
    }

    void OneEach<T>(Func<T, int> chapter)
        where T : LocalBean => Gapless<T>(All<T>().Select(chapter), 1, Count);

    void Chapter(Stage_Level_stagechapter row)
    {
        // Id 103 is chapter 3.
        int chapter = row.ID - 100;
        Need(row, row.TiledID is >= 1 and <= 12, row.TiledID, "maps lie in the folders 1 to 12");
        // Only chapters of this type need the four numbers. More may follow them, as the pattern
        // leaves its end open.
        if (row.GameType == 1)
            Need(
                row,
                row.GameArgs is [>= 1, >= 1, >= 1, >= 1, ..],
                row.GameArgs,
                "a chapter of waves needs four numbers: waves, seconds between them, boss waves, seconds between them"
            );
        Need(row, row.StyleSequence.Length > 0, row.StyleSequence, "write a style such as 0101 for each ten rooms");
        foreach (var style in row.StyleSequence)
            Need(row, Style().IsMatch(style), row.StyleSequence, "a style is four digits such as 0101");
        // Chapter 1 has none before it. Where the earlier chapter has no rows, the check is
        // skipped, as there is no room count to measure against.
        if (chapter > 1 && LayerCount(chapter - 1) is > 0 and var before)
            Need(
                row,
                row.ArgsOpen >= 1 && row.ArgsOpen <= before,
                row.ArgsOpen,
                $"write a room of chapter {chapter - 1}, which has {before}"
            );
        Row<Drop_FakeDrop>(row, row.EquipDropID, true);
        Need(row, row.GoldRate > 0, row.GoldRate, "it multiplies gold; write more than 0");
        Need(row, row.IntegralRate > 0, row.IntegralRate, "at 0 a run gives no gold; write more than 0");
        Need(
            row,
            row.ExpBase >= 0 && row.ExpAdd >= 0 && row.ExpBase + row.ExpAdd > 0,
            row.ExpAdd,
            "a run must give some experience"
        );
        Wheel(row, row.GoldTurn, false);
        Wheel(row, row.AdTurn, true);
        Need(
            row,
            row.DropAddCond is [var first, var last] && first <= last,
            row.DropAddCond,
            "write two rooms, the lower one first"
        );
        Need(row, row.DropAddProb is >= 0 and <= 100, row.DropAddProb, "it is a chance in percent");
        Scrolls(row, row.ScrollRate);
        Scrolls(row, row.ScrollRateBoss);
    }

    /// <summary>
    /// The compiler fills name with the argument as the caller wrote it, such as row.GoldTurn, so
    /// one method can report for either wheel.
    /// </summary>
    void Wheel(
        Stage_Level_stagechapter row,
        string[] slots,
        bool equipment,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(slots))] string name = ""
    )
    {
        Need(row, slots.Length == 6, slots, "the wheel has six places", name);
        foreach (var slot in slots)
        {
            var parts = slot.Split(',');
            bool item = equipment && parts[0].StartsWith("equip:");
            // Plain slots are done once their shape is checked; only an equip: slot in a wheel
            // that allows equipment goes on to the lookups.
            if (
                !Need(
                    row,
                    parts.Length == 2 && int.TryParse(parts[1], out _) && (item || int.TryParse(parts[0], out _)),
                    slot,
                    $"write a kind and an amount such as 1,500 (1 gold, 2 diamonds{(equipment ? ", or equip: and an id" : "")})",
                    name
                ) || !item
            )
                continue;
            // Skips the six characters of "equip:", so equip:1010 gives 1010. What is no number
            // becomes -1, and that is looked up.
            int id = int.TryParse(parts[0][6..], out int number) ? number : -1;
            Row<Equip_equip>(row, id, false, name);
            Row<Drop_Drop>(row, id, false, name);
        }
    }

    void Scrolls(
        Stage_Level_stagechapter row,
        string[] piles,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(piles))] string name = ""
    )
    {
        int weights = 0;
        foreach (var pile in piles)
            if (Whole(row, pile, ',', 4, name) is [var count, var weight, var min, var max])
            {
                // Piles that fail their shape add nothing, so a list of only broken ones is also
                // reported below for having no weight. "0,60,0,0" and "2,40,1,3" add up to 100.
                weights += weight;
                Need(
                    row,
                    count >= 0 && weight >= 0 && min <= max,
                    pile,
                    "it is count,weight,min,max with min not above max",
                    name
                );
            }
        Need(row, weights > 0, piles, "one pile at least must have a weight; \"0,1,0,0\" gives nothing", name);
    }

    int LayerCount(int chapter) => Book.All(LocalModelManager.RowTypes["Stage_Level_chapter" + chapter]).Count;

    void Layers(int chapter, List<ChapterLayer> layers)
    {
        // An empty or missing table is passed over here, and the code below relies on a last row.
        if (layers.Count == 0)
            return;
        if (layers.Count < rooms[chapter - 1])
            Book.Wrong(
                layers[^1],
                nameof(ChapterLayer.RoomID),
                $"Chapter {chapter} ends here with {layers.Count} rooms; it needs {rooms[chapter - 1]}, since progress boxes stand there."
            );
        // Holds one set of maps for each room already passed, in file order, which Fresh reads as
        // the order of a run.
        var used = new List<HashSet<string>>();
        foreach (var row in layers)
        {
            Need(row, row.StandardDefence > 0, row.StandardDefence, "write more than 0, such as 100");
            Attributes(row, row.Attributes);
            Attributes(row, row.MapAttributes);
            // The space belongs to the prefix, and the value is what follows the last space:
            // "GoldDrop% + 0.5" gives 0.5. The limit of 10 catches a percentage such as 50 written
            // by habit.
            foreach (var text in row.Attributes.Where(t => t.StartsWith("GoldDrop% ")))
                Need(
                    row,
                    float.TryParse(text.Split(' ')[^1], out float share) && share < 10,
                    text,
                    "here it is a fraction: 0.5 is half as much again",
                    nameof(row.Attributes)
                );
            // Ids may be spread over lines in the cell, so line breaks and spaces are taken out
            // before they are compared or matched.
            string[] drawn = [.. row.RoomIDs.Select(id => id.Replace("\n", "").Replace(" ", ""))];
            Maps(row, drawn, ReferenceEquals(row, layers[^1]), nameof(row.RoomIDs));
            Need(row, drawn.Length > 0, row.RoomIDs, "name at least one map");
            Fresh(row, drawn, used, nameof(row.RoomIDs));
            if (row.RoomIDs1.Length > 0)
            {
                Maps(row, row.RoomIDs1, ReferenceEquals(row, layers[^1]), nameof(row.RoomIDs1));
                Fresh(row, row.RoomIDs1, used, nameof(row.RoomIDs1));
            }
            // Added only after both lists were checked, or the room would count its own maps as
            // taken. Both go into one set, since an earlier room counts once however many maps it
            // shares.
            used.Add([.. drawn, .. row.RoomIDs1]);
        }
    }

    void Maps(ChapterLayer row, string[] ids, bool last, string name)
    {
        foreach (var id in ids)
        {
            Need(row, MapId().IsMatch(id), id, "a map's id has letters, digits and \"_\" only", name);
            Need(row, !id.Contains('H'), id, "\"H\" marks maps of the idle mode", name);
            // The length is tested first, so a short id is reported instead of failing at the
            // index.
            if (last)
                Need(
                    row,
                    id.Length > 6 && id[6] == 'B',
                    id,
                    "the last room is the boss's: the seventh letter of its map is B",
                    name
                );
        }
    }

    // A map comes once in a run. Rooms before this one may have taken what they share with it.
    void Fresh(ChapterLayer row, string[] ids, List<HashSet<string>> before, string name)
    {
        int distinct = ids.Distinct().Count();
        // Both counts limit the loss: an earlier room takes one map at most, and only shared maps
        // can go. For maps A and B after three rooms that each share only A, the counts are 3 and
        // 1, so 1 is taken and B is left. After {A,X} and {B,Y} both are 2, and nothing is certain
        // to be left.
        int taken = Math.Min(
            before.Count(room => room.Overlaps(ids)),
            ids.Distinct().Count(id => before.Exists(room => room.Contains(id)))
        );
        // An empty list passes here, since Layers reports it where it matters.
        Need(
            row,
            taken < distinct || distinct == 0,
            distinct,
            $"{taken} rooms before may have used up all maps of this one; name more",
            name
        );
    }

    /// <summary>
    /// Box positions count rooms over all chapters, so from holds the first room of the current
    /// chapter in that count. chapter starts at 0 and is the index into boxes; the room tables are
    /// asked for with one more.
    /// </summary>
    void Boxes()
    {
        Gapless<Box_ChapterBox>(All<Box_ChapterBox>().Select(r => r.ID), 1, boxes.Sum());
        int last = 0;
        int chapter = 0;
        int inChapter = 0;
        int from = 1;
        foreach (var row in All<Box_ChapterBox>().OrderBy(r => r.ID))
        {
            Need(
                row,
                row.Chapter > last,
                row.Chapter,
                $"each box comes later than the one before, which stands at {last}"
            );
            last = row.Chapter;
            // With 50 rooms in chapter 1, its boxes must lie in 1 to 50 and those of chapter 2
            // start at 51. The test against Count comes first, because no room table is asked for
            // past the last chapter.
            if (chapter < Count && LayerCount(chapter + 1) is > 0 and var count)
                Need(
                    row,
                    row.Chapter >= from && row.Chapter < from + count,
                    row.Chapter,
                    $"box {row.ID} belongs to chapter {chapter + 1}: rooms {from} to {from + count - 1}, counted over all chapters"
                );
            // After a chapter's last box, the increment turns the index into the number of the
            // chapter just finished, whose rooms are added to from. The same value is then the
            // index of the next one.
            if (chapter < Count && ++inChapter == boxes[chapter])
            {
                from += LayerCount(++chapter);
                inChapter = 0;
            }
            foreach (var text in row.Reward)
                Box(row, text, nameof(row.Reward));
            foreach (var text in row.RewardHard)
                Box(row, text, nameof(row.RewardHard));
            Need(row, row.Reward.Length > 0, row.Reward, "write what the box gives, such as 1,1,500");
            Need(row, row.RewardHard.Length > 0, row.RewardHard, "write what the box gives on the harder difficulty");
        }
    }

    void Box(Box_ChapterBox row, string text, string name)
    {
        Reward(row, text, ',', [1], name);
        Need(
            row,
            text.Split(',') is [_, "1" or "2" or "3", _],
            text,
            "only gold 1, diamonds 2 and keys 3 have an icon there",
            name
        );
    }

    [GeneratedRegex("^[0-9]{4}$")]
    private static partial Regex Style();

    [GeneratedRegex("^[A-Za-z0-9_]+$")]
    private static partial Regex MapId();
}
