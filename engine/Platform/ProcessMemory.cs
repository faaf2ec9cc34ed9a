using System.Runtime.InteropServices;
using Engine.Steps;

namespace Engine.Platform;

/// <summary>
/// Hands memory that the game no longer needs back to the system. Without a graphics card the textures live in the C
/// heap, which on Linux would keep the room of every one that is gone.
/// </summary>
static class ProcessMemory
{
    const int TrimThresholdOption = -1;
    const int MapThresholdOption = -3;

    /// <summary>Blocks from this size on get pages of their own, unless they fit into a gap of the heap.</summary>
    const int LargeBlockBytes = 256 << 10;

    /// <summary>So much may stay free at the heap's end: the driver takes it again for every picture.</summary>
    const int SpareBytes = 16 << 20;
    const int BytesWorthTrimming = 8 << 20;

    /// <summary>What is let go is often needed again at once, and is then much faster than fresh memory.</summary>
    const int ReuseFrames = 60;

    static readonly bool hasGnuHeap =
        OperatingSystem.IsLinux()
        && NativeLibrary.TryLoad("libc.so.6", out nint libc)
        && NativeLibrary.TryGetExport(libc, nameof(malloc_trim), out _);

    static long releasedBytes;
    static long releaseFrame;

    /// <summary>Many textures have been gone for a while.</summary>
    internal static bool HasGaps => releasedBytes >= BytesWorthTrimming && Clock.Frame - releaseFrame >= ReuseFrames;

    internal static void Prepare()
    {
        if (!hasGnuHeap)
            return;
        _ = mallopt(MapThresholdOption, LargeBlockBytes);
        _ = mallopt(TrimThresholdOption, SpareBytes);
    }

    internal static void CountReleased(long textureBytes)
    {
        if (releasedBytes < BytesWorthTrimming)
            releaseFrame = Clock.Frame;
        releasedBytes += textureBytes;
    }

    /// <summary>Takes some milliseconds.</summary>
    internal static void TrimGaps()
    {
        releasedBytes = 0;
        if (hasGnuHeap)
            _ = malloc_trim(0);
    }

    internal static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        TrimGaps();
    }

    [DllImport("libc.so.6")]
    static extern int mallopt(int option, int value);

    [DllImport("libc.so.6")]
    static extern int malloc_trim(nuint keptBytes);
}
