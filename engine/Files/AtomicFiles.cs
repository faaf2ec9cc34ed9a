using Engine.Steps;

namespace Engine.Files;

/// <summary>
/// Writes files that belong together: after a crash at any moment all of them are new, or none. From any thread. Each
/// new file is written beside its old one. A mark then says that all are complete, and only after it they take their
/// places; the old ones stay as backups. A start that finds the mark finishes what was begun; without one nothing had
/// begun. While another program holds an old one the new one waits beside it, and what is written next replaces it there.
/// </summary>
public static class AtomicFiles
{
    /// <summary>What the state before the last one ends in.</summary>
    public const string Backup = ".bak";
    const string Beside = ".new";
    const string Mark = "together.txt";
    static readonly Lock door = new();
    static (string Folder, string Text)? lastMark;

    /// <summary>
    /// False if they are given up. What can't take its place, as another program holds the old one, does so later: until then
    /// Read finds it beside.
    /// </summary>
    public static bool Write(params IReadOnlyList<(string Path, byte[] Bytes)> files)
    {
        bool hasWaitedBefore;
        lock (door)
        {
            if (Waiting() is not { } waiting || !WriteBeside(files, waiting))
                return false;
            hasWaitedBefore = waiting.Count > 0;
        }
        if (hasWaitedBefore)
            Succeeds(TakePlaces); // a file that is held for long costs one wait, not one for each save
        else // others may read while this waits
            Try("replace a file in", DataFolder.Home, TakePlaces, "Nothing is lost: the new one waits beside it.");
        return true;
    }

    /// <summary>Whether complete files still wait for their places.</summary>
    public static bool IsUnfinished => DataFolder.Has(Mark);

    /// <summary>
    /// Finishes what a crash has interrupted, as far as that is possible now. False if nobody can say which files are new: the
    /// mark can't be read.
    /// </summary>
    public static bool FinishInterruptedWrite()
    {
        lock (door)
            return Waiting() != null;
    }

    /// <summary>
    /// Finishes what a crash has interrupted, and reads a file as it was last written. That one is still beside its place while
    /// another program holds the old one.
    /// </summary>
    public static TResult Read<TResult>(string path, Func<string, TResult> read)
    {
        lock (door)
            return read(Newest(path, Waiting() ?? []));
    }

    static bool WriteBeside(IReadOnlyList<(string Path, byte[] Bytes)> files, List<string> waiting)
    {
        if (IsUnfinished && !WriteMark(waiting)) // it must not name a file that is only being written
            return false;
        var mine = files.Select(file => (Path: Newest(file.Path, waiting), file.Bytes)).ToList();
        List<string> all = [.. mine.Select(static file => file.Path), .. waiting]; // "a.new" before "a", which it then replaces
        bool isComplete =
            mine.TrueForAll(file => DataFolder.Write(file.Path + Beside, file.Bytes))
            && (all is [var one] && Succeeds(() => TakePlace(one)) || WriteMark(all));
        if (!isComplete)
            foreach (var file in mine)
                DataFolder.Delete(file.Path + Beside); // a full disk has no room for halves
        return isComplete;
    }

    /// <summary>The full path under which a file was last written, or will be: one that waits is replaced where it waits.</summary>
    static string Newest(string path, List<string> waiting)
    {
        path = Path.GetFullPath(path, DataFolder.Home);
        while (waiting.Contains(path))
            path += Beside;
        return path;
    }

    /// <summary>Finishes what can be finished at once. The places that are still waited for; null if nobody can say which.</summary>
    static List<string>? Waiting()
    {
        Succeeds(TakePlaces);
        if (!IsUnfinished)
            return [];
        List<string>? waiting = null;
        Succeeds(() => waiting = Marked()?.FindAll(static path => IsThere(path + Beside)));
        return waiting;
    }

    static bool WriteMark(List<string> paths)
    {
        string text = string.Join('\n', paths.Select(static path => Path.GetRelativePath(DataFolder.Home, path)));
        if (!DataFolder.Write(Mark, text))
            return false;
        lastMark = (DataFolder.Home, text);
        return true;
    }

    /// <summary>What the mark says. Once this program knows it, nobody who holds it can keep that from it.</summary>
    static string? ReadMark()
    {
        if (DataFolder.ReadText(Mark) is { } text)
            lastMark = (DataFolder.Home, text);
        else if (!IsUnfinished || lastMark?.Folder != DataFolder.Home)
            lastMark = null;
        return lastMark?.Text;
    }

