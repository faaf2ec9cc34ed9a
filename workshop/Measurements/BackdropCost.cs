/*
 * Measures what a Backdrop adds to a picture: Time runs once to warm up, once with the backdrop
 * and once without, in the same arena, and Run reports the differences.
 */
using System.Diagnostics;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;

namespace Workshop;

/// <summary>What a soft view of the whole battle behind a window adds to each picture.</summary>
public sealed class BackdropCost : Measurement
{
    const int Pictures = 200;

    public override void Run()
    {
        using var window = new Film();
        using var arena = new Arena();
        var page = new Node("page");
        page.Add<Canvas>();
        var backdrop = page.Add<Backdrop>(b => b.Shade = new(.1f, .1f, .2f, .5f));
        Time(); // shaders are translated when first used
        var (soft, softWork) = Time();
        backdrop.On = false;
        var (plain, plainWork) = Time();
        Say("backdrop-ms", soft - plain, "ms");
        Say("backdrop-work-ms", softWork - plainWork, "ms");
    }

    /// <summary>
    /// Median is the typical duration of one picture. Work is the processor time of the whole
    /// process, over all its threads, averaged over the pictures; it can exceed the duration, and a
    /// single slow picture raises it.
    /// </summary>
    static (double Median, double Work) Time()
    {
        var times = new List<double>();
        using var self = Process.GetCurrentProcess();
        var before = self.TotalProcessorTime;
        for (int i = 0; i < Pictures; i++)
            times.Add(Stopwatches.Picture());
        self.Refresh();
        return (Median(times), (self.TotalProcessorTime - before).TotalMilliseconds / Pictures);
    }
}
