using TableTool;
using static Workshop.Derive.Design;

namespace Workshop.Derive;

/// <summary>The rooms of each chapter: who waits there grows with the hero who comes.</summary>
public sealed class Chapters : Derivation
{
    static readonly Func<ChapterLayer>[] Make =
    [
        () => new Stage_Level_chapter1(),
        () => new Stage_Level_chapter2(),
        () => new Stage_Level_chapter3(),
        () => new Stage_Level_chapter4(),
        () => new Stage_Level_chapter5(),
        () => new Stage_Level_chapter6(),
        () => new Stage_Level_chapter7(),
        () => new Stage_Level_chapter8(),
        () => new Stage_Level_chapter9(),
        () => new Stage_Level_chapter10(),
        () => new Stage_Level_chapter11(),
        () => new Stage_Level_chapter12(),
        () => new Stage_Level_chapter13(),
    ];

    public override IEnumerable<LocalBean> Rows(Design design)
    {
        foreach (var chapter in design.Chapters)
            for (int room = 1; room <= chapter.Rooms; room++)
                yield return Room(design, chapter, room);
        // The tables know thirteen chapters, the game seven.
        foreach (var later in Make.Skip(design.Chapters.Count))
        {
            var row = later();
            row.RoomID = "1";
            row.StandardDefence = 100;
            row.RoomIDs = ["Level_B1_50"];
            yield return row;
        }
    }

    static ChapterLayer Room(Design design, Chapter chapter, int room)
    {
        var row = Make[chapter.Number - 1]();
        row.RoomID = $"{room}";
        row.Notes =
            chapter.Bosses.Contains(room) ? "boss"
            : chapter.Events.Contains(room) ? "event"
            : "";
        row.StandardDefence = (long)Math.Round(design.At("defence", chapter.Number + chapter.Progress(room)));
        row.RoomIDs = Maps(chapter, room);
        // The first rooms of all are always the same gentle ones until they have been seen.
        if (chapter.Number == 1 && room <= 4)
            row.RoomIDs1 = [$"Level_M1_0_{room:00}"];
        row.Attributes = [.. Strength(design, chapter, room), .. Treasure(chapter, room)];
        row.MapAttributes = Terrain(design, chapter.Number);
        return row;
    }

    /// <summary>The later a boss, the more gold lies beside its finds: the chapter's last one leaves twice as much.</summary>
    static string[] Treasure(Chapter chapter, int room) =>
        chapter.Bosses.Contains(room) ? [FormattableString.Invariant($"GoldDrop% + {chapter.Progress(room):0.0}")] : [];

    static string[] Terrain(Design design, int chapter)
    {
        int traps = (int)design.List("terrain", "traps")[chapter - 1];
        int hearts = (int)design.List("terrain", "hearts")[chapter - 1];
        var texts = new List<string>();
        if (traps > 0)
            texts.Add(Plus("TrapHit%", traps));
        if (hearts > 0)
            texts.Add(Plus("HPAdd%", hearts));
        return [.. texts];
    }

    static string[] Strength(Design design, Chapter chapter, int room)
    {
        double progress = chapter.Progress(room);
        double Times(string curve) =>
            design.Growth(curve, design.Place(chapter, room)) * (1 + (design.Setting("run", curve) - 1) * progress);
        int life = (int)Math.Round((Times("attack") * chapter.Tough - 1) * 100);
        int hurt = (int)Math.Round((Times("health") * Danger(design, chapter, room) - 1) * 100);
        int experience = Experience(design, chapter);
        var texts = new List<string>();
        if (life > 0)
            texts.Add(Plus("HPMax%", life));
        if (hurt > 0)
            texts.AddRange([Plus("Attack%", hurt), Plus("BodyHit%", hurt)]);
        if (experience > 0)
            texts.Add(Plus("MonsterExp%", experience));
        return [.. texts];
    }

    /// <summary>In the first rooms of all a hit costs what a hit is said to cost; the chapter's danger sets in over them.</summary>
    static double Danger(Design design, Chapter chapter, int room)
    {
        double share = chapter.Number == 1 ? Math.Min(1, (room - 1) / design.Setting("run", "gentle")) : 1;
        return Math.Pow(chapter.Danger, share);
    }

    /// <summary>Short chapters pay more for each monster, so that every run ends about equally strong.</summary>
    static int Experience(Design design, Chapter chapter)
    {
        double Crowd(Chapter c) => c.Ordinary * c.Crowd + c.Bosses.Length * 12;
        return (int)Math.Round(Math.Max(0, Crowd(design.Chapters[0]) / Crowd(chapter) - 1) * 20) * 5;
    }

    // Each ten rooms have a map for each, so that none runs out. The gentler half of them comes first.
    static string[] Maps(Chapter chapter, int room)
    {
        if (chapter.Bosses.Contains(room))
            return [$"Level_B{chapter.Number}_{room:00}"];
        if (chapter.Events.Contains(room))
            return [$"Level_E{chapter.Number}_{room:00}"];
        int ten = (room - 1) / 10;
        var ordinary = Enumerable
            .Range(ten * 10 + 1, 10)
            .Where(r => r <= chapter.Rooms && !chapter.Bosses.Contains(r) && !chapter.Events.Contains(r))
            .ToList();
        int half = (ordinary.Count + 1) / 2;
        var maps =
            ordinary.IndexOf(room) < half
                ? Enumerable.Range(1, half)
                : Enumerable.Range(half + 1, ordinary.Count - half);
        return [.. maps.Select(n => $"Level_M{chapter.Number}_{ten + 1}_{n:00}")];
    }

    /// <summary>What all monsters of a run are worth, in the run's own experience.</summary>
    public static double RunExperience(Design design, Chapter chapter) =>
        (chapter.Ordinary * chapter.Crowd * design.Setting("monster", "experience") + chapter.Bosses.Length * 60)
        * (1 + Experience(design, chapter) / 100.0);
}
