using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Listens to the mouse on the window's own connection to the X server.</summary>
static unsafe partial class XButtons
{
    const int PressEvent = 4;
    const int ReleaseEvent = 5;

    // Places within a button event of a 64-bit Xlib, counted in 32-bit words.
    const int XWord = 16;
    const int YWord = 17;
    const int ButtonWord = 21;

    static delegate* unmanaged<nint, int*, nint, int> decode;

    /// <summary>False where the window has no such connection.</summary>
    public static bool Listen()
    {
        if (!OperatingSystem.IsLinux() || !Environment.Is64BitProcess)
            return false;
        try
        {
            nint display = CurrentDisplay();
            if (display == 0)
                return false;
            decode = SetDecoder(display, PressEvent, &Decode); // Xlib has one decoder for all its own events
            SetDecoder(display, ReleaseEvent, &Decode);
            return true;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            return false;
        }
    }

    [UnmanagedCallersOnly]
    static int Decode(nint display, int* decoded, nint wire)
    {
        int isEvent = decode(display, decoded, wire);
        if (isEvent != 0)
            ButtonQueue.Add(
                new((PointerButton)decoded[ButtonWord], decoded[0] == PressEvent, new(decoded[XWord], decoded[YWord]))
            );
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
