namespace Engine.Platform;

/// <summary>
/// Keeps a long drawing from running far ahead of the driver. A software driver sets memory aside for every portion that
/// waits to be drawn, and never gives it back.
/// </summary>
static unsafe class Backlog
{
    const int MostPortions = 2;
    const uint AllCommandsDone = 0x9117;

    static readonly Queue<nint> fences = [];
    static readonly delegate* unmanaged<uint, uint, nint> setFence = (delegate* unmanaged<uint, uint, nint>)
        Gpu.Find("glFenceSync");
    static readonly delegate* unmanaged<nint, uint, ulong, uint> waitFor = (delegate* unmanaged<
        nint,
        uint,
        ulong,
        uint>)
        Gpu.Find("glClientWaitSync");
    static readonly delegate* unmanaged<nint, void> delete = (delegate* unmanaged<nint, void>)Gpu.Find("glDeleteSync");

    /// <summary>Hands over all that was drawn so far as one portion, and waits if too many are still unfinished.</summary>
    public static void EndPortion()
    {
        fences.Enqueue(setFence(AllCommandsDone, 0));
        Gpu.Flush();
        if (fences.Count <= MostPortions)
            return;
        nint oldest = fences.Dequeue();
        waitFor(oldest, 0, ulong.MaxValue);
        delete(oldest);
    }
}
