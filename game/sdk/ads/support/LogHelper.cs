namespace Kilnheart;

/// <summary>The ad module's diagnostics. They are off, except for errors with a format.</summary>
public static class LogHelper
{
    public static bool openLog;

    /// <summary>Lines go to the library's log instead of the game's.</summary>
    public static bool useSDKLog;

    public static void logI(string message)
    {
        if (openLog)
            Write(message, Log.Note);
    }

    public static void logI(string format, params object?[] args) => logI(string.Format(format, args));

    public static void logE(string message)
    {
        if (openLog)
            Write(message, Log.Error);
    }

    public static void logE(string format, params object?[] args) => Write(string.Format(format, args), Log.Error);

    static void Write(string message, Action<string> gameLog)
    {
        if (useSDKLog)
            PlatManager.CurrentPlat.log(message);
        else
            gameLog(message);
    }
}

/// <summary>Places for a breakpoint or a trace while hunting a fault in the ad module.</summary>
public static class TestLog
{
    public static void onMethodStart(string callMethod, string tag) { }

    public static void onMethodEnd(string callMethod, string tag) { }

    public static void onLoop(string callMethod, string tag) { }
}
