namespace Engine.Platform;

/// <summary>
/// Hands triangles to the driver in portions, and never runs far ahead of it. A software driver holds some 300 bytes for
/// each triangle that waits, and keeps that memory. Its threads work on one portion while the next is sent.
/// </summary>
static class Backlog
{
    public const int PortionTriangles = 6000;

    const int MostPortions = 2;

    /// <summary>Smaller ones, such as those of a blur, are not worth a wait.</summary>
    const int LargeTargetPixels = 100_000;

    /// <summary>A graphics card would only be held up.</summary>
    public static readonly bool IsInSoftware = GraphicsCard.Name.Contains("llvmpipe");
    static readonly Queue<Fence> fences = [];
    static int sentTriangles;
    static Target? lastTarget;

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
        fences.Enqueue(Fence.Set());
        Gpu.Flush();
        if (fences.Count <= MostPortions)
            return;
        var oldest = fences.Dequeue();
        oldest.Wait();
        oldest.Release();
    }
}
