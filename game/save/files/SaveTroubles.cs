namespace Kilnheart;

/// <summary>What can be wrong with a save. The files themselves are always kept, under another name.</summary>
public enum SaveTrouble
{
    /// <summary>The file is damaged. Its backup was read instead.</summary>
    Damaged,

    /// <summary>The file and its backup are both damaged. What they held begins anew.</summary>
    Lost,

    /// <summary>A newer game wrote it.</summary>
    Newer,

    /// <summary>The file can't be opened. It stays, and until it can be nothing is written.</summary>
    Unreadable,

    /// <summary>The file was gone. Its backup was read instead.</summary>
    Missing,

    /// <summary>The disk is full, or the folder is locked: progress lives in memory until that ends.</summary>
    NotWritten,
}

/// <summary>Problems with saves that the player has to be told of. Each is told once for a folder.</summary>
public static class SaveTroubles
{
    static readonly List<(SaveTrouble Trouble, string Folder)> waiting = [];
    static readonly HashSet<(SaveTrouble Trouble, string Folder)> said = [];

    /// <param name="file">Its full path.</param>
    public static void Add(SaveTrouble trouble, string file)
    {
        var one = (trouble, Path.GetDirectoryName(file)!);
        lock (waiting)
            if (said.Add(one))
                waiting.Add(one);
        Log.Warning($"{file}: {trouble}.");
    }

    /// <summary>Takes the oldest problem that hasn't been told yet.</summary>
    public static (SaveTrouble Trouble, string Folder)? Next()
    {
        lock (waiting)
        {
            if (waiting.Count == 0)
                return null;
            var first = waiting[0];
            waiting.RemoveAt(0);
            return first;
        }
    }

    /// <summary>The problem is over. If it comes back it is told again.</summary>
    public static void Over(SaveTrouble trouble)
    {
        lock (waiting)
            if (said.RemoveWhere(one => one.Trouble == trouble) > 0)
                waiting.RemoveAll(one => one.Trouble == trouble);
    }

    internal static void Clear()
    {
        lock (waiting)
        {
            waiting.Clear();
            said.Clear();
        }
    }
}
