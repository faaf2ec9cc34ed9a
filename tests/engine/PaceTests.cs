/*
 * Checks that the game holds about 60 frames a second, evenly shown and soon seen, under many
 * monitors, drivers and window states. Most tests build a SimulatedMonitor, let it run some
 * seconds with Watch and drop the result so that the pace can settle, then judge what the next
 * Watch reports; the monitor keeps its state between calls, so their order matters. One test
 * drives Pace itself with a clock and a sleep that only add to a number, and one compares the pace
 * with a free clock.
 */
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
        var monitor = new SimulatedMonitor(hz, queue, workMilliseconds / 1000);
        monitor.Watch(4);
        var seen = monitor.Watch(60);
        Assert.InRange(seen.Uneven, 0, 2);
        // A band from 59.88 to 60.12, wide enough to let a monitor of 59.94 or 60.02 Hz set the
        // rate with one frame for each picture.
        Assert.InRange(seen.FramesPerSecond, 60 * .998, 60 * 1.002);
        // Counted in refreshes of that monitor: 1.5 are 30 ms at 50 Hz but only 6.25 ms at 240 Hz.
        Assert.InRange(seen.SecondsUntilSeen * hz, 0, 1.5);
        Assert.InRange(seen.LongestWorkSeconds, 0, monitor.WorkSeconds * 1.2 + .003); // waiting is none
    }

    [Theory]
    [InlineData(18), InlineData(25)]
    public void Who_draws_slowly_shows_as_many_pictures_as_he_can(double workMilliseconds)
    {
        var monitor = new SimulatedMonitor();
        monitor.Watch(4);
        monitor.WorkSeconds = workMilliseconds / 1000;
        monitor.Watch(1);
        var seen = monitor.Watch(20);
        // Work of 18 ms allows 55.6 pictures a second and must reach 50; 25 ms allows 40 and must
        // reach 36. The game still runs 60 frames, so some pictures have to cover more than one.
        Assert.InRange(seen.PicturesPerSecond, .9 * 1000 / workMilliseconds, 60);
        Assert.InRange(seen.FramesPerSecond, 59.5, 60.5);
        monitor.WorkSeconds = .005;
        monitor.Watch(10);
        Assert.Equal(0, monitor.Watch(20).Uneven);
    }

    [Fact]
    public void A_driver_that_holds_nothing_back_does_not_speed_the_game_up()
    {
        var monitor = new SimulatedMonitor(isDeaf: true);
        Assert.InRange(monitor.Watch(60).FramesPerSecond, 59.9, 60.1);
    }

    [Theory]
    [InlineData(0), InlineData(3)]
    public void A_covered_window_and_another_monitor_are_soon_followed_again(int queue)
    {
        var monitor = new SimulatedMonitor(queue: queue);
        monitor.Watch(4);
        monitor.IsCovered = true;
        Assert.InRange(monitor.Watch(5).PicturesPerSecond, .5, 2);
        monitor.IsCovered = false;
        monitor.Watch(1.5);
        var seen = monitor.Watch(20);
        Assert.Equal(0, seen.Uneven);
        Assert.InRange(seen.SecondsUntilSeen * monitor.Hz, 0, 1.5);
        monitor.Hz = 75;
        monitor.Watch(20);
        Assert.InRange(monitor.Watch(20).Uneven, 0, 1);
    }

    [Theory]
    [InlineData(59.94, 0, 5), InlineData(60.02, 3, 60), InlineData(60, 1, 3600), InlineData(59.94, 0, 3600)]
    [InlineData(144, 1, 60), InlineData(240, 2, 600), InlineData(50, 0, 60), InlineData(59.94, 2, 600)]
    public void Who_comes_back_to_the_window_finds_the_pace_as_it_was(double hz, int queue, double secondsAway)
    {
        var monitor = new SimulatedMonitor(hz, queue);
        monitor.Watch(40);
        monitor.IsLeft = true;
        var left = monitor.Watch(secondsAway);
        Assert.InRange(left.FramesPerSecond, 59.5, 60.5);
        // Far fewer pictures than frames while away: roughly one picture for four or five frames.
        Assert.InRange(left.PicturesPerSecond, 11, 15.5);
        monitor.IsLeft = false;
        Assert.InRange(monitor.Watch(.1).FramesPerSecond, 0, 85); // nothing jumps
        monitor.Watch(1);
        var seen = monitor.Watch(20);
        Assert.Equal(0, seen.Uneven);
        Assert.InRange(seen.SecondsUntilSeen * hz, 0, 1.5);
    }

    [Fact]
    public void A_late_picture_gets_its_frames_up_to_four()
    {
        // Reading the clock moves it on by 10 microseconds, so code that waits by looking at the
        // time comes to an end.
        double now = 100;
        // This system sleeps a little too long.
        var pace = new Pace(() => now += 1e-5, seconds => now += seconds + .0003, _ => { }, () => 0, () => true);
        var frames = new List<int>();
        double began = now;
        double worst = 0;
        for (int i = 1; i <= 600; i++)
        {
            int due = pace.Next();
            Assert.Equal(1, due);
            // Picture i is due (i - 1) / 60 s after the start. A sleep overshoots by .3 ms, which
            // over 600 pictures would add up to .18 s, so the error must not be carried on.
            worst = Math.Max(worst, Math.Abs(now - began - (i - 1) / 60.0));
            now += .005;
        }
        Assert.True(worst < .0005, $"{worst}");
        // After 40 ms, or 2.4 frames, two are due. After 500 ms, or 30 frames, four are given and
        // the rest dropped, as the 1 that follows shows.
        foreach (double work in (double[])[.005, .040, .005, .5, .005])
        {
            now += work;
            frames.Add(pace.Next());
        }
        Assert.Equal([1, 2, 1, 4, 1], frames);
    }

    /// <summary>
    /// Factories, not monitors, because the test needs two fresh ones of a kind and watching
    /// changes them.
    /// </summary>
    public static TheoryData<string, Func<SimulatedMonitor>> Drivers =>
        new()
        {
            { "at most 141 pictures a second, on 144 Hz", () => new(hz: 143.97, queue: 1, limit: 141) },
            { "at most 100 pictures a second, and none is held back", () => new(limit: 100, isDeaf: true) },
            { "at most 60 pictures a second", () => new(queue: 1, limit: 60) },
            { "a monitor that waits for pictures", () => new(hz: 143.97, queue: 1, isVariable: true) },
            { "the same, up to 60 a second", () => new(queue: 1, isVariable: true) },
            { "the same, with a limit", () => new(hz: 119.9, isVariable: true, limit: 117) },
            { "held back by another monitor of 144 Hz", () => new(hz: 59.95, otherHz: 143.98) },
            { "held back by another monitor of 75 Hz", () => new(hz: 59.95, queue: 1, otherHz: 75) },
            { "a slow graphics card", () => new(cardSeconds: .014) },
            { "a slow graphics card with a queue", () => new(queue: 2, cardSeconds: .014) },
            { "a slow graphics card and a compositor", () => new(hz: 59.95, cardSeconds: .012, hasCompositor: true) },
            { "a laptop that saves power", () => new(hz: 40, queue: 1) },
            { "slow drawing on a quick monitor", () => new(hz: 164.96, workSeconds: .01) },
        };

    [Theory, MemberData(nameof(Drivers))]
    public void No_driver_makes_it_worse_than_a_free_clock(string name, Func<SimulatedMonitor> make)
    {
        var usual = make().Watch(100, hasFreeClock: true);
        var monitor = make();
        monitor.Watch(5);
        var seen = monitor.Watch(100);
        string both = $"{name}: {seen}, and with a free clock {usual}";
        Assert.True(seen.FramesPerSecond > usual.FramesPerSecond * .998, both);
        Assert.True(seen.FramesPerSecond < 60 * 1.002, both);
        Assert.True(seen.PicturesPerSecond > usual.PicturesPerSecond - 1, both);
        // The added 12 leaves room where the free clock scores near zero and a mere factor would
        // allow nothing.
        Assert.True(seen.Uneven < usual.Uneven * 1.5 + 12, both);
        Assert.True(seen.SecondsUntilSeen < usual.SecondsUntilSeen + .02, both);
    }
}
