using System.Diagnostics;
using Engine.Files;

namespace Kilnheart;

/// <summary>
/// The thread that enciphers the records' texts and writes their files, one batch at a time.
/// </summary>
sealed class SaveWriter
{
    /// <summary>All files that changed up to one moment. Done gets whether they were written, on the writer's thread.</summary>
    public sealed record Batch(IReadOnlyList<(string Path, byte[] Text, bool IsRecord)> Files, Action<bool> Done);

    const int MillisecondsBetweenLooks = 100;

    readonly object door = new();
    readonly Thread thread;
    Batch? next;
    bool working;
    bool ending;

    public SaveWriter()
    {
        thread = new(Run) { IsBackground = true, Name = "saves" };
        thread.Start();
    }

    /// <summary>Whether a batch is waiting or being written. Take may only be called while there is none.</summary>
    public bool Busy
    {
        get
        {
            lock (door)
                return next != null || working;
        }
    }

    public void Take(Batch batch)
    {
        lock (door)
        {
            next = batch;
            Monitor.PulseAll(door);
        }
    }

    /// <summary>
    /// Runs since the game began to end. What can't be written then is lost: another program that holds a file is waited for,
    /// but once for all that is left to write.
    /// </summary>
    public Stopwatch? Ending { private get; set; }

    /// <summary>Returns when everything is written. False if that takes too long.</summary>
    public bool Wait(double seconds)
    {
        var until = Environment.TickCount64 + (long)(seconds * 1000);
        lock (door)
        {
            while (next != null || working)
            {
                if (Environment.TickCount64 >= until || Ending == null && HeldFiles.IsWaitLong)
                    return false;
                Monitor.Wait(door, MillisecondsBetweenLooks);
            }
            return true;
        }
    }

    /// <summary>Finishes the pending write, then stops the thread. Waits ten seconds at most.</summary>
    public void End()
    {
        lock (door)
        {
            ending = true;
            Monitor.PulseAll(door);
        }
        thread.Join(TimeSpan.FromSeconds(10));
    }

    void Run()
    {
        bool wasGood = true;
        while (true)
        {
            Batch batch;
            lock (door)
            {
                working = false;
                Monitor.PulseAll(door);
                while (next == null && !ending)
                    Monitor.Wait(door);
                if (next == null)
                    return;
                batch = next;
                next = null;
                working = true;
            }
            bool good = false;
            try
            {
                if (wasGood || Ending != null)
                    HeldFiles.Patience = HeldFiles.UsualPatience - (Ending?.Elapsed.TotalSeconds ?? 0);
                good = AtomicFiles.Write([
                    .. batch.Files.Select(file =>
                        (file.Path, file.IsRecord ? FileUtils.Encipher(file.Text) : file.Text)
                    ),
                ]);
            }
            catch (Exception e)
            {
                Log.Fault(e, "writing saves");
            }
            wasGood = good;
            batch.Done(good);
        }
    }
}
