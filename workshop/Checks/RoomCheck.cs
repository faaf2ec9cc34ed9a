using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// Rooms that could not be played: somebody walled in, an event in a wall, a map that a table names and nobody drew.
public sealed class RoomCheck : Check
{
    const string Chapters = "eLevel/Main", Idle = "eChallengeHangUp/", Guard = "eChallenge103/", Trials = "eChallenge101/";
    const int FewestWaves = 6;

    public override IEnumerable<string> Troubles()
    {
        var book = Book.OfContent();
        var folder = Path.Combine(Content.Folder, "rooms");
        var files = Directory.EnumerateFiles(folder, "*.room", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .ToDictionary(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'));
        foreach (var (path, file) in files)
        {
            RoomPlan plan;
            var flaws = new List<Flaw>();
            try
            {
                plan = RoomPlan.Read(file);
                flaws = [.. In(plan, path, book)];
            }
            catch (Flaw flaw) { flaws.Add(flaw); }
            foreach (var flaw in flaws) yield return flaw.Message;
        }
        book.Troubles.Clear();
        foreach (var (row, column, path) in MapsNamed(book).Where(named => !files.ContainsKey(named.Path)).DistinctBy(named => named.Path))
            book.Wrong(row, column, $"There is no room \"{path}\": draw content/rooms/{path}.room, or name another.");
        foreach (var flaw in book.Troubles) yield return flaw.Message;
    }

    /// path: below the folder of all rooms, such as eLevel/Main1/Level_M1_1_01.
    public static IEnumerable<Flaw> In(RoomPlan plan, string path, Book book)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        var kind = name.Length > 6 ? name[6] : ' ';
        bool idle = path.StartsWith(Idle), chapter = path.StartsWith(Chapters), waves = idle || path.StartsWith(Guard) || chapter && IsOfWaves(path, book);
        Flaw Here(string text) => new(plan.File, 1, text);
        if (plan.Height is not (11 or 15 or 21)) yield return Here($"The room has {plan.Height} rows; rooms are built for 11, 15 and 21.");
        if (name.Any(c => !char.IsAsciiLetterOrDigit(c) && c != '_')) yield return Here($"\"{name}\": a room's name has letters, digits and \"_\" only.");
        if (name.Contains('H') != idle || idle && kind != 'H') yield return Here($"\"{name}\": rooms of the idle mode have an H as the seventh letter, and no other room has any.");
        if (waves && kind != 'E' && plan.Layers.Count - 1 < FewestWaves) yield return Here($"There are {plan.Layers.Count - 1} waves after the first plan; at least {FewestWaves} are needed.");

        var ground = plan.Layers[0];
        foreach (var layer in plan.Layers)
        {
            bool wave = waves && layer != ground;
            foreach (var flaw in new RoomRules(plan, layer, wave ? ground : layer, book).Flaws(wave)) yield return flaw;
            bool boss = layer.All().Any(thing => thing.Id is >= 5000 and < 6000), fight = layer.All().Any(thing => thing.Id is >= 3000 and < 6000);
            if (!fight && (path.StartsWith(Trials) || chapter && kind != 'E' && wave == waves)) yield return new(plan.File, layer.Line, "Nobody is here; a fight is missing.");
            if (!chapter || waves && !wave) continue;
            int events = layer.All().Count(thing => thing.Id > 9000);
            if (boss != (kind == 'B')) yield return new(plan.File, layer.Line, kind == 'B' ? "A boss's room needs its boss." : "Only rooms with a B as the seventh letter have bosses.");
            if (events != (kind == 'E' ? 1 : 0)) yield return new(plan.File, layer.Line, kind == 'E' ? "A room with an E as the seventh letter needs one event." : "Events belong into rooms with an E as the seventh letter.");
        }
    }

    static bool IsOfWaves(string path, Book book) => book.All<Stage_Level_stagechapter>().Any(row => row.GameType == 1 && path.StartsWith($"{Chapters}{row.TiledID}/"));

    static IEnumerable<(LocalBean Row, string Column, string Path)> MapsNamed(Book book)
    {
        foreach (var chapter in book.All<Stage_Level_stagechapter>())
            foreach (var row in book.All(LocalModelManager.RowTypes["Stage_Level_chapter" + (chapter.ID - 100)]).Cast<ChapterLayer>())
                foreach (var (column, ids) in Lists(row.RoomIDs, row.RoomIDs1))
                    foreach (var id in ids) yield return (row, column, $"{Chapters}{chapter.TiledID}/{id.Trim()}");
        foreach (var activity in book.All<Stage_Level_activity>())
            foreach (var row in book.All<Stage_Level_activitylevel>().Where(row => row.RoomID.StartsWith(activity.StageLevel)))
                foreach (var (column, ids) in Lists(row.RoomIDs, row.RoomIDs1, row.RoomIDs2))
                    foreach (var id in ids) yield return (row, column, $"{(GameMode)activity.Type}/{(activity.Type < 2000 ? activity.Difficult : 1)}/{id.Trim()}");
    }
    static IEnumerable<(string Column, string[] Ids)> Lists(params string[][] lists) => lists.Select((ids, i) => (i == 0 ? "RoomIDs" : $"RoomIDs{i}", ids));
}
