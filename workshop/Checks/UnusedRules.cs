/*
 * Searches the tables and room plans for content that sets certain rules going, and yields a
 * message for each rule that nothing uses. Troubles gathers the book and the ids placed in rooms,
 * and In does the comparing. In takes both as arguments, so it can also judge a book and a set
 * that don't come from the content folder.
 */
using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Rules that no row and no room sets going: the game would be poorer, and nobody would see them break.</summary>
public sealed class UnusedRules : Check
{
    static readonly int[] traps = [8002, 8003, 8004, 8005];

    /// <summary>Its masteries only leave a note in the log.</summary>
    const int Masteries = 1069;

    public override IEnumerable<string> Troubles() => In(Book.OfContent(), PlacedTraps());

    /// <summary>
    /// Runs only as its result is enumerated, whereas Troubles has read the tables and the rooms
    /// before that.
    /// </summary>
    public static IEnumerable<string> In(Book book, IReadOnlySet<int> placed)
    {
        if (!book.All<Skill_skill>().Any(skill => skill.LearnEffectID != 0))
            yield return "Skill_skill: no row has a LearnEffectID; let some skills show that they are learned.";
        // Chapter rows are spread over several types, so every row type derived from ChapterLayer
        // is searched; one room in any of them satisfies a rule below.
        var rooms = LocalModelManager
            .RowTypes.Values.Where(type => type.IsSubclassOf(typeof(ChapterLayer)))
            .SelectMany(book.All)
            .Cast<ChapterLayer>()
            .ToList();
        foreach (string name in (string[])["TrapHit%", "HPAdd%"])
            if (!rooms.Exists(room => room.MapAttributes.Any(text => text.StartsWith(name))))
                yield return $"Stage_Level_chapter: no room has \"{name}\" in MapAttributes; see terrain in content/design/curves.txt.";
        if (!rooms.Exists(room => room.Attributes.Any(text => text.StartsWith("GoldDrop%"))))
            yield return "Stage_Level_chapter: no room has \"GoldDrop%\" in Attributes; let more gold fall in some.";
        if (!book.All<Drop_Drop>().SelectMany(DropCheck.Gives).Contains((1, Drop_DropModel.RunGold)))
            yield return $"Drop_Drop: no row gives 1,{Drop_DropModel.RunGold}; let gold fall in runs.";
        foreach (int hand in (int[])[1, 2])
            if (!book.All<Weapon_weapon>().Any(weapon => weapon.WeaponNode == hand))
                yield return $"Weapon_weapon: no row has the WeaponNode {hand}; see content/design/weapons.txt.";
        // Masteries is added as if a skill had it, which keeps its row in Skill_alone from being
        // reported.
        var effects = book.All<Skill_skill>().SelectMany(skill => skill.Effects).Append(Masteries).ToHashSet();
        foreach (var effect in book.All<Skill_alone>().Where(effect => !effects.Contains(effect.SkillID)))
            yield return $"Skill_alone: no skill has the effect {effect.SkillID}.";
        foreach (int trap in traps.Where(trap => !placed.Contains(trap)))
            yield return $"content/rooms: trap {trap} stands in no room.";
    }

    /// <summary>
    /// Holds the ids of all things in all layers, waves included, not of traps alone; In only asks
    /// it for those in traps.
    /// </summary>
    static HashSet<int> PlacedTraps() =>
        [
            .. Directory
                .EnumerateFiles(Path.Combine(Content.Folder, "rooms"), "*.room", SearchOption.AllDirectories)
                .SelectMany(file => RoomPlan.Read(file).Layers)
                .SelectMany(layer => layer.All())
                .Select(thing => thing.Id),
        ];
}
