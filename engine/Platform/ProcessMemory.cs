using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Hands memory that the game no longer needs back to the system.</summary>
static class ProcessMemory
{
    const int TrimThresholdOption = -1;
    const int MapThresholdOption = -3;

    /// <summary>
    /// Without a graphics card the textures live in the C heap, which on Linux would keep the room of every one that is
    /// gone. Large blocks get pages of their own instead.
    /// </summary>
    internal static void Prepare()
    {
        if (!HasGnuHeap)
            return;
        _ = mallopt(MapThresholdOption, 256 << 10);
        _ = mallopt(TrimThresholdOption, 16 << 20);
    }

    internal static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (HasGnuHeap)
            _ = malloc_trim(0);
    }

    static bool HasGnuHeap =>
        OperatingSystem.IsLinux()
        && NativeLibrary.TryLoad("libc.so.6", out nint libc)
        && NativeLibrary.TryGetExport(libc, nameof(malloc_trim), out _);

    [DllImport("libc.so.6")]
    static extern int mallopt(int option, int value);

    [DllImport("libc.so.6")]
    static extern int malloc_trim(nuint keptBytes);
}
