/*
 * Builds the weighted lists from which finds, chests and idle hours are drawn, and the rows that
 * point to them. Draw makes a list under an id; spoils, shop boxes and talent cards then name that
 * id in rows of their own, so the same id formula stands in two places and both must change
 * together. Worn, Each and Thing turn shares of a whole into entries with integer weights, so the
 * parts of one list are meant to add up to 1. Odds, prices and counts come from economy.txt, and
 * gold from the design's curves.
 */
using Engine.Assets;
using TableTool;

namespace Workshop.Derive;

/// <summary>
/// Everything that is drawn by lot: what bosses leave, what chests and idle hours hold. From economy.txt.
/// </summary>
public sealed class Chests : Derivation
{
    /// <summary>
    /// Written into Prob once for each list that a row fills: one in Draw, three after AddTwoCoins.
    /// </summary>
    const int Slot = 10000;
    const int Talents = 1001;
    /// <summary>
    /// A type, the first field of an entry. Biscuit and PouchWithGem are ids instead, and go with
    /// type 9.
    /// </summary>
    const int Card = 5;
    const int Biscuit = 1;
    const int PouchWithGem = 9;

    /// <summary>What a coin beside a find is worth, as a share of the gold of a whole run.</summary>
    const double CoinShare = .003;

    /// <summary>Banners, what raises the treasures, and the one gift that idle hours don't bring.</summary>
    static readonly int[] camp = [2, 3, 4, 5, 6, 7, 14];

    /// <summary>
    /// Kept for the names that occur on many lines, gems and talents; single lines are looked up
    /// with Design.One where they are needed.
    /// </summary>
    readonly List<Entry> entries = Design.Read("economy.txt");
    readonly List<Equipment.Family> families = Equipment.Families();

    public override IEnumerable<LocalBean> Rows(Design design) =>
        [
            .. design.Chapters.SelectMany(c => Spoils(c.Number, design.At("gold", c.Number))),
            .. design.Chapters.SelectMany(c => Shop(c.Number)),
            .. Home(design),
            .. Singles(),
            .. TalentCards(),
            .. Gold(),
            .. design.Chapters.SelectMany(c => Boxes(c.Number)),
            .. design.Chapters.Select(c => Harvest(design, c.Number)),
            .. ProgressBoxes(design),
            .. design.Chapters.Select(Preview),
        ];

    // ---- draws

    static Drop_Drop Draw(int id, string notes, IEnumerable<string> things) =>
        new()
        {
            DropID = id,
            Notes = notes,
            DropType = 1,
            Prob = [$"{Slot}"],
            Rand1 = [.. things],
        };

    /// <summary>Pieces to wear: a place first, each as likely as the others, then one of its families.</summary>
    IEnumerable<string> Worn(string where, int chapter, double share)
    {
        // Percent are divided by 100, by the six places to wear something, and by the families
        // that share the place. With a share of 1, odds of 60 and three families for a place, each
        // piece gets 1/30, a weight of 3333. The 6 must match the number of places, or the pieces
        // no longer add up to the share.
        double[] odds = Odds(where, chapter);
        for (int quality = 1; quality <= odds.Length; quality++)
            foreach (var family in families)
                if (odds[quality - 1] > 0)
                    yield return Thing(
                        3,
                        family.Piece(quality),
                        1,
                        share * odds[quality - 1] / 100 / 6 / families.Count(f => f.Position == family.Position)
                    );
    }

    /// <summary>In percent, from quality 1 up to the best that there is.</summary>
    double[] Odds(string where, int chapter)
    {
        // The words are the name, the source, the chapter and then the list, so the odds are word
        // 3. The list's length decides the best quality, for Worn as well as for Preview.
        var line = Design.One("economy.txt", "odds", where, $"{chapter}");
        return [.. line.Words[3].Split(',').Select(double.Parse)];
    }

    /// <summary>
    /// Splits the share evenly: .6 over the seven things of the camp gives each a weight of 8571. A
    /// longer list makes each one rarer, but not the group as a whole.
    /// </summary>
    static IEnumerable<string> Each(int type, int[] ids, int from, int to, double share) =>
        ids.Select(id => $"{type},{id},{from},{to},{Weight(share / ids.Length)}");

