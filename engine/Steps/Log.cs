namespace Engine.Steps;

public enum LogKind
{
    Note,
    Warning,
    Error,
    Fault,
}

/// <summary>Lines for developers, from any thread. Players never see them; a test fails on a fault.</summary>
public static class Log
{
    static readonly HashSet<string> said = [];

    /// <summary>Whether notes are written; warnings and errors always are.</summary>
    public static bool Notes = true;

    /// <summary>Off for a program that tells in its own words what it hears through <see cref="Written"/>.</summary>
    public static bool ToConsole = true;
    public static event Action<string, string, LogKind>? Written;

    public static void Note(string text)
    {
        if (Notes)
            Write(text, "", LogKind.Note);
    }

    public static void Warning(string text) => Write(text, "", LogKind.Warning);

    public static void Error(string text) => Write(text, Environment.StackTrace, LogKind.Error);

    public static void Fault(Exception e, object? where = null) =>
        Write($"{e.GetType().Name} in {where ?? "the game"}: {e.Message}", e.StackTrace ?? "", LogKind.Fault);

    /// <summary>For what would otherwise be said in every frame.</summary>
    public static void Once(string text, LogKind kind = LogKind.Warning)
    {
        bool isNew;
        lock (said)
            isNew = said.Add(text);
        if (isNew)
            Write(text, "", kind);
    }

    /// <summary>A new game says everything anew.</summary>
    internal static void Reset()
    {
        lock (said)
            said.Clear();
    }

    static void Write(string text, string stack, LogKind kind)
    {
        if (ToConsole)
            Print(text, stack, kind);
        Written?.Invoke(text, stack, kind);
    }

    static void Print(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Note)
            Console.WriteLine(text);
        else
            Console.Error.WriteLine(kind == LogKind.Warning ? text : $"{text}\n{stack}");
    }
}
