using System.Diagnostics;
using System.Text.Json;

namespace Workshop;

/// <summary>
/// A whole chapter, played by the scripted player: first with its pictures drawn, then with none. --chapter N.
/// Each eighth picture and the first of a room are drawn: that takes two minutes instead of ten, and still meets all that
/// is new, since what a picture would have read waits for the next one. --every 1 draws them all.
/// </summary>
public sealed class RunFigures : Measurement
{
    const double SlowMilliseconds = 33;
    const int MostNamed = 12;
    const int StepsOfSpeed = 8000;

    /// <summary>An hour's worth, so that the list of them does not grow while they are measured.</summary>
    const int ExpectedMoments = 60 * 60 * 60;

    RunSetup Setup =>
        new()
        {
            Chapter = Arguments.Chapter(),
            Player = SamplePlayer.Mid,
            Safe = true,
        };

    public override void Run()
    {
        if (Arguments.Option("moments") is { } file)
        {
            File.WriteAllText(file, JsonSerializer.Serialize(PlayDrawn()));
            return;
        }
        var moments = Rounds.Fastest(PlayAnew, one => one.Milliseconds);
        SayPictures(moments.FindAll(one => !one.IsBehindCurtain && !one.IsRoomChange));
        SayRoomChanges(moments);
        SayStepsPerSecond();
    }

    List<Moment> PlayAnew()
    {
        string file = Path.GetTempFileName();
        try
        {
            Program.Anew(["bench", .. Arguments.For(nameof(RunFigures)), "--moments", file]);
            return JsonSerializer.Deserialize<List<Moment>>(File.ReadAllText(file))!;
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>From the moment at which the curtain of the first room has gone.</summary>
    List<Moment> PlayDrawn()
    {
        int every = Arguments.Whole("every", 8);
        List<Moment> moments = new(ExpectedMoments);
        using var window = new Film();
        using var run = new ScriptedRun(Setup);
        Moment last;
        do last = Moment.Measure(run, drawn: true);
        while (!run.IsStuck && (run.Player.Hero == null || last.IsBehindCurtain));
        while (!run.Player.IsBackInMenu && !run.IsStuck)
            moments.Add(Moment.Measure(run, drawn: moments.Count % every == 0));
        if (run.IsStuck)
            throw new InvalidOperationException($"The run is stuck. {ScriptedRun.Situation()}");
        return moments;
    }

    static void SayPictures(List<Moment> seen)
    {
        var longest = seen.MaxBy(one => one.Milliseconds);
        var slow = seen.Where(one => one.Milliseconds > SlowMilliseconds).OrderByDescending(one => one.Milliseconds);
        Say("run-picture-ms", Median(seen.Where(one => one.Picture > 0).Select(one => one.Milliseconds)), "ms");
        Say("run-longest-picture-ms", longest.Milliseconds, $"ms {longest}");
        foreach (var one in slow.Skip(1).Take(MostNamed))
            Say("run-slow-picture-ms", one.Milliseconds, $"ms {one}");
        Say("run-pictures-over-33-ms", slow.Count(), $"of {seen.Count}");
        Say("run-full-collections-in-rooms", seen.Sum(one => one.FullCollections), "collections");
    }

    static void SayRoomChanges(List<Moment> moments)
    {
        var changes = moments.FindAll(one => one.IsRoomChange);
        var longest = changes.MaxBy(one => one.Milliseconds);
        Say("room-change-ms", longest.Milliseconds, $"ms {longest}");
        Say("room-change-median-ms", Median(changes.Select(one => one.Milliseconds)), "ms");
        Say("curtain-longest-delay-ms", CurtainDelays(moments).Max(), "ms");
    }

    /// <summary>For each door: by how much all pictures of its curtain together took longer than their frames.</summary>
    static IEnumerable<double> CurtainDelays(List<Moment> moments)
    {
        double delay = 0;
        bool hasChanged = false;
        foreach (var one in moments)
        {
            if (one.IsBehindCurtain || one.IsRoomChange)
            {
                delay += Math.Max(0, one.Milliseconds - Moment.FrameMilliseconds);
                hasChanged |= one.IsRoomChange;
                continue;
            }
            if (hasChanged)
                yield return delay;
            delay = 0;
            hasChanged = false;
        }
    }

    /// <summary>Of a second run: the first one still reads its clay and translates its code.</summary>
    void SayStepsPerSecond()
    {
        StepsPerSecond();
        Say("run-steps-per-second", StepsPerSecond(), "steps");
    }

    double StepsPerSecond()
    {
        using var run = new ScriptedRun(Setup);
        run.Play(until: () => run.Player.Hero != null);
        long start = Stopwatch.GetTimestamp();
        int steps = 0;
        run.Play(until: () => ++steps == StepsOfSpeed);
        return steps / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
