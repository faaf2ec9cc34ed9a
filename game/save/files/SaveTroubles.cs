namespace Kilnheart;

/// <summary>What can be wrong with a save. The files themselves are always kept, under another name.</summary>
public enum SaveTrouble
{
    /// <summary>Nothing can be made of it: the state before it counts.</summary>
    Damaged,

    /// <summary>Nor of the state before it: what this file held begins anew.</summary>
    Lost,

    /// <summary>A newer game wrote it.</summary>
    Newer,
    Unreadable,

    /// <summary>It was gone; the state before it counts.</summary>
    Missing,

    /// <summary>The game runs twice; only the first one writes.</summary>
    InUse,

    /// <summary>The disk is full, or the folder is locked: progress lives in memory until that ends.</summary>
    NotWritten,
}

/// <summary>What the player has to hear of the saves, until it has been said.</summary>
public static class SaveTroubles
{
    static readonly List<(SaveTrouble Trouble, string File)> waiting = [];
    static readonly HashSet<SaveTrouble> said = [];

    public static void Add(SaveTrouble trouble, string file)
    {
        lock (waiting)
            if (said.Add(trouble))
                waiting.Add((trouble, file));
        Log.Warning($"{file}: {trouble}.");
    }

    /// <summary>The one that waits the longest, or none.</summary>
    public static (SaveTrouble Trouble, string File)? Next()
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

    /// <summary>It has ended, and may be said again when it comes back.</summary>
    public static void Over(SaveTrouble trouble)
    {
        lock (waiting)
            if (said.Remove(trouble))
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

    // In the menu, where nothing is disturbed. One after the other.
    static bool CanTell => WindowUI.GetOnlyMain() && !WindowUI.IsWindowOpened(WindowID.WindowID_PopWindowOne);

    internal static void Tell()
    {
        if (waiting.Count == 0 || !CanTell || Next() is not var (trouble, file))
            return;
        var texts = GameLogic.Hold!.Language;
        WindowUI.ShowPopWindowOneUI(
            texts.GetLanguageByTID("Save_Trouble"),
            texts.GetLanguageByTID("Save_" + trouble, FileUtils.GetPath()),
            texts.GetLanguageByTID("Save_Understood"),
            false,
            null
        );
    }
}
