/*
 * Measures the crowded showroom twice: in a window through App.Run, then headless by calling
 * Loop.Step directly. In the window a Watch component rides along in the scene and collects the
 * times while the app runs; Tell reports them after App.Run has returned. The headless part warms
 * up for 25000 steps and then measures 1500, for time and for allocated bytes.
 */
using System.Diagnostics;
using Engine.App;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Kilnheart.Showroom;

namespace Workshop;

/// <summary>The yardstick: 40 animated creatures, 300 bullets, 40 bars and 30 numbers at 720 x 1280.</summary>
public sealed class ShowroomFigures : Measurement
{
    const int Frames = 1500;

    public override void Run()
    {
        Shown();
        Alone();
    }

    /// <summary>Steps only, as fast as the machine can.</summary>
    static void Alone()
    {
        using var game = App.Headless(() => Showroom.Open(crowded: true));
        game.Step(25000); // until everyone has fallen once, every number was shown, and pools have grown
        var times = new double[Frames];
        // Read after the array for the times is made, so that its memory doesn't count.
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Loop.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // A division of whole numbers: fewer than 1500 bytes over all the steps come out as 0.
        Say("step-allocated-bytes", (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames, "bytes");
        Say("step-ms", Median(times), "ms");
        Say("steps-per-second-without-window", 1000 / times.Average(), "steps");
    }

    /// <summary>In a window: first as fast as it draws, then held at 60.</summary>
    static void Shown()
    {
        var watch = new Watch();
        App.Run(Game.Title, () => Showroom.Open(crowded: true).Node.Add(watch), "--size", "720x1280");
        watch.Tell();
    }

    sealed class Watch : Component
    {
        const int Warm = 180,
            Pictures = 400,
            Held = 1200;
        /// <summary>
        /// Both lists get their full capacity ahead, so they needn't grow while pictures are timed.
        /// </summary>
        readonly List<double> free = new(Pictures),
            held = new(Held);
        double work;
        long last;

        protected override void LateFrame()
        {
            if (Clock.Frame == Warm)
                Race();
            if (held.Count == Held)
                App.Quit();
        }

        /// <summary>
        /// Runs inside a single LateFrame, so the loop takes no step between these 400 pictures.
        /// Afterwards it wraps Picture.Ground to take a timestamp whenever the ground is drawn.
        /// </summary>
        void Race()
        {
            var before = Used();
            for (int i = 0; i < Pictures; i++)
            {
                long start = Stopwatch.GetTimestamp();
                Picture.Draw();
                Engine.Platform.Window.Swap();
                free.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            work = (Used() - before).TotalMilliseconds / Pictures;
            var ground = Picture.Ground;
            Picture.Ground = (view, mask) =>
            {
                // The first call has nothing to measure from and only sets the timestamp, so 1200
                // times need 1201 calls.
                if (last != 0)
                    held.Add(Stopwatch.GetElapsedTime(last).TotalMilliseconds);
                last = Stopwatch.GetTimestamp();
                ground!(view, mask);
            };
        }

        static TimeSpan Used()
        {
            using var self = Process.GetCurrentProcess();
            return self.TotalProcessorTime;
        }

        public void Tell()
        {
            if (held.Count < Held)
            {
                Console.Error.WriteLine("The window was closed too early.");
                return;
            }
            Say("showroom-picture-ms", Median(free), "ms");
            Say("showroom-picture-work-ms", work, "ms"); // of all cores together: hardly changes when others use the machine too
            Say("showroom-pictures-per-second", 1000 / held.Average(), "pictures");
            // At 60 pictures a second one takes 16.7 ms, so more than 20 ms is late; 12 such of
            // 1200 give 1 %.
            Say("showroom-slow-pictures-percent", 100.0 * held.Count(t => t > 20) / held.Count, "%");
            using var self = Process.GetCurrentProcess();
            Say("memory-mb", self.WorkingSet64 / 1048576.0, "MB");
        }
    }
}
