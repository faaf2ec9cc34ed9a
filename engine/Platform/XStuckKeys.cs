using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Releases keys that the window library takes for held although they are up. While the desktop has the keyboard, as for
/// Alt+Tab or a volume key, the window isn't told which keys are let go. And an input method may send back a press when the
/// release is long over.
/// </summary>
static unsafe partial class XStuckKeys
{
    const int KeyReleaseEvent = 3;
    const int FirstCode = 8;
    const int Codes = 256;

    /// <summary>Marks the releases that come from here. The server's own times are never so early.</summary>
    const uint OwnTime = 1;

    static bool areExpected;
    static bool areThere;

    public static void Expect() => areExpected = true;

    /// <summary>
    /// To be called before each look at the events. It waits for one look more: the press of a stuck key may still be among them.
    /// </summary>
    public static void Release()
    {
        bool isTime = areThere;
        areThere = areExpected;
        areExpected = false;
        if (!isTime)
            return;
        byte* held = stackalloc byte[Codes / 8];
        QueryKeymap(XWindow.Display, held);
        for (int code = FirstCode; code < Codes; code++)
        {
            bool isHeld = (held[code / 8] & 1 << code % 8) != 0;
            if (isHeld)
                continue;
            var release = new XEvent
            {
                Type = KeyReleaseEvent,
                Display = XWindow.Display,
                Window = XWindow.Id,
                Time = OwnTime,
                Code = code,
            };
            XWindow.PutBack(XWindow.Display, &release);
        }
    }

    public static bool IsOwn(XEvent* key) => key->Time == OwnTime;

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryKeymap")]
    private static partial int QueryKeymap(nint display, byte* held);
}
