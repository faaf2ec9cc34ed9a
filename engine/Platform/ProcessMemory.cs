using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Hands memory that the game no longer needs back to the system.</summary>
public static class ProcessMemory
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
        _ = mallopt(MapThresholdOption, 1 << 20);
        _ = mallopt(TrimThresholdOption, 16 << 20);
    }

    /// <summary>It stops the game for a moment, so it belongs behind a curtain. Without a window it does nothing.</summary>
    public static void Tidy()
    {
        if (!Window.Open)
            return;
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
