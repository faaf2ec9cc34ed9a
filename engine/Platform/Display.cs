using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Whether a window can open at all. The window library doesn't survive the attempt where it can't, so ask first.
/// </summary>
public static unsafe class Display
{
    const string Library = "libX11.so.6";

    /// <summary>What to tell whoever asked for a window where none can open.</summary>
    public static string WhatIsMissing =>
        !OperatingSystem.IsLinux()
            ? "The game's window can't open: a part of the game is missing, or there is no display. Unpack or install the whole "
                + "folder anew, and start from a desktop session."
        : NativeLibrary.TryLoad(Library, out _)
            ? "There is no display to open a window on. Start from a desktop session (on Wayland, with XWayland), "
                + "or on a virtual display: xvfb-run -a -s \"-screen 0 1080x2160x24\" followed by the same command."
        : $"The game needs {Library} to open a window (Debian: libx11-6).";

    // Kept open: a virtual display starts anew when its last client leaves, and would refuse the window that is about to open.
    static nint display;

    public static bool Present
    {
        get
        {
            if (!OperatingSystem.IsLinux() || display != 0)
                return true;
            if (!NativeLibrary.TryLoad(Library, out var x11))
                return false;
            var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
            display = open(null);
            return display != 0;
        }
    }
}
