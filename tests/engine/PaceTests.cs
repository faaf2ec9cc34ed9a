using Engine.App;

namespace Tests;

/// <summary>With a clock and a monitor made of numbers.</summary>
public sealed class PaceTests
{
    [Theory]
    [InlineData(59.94, 0, 5), InlineData(60, 1, 2), InlineData(60.02, 3, 9), InlineData(60, 0, 12)]
    [InlineData(119.88, 0, 5), InlineData(120, 3, 5), InlineData(240, 0, 9), InlineData(240, 2, 2)]
    [InlineData(50, 3, 5), InlineData(75, 0, 5), InlineData(144, 1, 5), InlineData(165, 0, 2)]
    public void Every_frame_is_seen_equally_long_and_soon(double hz, int queue, double workMilliseconds)
    {
        var monitor = new Monitor
        {
            Hz = hz,
            Queue = queue,
            WorkSeconds = workMilliseconds / 1000,
        };
        monitor.Watch(4);
        var seen = monitor.Watch(60);
        Assert.InRange(seen.Uneven, 0, 2);
        Assert.InRange(seen.FramesPerSecond, 60 * .998, 60 * 1.002);
        Assert.InRange(seen.RefreshesUntilSeen, 0, 1.5);
        Assert.InRange(seen.LongestWorkSeconds, 0, monitor.WorkSeconds * 1.2 + .003); // waiting is none
    }

    [Theory]
    [InlineData(18), InlineData(25)]
    public void Who_draws_slowly_shows_as_many_pictures_as_he_can(double workMilliseconds)
    {
        var monitor = new Monitor();
        monitor.Watch(4);
        monitor.WorkSeconds = workMilliseconds / 1000;
        monitor.Watch(1);
        var seen = monitor.Watch(20);
        Assert.InRange(seen.PicturesPerSecond, .9 * 1000 / workMilliseconds, 60);
        Assert.InRange(seen.FramesPerSecond, 59.5, 60.5);
        monitor.WorkSeconds = .005;
        monitor.Watch(10);
        Assert.Equal(0, monitor.Watch(20).Uneven);
    }

    [Fact]
    public void A_driver_that_holds_nothing_back_does_not_speed_the_game_up()
    {
        var monitor = new Monitor { IsDeaf = true };
        Assert.InRange(monitor.Watch(60).FramesPerSecond, 59.9, 60.1);
    }

    [Theory]
    [InlineData(0), InlineData(3)]
    public void A_covered_window_and_another_monitor_are_soon_followed_again(int queue)
    {
        var monitor = new Monitor { Queue = queue };
        monitor.Watch(4);
        monitor.IsCovered = true;
        Assert.InRange(monitor.Watch(5).PicturesPerSecond, .5, 2);
        monitor.IsCovered = false;
        monitor.Watch(1.5);
        Assert.Equal(0, monitor.Watch(20).Uneven);
        monitor.Hz = 75;
        monitor.Watch(20);
        Assert.InRange(monitor.Watch(20).Uneven, 0, 1);
    }

    [Fact]
    public void A_late_picture_gets_its_frames_up_to_four()
    {
        double now = 100;
        // This system sleeps a little too long.
        var pace = new Pace(() => now += 1e-5, seconds => now += seconds + .0003, _ => { });
        var frames = new List<int>();
        double began = now;
        double worst = 0;
        for (int i = 1; i <= 600; i++)
        {
            int due = pace.Next();
            Assert.Equal(1, due);
            worst = Math.Max(worst, Math.Abs(now - began - (i - 1) / 60.0));
            now += .005;
        }
        Assert.True(worst < .0005, $"{worst}");
        foreach (double work in (double[])[.005, .040, .005, .5, .005])
        {
            now += work;
            frames.Add(pace.Next());
        }
        Assert.Equal([1, 2, 1, 4, 1], frames);
    }

    /// <summary>What a player saw.</summary>
    /// <param name="Uneven">Frames that stood longer or shorter than others must, or were left out, a minute.</param>
    /// <param name="LongestWorkSeconds">Of a picture, as the pace tells it.</param>
    sealed record Sight(
        double Uneven,
        double FramesPerSecond,
        double PicturesPerSecond,
        double RefreshesUntilSeen,
        double LongestWorkSeconds
    );

    /// <summary>Its driver holds pictures back if it is asked to. Each is seen at a refresh of its own.</summary>
    sealed class Monitor
    {
        readonly Random random = new(1);
        readonly Pace pace;
        double now = 100;
        bool holdsBack;
        double lastRefresh;
        double waited;
        int frame;

        public Monitor() =>
            pace = new(() => now += 1e-4, seconds => now += seconds + Jitter, wanted => holdsBack = wanted);

        public double Hz { get; set; } = 60;

        /// <summary>So many pictures wait before the next one is held back.</summary>
        public int Queue { get; init; }
        public double WorkSeconds { get; set; } = .005;
        public bool IsDeaf { get; init; }

        /// <summary>Each picture is held back for a second.</summary>
        public bool IsCovered { get; set; }

        double Jitter => random.NextDouble() * .0003;

        public Sight Watch(double seconds)
        {
            double began = now;
            int firstFrame = frame;
            int pictures = 0;
            int uneven = 0;
            double longest = 0;
            double sum = 0;
            double since = 0;
            while (now < began + seconds)
            {
                int frames = pace.Next();
                frame += frames;
                double start = now;
                if (frames > 0)
                    now += WorkSeconds * (.8 + .4 * random.NextDouble());
                pace.Show(Take);
                sum += waited;
                pictures++;
                if (frames == 0)
                    continue;
                longest = Math.Max(longest, now - start - pace.Waited.TotalSeconds);
                if (since > 0 && (!IsAbout(lastRefresh - since, Hz / 60) || !IsAbout(frames, 60 / Hz)))
                    uneven++;
                since = lastRefresh;
            }
            double took = now - began;
            return new(uneven * 60 / took, (frame - firstFrame) / took, pictures / took, sum / pictures, longest);
        }

        static bool IsAbout(double count, double wanted)
        {
            wanted = Math.Max(1, wanted);
            return Math.Abs(count - wanted) < (Math.Abs(wanted - Math.Round(wanted)) < .02 ? .5 : 1);
        }

        void Take()
        {
            now += .0003 + Jitter;
            double refresh = Math.Ceiling(now * Hz);
            if (holdsBack && !IsDeaf)
                refresh = Math.Max(refresh, lastRefresh + 1) + (IsCovered ? Math.Round(Hz) : 0);
            lastRefresh = refresh;
            waited = refresh - now * Hz;
            if (holdsBack && !IsDeaf)
                now = Math.Max(now, (refresh - Queue) / Hz) + Jitter;
        }
    }
}
