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
    public static double Picture() =>
        Milliseconds(static () =>
        {
            Engine.Drawing.Picture.Draw();
            Window.Swap();
        });
}
