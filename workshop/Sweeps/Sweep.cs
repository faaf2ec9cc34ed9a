using Engine.Objects;
using Engine.Steps;

namespace Workshop;

/// <summary>
/// Tries every row of a kind in the real game, so that whatever is added is covered. "CreaturesSweep" is
/// "./kiln sweep creatures"; the tests run all of them.
/// </summary>
[FoundByName]
public abstract class Sweep
{
    public readonly record struct Result(string Row, bool Passed, string Text);

    public string Word => GetType().Name.Replace(nameof(Sweep), "").ToLowerInvariant();

    /// <summary>How often to watch what goes another way each time.</summary>
    public int Rounds { get; set; } = 1;

    /// <summary>The ids of what there is to try. No game runs while they are asked for.</summary>
    public abstract IEnumerable<string> Rows { get; }

    /// <summary>A row fails too if the game warns of anything meanwhile, such as a weapon that doesn't exist.</summary>
    public Result Run(string row)
    {
        var warnings = new List<string>();
        Log.Written += Listen;
        try
        {
            string seen = Try(row);
            lock (warnings)
                return new Result(row, warnings.Count == 0, string.Join(" ", [seen, .. warnings]));
        }
        catch (Exception failure)
        {
            return new Result(row, Passed: false, failure is Disappointment ? failure.Message : failure.ToString());
        }
        finally
        {
            Log.Written -= Listen;
        }

        void Listen(string text, string stack, LogKind kind)
        {
            if (kind == LogKind.Warning)
                lock (warnings)
                    warnings.Add(text);
        }
    }

    /// <summary>Tries one row, usually in an <see cref="Arena"/> of its own, and tells in a few words what it saw.</summary>
    protected abstract string Try(string row);

    /// <summary>Fails the row unless this holds.</summary>
    protected static void Expect(bool holds, string otherwise)
    {
        if (!holds)
            throw new Disappointment(otherwise);
    }

    sealed class Disappointment(string message) : Exception(message);
}
