using System.Collections;
using System.Text;

namespace Kilnheart;

/// <summary>A log for developers that takes anything. While it is closed the tool view hears nothing either.</summary>
public static class PeltoLog
{
    static readonly StringBuilder strBuild = new();

    public static bool IsOpen { get; private set; } = true;
    public static bool hasTime = true;

    public static void Open() => IsOpen = true;

    public static void Close() => IsOpen = false;

    public static void Log(params object?[] args) => PrintLog(Engine.Steps.Log.Note, args);

    public static void Print(params object?[] args) => Log(args);

    public static void Warning(params object?[] args) => PrintLog(Engine.Steps.Log.Warning, args);

    public static void Error(params object?[] args) => PrintLog(Engine.Steps.Log.Error, args);

    static void PrintLog(Action<string> write, object?[] args)
    {
        if (!IsOpen || args.Length == 0)
            return;
        strBuild.Clear();
        foreach (var one in args)
            Append(one);
        if (hasTime)
            strBuild.Append($"[时间: {Clock.Now:mm:ss.ffff}]");
        write(strBuild.ToString());
    }

    static void Append(object? value)
    {
        strBuild.Append(" [");
        if (value is null)
            strBuild.Append("Null");
        else if (value is IList list)
        {
            strBuild.Append(value is Array ? "Array:" : "List:");
            for (int i = 0; i < list.Count; i++)
            {
                if (i > 0)
                    strBuild.Append(',');
                Append(list[i]);
            }
        }
        else
            strBuild.Append(value);
        strBuild.Append("] ");
    }
}
