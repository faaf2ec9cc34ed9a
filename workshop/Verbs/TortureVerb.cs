using System.Diagnostics;
using Workshop.Torture;

namespace Workshop;

public sealed class TortureVerb : Verb
{
    public override string Help =>
        "saves [--rounds 1000] [--games 60] [--seed N]: kills or closes the game while it writes, and during runs, merges and purchases, fills its disk, ruins its files, and looks what the next start finds | edits [--rounds 100] [--seed N]: plays with saves in which one value makes no sense";

    public override int Run(Arguments arguments)
    {
        if (arguments.Words is ["saves"])
            return All(arguments);
        if (arguments.Words is ["edits"])
            return Edits(arguments);
        if (arguments.Words is not ["player" or "small" or "game", ..])
            return Unknown();
        EndWithStarter();
        return arguments.Words switch
        {
            ["player", var folder, var changes] => SavePlayer.Play(folder, int.Parse(changes)),
            ["game", var folder, var errand, var seed] => new DoomedGame(
                Enum.Parse<Errand>(errand),
                int.Parse(seed)
            ).Play(folder),
            // On a small disk of its own.
            ["small", var folder, var rounds, var seed] => Tell(new(folder, int.Parse(seed)), int.Parse(rounds), true),
            _ => Unknown(),
        };
    }

    static int Unknown()
    {
        Console.Error.WriteLine("./kiln torture saves, or ./kiln torture edits");
        return 2;
    }

    static int Edits(Arguments arguments)
    {
        var folder = Directory.CreateTempSubdirectory("torture");
        Console.SetError(TextWriter.Null); // what is reported, and mended, is no trouble
        var torture = new EditTorture(folder.FullName, arguments.Whole("seed", 1));
        torture.Try(arguments.Whole("rounds", 100));
        folder.Delete(recursive: true);
        Console.WriteLine($"{torture.Troubles} troubles");
        return torture.Troubles == 0 ? 0 : 1;
    }

    static int All(Arguments arguments)
    {
        int seed = arguments.Whole("seed", 1);
        int troubles = Saves(arguments.Whole("rounds", 1000), seed) + Games(arguments.Whole("games", 60), seed);
        Console.WriteLine(troubles == 0 ? "Nothing was lost." : "Something was lost.");
        return troubles == 0 ? 0 : 1;
    }

    static int Games(int rounds, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("torture");
        try
        {
            var torture = new GameTorture(folder.FullName, seed);
            torture.Run(rounds);
            Console.WriteLine(torture.Summary);
            torture.Troubles.ForEach(Console.WriteLine);
            return torture.Troubles.Count;
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    static int Saves(int rounds, int seed)
    {
        int lanes = Math.Max(1, Environment.ProcessorCount / 2);
        int troubles = 0;
        Parallel.For(
            0,
            lanes,
            new ParallelOptions { MaxDegreeOfParallelism = lanes },
            lane =>
            {
                var folder = Directory.CreateTempSubdirectory("torture").FullName;
                try
                {
                    Interlocked.Add(
                        ref troubles,
                        lane == 0 && SmallDisk(folder, rounds / lanes, seed) is { } small
                            ? small
                            : Tell(new(folder, seed + lane), rounds / lanes, false)
                    );
                }
                finally
                {
                    Directory.Delete(folder, true);
                }
            }
        );
        return troubles;
    }

    /// <summary>Nobody else would ever end a game of the torture if the torture itself is killed.</summary>
    static void EndWithStarter() =>
        new Thread(() =>
        {
            while (Console.In.Read() >= 0) { }
            Process.GetCurrentProcess().Kill();
        })
        {
            IsBackground = true,
        }.Start();

    static int Tell(SaveTorture torture, int rounds, bool small)
    {
        torture.Run(rounds, small);
        Console.WriteLine(
            $"{torture.Starts} starts, {torture.States} states written"
                + (small ? $", {torture.FullDisks} times on a full disk" : "")
                + $", {torture.Troubles.Count} troubles"
        );
        foreach (var trouble in torture.Troubles)
            Console.WriteLine(trouble);
        return torture.Troubles.Count;
    }

    // Linux gives a process a disk of its own; none where it may not have one.
    static int? SmallDisk(string folder, int rounds, int seed)
    {
        if (!OperatingSystem.IsLinux())
            return null;
        var player = Program.Command("torture", "small", folder, rounds.ToString(), seed.ToString());
        var start = new ProcessStartInfo(
            "unshare",
            [
                "-rm",
                "sh",
                "-c",
                "mount -t tmpfs -o size=400k none \"$0\" || exit 77; exec \"$@\"",
                folder,
                player.FileName,
                .. player.ArgumentList,
            ]
        )
        {
            RedirectStandardInput = true,
            UseShellExecute = false,
        };
        try
        {
            using var all = Process.Start(start)!;
            all.WaitForExit();
            return all.ExitCode == 77 ? null : all.ExitCode;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return null;
        }
    }
}
