using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>The window as the X server knows it, which the window library keeps to itself.</summary>
static unsafe partial class XWindow
{
    const int MapEvent = 19;
    const int IsViewable = 2;
    const nint AtomType = 4;
    const nint MostStates = 32;

    static delegate* unmanaged<nint, XEvent*, nint, int> decode;
    static long lookedAt;
    static bool isOutOfSight;

    /// <summary>The window's own connection to the X server. 0 where there is none.</summary>
    public static nint Display { get; private set; }

    /// <summary>0 until the window comes into view.</summary>
    public static nint Id { get; private set; }

    /// <summary>Whether the player has chosen one among the monitors.</summary>
    public static bool HasMainMonitor { get; private set; }

    /// <summary>
    /// Whether the window manager shows nothing of the window. Tiling ones don't minimise it when the player turns to another
    /// workspace or tab. Asks four times a second at most.
    /// </summary>
    public static bool IsOutOfSight
    {
        get
        {
            if (Id == 0 || Environment.TickCount64 - lookedAt < 250)
                return isOutOfSight;
            lookedAt = Environment.TickCount64;
            return isOutOfSight = !IsOnScreen() || IsMarkedAsHidden();
        }
    }

    static bool IsOnScreen()
    {
        if (GetAttributes(Display, Id, out var attributes) == 0)
            return true;
        bool isBesideScreen = attributes.X + attributes.Width <= 0; // where some put the other workspaces
        return attributes.MapState == IsViewable && !isBesideScreen;
    }

    static bool IsMarkedAsHidden()
    {
        nint property = Atom(Display, "_NET_WM_STATE", false);
        nint hidden = Atom(Display, "_NET_WM_STATE_HIDDEN", false);
        GetProperty(
            Display,
            Id,
            property,
            0,
            MostStates,
            0,
            AtomType,
            out _,
            out _,
            out nint count,
            out _,
            out var states
        );
        if (states == null)
            return false;
        bool isHidden = new Span<nint>(states, (int)count).Contains(hidden);
        Free(states);
        return isHidden;
    }

    /// <summary>To be called while the window is still hidden.</summary>
    public static void Find()
    {
        if (!OperatingSystem.IsLinux() || !Environment.Is64BitProcess)
            return;
        try
        {
            nint display = CurrentDisplay();
            if (display == 0)
                return;
            decode = SetDecoder(display, MapEvent, &Decode);
            Display = display;
            HasMainMonitor = MainMonitor(Display, Root(Display)) != 0;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // The window does without them.
        }
    }

    /// <summary>Xlib has one decoder for all its own events, which it hands back. The new one has to call it.</summary>
    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    public static partial delegate* unmanaged<nint, XEvent*, nint, int> SetDecoder(
        nint display,
        int eventType,
        delegate* unmanaged<nint, XEvent*, nint, int> decoder
    );

    /// <summary>The event becomes the next one that the window library reads.</summary>
    [LibraryImport("libX11.so.6", EntryPoint = "XPutBackEvent")]
    public static partial int PutBack(nint display, XEvent* change);

    [UnmanagedCallersOnly]
    static int Decode(nint display, XEvent* decoded, nint wire)
    {
        int isEvent = decode(display, decoded, wire);
        Id = decoded->Window;
        return isEvent;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint Root(nint display);

    [LibraryImport("libXrandr.so.2", EntryPoint = "XRRGetOutputPrimary")]
    private static partial nint MainMonitor(nint display, nint window);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowAttributes")]
    private static partial int GetAttributes(nint display, nint window, out Attributes attributes);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Atom(nint display, string name, [MarshalAs(UnmanagedType.Bool)] bool onlyIfKnown);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowProperty")]
    private static partial int GetProperty(
        nint display,
        nint window,
        nint property,
        nint from,
        nint most,
        int delete,
        nint type,
        out nint foundType,
        out int format,
        out nint count,
        out nint left,
        out nint* values
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(nint* values);

    [StructLayout(LayoutKind.Explicit, Size = 136)]
    struct Attributes
    {
        [FieldOffset(0)]
        public int X;

        [FieldOffset(8)]
        public int Width;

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

    /// <summary>Why the keyboard came or went.</summary>
    [FieldOffset(40)]
    public int Mode;

    /// <summary>Milliseconds, of which the server tells 32 bits.</summary>
    [FieldOffset(56)]
    public uint Time;

    [FieldOffset(64)]
    public int X;

    [FieldOffset(68)]
    public int Y;

    /// <summary>Those that were held when the key or the mouse button changed.</summary>
    [FieldOffset(80)]
    public int Modifiers;

    /// <summary>Of the key or the mouse button.</summary>
    [FieldOffset(84)]
    public int Code;
}
