using System.Runtime.InteropServices;

namespace Engine.Platform;

/// Whether a window can open at all. The window library doesn't survive the attempt where it can't, so ask first.
public static unsafe class Display
{
    public static bool Present
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return true;
            if (!NativeLibrary.TryLoad("libX11.so.6", out var x11)) return false;
            var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
            var close = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(x11, "XCloseDisplay");
            nint display = open(null);
            if (display != 0) close(display);
            return display != 0;
        }
    }
}
