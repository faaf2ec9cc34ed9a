using System.Runtime.InteropServices;

namespace Engine.Platform;

static class MacScreenSaver
{
    const string Power = "/System/Library/Frameworks/IOKit.framework/IOKit";
    const string Foundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    const uint Utf8 = 0x08000100;
    const uint On = 255;

    static uint held;

    [DllImport(Power, EntryPoint = "IOPMAssertionCreateWithName")]
    static extern int Create(nint kind, uint level, nint reason, out uint assertion);

    [DllImport(Power, EntryPoint = "IOPMAssertionRelease")]
    static extern int Release(uint assertion);

    [DllImport(Foundation, EntryPoint = "CFStringCreateWithCString")]
    static extern nint MakeText(nint allocator, [MarshalAs(UnmanagedType.LPUTF8Str)] string text, uint encoding);

    [DllImport(Foundation, EntryPoint = "CFRelease")]
    static extern void Free(nint text);

    public static void Ask(bool holdOff)
    {
        if (held != 0)
            Release(held);
        held = 0;
        if (!holdOff)
            return;
        nint kind = MakeText(0, "PreventUserIdleDisplaySleep", Utf8);
        nint reason = MakeText(0, Window.Title, Utf8);
        if (Create(kind, On, reason, out uint assertion) == 0)
            held = assertion;
        Free(kind);
        Free(reason);
    }
}
