/*
 * Checks each room file below content/rooms, and reports rooms that tables name and no file has.
 * For a file, In tests the height first, then Frame looks at the name and the number of waves,
 * while RoomRules and Cast look at each plan. Which of these rules hold is decided by Place from
 * the path, with the book's stage table telling which chapters come in waves.
 */
using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// Rooms that could not be played: somebody walled in, an event in a wall, a map that a table names and nobody drew.
/// </summary>
public sealed class RoomCheck : Check
{
    const string Chapters = "eLevel/Main";
    const string Entry = "firstroom";
    const int FewestWaves = 6;

    /// <summary>
    /// What a room's path says of it. path: below the folder of all rooms, such as eLevel/Main1/Level_M1_1_01.
    /// </summary>
    readonly record struct Place(string Path, Book Book)
    {
        public string Name => Path[(Path.LastIndexOf('/') + 1)..];
        /// <summary>
        /// The seventh letter of the name: M for Level_M1_1_01. Shorter names get a blank, which
        /// fits no kind.
        /// </summary>
        public char Kind => Name.Length > 6 ? Name[6] : ' ';
        public bool IsChapter => Path.StartsWith(Chapters);
        public bool IsIdle => Path.StartsWith("eChallengeHangUp/");

        /// <summary>Every plan but the first is a wave.</summary>
        public bool HasWaves => IsIdle || Path.StartsWith("eChallenge103/") || IsChapter && IsOfWaves(Path);

        /// <summary>All of it is a wave, which comes into the room where such a run begins.</summary>
        public bool IsWave =>
            Path.StartsWith("eMatchDefenceTime/")
            || Path.StartsWith("eChallenge102/")
            || Path.StartsWith("eGold1/") && char.IsDigit(Name[0]);
        public bool NeedsFight => Path.StartsWith("eChallenge101/") || IsChapter && Kind != 'E';

        /// <summary>
        /// The slash at the end keeps chapter 1 from claiming the rooms of Main10.
        /// </summary>
        bool IsOfWaves(string path) =>
            Book.All<Stage_Level_stagechapter>()
                .Any(row => row.GameType == 1 && path.StartsWith($"{Chapters}{row.TiledID}/"));
    }