    static string Thing(int type, int id, int count, double share) => $"{type},{id},{count},{count},{Weight(share)}";

    /// <summary>
    /// A weight is at least 1, so a share of zero would still be drawn now and then. That is why
    /// Worn leaves out qualities with no odds before it gets here.
    /// </summary>
    static int Weight(double share) => Math.Max(1, (int)Math.Round(share * 100_000));

    /// <summary>
    /// The hundreds are the kind of gem and the last digits its stage: kind 2 at stage 3 is 7203.
    /// </summary>
    IEnumerable<int> Gems(int stage) =>
        entries.Where(e => e.Name == "gem").Select(e => 7000 + e.WholeWord(1) * 100 + stage);

    // ---- what bosses and lucky monsters leave: a step for each draw, round and round

    IEnumerable<LocalBean> Spoils(int chapter, double runGold)
    {
        var spoils = Design.One("economy.txt", "spoils");
        // ChapterRules starts the chapter at this same id, as EquipDropID. The steps take the ids
        // after it, so a chapter has room for 99 before the next one's begin.
        int first = chapter * 100 + 1;
        (string Notes, int Draws, IEnumerable<string> Things)[] steps =
        [
            ("worn", spoils.Whole("worn"), Worn("room", chapter, 1)),
            ("biscuits", spoils.Whole("biscuits"), Each(9, [Biscuit], 1, 1 + chapter / 3, 1)),
            ("gems", spoils.Whole("gems"), Each(9, [PouchWithGem], 1, 3 + chapter, 1)),
            ("for the camp", spoils.Whole("camp"), Each(9, camp, 1, 2, 1)),
        ];
        // One of each in turn, so that no run of luck is all biscuits.
        for (int i = 0; i < steps.Length; i++)
        {
            // The remainder closes the ring: chapter 2 goes from 201 to 202, 203, 204 and back to
            // 201. RandNum, from the spoils line, is the number of draws that a step has.
            yield return new Drop_FakeDrop
            {
                ID = first + i,
                DropID = 60000 + first + i,
                RandNum = steps[i].Draws,
                JumpDrop = first + (i + 1) % steps.Length,
            };
            var find = Draw(60000 + first + i, $"chapter {chapter}: {steps[i].Notes}", steps[i].Things);
            // Must come after Draw, which leaves a single entry in Prob; this replaces it with
            // three.
            AddTwoCoins(find, runGold * CoinShare);
            yield return find;
        }
    }

    /// <summary>
    /// The find itself stays in the first list, and the coins go into the second and third, so they
    /// don't lower its odds. A run of 2000 gold makes a coin worth 6, which spreads from 4 to 8:
    /// rounding down below and up above keeps the range from closing on small sums.
    /// </summary>
    static void AddTwoCoins(Drop_Drop find, double worth)
    {
        string coin = $"1,{Drop_DropModel.RunGold},{Math.Floor(worth * .7)},{Math.Ceiling(worth * 1.3)},1";
        find.Prob = [$"{Slot}", $"{Slot}", $"{Slot}"];
        find.Rand2 = [coin];
        find.Rand3 = [coin];
    }

    /// <summary>
    /// One step that jumps to itself, so every draw comes from the same list. The weight is 4 less
    /// the quality: 3 for quality 1, 1 for quality 3. A quality of 4 would get 0, since Weight and
    /// its lower bound aren't used here.
    /// </summary>
    IEnumerable<LocalBean> TalentCards() =>
        [
            new Drop_FakeDrop
            {
                ID = Talents,
                DropID = Talents,
                RandNum = 1,
                JumpDrop = Talents,
            },
            Draw(
                Talents,
                "talents",
                entries.Where(e => e.Name == "talent").Select(e => $"{Card},{e.Words[1]},1,1,{4 - e.Whole("quality")}")
            ),
        ];

