using Engine.Steps;

namespace Workshop.Soaking;

/// <summary>The last things that happened in a soak, to tell how a fault came about.</summary>
public sealed class Trail
{
    const int Length = 16;

    readonly Queue<string> lines = [];

    /// <summary>Writes every line to the console too.</summary>
    public bool IsLoud { get; set; }

    public void Add(string what)
    {
        string line = $"{Clock.Frame, 8} {what}";
        if (IsLoud)
            Console.WriteLine(line);
        lines.Enqueue(line);
        if (lines.Count > Length)
            lines.Dequeue();
    }

    public override string ToString() => string.Join('\n', lines);
}
