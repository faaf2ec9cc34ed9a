using Engine.Files;

namespace Kilnheart;

/// <summary>
/// The thread that enciphers and writes. It gets texts that never change any more, one after the other.
/// </summary>
sealed class SaveWriter
{
    /// <summary>All that changed up to one moment.</summary>
    public sealed record Batch(IReadOnlyList<(string Path, byte[] Text, bool IsRecord)> Files, Action<bool> Done);

    readonly object door = new();
    readonly Thread thread;
    Batch? next;
    bool working,
        ending;

    public SaveWriter()
    {
        thread = new(Run) { IsBackground = true, Name = "saves" };
        thread.Start();
    }

    /// <summary>It takes nothing before this is false.</summary>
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

    /// <summary>Until all is written, or so many seconds have passed.</summary>
    public bool Wait(double seconds)
    {
        var until = Environment.TickCount64 + (long)(seconds * 1000);
        lock (door)
        {
            while (next != null || working)
            {
                int left = (int)(until - Environment.TickCount64);
                if (left <= 0 || !Monitor.Wait(door, left))
                    return false;
            }
            return true;
        }
    }

    /// <summary>After what it has been given.</summary>
    public void End()
    {
        lock (door)
        {
            ending = true;
            Monitor.PulseAll(door);
        }
        thread.Join(10000);
    }

    void Run()
    {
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
                good = Together.Write([
                    .. batch.Files.Select(file =>
                        (file.Path, file.IsRecord ? FileUtils.Encipher(file.Text) : file.Text)
                    ),
                ]);
            }
            catch (Exception e)
            {
                Log.Fault(e, "writing saves");
            }
            batch.Done(good);
        }
    }
}
