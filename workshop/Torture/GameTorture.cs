using System.Diagnostics;
using Kilnheart;

namespace Workshop.Torture;

/// <summary>
/// Kills or closes the real game during merges, purchases and runs. Every start must find a state that the last game had at the end
/// of a frame, none older than what was known to be written; and no such state may hold half a deal.
/// </summary>
public sealed class GameTorture(string folder, int seed)
{
    readonly Random chance = new(seed);
    readonly List<Possessions> states = [];
    readonly SortedDictionary<Errand, int> changes = [];
    Errand lastErrand;
    int starts;

    public List<string> Troubles { get; } = [];

    public string Summary =>
        $"{starts} starts of the real game, changes: {string.Join(", ", changes.Select(one => $"{one.Value} {one.Key}"))}, {Troubles.Count} troubles";

    public void Run(int rounds)
    {
        var errands = Enum.GetValues<Errand>();
        // Runs come in a row, so that they are taken up again.
        Errand[] order = [.. errands, Errand.Run, Errand.Run];
        for (int round = 0; round < rounds && Troubles.Count < 5; round++)
            Round(order[round % order.Length]);
    }

    void Round(Errand errand)
    {
        using var game = Process.Start(Program.Command("torture", "game", folder, $"{errand}", $"{chance.Next()}"))!;
        starts++;
        int changesBefore = changes.GetValueOrDefault(errand);
        while (game.StandardOutput.ReadLine() is { } line)
            Hear(line, errand);
        game.WaitForExit();
        if (game.ExitCode != Program.KilledStatus)
            Troubles.Add($"Start {starts} ended by itself during its {errand}, with status {game.ExitCode}.");
        if (changes.GetValueOrDefault(errand) == changesBefore)
            Troubles.Add($"Start {starts} never got to its {errand}.");
        lastErrand = errand;
    }

    void Hear(string line, Errand errand)
    {
        string[] words = line.Split(' ');
        if (words[0] is not ("found" or "written" or "state"))
        {
            Troubles.Add($"Start {starts}: {line}");
            return;
        }
        var state = Possessions.Read(words[1..]);
        if (words[0] == "found" && states.Count > 0 && !states.Contains(state))
            Troubles.Add($"Start {starts} found {state}, but the {lastErrand} before had {string.Join(", ", states)}.");
        if (words[0] == "state")
            JudgeChange(states[^1], state, errand);
        else
            states.Clear();
        states.Add(state);
    }

    void JudgeChange(Possessions before, Possessions after, Errand errand)
    {
        changes[errand] = changes.GetValueOrDefault(errand) + 1;
        bool hasPaid = after.Diamonds < before.Diamonds;
        long given = Math.Max(0, after.Gifts - before.Gifts) * DailyGift.Gold.Amount; // they start anew at midnight
        bool isWhole = errand switch
        {
            Errand.Merge => after.Worth == before.Worth && after.Pieces == before.Pieces - 2,
            Errand.Chest => after.Worth + after.Others > before.Worth + before.Others,
            Errand.Gold => hasPaid && after.Gold > before.Gold,
            _ => after.Gold <= before.Gold + given || after.Room == 0, // or the run could be paid a second time
        };
        if (!isWhole)
            Troubles.Add($"Start {starts} had half a {errand}: from {before} to {after}.");
    }
}
