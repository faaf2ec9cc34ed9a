using System.Diagnostics;
using Engine.App;
using Engine.Assets;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// How long the picture stands still at most while a newcomer plays and no clay, picture or sound has been made yet: all of
/// that has to come beside the game. --seconds 60. See also FirstOpenings --empty-cache, which opens all windows so.
/// </summary>
public sealed class EmptyCache : Measurement
{
    const double LimitMilliseconds = 250;
    const int WorstNamed = 5;

    public override void Run()
    {
        string folder = Directory.CreateTempSubdirectory("empty").FullName;
        Content.BuiltFolder = Path.Combine(folder, "built");
        var watch = new Watch { Seconds = Arguments.Number("seconds", 60) };
        MainThread.Post(() => new Node(nameof(Watch)).Add(watch));
        using var watchdog = new WindowWatchdog(watch.Seconds);
        Game.Start(["--data", folder, "--size", "720x1280"]); // what is still made by its end goes with this program
        watchdog.ThrowAfterFault();
        foreach (var (milliseconds, place) in watch.Waits.OrderByDescending(wait => wait.Milliseconds).Take(WorstNamed))
            Say($"empty-cache-{place}-ms", milliseconds, "ms");
        int tooLong = watch.Waits.Count(wait => wait.Milliseconds > LimitMilliseconds);
        Say($"empty-cache-over-{LimitMilliseconds}-ms", tooLong, $"of {watch.Waits.Count} pictures");
    }

    /// <summary>Plays, and notes the time from each picture to the next.</summary>
    sealed class Watch : Component
    {
        ScriptedPlayer player = null!;
        long lastPicture;

        public float Seconds { get; init; }
        public List<(double Milliseconds, string Place)> Waits { get; } = [];

        protected override void Created() => player = Node.Add<ScriptedPlayer>(one => one.Safe = true);

        protected override void FirstFrame()
        {
            App.PictureShown += NoteWait;
            this.After(Seconds, App.Quit);
        }

        void NoteWait(TimeSpan picture)
        {
            long now = Stopwatch.GetTimestamp();
            if (lastPicture != 0)
                Waits.Add((Stopwatch.GetElapsedTime(lastPicture, now).TotalMilliseconds, Place()));
            lastPicture = now;
        }

        string Place()
        {
            var windows = WindowUI.OtherOpenPanels().Select(panel => "-" + panel.Name);
            return $"{Clock.UnscaledTime:0.0}s-room-{player.Room}{string.Concat(windows)}";
        }
    }
}
