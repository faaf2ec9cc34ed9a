using System.Diagnostics;
using Engine.Platform;

namespace Workshop;

static class Stopwatches
{
    public static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Draws a picture and shows it; the answer is in milliseconds.</summary>
    /// <param name="began">The timestamp before its steps, to draw it as the game's loop does.</param>
    public static double Picture(long? began = null)
    {
        long start = Stopwatch.GetTimestamp();
        Engine.Drawing.Picture.Draw(began);
        Engine.Drawing.Picture.Show();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