    /// <summary>
    /// In each row the second numbers of the two entries add up to 100, so changing one means
    /// changing the other.
    /// </summary>
    static IEnumerable<Drop_Gold> Gold() =>
        [
            new() { ID = 1, GoldDropLevel = ["1,70,3,6", "2,30,3,6"] },
            new() { ID = 2, GoldDropLevel = ["6,60,8,14", "8,40,8,14"] },
            new() { ID = 3, GoldDropLevel = ["12,60,15,25", "15,40,15,25"] },
        ];

    // ---- chests of the shop

    IEnumerable<LocalBean> Shop(int chapter)
    {
        // Boxes names these ids in SingleDrop and TenDrop, and 50300 in DropId.
        foreach (var (kind, id) in new[] { ("normal", 50100 + chapter), ("large", 50200 + chapter) })
        {
            var chest = Design.One("economy.txt", "chest");
            // The file gives gems and camp goods in tenths: 2 and 1 become .2 and .1 and leave .7
            // for pieces to wear. Together they must stay below 10, or nothing is left for those.
            double part = .1;
            double gems = chest.Number("gems") * part;
            double things = chest.Number("camp") * part;
            // The large chest differs in three ways: its own line of odds, gems of stage 3 instead
            // of 2, and 6 to 10 camp goods instead of 2 to 4.
            bool large = kind == "large";
            yield return Draw(
                id,
                $"{kind} chest, chapter {chapter}",
                [
                    .. Worn(kind, chapter, 1 - gems - things),
                    .. Each(7, [.. Gems(large ? 3 : 2)], 1, 1, gems),
                    .. Each(9, camp, large ? 6 : 2, large ? 10 : 4, things),
                ]
            );
        }
        // Shares the odds of what is found at home, so a change to the "found" lines moves both.
        yield return Draw(50300 + chapter, $"timed chest, chapter {chapter}", Worn("found", chapter, 1));
    }

    IEnumerable<LocalBean> Boxes(int chapter)
    {
        var chest = Design.One("economy.txt", "chest");
        // The first price is the one that counts for ten: Price2 is that price times "ten", while
        // Price1 takes the whole list.
        int[] normal = Design.Whole(chest, "normal");
        int large = chest.Whole("large");
        int ten = chest.Whole("ten");
        // One draw and ten draws use the same list, so buying ten changes the price but not the
        // odds.
        yield return new Box_SilverNormalBox
        {
            ID = chapter,
            Price1 = normal,
            Price2 = [normal[0] * ten],
            Time = 1440,
            SingleDrop = 50100 + chapter,
            TenDrop = 50100 + chapter,
            NeedLevel = "empty",
        };
        yield return new Box_SilverBox
        {
            ID = chapter,
            Price1 = [large],
            Price10 = large * ten,
            Time = 4320,
            SingleDrop = 50200 + chapter,
            TenDrop = 50200 + chapter,
            NeedLevel = "empty",
        };
        yield return new Box_TimeBox
        {
            ID = chapter,
            Time = 240,
            DropId = 50300 + chapter,
        };
    }

    // ---- idle hours

    IEnumerable<Drop_Drop> Home(Design design)
    {
        // Chapter 1 gets 4000101, chapter 2 gets 4000201. The two lists below take 4000102 and
        // 4000103, which this step of a hundred leaves free.
        foreach (var chapter in design.Chapters)
            yield return Draw(
                4000001 + chapter.Number * 100,
                $"found at home, chapter {chapter.Number}",
                Worn("found", chapter.Number, 1)
            );
        // Three tenths of the weight go to pieces and the rest to biscuits. The odds are those of
        // chapter 1, whatever chapter the player has reached.
        yield return Draw(
            4000102,
            "an hour in a minute: three draws",
            [.. Worn("found", 1, .3), .. Each(9, [Biscuit], 1, 1, .7)]
        );
        yield return Draw(
            4000103,
            "an hour in a minute: two draws",
            [.. Worn("found", 2, .4), .. Each(9, camp, 1, 1, .6)]
        );
        // One list for each stage, 30001 to 30003, in which all kinds of gem are equally likely.
        for (int stage = 1; stage <= 3; stage++)
            yield return Draw(30000 + stage, $"a gem of stage {stage}", Each(7, [.. Gems(stage)], 1, 1, 1));
    }

