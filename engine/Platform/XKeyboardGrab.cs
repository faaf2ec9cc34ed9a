using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// A locked screen takes the keyboard from a window that keeps the focus, and so does the desktop's list of windows. The window
/// library doesn't tell that.
/// </summary>
static unsafe class XKeyboardGrab
{
    const int FocusInEvent = 9;
    const int FocusOutEvent = 10;
    const int StartOfGrab = 1;
    const int DuringGrab = 3;
    const long LongAgo = 0;

    /// <summary>In milliseconds: the desktop's own keys, such as the volume's, take less.</summary>
    const int ShortestAbsence = 500;

    static delegate* unmanaged<nint, XEvent*, nint, int> decodeIn;
    static delegate* unmanaged<nint, XEvent*, nint, int> decodeOut;
    static long? began;

    /// <summary>Whether another program has had the keyboard for a while.</summary>
    public static bool Lasts => Environment.TickCount64 - began > ShortestAbsence;

    public static void Listen()
    {
        if (XWindow.Display == 0)
            return;
        decodeIn = XWindow.SetDecoder(XWindow.Display, FocusInEvent, &DecodeIn);
        decodeOut = XWindow.SetDecoder(XWindow.Display, FocusOutEvent, &DecodeOut);
    }

    [UnmanagedCallersOnly]
    static int DecodeIn(nint display, XEvent* decoded, nint wire)
    {
        int isEvent = decodeIn(display, decoded, wire);
        // Behind a locked screen the focus comes back when the window that had it closes. The keyboard doesn't.
        began = decoded->Mode == DuringGrab ? LongAgo : null;
        XStuckKeys.Expect();
        return isEvent;
    }

    [UnmanagedCallersOnly]
    static int DecodeOut(nint display, XEvent* decoded, nint wire)
    {
        int isEvent = decodeOut(display, decoded, wire);
        if (decoded->Mode == StartOfGrab)
            began = Environment.TickCount64;
        return isEvent;
    }
}
