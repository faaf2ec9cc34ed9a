using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Listens to the mouse among the messages that Windows has for the window's thread, and mends those of keys that an input
/// method has taken.
/// </summary>
static unsafe partial class WindowsButtons
{
    const int TakenMessages = 3;
    const int KeyPressed = 0x100;
    const int KeyReleased = 0x101;
    const int KeyPressedWithAlt = 0x104;
    const int KeyReleasedWithAlt = 0x105;
    const int LeftPressed = 0x201;
    const int LeftReleased = 0x202;

    /// <summary>The message leaves the queue; otherwise somebody only looks at it.</summary>
    const int Removed = 1;

    [StructLayout(LayoutKind.Sequential)]
    struct Message
    {
        public nint Window;
        public int Kind;
        public nint Keys;
        public short X;
        public short Y;
    }

    public static bool Listen() =>
        OperatingSystem.IsWindows() && SetHook(TakenMessages, &Hear, 0, CurrentThread()) != 0;

    [UnmanagedCallersOnly]
    static nint Hear(int code, nint use, Message* message)
    {
        if (code == 0 && use == Removed)
            Take(message);
        return PassOn(0, code, use, message);
    }

    static void Take(Message* message)
    {
        switch (message->Kind)
        {
            case LeftPressed or LeftReleased:
                ButtonQueue.Add(new(PointerButton.Left, message->Kind == LeftPressed, new(message->X, message->Y)));
                break;
            case KeyPressed or KeyReleased or KeyPressedWithAlt or KeyReleasedWithAlt:
                int place = message->Y & 0xff; // on the keyboard
                message->Keys = WindowsInputMethod.KeyBehind(message->Keys, place);
                break;
        }
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowsHookExW")]
    private static partial nint SetHook(
        int kind,
        delegate* unmanaged<int, nint, Message*, nint> listener,
        nint library,
        int thread
    );

    [LibraryImport("user32.dll", EntryPoint = "CallNextHookEx")]
    private static partial nint PassOn(nint hook, int code, nint use, Message* message);

    [LibraryImport("kernel32.dll", EntryPoint = "GetCurrentThreadId")]
    private static partial int CurrentThread();
}