    /// <summary>
    /// Biscuits weigh as much as all camp goods together, 7 against seven times 1, so they are half
    /// of what comes. Taking the length of the list keeps it so when the list changes.
    /// </summary>
    static Drop_harvest Harvest(Design design, int chapter) =>
        new()
        {
            ID = chapter,
            GoldDrop = (int)Math.Round(design.At("idle", chapter)),
            EquipExp = 40 + 10 * chapter,
            EquipIdAndWeight = [$"{Biscuit}_{camp.Length}", .. camp.Select(id => $"{id}_1")],
        };

    // ---- what is sold by the piece: its id is its own draw

    IEnumerable<Drop_Drop> Singles() =>
        [
            .. Exchange.Equipment(families).Select(id => Draw(id, "by the piece", [$"3,{id},1,1,1"])),
            .. Exchange.Gems.Select(id => Draw(id, "by the piece", [$"7,{id},1,1,1"])),
        ];

    // ---- boxes along the way, and the preview on a chapter's page

    static IEnumerable<Box_ChapterBox> ProgressBoxes(Design design)
    {
        // The rooms with a box, one line for each chapter and found by its number, so a chapter
        // beyond the seventh needs a line here or the lookup throws.
        int[][] places =
        [
            [10, 20, 30, 40, 50],
            [10, 20, 30, 40, 50],
            [5, 10, 15, 20],
            [10, 20, 30, 40, 50],
            [2, 4, 7, 9, 11],
            [5, 10, 15, 20],
            [10, 20, 30],
        ];
        // Runs on through all chapters, so a place added to an early chapter shifts the ids of all
        // boxes after it.
        int id = 0;
        // The rooms of all chapters before this one. The Chapter column counts through the whole
        // game: after a first chapter of 50 rooms, the second one's box in room 10 stands at 60.
        int before = 0;
        foreach (var chapter in design.Chapters)
        {
            foreach (int room in places[chapter.Number - 1])
            {
                id++;
                // From half a run's gold up to one and a half in the last room; room 10 of 50
                // gives .7. Without the cast the division would be between integers and give 0
                // before the last room.
                double gold = design.At("gold", chapter.Number) * (.5 + (double)room / chapter.Rooms);
                // Rises with every second chapter, and the last room adds 25: chapter 4 gives 20
                // along the way and 45 at its end. The hard reward doubles it.
                int diamonds = 10 + 5 * (chapter.Number / 2) + (room == chapter.Rooms ? 25 : 0);
                yield return new()
                {
                    ID = id,
                    Chapter = before + room,
                    Reward = [$"1,1,{Tidy(gold)}", $"1,2,{diamonds}"],
                    RewardHard = [$"1,1,{Tidy(gold * 2)}", $"1,2,{diamonds * 2}", "1,3,5"],
                };
            }
            // Only after the chapter's own boxes are placed, since they count from the rooms
            // before it.
            before += chapter.Rooms;
        }
    }

    StageDrop_StageDrop Preview(Design.Chapter chapter)
    {
        // The best quality that the chapter's rooms can leave, so the preview promises nothing
        // that Worn would not put into the spoils.
        int best = Odds("room", chapter.Number).Length;
        // Takes every sixth family, starting one earlier with each chapter, and four at most:
        // chapter 1 shows the families at 5, 11, 17 and 23.
        string Icons(int quality) =>
            string.Join(
                ',',
                families.Where((f, i) => (i + chapter.Number) % 6 == 0).Take(4).Select(f => f.Icon(quality))
            );
        // Repeats a value as often as there are icons, so that the lists stay equally long and can
        // be read side by side.
        string Same(int value) => string.Join(',', Enumerable.Repeat(value, Icons(best).Split(',').Length));
        return new()
        {
            id = chapter.Number,
            stageID = chapter.Number,
            equipStar = Same(0),
            icon_name = Icons(best),
            bg_name = Same(best),
            iconHard_name = Icons(best),
            bgHard_name = Same(best),
        };
    }
}
