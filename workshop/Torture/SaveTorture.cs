using System.Diagnostics;
using System.Text;

namespace Workshop.Torture;

/// <summary>
/// Kills a game at any moment while it writes, or closes it, and starts it again. Every start must find the last complete state, or
/// one that was being written; after damage from outside, the damaged file may be one state older, and is kept.
/// </summary>
public sealed class SaveTorture(string folder, int seed)
{
    static readonly string[] files = ["localsave.txt", "localequip.txt", "localgem.txt"];
    static readonly string[] damages = ["zeros", "half", "empty", "noise"];

    readonly Random chance = new(seed);
    readonly string filler = Path.Combine(folder, "filler");
    int begun;
    int done;
    bool full;
    string? damaged; // until the next state is written

    public readonly List<string> Troubles = [];
    public int Starts { get; private set; }

    /// <summary>States that were written, and times that the disk was full.</summary>
    public int States { get; private set; }
    public int FullDisks { get; private set; }

    /// <summary>small: the folder is a disk that can be filled.</summary>
    public void Run(int rounds, bool small)
    {
        for (int round = 0; round < rounds && Troubles.Count < 5; round++)
        {
            if (small)
                Fill(round % 3 == 1);
            if (!full && round % 10 == 9)
                Damage();
            Round();
        }
        Fill(false);
        Round();
    }

    void Round()
    {
        const int Never = -1;
        int changesUntilClosed = chance.Next(3) == 0 ? 1 + chance.Next(4) : Never;
        using var game = Process.Start(Program.Command("torture", "player", folder, $"{changesUntilClosed}"))!;
        Starts++;
        if (chance.Next(10) == 0)
            KillIn(game, chance.Next(300)); // before it has looked around
        int changes = 1 + chance.Next(8);
        while (game.StandardOutput.ReadLine() is { } line)
        {
            var words = line.Split(' ');
            switch (words[0])
            {
                case "found":
                    Judge([.. words[1..].Select(int.Parse)]);
                    break;
                case "begun":
                    begun = int.Parse(words[1]);
                    if (--changes == 0)
                        KillIn(game, chance.Next(30));
                    break;
                case "done":
                    (done, damaged) = (int.Parse(words[1]), null);
                    States++;
                    break;
                case "full":
                    FullDisks++;
                    break;
            }
        }
        game.WaitForExit();
        if (game.ExitCode != 0 && game.ExitCode != Program.KilledStatus)
            Troubles.Add($"Start {Starts} ended by itself, with status {game.ExitCode}.");
    }

    void Judge(int[] found)
    {
        int now = found.Max();
        int ruined = Array.IndexOf(files, damaged) switch
        {
            0 => 0,
            1 => 2,
            2 => 3,
            _ => -1,
        };
        bool whole = !found.Where((number, file) => number != now && (file != ruined || number < now - 2)).Any();
        if (!whole || now < done || now > begun)
            Troubles.Add(
                $"Start {Starts} found {string.Join(' ', found)}, but {done} was written and {begun} begun{(damaged == null ? "" : $"; {damaged} was damaged")}."
            );
        begun = now;
        done = now;
    }

    /// <summary>Ruins one file from outside, as failing disks do.</summary>
    void Damage()
    {
        var name = files[chance.Next(files.Length)];
        var path = Path.Combine(folder, "Save", name);
        if (!File.Exists(path) || File.Exists(Path.Combine(folder, "together.txt")))
            return;
        foreach (var kept in Directory.GetFiles(Path.Combine(folder, "Save"), "*.damaged-*"))
            File.Delete(kept); // or they would fill a small disk for good
        var bytes = File.ReadAllBytes(path);
        File.WriteAllBytes(
            path,
            damages[chance.Next(damages.Length)] switch
            {
                "zeros" => new byte[bytes.Length],
                "half" => bytes[..(bytes.Length / 2)],
                "empty" => [],
                _ => Encoding.ASCII.GetBytes(new string('x', 99)),
            }
        );
        damaged = name;
    }

    void Fill(bool fill)
    {
        full = fill;
        if (File.Exists(filler))
            File.Delete(filler);
        if (!fill)
            return;
        try
        {
            using var all = File.Create(filler);
            var block = new byte[1024];
            while (true)
            {
                all.Write(block);
                all.Flush();
            }
        }
        catch (IOException) { }
        // A little room, so that it gets full at any step of a change.
        using var some = File.OpenWrite(filler);
        some.SetLength(Math.Max(0, some.Length - chance.Next(80) * 1024));
    }

    static void KillIn(Process game, int milliseconds) =>
        Task.Run(async () =>
        {
            await Task.Delay(milliseconds);
            try
            {
                game.Kill();
            }
            catch (InvalidOperationException)
            { /* it has ended already */
            }
        });
}
