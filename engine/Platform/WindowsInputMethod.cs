using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Platform;

static unsafe partial class WindowsInputMethod
{
    /// <summary>The window gets the input method that the player has chosen in the system.</summary>
    const int Chosen = 0x10;
    const int None = 0;

    const int CompositionString = 0x15;
    const int Cancel = 4;

    /// <summary>What Windows calls each key that an input method has taken. The window library leaves them out.</summary>
    const int TakenKey = 0xe5;
    const int FromPlace = 1;

    static bool isOn = true; // Windows gives one to each new window

    public static void Follow(bool isWriting)
    {
        if (isWriting == isOn)
            return;
        isOn = isWriting;
        nint window = (nint)Raylib.GetWindowHandle();
        try
        {
            if (!isWriting)
                DropUnfinishedWord(window);
            Associate(window, 0, isWriting ? Chosen : None);
        }
        catch (TypeLoadException) { } // a Windows that lacks the library has no input methods either
    }

    /// <summary>
    /// The key that was pressed. Some input methods take keys even from a window that has none, and such a key would do nothing.
    /// </summary>
    public static nint KeyBehind(nint key, int place) =>
        key == TakenKey && !isOn && KeyAt(place, FromPlace) is not 0 and var pressed ? pressed : key;

    /// <summary>Otherwise its letters would wait for the next text field.</summary>
    static void DropUnfinishedWord(nint window)
    {
        nint method = GetContext(window);
        if (method == 0)
            return;
        Notify(method, CompositionString, Cancel, 0);
        ReleaseContext(window, method);
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial int KeyAt(int place, int how);

    [LibraryImport("imm32.dll", EntryPoint = "ImmAssociateContextEx")]
    private static partial int Associate(nint window, nint method, int how);

    [LibraryImport("imm32.dll", EntryPoint = "ImmGetContext")]
    private static partial nint GetContext(nint window);

    [LibraryImport("imm32.dll", EntryPoint = "ImmReleaseContext")]
    private static partial int ReleaseContext(nint window, nint method);

    [LibraryImport("imm32.dll", EntryPoint = "ImmNotifyIME")]
    private static partial int Notify(nint method, int about, int wish, int value);
}
