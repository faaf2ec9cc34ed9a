using System.Diagnostics;
using Kilnheart;

namespace Workshop;

/// <summary>
/// A whole chapter, played by the scripted player: first with its pictures drawn, then with none. --chapter N.
/// --every N draws only each Nth picture and the first of a room: that is quick, and still meets all that is new.
/// </summary>
public sealed class RunFigures : Measurement
{
    const double FrameMilliseconds = 1000 / 60.0;
    const double SlowMilliseconds = 33;
    const int MostNamed = 12;

    /// <summary>A step and its picture. Windows: those that were open, if it was slow.</summary>
    readonly record struct Moment(int Room, double Step, double Picture, double Collecting, string Windows)
    {
        public double Milliseconds => Step + Picture;

        public override string ToString() =>
            $"in room {Room}: step {Step:0}, picture {Picture:0}, of these collecting {Collecting:0}{Windows}";
    }

    RunSetup Setup =>
        new()
        {
            Chapter = int.Parse(Arguments.Option("chapter", "1")),
            Player = SamplePlayer.Mid,
            Safe = true,
        };

    static int RoomNumber => GameLogic.Room?.GetCurrentRoomID() ?? 0;

    static bool IsCurtainDown => WindowUI.IsWindowOpened(WindowID.WindowID_BattleLoad);

    public override void Run()
    {
        Drawn();
        Undrawn();
    }

    void Drawn()
    {
        int every = int.Parse(Arguments.Option("every", "1"));
        using var window = new Film();
        using var run = new ScriptedRun(Setup);
        while (run.Player.Hero == null || IsCurtainDown)
            Measure(run, drawn: true);
        List<Moment> open = new(1 << 17);
        List<Moment> changes = [];
        List<double> waits = [];
        int collections = 0;
        double waited = 0;
        bool hasChanged = false;
        for (int steps = 0; !run.Player.IsBackInMenu && !run.IsStuck; steps++)
        {
            int room = RoomNumber;
            int collected = GC.CollectionCount(2);
            var moment = Measure(run, drawn: steps % every == 0);
            if (moment.Room > room)
            {
                changes.Add(moment);
                hasChanged = true;
            }
            if (IsCurtainDown || moment.Room > room)
            {
                waited += Math.Max(0, moment.Milliseconds - FrameMilliseconds);
                continue;
            }
            if (hasChanged)
                waits.Add(waited);
            waited = 0;
            hasChanged = false;
            collections += GC.CollectionCount(2) - collected;
            open.Add(moment);
        }
        Say("run-picture-ms", Median(open.Where(one => one.Picture > 0).Select(one => one.Milliseconds)), "ms");
        var slow = open.OrderByDescending(one => one.Milliseconds).ToList();
        Say("run-longest-picture-ms", slow[0].Milliseconds, $"ms {slow[0]}");
        foreach (var one in slow.Skip(1).Take(MostNamed).Where(one => one.Milliseconds > SlowMilliseconds))
            Say("run-slow-picture-ms", one.Milliseconds, $"ms {one}");
        Say("run-pictures-over-33-ms", open.Count(one => one.Milliseconds > SlowMilliseconds), $"of {open.Count}");
        Say("run-full-collections-in-rooms", collections, "collections");
        var longest = changes.MaxBy(one => one.Milliseconds);
        Say("room-change-ms", longest.Milliseconds, $"ms {longest}");
        Say("room-change-median-ms", Median(changes.Select(one => one.Milliseconds)), "ms");
        Say("curtain-longest-delay-ms", waits.Max(), "ms");
    }

    static Moment Measure(ScriptedRun run, bool drawn)
    {
        int room = RoomNumber;
        var paused = GC.GetTotalPauseDuration();
        double step = Stopwatches.Milliseconds(run.Step);
        double picture = drawn || RoomNumber != room ? Stopwatches.Picture() : 0;
        var windows = step + picture > FrameMilliseconds ? WindowUI.OtherOpenPanels() : [];
        return new(
            RoomNumber,
            step,
            picture,
            (GC.GetTotalPauseDuration() - paused).TotalMilliseconds,
            string.Concat(windows.Select(panel => ", " + panel.Name))
        );
    }

    void Undrawn()
    {
        using var run = new ScriptedRun(Setup);
        run.Play(until: () => run.Player.Hero != null);
        long start = Stopwatch.GetTimestamp();
        int steps = 0;
        run.Play(until: () => ++steps < 0);
        Say("run-steps-per-second", steps / Stopwatch.GetElapsedTime(start).TotalSeconds, "steps");
    }
}
