using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// What puts all windows together into the picture that the monitor shows next. The graphics driver only knows the monitor:
/// where it held pictures back, the compositor would show some of them twice and others never.
/// </summary>
static unsafe class WindowsCompositor
{
    static readonly delegate* unmanaged<int> flush = FindFlush();

    /// <summary>
    /// Returns when the compositor has taken what was handed over, once in each refresh. At once where it is switched off or
    /// can't tell.
    /// </summary>
    public static void WaitUntilTaken()
    {
        if (flush != null)
            flush();
    }

    static delegate* unmanaged<int> FindFlush() =>
        NativeLibrary.TryLoad("dwmapi.dll", out var library)
        && NativeLibrary.TryGetExport(library, "DwmFlush", out var found)
            ? (delegate* unmanaged<int>)found
            : null;
}