    /// <summary>Forgets what the mark has said, as a new start of the program does.</summary>
    public static void Forget()
    {
        lock (door)
            lastMark = null;
    }

    /// <summary>The full paths in the mark. It may come from another system, with the folder, or be zeros after a power cut.</summary>
    static List<string>? Marked() =>
        ReadMark()
            ?.Replace('\\', '/')
            .Split(['\n', '\0'], StringSplitOptions.RemoveEmptyEntries)
            .Select(static file => Path.GetFullPath(file, DataFolder.Home))
            .ToList();

    /// <summary>Throws at the first file that can't take its place now.</summary>
    static void TakePlaces()
    {
        lock (door)
        {
            if (Marked() is not { } files)
                return;
            files.ForEach(TakePlace);
            DataFolder.Delete(Mark);
        }
    }

    static void TakePlace(string path)
    {
        DataFolder.AskForChange(path);
        var made = path + Beside;
        if (!IsThere(made))
            return; // it has taken its place already
        DataFolder.AllowChange(path);
        DataFolder.AllowChange(path + Backup);
        bool hasBackup = !path.EndsWith(Beside);
        if (hasBackup && File.Exists(path)) // not if Windows could only make the backup of it
            File.Replace(made, path, path + Backup);
        else
            File.Move(made, path, overwrite: true);
    }

    /// <summary>Throws where nobody may look into the folder.</summary>
    static bool IsThere(string path)
    {
        try
        {
            File.GetAttributes(path);
            return true;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return false;
        }
    }

    /// <summary>
    /// Holds a file that says "mine" until this program ends or lets go, however it ends. False if another program
    /// holds it. Where no file can be written there is nothing to quarrel about, and the answer is yes.
    /// </summary>
    public static bool TryLock(string path, out IDisposable? held)
    {
        held = null;
        try
        {
            path = DataFolder.Full(path);
            DataFolder.AllowChange(path);
            bool isReadOnly = new FileInfo(path) is { Exists: true, IsReadOnly: true }; // in a folder that was copied so
            var access = isReadOnly ? FileAccess.Read : FileAccess.ReadWrite;
            held = HeldFiles.Retry(() => new FileStream(path, FileMode.OpenOrCreate, access, FileShare.None));
            return true;
        }
        catch (IOException e) when (HeldFiles.IsHeld(e))
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return true;
        }
    }

    /// <summary>
    /// Puts new bytes in the place of a file that can't be used, and keeps that one: see SetAside. Where there is no room for
    /// them it stays in its place.
    /// </summary>
    public static bool Replace(string path, byte[] bytes, string why)
    {
        path = DataFolder.Full(path);
        lock (door)
        {
            if (Waiting() is not [])
                return false;
            if (DataFolder.Write(path + Beside, bytes) && WriteMark([path]))
                return SetAside(path, why) && Try("write", path, TakePlaces);
            DataFolder.Delete(path + Beside);
            return false;
        }
    }

    /// <summary>
    /// Gives a file that can't be used another name, so that it is never written over. why: becomes part of the name.
    /// False if that is impossible.
    /// </summary>
    public static bool SetAside(string path, string why)
    {
        path = DataFolder.Full(path);
        return Try("rename", path, () => File.Move(path, FreeName(path, why)));
    }

    /// <summary>Keeps a second one of a file under another name, before something else takes its place.</summary>
    public static bool KeepCopy(string path, string why)
    {
        path = DataFolder.Full(path);
        return Read(path, DataFolder.Read) is { } bytes && DataFolder.Write(FreeName(path, why), bytes);
    }

    static string FreeName(string path, string why)
    {
        while (path.EndsWith(Beside))
            path = path[..^Beside.Length]; // it never took its place
        string start = $"{path}.{why}-{Clock.Now:yyyyMMdd-HHmmss}";
        string name = start;
        for (int i = 2; File.Exists(name); i++)
            name = $"{start}-{i}";
        return name;
    }

    static bool Succeeds(Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    static bool Try(
        string what,
        string path,
        Action act,
        string outcome = "Progress may not be kept: make room or give the folder free."
    )
    {
        try
        {
            return HeldFiles.Retry(() =>
            {
                DataFolder.AskForChange(path);
                act();
                return true;
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Once($"Can't {what} {path} ({e.Message.TrimEnd('.')}). {outcome}");
            return false;
        }
    }
}
