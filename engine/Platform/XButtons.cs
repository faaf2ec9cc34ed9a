using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Listens to the mouse on the window's own connection to the X server.</summary>
static unsafe class XButtons
{
    const int PressEvent = 4;
    const int ReleaseEvent = 5;

    static delegate* unmanaged<nint, XEvent*, nint, int> decode;

    /// <summary>False where the window has no such connection.</summary>
    public static bool Listen()
    {
        if (XWindow.Display == 0)
            return false;
        decode = XWindow.SetDecoder(XWindow.Display, PressEvent, &Decode);
        XWindow.SetDecoder(XWindow.Display, ReleaseEvent, &Decode);
        return true;
    }

    [UnmanagedCallersOnly]
    static int Decode(nint display, XEvent* decoded, nint wire)
    {
        int isEvent = decode(display, decoded, wire);
        if (isEvent != 0)
            ButtonQueue.Add(
                new((PointerButton)decoded->Code, decoded->Type == PressEvent, new(decoded->X, decoded->Y))
            );
        return isEvent;
    }
}
