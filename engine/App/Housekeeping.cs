using Engine.Clay;
using Engine.Platform;
using Engine.Text;

namespace Engine.App;

public static class Housekeeping
{
    const long YoungGarbageBytes = 2 << 20;
    static readonly TimeSpan ShortPicture = TimeSpan.FromMilliseconds(18);
    static readonly TimeSpan VeryShortPicture = TimeSpan.FromMilliseconds(14);

    static long collectedAtBytes;

    /// <summary>Does one small chore after a picture that had time to spare.</summary>
    public static void UseSpareTime(TimeSpan picture)
    {
        if (picture <= VeryShortPicture && ProcessMemory.HasGaps)
            ProcessMemory.TrimGaps();
        else if (picture <= ShortPicture)
            CollectYoungGarbage();
    }

    /// <summary>
    /// Left alone, the collector starts when most is being made, in the picture in which a window opens, and has all the
    /// more to do then.
    /// </summary>
    static void CollectYoungGarbage()
    {
        long allocated = GC.GetTotalAllocatedBytes();
        if (allocated - collectedAtBytes < YoungGarbageBytes)
            return;
        collectedAtBytes = allocated;
        GC.Collect(1); // with the survivors of last time, which would pile up for one long collection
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
        Flat.Shrink();
        ProcessMemory.GiveBack();
    }
}
