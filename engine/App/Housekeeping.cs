using Engine.Clay;
using Engine.Platform;
using Engine.Text;

namespace Engine.App;

public static class Housekeeping
{
    const long YoungGarbageBytes = 2 << 20;
    static readonly TimeSpan ShortPicture = TimeSpan.FromMilliseconds(18);

    static long collectedAtBytes;

    /// <summary>
    /// Collects young garbage after a picture that had time to spare. Left alone, the collector starts when most is being
    /// made, in the picture in which a window opens, and has all the more to do then.
    /// </summary>
    internal static void UseSpareTime(TimeSpan picture)
    {
        long allocated = GC.GetTotalAllocatedBytes();
        if (picture > ShortPicture || allocated - collectedAtBytes < YoungGarbageBytes)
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
