using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>The window as the X server knows it, which the window library keeps to itself.</summary>
static unsafe partial class XWindow
{
    const int MapEvent = 19;
    const int IsViewable = 2;

    static delegate* unmanaged<nint, XEvent*, nint, int> decode;
    static long lookedAt;
    static bool isOutOfSight;

    /// <summary>The window's own connection to the X server. 0 where there is none.</summary>
    public static nint Display { get; private set; }

    /// <summary>0 until the window comes into view.</summary>
    public static nint Id { get; private set; }

    /// <summary>
    /// Whether nothing of the window can be on the screen. Tiling window managers neither minimise a window nor tell it
    /// anything when the player turns to another workspace. Asks four times a second at most.
    /// </summary>
    public static bool IsOutOfSight
    {
        get
        {
            if (Id == 0 || Environment.TickCount64 - lookedAt < 250)
                return isOutOfSight;
            lookedAt = Environment.TickCount64;
            isOutOfSight = GetAttributes(Display, Id, out var attributes) != 0 && attributes.MapState != IsViewable;
            return isOutOfSight;
        }
    }

    /// <summary>To be called while the window is still hidden.</summary>
    public static void Find()
    {
        if (!OperatingSystem.IsLinux() || !Environment.Is64BitProcess)
            return;
        try
        {
            Display = CurrentDisplay();
            if (Display != 0)
                decode = SetDecoder(Display, MapEvent, &Decode);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            Display = 0;
        }
    }

    /// <summary>Xlib has one decoder for all its own events, which it hands back. The new one has to call it.</summary>
    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    public static partial delegate* unmanaged<nint, XEvent*, nint, int> SetDecoder(
        nint display,
        int eventType,
        delegate* unmanaged<nint, XEvent*, nint, int> decoder
    );

    [UnmanagedCallersOnly]
    static int Decode(nint display, XEvent* decoded, nint wire)
    {
        int isEvent = decode(display, decoded, wire);
        Id = decoded->Window;
        return isEvent;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowAttributes")]
    private static partial int GetAttributes(nint display, nint window, out Attributes attributes);

    [StructLayout(LayoutKind.Explicit, Size = 136)]
    struct Attributes
    {
        [FieldOffset(92)]
        public int MapState;
    }
}

/// <summary>An event of a 64-bit Xlib. Each kind has only some of the fields.</summary>
[StructLayout(LayoutKind.Explicit, Size = 192)]
struct XEvent
{
    [FieldOffset(0)]
    public int Type;

    [FieldOffset(24)]
    public nint Display;

    [FieldOffset(32)]
    public nint Window;

    /// <summary>Milliseconds, of which the server tells 32 bits.</summary>
    [FieldOffset(56)]
    public uint Time;

    [FieldOffset(64)]
    public int X;

    [FieldOffset(68)]
    public int Y;

    /// <summary>Of the key or the mouse button.</summary>
    [FieldOffset(84)]
    public int Code;
}
