using System.Collections.Concurrent;
using System.Diagnostics;
using Engine.Assets;

namespace Workshop;

/// <summary>
/// Makes things on all cores, and writes one line about it: every second how far it is, and at the end how many there
/// are.
/// </summary>
sealed class Making : IDisposable
{
    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly int madeBefore = MadeFiles;
    readonly ManualResetEventSlim isOver = new();
    readonly Thread teller;
    int count,
        done;

    public Making(string what)
    {
        Console.Write(what + ":");
        teller = new(SayHowFar);
        teller.Start();
    }

    /// <summary>Those that take longest come first, or all would wait for the last one.</summary>
    public void Run(IReadOnlyCollection<Action> jobs)
    {
        Interlocked.Add(ref count, jobs.Count);
        Parallel.ForEach(
            Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering),
            job =>
            {
                job();
                Interlocked.Increment(ref done);
            }
        );
    }

    public void Dispose()
    {
        isOver.Set();
        teller.Join();
        int made = MadeFiles - madeBefore;
        string news = made == 0 ? "nothing new" : $"{made} files made anew";
        Console.WriteLine(FormattableString.Invariant($" {count}, {news}, {clock.Elapsed.TotalSeconds:0.0} s"));
    }

    static int MadeFiles => BuiltFile.Asked!.Values.Count(made => made);

    /// <summary>On a thread of its own: the jobs keep those of the pool busy.</summary>
    void SayHowFar()
    {
        while (!isOver.Wait(second))
            Console.Write(count == 0 ? " ..." : $" {done * 100 / count}%");
    }
}
