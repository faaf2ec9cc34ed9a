/*
 * Derives what belongs to a chapter rather than to one of its rooms: a row of rules and four
 * achievements for each chapter, then one table that compares players over all chapters. Nearly
 * every prize is a share or a multiple of the gold that the design sets for a run of the chapter,
 * so changing that curve moves wheels and achievements together. Activities calls Rows again and
 * builds a playable run from each achievement, reading its condition's type and arguments by
 * position.
 */
using TableTool;
using static Workshop.Derive.Design;

namespace Workshop.Derive;

/// <summary>What a chapter as a whole gives: gold, experience, equipment, its wheels, its achievements.</summary>
public sealed class ChapterRules : Derivation
{
    /// <summary>Levels cost gold only, so their materials never drop.</summary>
    const string NoScrolls = "0,1,0,0";

    public override IEnumerable<LocalBean> Rows(Design design) =>
        [
            .. design.Chapters.Select(c => Rules(design, c)),
            .. design.Chapters.SelectMany(c => Achievements(design, c)),
            .. Beaten(design),
        ];

    /// <summary>
    /// The previous chapter's rooms are found by index, so the design's chapters must be in order
    /// and without gaps. EquipDropID is the first step of the ring that Chests.Spoils lays for the
    /// chapter. IntegralRate is the run's gold for each point of its experience. ExpAdd is scaled
    /// by 50 / Rooms, so all rooms together add the same in a short chapter: with 20 rooms each
    /// adds 2.5 times as much as with 50.
    /// </summary>
    static Stage_Level_stagechapter Rules(Design design, Chapter chapter)
    {
        int number = chapter.Number;
        double gold = design.At("gold", number);
        return new()
        {
            ID = 100 + number,
            Notes = chapter.Place,
            TiledID = number,
            GameType = chapter.Waves.Length > 0 ? 1 : 0,
            GameArgs = chapter.Waves,
            StyleSequence = [$"0{number}01"],
            ArgsOpen = number == 1 ? 0 : design.Chapters[number - 2].Rooms,
            GoldRate = (float)Math.Round(design.Growth("gold", number), 1),
            EquipDropID = number * 100 + 1,
            EquipProb = FindChance(design, chapter),
            IntegralRate = (float)Math.Round(gold / Chapters.RunExperience(design, chapter), 2),
            ExpBase = Tidy(design.Setting("account", "run") * Later(number)),
            ExpAdd = (int)Math.Round(design.Setting("account", "room") * Later(number) * 50 / chapter.Rooms),
            GoldTurn =
            [
                $"1,{Tidy(gold * .04)}",
                "1,0",
                $"1,{Tidy(gold * .08)}",
                "2,5",
                $"1,{Tidy(gold * .16)}",
                "2,15",
            ],
            DropAddCond = [Math.Max(2, chapter.Rooms / 4), chapter.Rooms * 3 / 4],
            DropAddProb = 20,
            AdTurn = [$"1,{Tidy(gold * .3)}", "2,10", $"1,{Tidy(gold * .15)}", $"1,{Tidy(gold * .6)}", "2,20", "2,5"],
            ScrollRate = [NoScrolls],
            ScrollRateBoss = [NoScrolls],
        };
    }

    /// <summary>The chance that a common monster adds, so that those of a run leave as many finds as a chapter promises.</summary>
    public static int FindChance(Design design, Chapter chapter) =>
        FindChance(chapter.Ordinary * chapter.Crowd / chapter.Finds);

    /// <summary>The chance grows with every kill and starts anew with a find: this much a kill makes a find every so many kills.</summary>
    public static int FindChance(double kills) => (int)Math.Round(Math.PI / 2 / (kills * kills) * 1_000_000);

    /// <summary>
    /// Grows by a fixed step, not by a factor: 1 in the first chapter, 1.35 in the second, 3.1 in
    /// the seventh.
    /// </summary>
    static double Later(int chapter) => 1 + .35 * (chapter - 1);

    static IEnumerable<Achieve_Achieve> Achievements(Design design, Chapter chapter)
    {
        // Each chapter has ten ids: 2011 to 2014 for the first. Activities uses them as ids of
        // runs too, where its challenges begin at 2101, so this scheme holds only for chapter
        // numbers below 10.
        int first = 2000 + chapter.Number * 10;
        // Rounded down, 25 of 50 rooms. Activities reads it back from the second argument as the
        // length of the run.
        int half = chapter.Rooms / 2;
        int last = chapter.Lords[^1];
        // Diamonds are a fixed count, but gold is measured in runs of this chapter, so it keeps
        // its worth in later ones.
        string[] Gives(int diamonds, double runs) =>
            [$"2:{diamonds}", $"1:{Tidy(design.At("gold", chapter.Number) * runs)}"];
        yield return new()
        {
            ID = first + 1,
            Index = 1,
            Stage = chapter.Number,
            CondType = 1001,
            CondTypeArgs = ["1", $"{half}", $"{chapter.GoalHits}"],
            Rewards = Gives(20, 2),
        };
        // The goal is in minutes and the argument in seconds: 8 minutes become 480, which
        // Activities turns into the clock 101:480.
        yield return new()
        {
            ID = first + 2,
            Index = 2,
            Stage = chapter.Number,
            CondType = 1002,
            CondTypeArgs = ["1", $"{chapter.GoalMinutes * 60}"],
            Rewards = Gives(30, 3),
        };
        yield return new()
        {
            ID = first + 3,
            Index = 3,
            Stage = chapter.Number,
            GlobalType = 1,
            CondType = 1005,
            CondTypeArgs = ["1", $"{last}"],
            Rewards = Gives(30, 3),
        };
        // Has one argument only, so code that reads the second must check the type first, as
        // Activities does.
        yield return new()
        {
            ID = first + 4,
            Index = 4,
            Stage = chapter.Number,
            GlobalType = 1,
            CondType = 1003,
            CondTypeArgs = [$"{500 * chapter.Number}"],
            Rewards = Gives(20, 2),
        };
    }

    // Which share of all players got less far than this room: three in five stop in the first chapter.
    static IEnumerable<Beat_beat> Beaten(Design design)
    {
        // Scores count rooms through all chapters in a row, not within one.
        int rooms = design.Chapters.Sum(c => c.Rooms);
        int steps = 24;
        for (int i = 0; i <= steps; i++)
        {
            // The power sets the steps close together at the start: step 12 of 24 lies at .287 of
            // all rooms, not at half. Max keeps a score from falling below its step's number where
            // the curve is flat. The rate there is .667; the last step is set to 1, since the
            // formula would end at .995.
            double part = Math.Pow((double)i / steps, 1.8);
            yield return new()
            {
                ID = i,
                Score = Math.Max(i, (int)Math.Ceiling(part * rooms)),
                Rate = i == steps ? 1 : (float)Math.Round(Math.Pow(part, .32) * .995, 3),
            };
        }
    }
}
