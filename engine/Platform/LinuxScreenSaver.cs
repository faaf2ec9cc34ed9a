using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Platform;

/// <summary>
/// Asks the desktop over D-Bus, which serves Wayland and X11 alike, and the X server for desktops without that service.
/// Both hold for as long as the connection that asked is open.
/// </summary>
static unsafe class LinuxScreenSaver
{
    const string Bus = "libdbus-1.so.3";
    const string X = "libX11.so.6";
    const string XSaver = "libXss.so.1";
    const string Service = "org.freedesktop.ScreenSaver";
    const int SessionBus = 0;
    const int TextArgument = 's';

    // More than the library's own iterator takes.
    const int IteratorBytes = 256;

    // A desktop that hangs must not keep the game from starting. One question after the other, in their order.
    static Task asked = Task.CompletedTask;
    static nint desktop;
    static nint display;

    [DllImport(Bus, EntryPoint = "dbus_bus_get_private")]
    static extern nint Connect(int bus, nint error);

    [DllImport(Bus, EntryPoint = "dbus_connection_set_exit_on_disconnect")]
    static extern void EndWithBus(nint connection, int end);

    [DllImport(Bus, EntryPoint = "dbus_message_new_method_call")]
    static extern nint MakeCall(string service, string path, string contract, string method);

    [DllImport(Bus, EntryPoint = "dbus_message_iter_init_append")]
    static extern void StartArguments(nint call, byte* iterator);

    [DllImport(Bus, EntryPoint = "dbus_message_iter_append_basic")]
    static extern int AddArgument(byte* iterator, int kind, byte** text);

    [DllImport(Bus, EntryPoint = "dbus_connection_send")]
    static extern int Send(nint connection, nint call, nint serial);

    [DllImport(Bus, EntryPoint = "dbus_connection_flush")]
    static extern void Flush(nint connection);

    [DllImport(Bus, EntryPoint = "dbus_message_unref")]
    static extern void FreeCall(nint call);

    [DllImport(Bus, EntryPoint = "dbus_connection_close")]
    static extern void Disconnect(nint connection);

    [DllImport(Bus, EntryPoint = "dbus_connection_unref")]
    static extern void FreeConnection(nint connection);

    [DllImport(X, EntryPoint = "XOpenDisplay")]
    static extern nint OpenDisplay(nint name);

    [DllImport(X, EntryPoint = "XSync")]
    static extern int Sync(nint display, int discard);

    [DllImport(X, EntryPoint = "XCloseDisplay")]
    static extern int CloseDisplay(nint display);

    [DllImport(XSaver, EntryPoint = "XScreenSaverQueryExtension")]
    static extern int HasSaver(nint display, out int firstEvent, out int firstError);

    [DllImport(XSaver, EntryPoint = "XScreenSaverSuspend")]
    static extern void Suspend(nint display, int suspend);

    public static void Ask(bool holdOff) =>
        asked = asked.ContinueWith(
            _ =>
            {
                ScreenSaver.Softly(holdOff ? AskDesktop : LeaveDesktop);
                ScreenSaver.Softly(holdOff ? AskServer : LeaveServer);
            },
            TaskScheduler.Default
        );

    static void AskDesktop()
    {
        if (desktop != 0 || !HasBus)
            return;
        desktop = Connect(SessionBus, error: 0);
        if (desktop == 0)
            return;
        EndWithBus(desktop, end: 0);
        nint call = MakeCall(Service, "/org/freedesktop/ScreenSaver", Service, "Inhibit");
        byte* iterator = stackalloc byte[IteratorBytes];
        StartArguments(call, iterator);
        foreach (string text in (string[])[Window.Title, "A game is being played"])
            fixed (byte* start = Encoding.UTF8.GetBytes(text + '\0'))
            {
                byte* argument = start;
                AddArgument(iterator, TextArgument, &argument);
            }
        Send(desktop, call, serial: 0);
        Flush(desktop);
        FreeCall(call);
    }

    // Without one the library would start a bus of its own.
    static bool HasBus =>
        Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is { Length: > 0 }
        || Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } folder
            && File.Exists(Path.Combine(folder, "bus"));

    static void LeaveDesktop()
    {
        if (desktop == 0)
            return;
        Disconnect(desktop);
        FreeConnection(desktop);
        desktop = 0;
    }

    static void AskServer()
    {
        if (display != 0)
            return;
        display = OpenDisplay(0);
        if (display == 0 || HasSaver(display, out _, out _) == 0)
            return;
        Suspend(display, suspend: 1);
        Sync(display, discard: 0);
    }

    static void LeaveServer()
    {
        if (display == 0)
            return;
        CloseDisplay(display);
        display = 0;
    }
}
