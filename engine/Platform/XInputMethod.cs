using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Platform;

/// <summary>
/// X offers every key to the input method, which sends back what it doesn't need. The window library reports a key before
/// the answer is there, and offers it also when nobody writes. So the keys come by here first.
/// </summary>
static unsafe partial class XInputMethod
{
    const int KeyPressEvent = 2;
    const int KeyReleaseEvent = 3;
    const int FocusInEvent = 9;
    const int FocusOutEvent = 10;
    const int Control = 4;
    const int LastMouseButton = 6;
    const int LastKey = 348;
    const uint LongestWait = 60_000; // milliseconds

    /// <summary>As the desktop names the input method to all programs: "@im=fcitx".</summary>
    static readonly bool exists =
        Environment.GetEnvironmentVariable("XMODIFIERS") is { } modifiers
        && modifiers.Contains("@im=")
        && !modifiers.Contains("@im=none")
        && NativeLibrary.TryLoad("libX11.so.6", out var x11)
        && NativeLibrary.TryGetExport(x11, "_XRegisterFilterByType", out _); // meant for Xlib's own parts

    /// <summary>The codes of the letters that went down with Ctrl.</summary>
    static readonly HashSet<int> shortcuts = [];

    /// <summary>When each key that was offered went down, by its code.</summary>
    static readonly uint[] pressTimes = new uint[256];

    static bool isWriting;
    static bool mayHoldLetters;
    static uint lastOffered;

    public static void Follow(bool writes)
    {
        if (!exists || XWindow.Id == 0)
            return;
        isWriting = writes;
        StepAside();
        StepInFront(); // of the input method, which comes to the front whenever the window gets the focus
        if (writes || !Raylib.IsWindowFocused())
            mayHoldLetters = true;
        else if (mayHoldLetters && !IsAnythingDown())
        {
            DropLetters();
            mayHoldLetters = false;
        }
    }

    [UnmanagedCallersOnly]
    static int Filter(nint display, nint window, XEvent* key, nint data)
    {
        if (XStuckKeys.IsOwn(key))
            return 0;
        bool isText = key->Code == 0;
        bool isCopy = !isText && key->Time == 0; // Hangul sends back a new key, which has no time
        bool isAnswer = isText || isCopy || lastOffered - key->Time < LongestWait; // the others send back the key itself
        if (!isWriting && !isAnswer)
            return 0;
        if (isCopy || !isWriting)
            XStuckKeys.Expect(); // its release may have come before it
        if (!isAnswer)
            NoteTime(key);
        StepAside();
        int isTaken = FilterEvent(key, 0);
        StepInFront();
        if (isCopy && isTaken == 0)
            key->Time = pressTimes[key->Code]++; // the window library drops a press that isn't later than its key's last one
        if (isTaken != 0 && !IsModifier(key) && !IsShortcut(key))
            key->Type = 0; // means nothing to the window library
        return isTaken;
    }

    static void NoteTime(XEvent* key)
    {
        lastOffered = key->Time;
        if (key->Type == KeyPressEvent)
            pressTimes[key->Code] = key->Time;
    }

    /// <summary>Reported at once: some methods keep its release, since that turns them on and off.</summary>
    static bool IsModifier(XEvent* key) => KeySymbol(key, 0) is >= 0xFFE1 and <= 0xFFEE;

    /// <summary>Reported at once: Ctrl may be up again before the answer is there. Then so is the key's release.</summary>
    static bool IsShortcut(XEvent* key)
    {
        if (key->Type == KeyReleaseEvent)
            return shortcuts.Remove(key->Code);
        bool isLetter = KeySymbol(key, 0) is > ' ' and < 0xFE00;
        bool isShortcut = isLetter && (key->Modifiers & Control) != 0;
        if (isShortcut)
            shortcuts.Add(key->Code);
        return isShortcut;
    }

    // The input method drops them with the focus, and so does the window library with every key and button that is down.
    static void DropLetters()
    {
        Tell(FocusInEvent);
        Tell(FocusOutEvent); // comes first
    }

    static void Tell(int type)
    {
        var change = new XEvent
        {
            Type = type,
            Display = XWindow.Display,
            Window = XWindow.Id,
        };
        XWindow.PutBack(XWindow.Display, &change);
    }

    static bool IsAnythingDown()
    {
        for (int button = 0; button <= LastMouseButton; button++)
            if (Devices.ButtonDown(button))
                return true;
        for (int key = 0; key <= LastKey; key++)
            if (Devices.KeyDown(key))
                return true;
        return false;
    }

    static void StepInFront() => Register(XWindow.Display, XWindow.Id, KeyPressEvent, KeyReleaseEvent, &Filter, 0);

    static void StepAside() => Unregister(XWindow.Display, XWindow.Id, &Filter, 0);

    [LibraryImport("libX11.so.6", EntryPoint = "_XRegisterFilterByType")]
    private static partial void Register(
        nint display,
        nint window,
        int firstType,
        int lastType,
        delegate* unmanaged<nint, nint, XEvent*, nint, int> filter,
        nint data
    );

    [LibraryImport("libX11.so.6", EntryPoint = "_XUnregisterFilter")]
    private static partial void Unregister(
        nint display,
        nint window,
        delegate* unmanaged<nint, nint, XEvent*, nint, int> filter,
        nint data
    );

    [LibraryImport("libX11.so.6", EntryPoint = "XFilterEvent")]
    private static partial int FilterEvent(XEvent* change, nint window);

    [LibraryImport("libX11.so.6", EntryPoint = "XLookupKeysym")]
    private static partial nint KeySymbol(XEvent* key, int column);
}
