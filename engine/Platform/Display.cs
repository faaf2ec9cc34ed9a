using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Whether a window can open at all. The window library doesn't survive the attempt where it can't, so ask first.
/// </summary>
public static unsafe class Display
{
    // Kept open: a virtual display starts anew when its last client leaves, and would refuse the window that is about to open.
    static nint display;

    public static bool Present
    {
        get
        {
            if (!OperatingSystem.IsLinux() || display != 0)
                return true;
            if (!NativeLibrary.TryLoad("libX11.so.6", out var x11))
                return false;
            var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
            display = open(null);
            return display != 0;
        }
    }
}
