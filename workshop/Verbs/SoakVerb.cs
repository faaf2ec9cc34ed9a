using Engine.App;
using Engine.Drawing;
using Engine.Platform;
using Workshop.Soaking;

namespace Workshop;

public sealed class SoakVerb : Verb
{
    const int MostMegabytes = 400;
    const int PicturesPerSecond = 60;

    public override string Help =>
        "[--hours 8] [--seed S] [--steady] [--runs] [--pictures] [--trail]: game hours of runs, random taps, changes of language "
        + "and date, kills and restarts; --steady never restarts, --runs hardly uses the menu and restarts every few moments, "
        + "--pictures draws one a second, --trail tells every deed";

    public override int Run(Arguments arguments)
    {
        double hours = arguments.Number("hours", 8);
        using var window = arguments.Has("pictures") ? new Film() : null;
        using var soak = new Soak(arguments.Whole("seed", 1))
        {
            IsSteady = arguments.Has("steady"),
            IsInRuns = arguments.Has("runs"),
            SittingMinutes = arguments.Has("runs") ? 1 : Soak.UsualMinutes,
            Tell = Console.WriteLine,
            EverySecond = window == null ? null : Show,
        };
        soak.Trail.IsLoud = arguments.Has("trail");
        Console.SetError(TextWriter.Null); // every fault is told once, with its trail
        soak.Play(hours);
        Console.WriteLine(soak.Summary);
        long held = Environment.WorkingSet >> 20;
        Console.WriteLine(
            $"Memory: {held} MB at the end ({MostMegabytes} may be), {MemoryChart.PeakMegabytes} MB at the peak"
        );
        return soak.Faults.Count == 0 && held < MostMegabytes ? 0 : 1;
    }

    /// <summary>It stands for a second of the game's loop: whatever that spreads over many pictures is done.</summary>
    static void Show()
    {
        const long LongAgo = 0;
        int pictures = 0;
        do
        {
            Picture.Draw(began: LongAgo);
            Picture.Show();
        } while (StillRoom.IsUnfinished && ++pictures < PicturesPerSecond);
        Housekeeping.UseSpareTime(TimeSpan.Zero);
    }
}
