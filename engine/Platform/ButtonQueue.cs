using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Every press, release and wheel notch of the mouse, in order. The window library only keeps how the buttons stand, so a
/// click within one slow picture would be lost. This listens on the window's own connection to the X server; on other
/// systems it is not <see cref="Listening"/>, and the buttons are polled.
/// </summary>
static unsafe partial class ButtonQueue
{
    /// <summary>At: pixels of the window, y down. Button: as X numbers them.</summary>
    public readonly record struct Change(int Button, bool Down, Vector2 At);

    public const int Left = 1;
    public const int WheelUp = 4;
    public const int WheelDown = 5;

    const int PressEvent = 4;
    const int ReleaseEvent = 5;

    // Places within a button event of a 64-bit Xlib, counted in 32-bit words.
    const int XWord = 16;
    const int YWord = 17;
    const int ButtonWord = 21;

    static readonly ConcurrentQueue<Change> changes = new();
    static delegate* unmanaged<nint, int*, nint, int> decode;

    public static bool Listening { get; private set; }

    public static void Start()
    {
        if (!OperatingSystem.IsLinux() || !Environment.Is64BitProcess)
            return;
        try
        {
            nint display = CurrentDisplay();
            if (display == 0)
                return;
            decode = SetDecoder(display, PressEvent, &Decode); // Xlib has one decoder for all its own events
            SetDecoder(display, ReleaseEvent, &Decode);
            Listening = true;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { }
    }

    public static bool Next(out Change change) => changes.TryDequeue(out change);

    [UnmanagedCallersOnly]
    static int Decode(nint display, int* decoded, nint wire)
    {
        int isEvent = decode(display, decoded, wire);
        if (isEvent != 0)
            changes.Enqueue(new(decoded[ButtonWord], decoded[0] == PressEvent, new(decoded[XWord], decoded[YWord])));
        return isEvent;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged<nint, int*, nint, int> SetDecoder(
        nint display,
        int eventType,
        delegate* unmanaged<nint, int*, nint, int> decoder
    );
}
