using System.Diagnostics;
using Kilnheart;

namespace Workshop;

/// <summary>A whole chapter, played by the scripted player: first with every picture drawn, then with none.</summary>
public sealed class RunFigures : Measurement
{
    static readonly RunSetup setup = new() { Player = SamplePlayer.Mid, Safe = true };

    public override void Run()
    {
        Drawn();
        Undrawn();
    }

    static void Drawn()
    {
        using var window = new Film();
        using var run = new ScriptedRun(setup);
        run.Play(until: () => run.Player.Hero != null);
        List<double> roomChanges = [];
        List<double> open = [];
        while (!run.Player.IsBackInMenu && !run.IsStuck)
        {
            int room = RoomNumber;
            double milliseconds = Stopwatches.Milliseconds(run.Step) + Stopwatches.Picture();
            if (RoomNumber > room)
                roomChanges.Add(milliseconds);
            else if (!WindowUI.IsWindowOpened(WindowID.WindowID_BattleLoad))
                open.Add(milliseconds);
        }
        Say("run-picture-ms", Median(open), "ms");
        Say("run-longest-picture-ms", open.Max(), "ms");
        Say("run-pictures-over-33-ms", open.Count(ms => ms > 33), $"of {open.Count}");
        Say("room-change-ms", roomChanges.Max(), "ms");
    }

    static void Undrawn()
    {
        using var run = new ScriptedRun(setup);
        run.Play(until: () => run.Player.Hero != null);
        long start = Stopwatch.GetTimestamp();
        int steps = 0;
        run.Play(until: () => ++steps < 0);
        Say("run-steps-per-second", steps / Stopwatch.GetElapsedTime(start).TotalSeconds, "steps");
    }

    static int RoomNumber => GameLogic.Room?.GetCurrentRoomID() ?? 0;
}
