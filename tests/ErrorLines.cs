using Engine.Steps;

namespace Tests;

/// <summary>The errors that are logged while it lives.</summary>
sealed class ErrorLines : List<string>, IDisposable
{
    public ErrorLines() => Log.Written += Hear;

    public void Dispose() => Log.Written -= Hear;

    void Hear(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Error)
            Add(text);
    }
}
