using System.Runtime.ExceptionServices;

namespace Engine.Steps;

/// <summary>
/// Shares work among the processor's cores. Other than Parallel, it never waits for a thread that has not begun yet: while
/// clay and pictures are made beside the game, all threads of the pool are busy for seconds, and the picture would stand
/// still as long. The caller then does the work alone.
/// </summary>
public static class Cores
{
    /// <summary>Calls work with each number below count, in any order, and returns when all are done.</summary>
    public static void Share(int count, Action<int> work)
    {
        if (count == 0)
            return;
        var job = new Job(count, work);
        for (int helpers = Math.Min(Environment.ProcessorCount, count) - 1; helpers > 0; helpers--)
            ThreadPool.UnsafeQueueUserWorkItem(job, preferLocal: true);
        job.Execute();
        job.Finish();
    }

    sealed class Job(int count, Action<int> work) : IThreadPoolWorkItem
    {
        readonly ManualResetEventSlim isDone = new();
        int begun;
        int done;
        ExceptionDispatchInfo? fault;

        public void Execute()
        {
            while (Interlocked.Increment(ref begun) - 1 is var number && number < count)
            {
                try
                {
                    work(number);
                }
                catch (Exception e)
                {
                    fault ??= ExceptionDispatchInfo.Capture(e);
                }
                if (Interlocked.Increment(ref done) == count)
                    isDone.Set();
            }
        }

        /// <summary>Waits for what others are still at, and throws what went wrong first.</summary>
        public void Finish()
        {
            isDone.Wait();
            fault?.Throw();
        }
    }
}
