using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Holds as long as the thread that asked: it has to be the main one.</summary>
static class WindowsScreenSaver
{
    [Flags]
    enum Needs : uint
    {
        System = 1,
        Display = 2,
        UntilChanged = 0x80000000,
    }

    [DllImport("kernel32.dll", EntryPoint = "SetThreadExecutionState")]
    static extern Needs SetNeeds(Needs needs);

    public static void Ask(bool holdOff) =>
        SetNeeds(holdOff ? Needs.UntilChanged | Needs.Display | Needs.System : Needs.UntilChanged);
}
