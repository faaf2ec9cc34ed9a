namespace Engine.Platform;

/// <summary>
/// Hands triangles to the driver in portions, and never runs far ahead of it. A software driver holds some 300 bytes for
/// each triangle that waits, and keeps that memory. Its threads work on one portion while the next is sent.
/// </summary>
static unsafe class Backlog
{
    public const int PortionTriangles = 6000;

    const int MostPortions = 2;

    /// <summary>
    /// So many fences are kept after their wait. The driver's thread may still be unlocking the last one: deleted at once,
    /// it would be written to after it is gone, which can end the game much later.
    /// </summary>
    const int KeptFences = 32;

    /// <summary>Smaller ones, such as those of a blur, are not worth a wait.</summary>
    const int LargeTargetPixels = 100_000;
    const uint AllCommandsDone = 0x9117;

    /// <summary>A graphics card would only be held up.</summary>
    public static readonly bool IsInSoftware = GraphicsCard.Name.Contains("llvmpipe");
    static readonly Queue<nint> fences = [];
    static readonly Queue<nint> passedFences = [];
    static int sentTriangles;
    static Target? lastTarget;

    static readonly delegate* unmanaged<uint, uint, nint> setFence = (delegate* unmanaged<uint, uint, nint>)
        Gpu.Find("glFenceSync");
    static readonly delegate* unmanaged<nint, uint, ulong, uint> waitFor = (delegate* unmanaged<
        nint,
        uint,
        ulong,
        uint>)
        Gpu.Find("glClientWaitSync");
    static readonly delegate* unmanaged<nint, void> delete = (delegate* unmanaged<nint, void>)Gpu.Find("glDeleteSync");

    /// <summary>To be told of all triangles, after they were sent.</summary>
    public static void Add(int triangles)
    {
        if (!IsInSoftware)
            return;
        sentTriangles += triangles;
        if (sentTriangles >= PortionTriangles)
            EndPortion();
    }

    /// <summary>
    /// The driver ends a portion of its own at each change of the target. Many of them in its queue would keep targets alive
    /// long after they are released.
    /// </summary>
    public static void TurnTo(Target target)
    {
        if (!IsInSoftware || target == lastTarget || target.Width * target.Height < LargeTargetPixels)
            return;
        lastTarget = target;
        EndPortion();
    }

    static void EndPortion()
    {
        sentTriangles = 0;
        fences.Enqueue(setFence(AllCommandsDone, 0));
        Gpu.Flush();
        if (fences.Count <= MostPortions)
            return;
        nint oldest = fences.Dequeue();
        waitFor(oldest, 0, ulong.MaxValue);
        passedFences.Enqueue(oldest);
        if (passedFences.Count > KeptFences)
            delete(passedFences.Dequeue());
    }
}
