using Kilnheart;

namespace Workshop.Soaking;

/// <summary>Counts what a soak meets, so that it can be led to the rest.</summary>
public sealed class Census
{
    /// <summary>They are never open by their own number: the menu shows them as its pages.</summary>
    static readonly WindowID[] pages = [WindowID.WindowID_Char, WindowID.WindowID_Shop];

    /// <summary>No button leads out of these.</summary>
    static readonly WindowID[] deadEnds =
    [
        WindowID.WindowID_Loading,
        WindowID.WindowID_NetDoing,
        WindowID.WindowID_ForceUpdate,
        WindowID.WindowID_ServerAssert,
    ];

    readonly Dictionary<WindowID, int> openings = WindowExample
        .All.Except([.. pages, .. deadEnds])
        .ToDictionary(id => id, _ => 0);
    readonly Dictionary<int, int> secondsByCreature = Derive
        .Creatures.Read()
        .Where(creature => creature.Monster)
        .ToDictionary(creature => creature.Id, _ => 0);
    readonly SortedDictionary<GameMode, int> runs = [];
    readonly HashSet<string> maps = [];
    readonly HashSet<int> skills = [];

    public int RarestCreature => secondsByCreature.MinBy(creature => creature.Value).Key;

    public WindowID RarestOf(IEnumerable<WindowID> windows) => windows.MinBy(id => openings[id]);

    public void Count(WindowID window)
    {
        if (openings.ContainsKey(window))
            openings[window]++;
    }

    public void Count(GameMode run) => runs[run] = runs.GetValueOrDefault(run) + 1;

    /// <summary>Once a second.</summary>
    public void Look()
    {
        foreach (var window in Screen.OpenWindows().Where(id => openings.GetValueOrDefault(id) == 0))
            Count(window);
        if (!Screen.IsFighting)
            return;
        maps.Add(GameLogic.Map.MapID);
        skills.UnionWith(GameLogic.Self!.GetSkillList());
        foreach (var monster in GameLogic.Entities.GetEntities())
            if (secondsByCreature.ContainsKey(monster.ClassID))
                secondsByCreature[monster.ClassID]++;
    }

    public override string ToString() =>
        $"Runs: {string.Join(", ", runs.Select(mode => $"{mode.Value} {mode.Key}"))}\n"
        + $"Met: {maps.Count} maps, {skills.Count} skills, {Share(openings, "windows")}, {Share(secondsByCreature, "creatures")}";

    static string Share<T>(Dictionary<T, int> counts, string things)
        where T : notnull
    {
        var missed = counts.Keys.Where(one => counts[one] == 0).ToList();
        string share = $"{counts.Count - missed.Count} of {counts.Count} {things}";
        return missed.Count == 0 ? share : $"{share} (never {string.Join(", ", missed)})";
    }
}
