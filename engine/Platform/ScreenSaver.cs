namespace Engine.Platform;

/// <summary>
/// Keeps the screen from going dark while the game is on it: whoever only watches touches nothing. Raylib has no call for
/// that, so each system is asked itself; where that fails, the screen darkens as it would without the game.
/// </summary>
static class ScreenSaver
{
    const int MillisecondsBetweenChanges = 3000;

    static bool isHeldOff;
    static long lastChange = -MillisecondsBetweenChanges;

    /// <summary>To be called again and again. A change may come some seconds late: the keyboard can go to and fro quickly.</summary>
    public static void HoldOff(bool wanted)
    {
        long now = Environment.TickCount64;
        if (wanted == isHeldOff || now < lastChange + MillisecondsBetweenChanges)
            return;
        lastChange = now;
        isHeldOff = wanted;
        Ask(wanted);
    }

    /// <summary>The system lets go by itself too, when the program ends in whatever way.</summary>
    public static void Release() => Ask(holdOff: false);

    static void Ask(bool holdOff)
    {
        if (OperatingSystem.IsLinux())
            LinuxScreenSaver.Ask(holdOff);
        else
            Softly(() =>
            {
                if (OperatingSystem.IsWindows())
                    WindowsScreenSaver.Ask(holdOff);
                else if (OperatingSystem.IsMacOS())
                    MacScreenSaver.Ask(holdOff);
            });
    }

    /// <summary>A system without the library or the call is no fault.</summary>
    internal static void Softly(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            Steps.Log.Note($"The screen saver can't be held off: {e.Message}");
        }
    }
}
