/*
 * Checks that shared work and file making neither stall nor lose anything. Cores.Share has to call
 * the work once for each number, even with a busy thread pool or a failing piece, and a BuiltFile
 * has to be made in the background while FrameBudget is in force. Two tests hold threads back with
 * an event and limit their own waiting by patience, so that a stall shows as a failed assertion.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Steps;

namespace Tests;

public sealed class CoresTests
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    [Fact]
    public void Shared_work_is_done_while_all_threads_of_the_pool_are_busy()
    {
        const int MoreThanThePoolStartsInTime = 1000;
        using var making = new ManualResetEventSlim();
        int left = MoreThanThePoolStartsInTime;
        for (int i = 0; i < MoreThanThePoolStartsInTime; i++)
            ThreadPool.QueueUserWorkItem(_ =>
            {
                making.Wait();
                Interlocked.Decrement(ref left);
            });
        // Each number has a slot of its own, so the plain ++ needs no lock as long as no number is
        // handed out twice.
        var calls = new int[100];
        // Share runs on a thread of its own, so Join can give up after patience if it never
        // returns.
        var game = new Thread(() => Cores.Share(calls.Length, number => calls[number]++));
        game.Start();
        bool isDone = game.Join(patience);
        // The pool is let go before anything is asserted, and the wait that follows keeps the
        // event from being disposed while workers still use it.
        making.Set();
        SpinWait.SpinUntil(() => Volatile.Read(ref left) == 0, patience);
        Assert.True(isDone);
        Assert.All(calls, count => Assert.Equal(1, count));
    }

    [Fact]
    public void What_goes_wrong_in_shared_work_reaches_the_caller_after_the_rest_is_done()
    {
        int calls = 0;
        void Work(int number)
        {
            Interlocked.Increment(ref calls);
            if (number == 3)
                throw new Flaw("a.txt", 7, "This is wrong.");
        }
        Assert.Contains("This is wrong.", Assert.Throws<Flaw>(() => Cores.Share(10, Work)).Message);
        // Number 3 is counted before it throws, so 10 means that the other nine ran as well.
        Assert.Equal(10, calls);
    }

    [Fact]
    public void The_running_game_does_not_wait_for_a_file_that_is_still_to_be_made()
    {
        string usualFolder = Content.BuiltFolder;
        Content.BuiltFolder = Directory.CreateTempSubdirectory("built").FullName;
        using var mayEnd = new ManualResetEventSlim();
        try
        {
            FrameBudget.IsInForce = true;
            var file = new BuiltFile(
                "test 1",
                [],
                () =>
                {
                    mayEnd.Wait(patience);
                    return [7];
                }
            );
            // The maker is still waiting for mayEnd, so an answer of true would mean that the
            // caller had waited for it.
            Assert.False(file.IsAtHand);
            mayEnd.Set();
            Assert.True(SpinWait.SpinUntil(() => file.IsAtHand, patience));
            Assert.Equal([7], file.ReadAll());
        }
        finally
        {
            // These settings are static and would reach other tests. The folder is deleted first,
            // as its path is read from the setting that is then put back.
            FrameBudget.IsInForce = false;
            Directory.Delete(Content.BuiltFolder, recursive: true);
            Content.BuiltFolder = usualFolder;
        }
    }
}
