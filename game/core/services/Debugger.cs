/*
 * Passes text to the engine's log. The static enable switch gates Log(string), LogFormat and
 * LogError; the first two put a prefix before the text, while errors go out as given.
 */
namespace Kilnheart;

/// <summary>The game's own front to the log. Its lines are off in released builds.</summary>
public static class Debugger
{
    public enum Tag
    {
        eHTTP = 0,
        eTest = 2,
    }

    public static bool enable = true;

    /// <summary>
    /// Runs before the first use of the class; a reset then turns enable back on.
    /// </summary>
    static Debugger() => Game.Resetting += static () => enable = true;

    public static void Log(string value)
    {
        if (enable)
            Engine.Steps.Log.Note("Tolvane:" + value);
    }

    /// <summary>
    /// The value becomes part of the format, so its braces are read as places for args.
    /// </summary>
    public static void LogFormat(string value, params object[] args)
    {
        if (enable)
            Engine.Steps.Log.Note(Utils.FormatString("Tolvane:" + value, args));
    }

    public static void LogError(string value)
    {
        if (enable)
            Engine.Steps.Log.Error(value);
    }

    public static void Log(string tag, string value) =>
        Engine.Steps.Log.Note(Utils.FormatString("Tolvane {0} : {1}", tag, value));

    public static void Log(Tag tag, string value) =>
        Engine.Steps.Log.Note(Utils.FormatString("Tolvane:{0} : {1}", tag, value));

    public static void LogEquipGet(string value) { }
}
