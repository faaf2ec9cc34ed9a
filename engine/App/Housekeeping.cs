using System.Collections;
using System.Diagnostics;
using Engine.Clay;
using Engine.Platform;
using Engine.Steps;
using Engine.Text;

namespace Engine.App;

public static class Housekeeping
{
    const long YoungGarbageBytes = 2 << 20;

    /// <summary>It leaves time for a chore of ten milliseconds and more.</summary>
    static readonly TimeSpan ShortPicture = TimeSpan.FromMilliseconds(14);

    /// <summary>After a longer one not even a single thing is read.</summary>
    static readonly TimeSpan LongPicture = TimeSpan.FromMilliseconds(20);

    static long collectedAtBytes;
    static IEnumerator reading = Array.Empty<object>().GetEnumerator();

    /// <summary>Reads what will be needed some day: a little after each picture, one thing with each step.</summary>
    public static void ReadAhead(IEnumerable steps) => reading = steps.GetEnumerator();

    /// <summary>Does one chore after a picture that had time to spare.</summary>
    public static void UseSpareTime(TimeSpan picture)
    {
        bool hasGarbage = GC.GetTotalAllocatedBytes() - collectedAtBytes >= YoungGarbageBytes;
        if (picture <= ShortPicture && ProcessMemory.HasGaps)
            ProcessMemory.TrimGaps();
        else if (picture <= ShortPicture && hasGarbage)
            CollectYoungGarbage();
        else if (picture <= LongPicture)
            ReadOn(ShortPicture - picture);
    }

    /// <summary>
    /// Left alone, the collector starts when most is being made, in the picture in which a window opens, and has all the
    /// more to do then.
    /// </summary>
    static void CollectYoungGarbage()
    {
        collectedAtBytes = GC.GetTotalAllocatedBytes();
        GC.Collect(1); // with the survivors of last time, which would pile up for one long collection
    }

    /// <summary>One step at least, so that a slow machine gets on too. After a fault the rest is read when it is needed.</summary>
    static void ReadOn(TimeSpan time)
    {
        long start = Stopwatch.GetTimestamp();
        try
        {
            while (reading.MoveNext() && Stopwatch.GetElapsedTime(start) < time) { }
        }
        catch (Exception e)
        {
            Log.Fault(e, "what is read ahead");
        }
    }

    /// <summary>
    /// Lets go of what the last scene has left in the caches. It stops the game for a moment, so it belongs behind a
    /// curtain. Without a window it does nothing.
    /// </summary>
    public static void Tidy()
    {
        if (!Window.Open)
            return;
        foreach (var detail in Enum.GetValues<Detail>())
            Model.ForgetMeshes(detail);
        Glyphs.Shrink();
        FlattenedText.Shrink();
        ProcessMemory.GiveBack();
    }
}
