using System.Diagnostics;
using Engine.App;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Kilnheart.Showroom;

namespace Workshop;

/// The yardstick: 40 animated creatures, 300 bullets, 40 bars and 30 numbers at 720 x 1280.
public sealed class ShowroomFigures : Measurement
{
    const int Frames = 1500;

    public override void Run()
    {
        Shown();
        Alone();
    }

    /// Steps only, as fast as the machine can.
    static void Alone()
    {
        using var game = App.Headless(() => Showroom.Open(crowded: true));
        game.Step(300);
        var times = new double[Frames];
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Loop.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Say("step-allocated-bytes", (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames, "bytes");
        Say("step-ms", Median(times), "ms");
        Say("steps-per-second-without-window", 1000 / times.Average(), "steps");
    }

    /// In a window: first as fast as it draws, then held at 60.
    static void Shown()
    {
        var watch = new Watch();
        App.Run(Game.Title, () => Showroom.Open(crowded: true).Node.Add(watch), "--size", "720x1280", "--seconds", "18");
        watch.Tell();
    }

    sealed class Watch : Component
    {
        readonly List<double> free = new(2000), held = new(2000);
        long last;

        protected override void LateFrame()
        {
            if (Clock.Frame == 180)
                for (int i = 0; i < 400; i++)
                {
                    long start = Stopwatch.GetTimestamp();
                    Picture.Draw();
                    Engine.Platform.Window.Swap();
                    free.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
            if (Clock.Frame > 240 && last != 0) held.Add(Stopwatch.GetElapsedTime(last).TotalMilliseconds);
            last = Stopwatch.GetTimestamp();
        }

        public void Tell()
        {
            if (held.Count == 0) { Console.Error.WriteLine($"The window ran only {Clock.Frame} frames."); return; }
            Say("showroom-picture-ms", Median(free), "ms");
            Say("showroom-pictures-per-second", 1000 / held.Average(), "pictures");
            Say("showroom-slow-pictures-percent", 100.0 * held.Count(t => t > 20) / held.Count, "%");
            Say("memory-mb", Process.GetCurrentProcess().WorkingSet64 / 1048576.0, "MB");
        }
    }
}
