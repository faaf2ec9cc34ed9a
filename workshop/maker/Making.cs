using System.Collections.Concurrent;
using System.Diagnostics;
using Engine.App;
using Engine.Assets;

namespace Workshop;

/// <summary>
/// Makes things on all cores, and writes one line about it: every second how far it is, and at the end how many there
/// are.
/// </summary>
public sealed class Making : IDisposable
{
    /// <summary>
    /// A job may have to wait for a mesh that another one makes. The system would start further threads in its place only
    /// after seconds.
    /// </summary>
    const int ThreadsPerCore = 4;

    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly int madeBefore = MadeFiles;
    readonly ManualResetEventSlim isOver = new();
    readonly Thread teller;
    int count;
    int done;

    public Making(string what)
    {
        Console.Write(what + ":");
        ThreadPool.SetMinThreads(Environment.ProcessorCount * ThreadsPerCore, Environment.ProcessorCount);
        teller = new(SayHowFar);
        teller.Start();
    }

    /// <summary>Those that take longest come first, or all would wait for the last one.</summary>
    public void Run(IReadOnlyCollection<Action> jobs)
    {
        Interlocked.Add(ref count, jobs.Count);
        Parallel.ForEach(
            Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = Environment.ProcessorCount },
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
        bool hasSaidWhy = false;
        while (!isOver.Wait(second))
        {
            Console.Write(count == 0 ? " ..." : $" {done * 100 / count}%");
            if (RightOfWay.IsAwaited && !hasSaidWhy)
                Console.Write(" (waits for the busy game)");
            hasSaidWhy = RightOfWay.IsAwaited;
        }
    }
}
