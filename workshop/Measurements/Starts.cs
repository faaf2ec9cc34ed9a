/*
 * Starts the release build as a process of its own and times it until it prints the line
 * App.FirstPicture. One start goes unmeasured, then the median is taken over further starts with
 * the same temporary data folder. That folder is deleted even if a start fails.
 */
using System.Diagnostics;
using Engine.Assets;
using Kilnheart;

namespace Workshop;

/// <summary>
/// How long players wait: from starting the program to its first picture, with all content made ahead.
/// </summary>
public sealed class Starts : Measurement
{
    const int Times = 5;

    public override void Run()
    {
        var program = Path.Combine(
            Path.GetDirectoryName(Content.Folder)!,
            "artifacts",
            "bin",
            Game.Title,
            "release",
            Game.Title
        );
        if (OperatingSystem.IsWindows())
            program += ".exe";
        var data = Directory.CreateTempSubdirectory("start").FullName;
        try
        {
            Start(program, data); // whatever is missing is made now
            Say(
                "start-to-first-picture-ms",
                Median(Enumerable.Range(0, Times).Select(_ => Start(program, data))),
                "ms"
            );
        }
        finally
        {
            Directory.Delete(data, true);
        }
    }

    static double Start(string program, string data)
    {
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(
            new ProcessStartInfo(program, ["--data", data, "--size", "720x1280", "--first-picture"])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
        game.ErrorDataReceived += static (_, _) => { };
        // Reads the error stream in the background and drops it. Left unread, a full pipe could
        // block the game while the loop below waits for the other stream.
        game.BeginErrorReadLine();
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line != Engine.App.App.FirstPicture)
                continue;
            // Taken before the wait, so closing the game doesn't count. The wait keeps two games
            // from using the data folder at once.
            double time = clock.Elapsed.TotalMilliseconds;
            game.WaitForExit();
            return time;
        }
        throw new InvalidOperationException($"{program} ended without a picture.");
    }
}
