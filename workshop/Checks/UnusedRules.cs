using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Rules that no row and no room sets going: the game would be poorer, and nobody would see them break.</summary>
public sealed class UnusedRules : Check
{
    static readonly int[] traps = [8002, 8003, 8004, 8005];

    public override IEnumerable<string> Troubles() => In(Book.OfContent(), PlacedTraps());

    public static IEnumerable<string> In(Book book, IReadOnlySet<int> placed)
    {
        if (!book.All<Skill_skill>().Any(skill => skill.LearnEffectID != 0))
            yield return "Skill_skill: no row has a LearnEffectID; let some skills show that they are learned.";
        var places = LocalModelManager
            .RowTypes.Values.Where(type => type.IsSubclassOf(typeof(ChapterLayer)))
            .SelectMany(book.All)
            .Cast<ChapterLayer>()
            .SelectMany(room => room.MapAttributes)
            .ToList();
        foreach (string name in (string[])["TrapHit%", "HPAdd%"])
            if (!places.Exists(text => text.StartsWith(name)))
                yield return $"Stage_Level_chapter: no room has \"{name}\" in MapAttributes; see terrain in content/design/curves.txt.";
        foreach (int trap in traps.Where(trap => !placed.Contains(trap)))
            yield return $"content/rooms: trap {trap} stands in no room.";
    }

    static HashSet<int> PlacedTraps() =>
        [
            .. Directory
                .EnumerateFiles(Path.Combine(Content.Folder, "rooms"), "*.room", SearchOption.AllDirectories)
                .SelectMany(file => RoomPlan.Read(file).Layers)
                .SelectMany(layer => layer.All())
                .Select(thing => thing.Id),
        ];
}