    public override IEnumerable<string> Troubles()
    {
        var book = Book.OfContent();
        var folder = Path.Combine(Content.Folder, "rooms");
        // The keys must be spelled as Named builds its paths, without extension and with forward
        // slashes, or drawn rooms would be reported as missing.
        var files = Directory
            .EnumerateFiles(folder, "*.room", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .ToDictionary(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'));
        return files
            .SelectMany(room => InFile(room.Value, room.Key, book))
            .Concat(NotDrawn(book, files.Keys))
            .Select(flaw => flaw.Message);
    }

    static List<Flaw> InFile(string file, string path, Book book)
    {
        try
        {
            // The list makes the lazy checks run inside the try. If the sequence itself were
            // returned, a Flaw thrown in it would get past the catch.
            return [.. In(RoomPlan.Read(file), path, book)];
        }
        catch (Flaw flaw)
        {
            return [flaw];
        }
    }

    public static IEnumerable<Flaw> In(RoomPlan plan, string path, Book book)
    {
        if (plan.Height is not (11 or 15 or 21))
            return [new(plan.File, 1, $"The room has {plan.Height} rows; rooms are built for 11, 15 and 21.")];
        var place = new Place(path, book);
        // A lone wave has no walls of its own to be judged by, so it is laid over the first plan
        // of the room it comes into. For other rooms the ground is the plan itself, and the next
        // test can't fail.
        var ground = place.IsWave ? RoomPlan.Read(Path.Combine(Content.Folder, "rooms", Entry + ".room")) : plan;
        if (ground.Height != plan.Height)
            return [new(plan.File, 1, $"This comes into \"{Entry}\", which has {ground.Height} rows; so must this.")];
        return Frame(plan, place)
            .Concat(
                plan.Layers.SelectMany(layer =>
                {
                    // In a room with waves, the plans after the first are judged on the ground of
                    // the first.
                    bool wave = place.IsWave || place.HasWaves && layer != plan.Layers[0];
                    return new RoomRules(plan, layer, wave ? ground.Layers[0] : layer, book)
                        .Flaws(wave)
                        .Concat(Cast(plan, layer, place, wave));
                })
            );
    }

    static IEnumerable<Flaw> Frame(RoomPlan plan, Place place)
    {
        Flaw Here(string text) => new(plan.File, 1, text);
        var name = place.Name;
        if (name.Any(c => !char.IsAsciiLetterOrDigit(c) && c != '_'))
            yield return Here($"\"{name}\": a room's name has letters, digits and \"_\" only.");
        // The first half reports an H in any other room, and an idle room without one; the second
        // half catches idle rooms whose H stands in another place.
        if (name.Contains('H') != place.IsIdle || place.IsIdle && place.Kind != 'H')
            yield return Here(
                $"\"{name}\": rooms of the idle mode have an H as the seventh letter, and no other room has any."
            );
        // The first plan is the room itself, so six waves take seven plans. Event rooms are let
        // off.
        if (place.HasWaves && place.Kind != 'E' && plan.Layers.Count - 1 < FewestWaves)
            yield return Here(
                $"There are {plan.Layers.Count - 1} waves after the first plan; at least {FewestWaves} are needed."
            );
    }

    // Who belongs into which kind of room.
    static IEnumerable<Flaw> Cast(RoomPlan plan, RoomPlan.Layer layer, Place place, bool wave)
    {
        // The first plan of a room with waves may be empty, as the fight comes with the waves.
        if (place.HasWaves && !wave)
            yield break;
        Flaw Here(string text) => new(plan.File, layer.Line, text);
        // A boss is a fight too: 5001 sets both flags, 3001 only the second.
        bool boss = layer.All().Any(thing => thing.Id is >= 5000 and < 6000);
        bool fight = layer.All().Any(thing => thing.Id is >= 3000 and < 6000);
        int events = layer.All().Count(thing => thing.Id > 9000);
        if (!fight && place.NeedsFight)
            yield return Here("Nobody is here; a fight is missing.");
        if (!place.IsChapter)
            yield break;
        if (boss != (place.Kind == 'B'))
            yield return Here(
                boss ? "Only rooms with a B as the seventh letter have bosses." : "A boss's room needs its boss."
            );
        if (events != (place.Kind == 'E' ? 1 : 0))
            yield return Here("A room has one event if the seventh letter of its name is an E, and none otherwise.");
    }

    /// <summary>
    /// The book gathers what Wrong reports, so its list is emptied first, or older troubles would
    /// be returned as missing rooms. A room that several rows name is reported once, at the first
    /// of them.
    /// </summary>
    static IEnumerable<Flaw> NotDrawn(Book book, ICollection<string> drawn)
    {
        book.Troubles.Clear();
        foreach (
            var (row, column, path) in Named(book)
                .Where(named => !drawn.Contains(named.Path))
                .DistinctBy(named => named.Path)
        )
            book.Wrong(row, column, $"There is no room \"{path}\": draw content/rooms/{path}.room, or name another.");
        return book.Troubles;
    }

    static IEnumerable<(LocalBean Row, string Column, string Path)> Named(Book book)
    {
        // Chapter 101 has its rows in Stage_Level_chapter1, hence the 100 taken off.
        foreach (var chapter in book.All<Stage_Level_stagechapter>())
        foreach (
            var row in book.All(LocalModelManager.RowTypes["Stage_Level_chapter" + (chapter.ID - 100)])
                .Cast<ChapterLayer>()
        )
        foreach (var (column, id) in Ids(row.RoomIDs, row.RoomIDs1))
            yield return (row, column, $"{Chapters}{chapter.TiledID}/{id}");
        // A level belongs to the activity whose StageLevel its RoomID begins with; the folder is
        // the activity's type, written as its GameMode name.
        foreach (var activity in book.All<Stage_Level_activity>())
        foreach (
            var row in book.All<Stage_Level_activitylevel>().Where(row => row.RoomID.StartsWith(activity.StageLevel))
        )
        foreach (var (column, id) in Ids(row.RoomIDs, row.RoomIDs1, row.RoomIDs2))
            yield return (row, column, $"{(GameMode)activity.Type}/1/{id}");
    }

    /// <summary>
    /// The column's name comes from the place in the argument list: 0 is RoomIDs, 1 is RoomIDs1.
    /// Callers must pass the lists in that order, or messages point to the wrong column.
    /// </summary>
    static IEnumerable<(string Column, string Id)> Ids(params string[][] lists) =>
        lists.SelectMany((ids, i) => ids.Select(id => (i == 0 ? "RoomIDs" : $"RoomIDs{i}", id.Trim())));
}
