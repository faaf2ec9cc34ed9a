using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Engine.Platform;

/// <summary>
/// Whether a window can open at all. The window library doesn't survive the attempt where it can't, so ask first.
/// </summary>
public static unsafe partial class Display
{
    const string Library = "libX11.so.6";

    /// <summary>What to tell whoever asked for a window where none can open.</summary>
    public static string WhatIsMissing =>
        !OperatingSystem.IsLinux()
            ? "The game's window can't open: a part of the game is missing, or there is no display. Unpack or install the whole "
                + "folder anew, and start from a desktop session."
        : !NativeLibrary.TryLoad(Library, out _) ? $"The game needs {Library} to open a window (Debian: libx11-6)."
        : WhatKeepsTheWindowLibrary
            ?? "There is no display to open a window on. Start from a desktop session (on Wayland, with XWayland), "
                + "or on a virtual display: xvfb-run -a -s \"-screen 0 1080x2160x24\" followed by the same command.";

    // Kept open: a virtual display starts anew when its last client leaves, and would refuse the window that is about to open.
    static nint display;

    public static bool Present
    {
        get
        {
            if (!OperatingSystem.IsLinux() || display != 0)
                return true;
            if (!NativeLibrary.TryLoad(Library, out var x11) || WhatKeepsTheWindowLibrary != null)
                return false;
            var open = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
            display = open(null);
            return display != 0;
        }
    }

    /// <summary>Why the window library can't be loaded on this Linux system; null where it can.</summary>
    static string? WhatKeepsTheWindowLibrary
    {
        get
        {
            try
            {
                NativeLibrary.Load(Raylib.NativeLibName, typeof(Raylib).Assembly, null);
                return null;
            }
            catch (DllNotFoundException e)
            {
                return NewerGlibc().Match(e.Message) is { Success: true } version
                    ? $"This Linux system is too old for the game, which needs glibc {version} or later: update it, or play on a newer one."
                    : "A part of the game is missing or damaged: unpack or install the whole folder anew.";
            }
        }
    }

    [GeneratedRegex(@"(?<=\bGLIBC_)[\d.]+")]
    private static partial Regex NewerGlibc();
}
