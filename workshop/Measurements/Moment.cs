using System.Diagnostics;
using Kilnheart;

namespace Workshop;

/// <summary>What one step of a run and its picture took, in milliseconds, and where that was.</summary>
readonly record struct Moment(int Room, double Step, double Picture, double Collecting)
{
    public const double FrameMilliseconds = 1000 / 60.0;

    public double Milliseconds => Step + Picture;

    /// <summary>It is the first of its room.</summary>
    public bool IsRoomChange { get; init; }
    public bool IsBehindCurtain { get; init; }
    public int FullCollections { get; init; }

    /// <summary>The open windows, noted only if it took longer than a frame.</summary>
    public string Windows { get; init; } = "";

    static int RoomNumber => GameLogic.Room?.GetCurrentRoomID() ?? 0;

    /// <summary>The first picture of a room is always drawn.</summary>
    public static Moment Measure(ScriptedRun run, bool drawn)
    {
        int room = RoomNumber;
        int collections = GC.CollectionCount(2);
        var paused = GC.GetTotalPauseDuration();
        long began = Stopwatch.GetTimestamp();
        run.Step();
        double step = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        bool isRoomChange = RoomNumber > room;
        double picture = drawn || isRoomChange ? Stopwatches.Picture(began) : 0;
        return new(RoomNumber, step, picture, (GC.GetTotalPauseDuration() - paused).TotalMilliseconds)
        {
            IsRoomChange = isRoomChange,
            IsBehindCurtain = WindowUI.IsWindowOpened(WindowID.WindowID_BattleLoad),
            FullCollections = GC.CollectionCount(2) - collections,
            Windows = step + picture > FrameMilliseconds ? OpenWindows() : "",
        };
    }

    public override string ToString() =>
        $"in room {Room}: step {Step:0}, picture {Picture:0}, of these collecting {Collecting:0}{Windows}";

    static string OpenWindows() => string.Concat(WindowUI.OtherOpenPanels().Select(panel => ", " + panel.Name));
}
