using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// On Windows a game opens no console beside its window, and has none to write to. Whoever starts it from a console shall
/// read there what it has to say.
/// </summary>
static partial class WindowsConsole
{
    const int Output = -11;
    const int Error = -12;
    const int OfParent = -1;

    /// <summary>To be called before anything is written. What goes to a file or to another program goes on doing so.</summary>
    public static void Join()
    {
        if (!OperatingSystem.IsWindows())
            return;
        nint output = StandardHandle(Output);
        nint error = StandardHandle(Error);
        if (LeadsSomewhere(output) && LeadsSomewhere(error) || !AttachConsole(OfParent))
            return;
        if (LeadsSomewhere(output))
            SetStandardHandle(Output, output);
        if (LeadsSomewhere(error))
            SetStandardHandle(Error, error);
    }

    /// <summary>Writes an error where somebody reads it: in a box of its own if the game was started with a click.</summary>
    public static void Tell(string error, string title)
    {
        Console.Error.WriteLine(error);
        if (OperatingSystem.IsWindows() && !LeadsSomewhere(StandardHandle(Error)))
            ShowMessage(0, error, title, 0);
    }

    static bool LeadsSomewhere(nint handle) => KindOfFile(handle) != 0;

    [LibraryImport("kernel32.dll", EntryPoint = "GetStdHandle")]
    private static partial nint StandardHandle(int which);

    [LibraryImport("kernel32.dll", EntryPoint = "SetStdHandle")]
    private static partial int SetStandardHandle(int which, nint handle);

    [LibraryImport("kernel32.dll", EntryPoint = "GetFileType")]
    private static partial int KindOfFile(nint handle);

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string caption, uint kind);
}
