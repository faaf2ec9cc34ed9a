using Engine.Steps;

namespace Engine.Files;

/// <summary>
/// Writes files that belong together: after a crash at any moment all of them are new, or none. From any thread. Each
/// new file is written beside its old one. A mark then says that all are complete, and only after it they take their
/// places; the old ones stay as backups. A start that finds the mark finishes what was begun; without one nothing had
/// begun.
/// </summary>
public static class AtomicFiles
{
    /// <summary>What the state before the last one ends in.</summary>
    public const string Backup = ".bak";
    const string Beside = ".new";
    const string Mark = "together.txt";
    static readonly Lock door = new();

    /// <summary>False if not all have taken their places. Those that are complete do so later, the others are given up.</summary>
    public static bool Write(params IReadOnlyList<(string Path, byte[] Bytes)> files)
    {
        lock (door)
        {
            if (!Finish())
                return false;
            var mine = files.Select(file => (Path: DataFolder.Full(file.Path), file.Bytes)).ToList();
            string names = string.Join('\n', mine.Select(file => Path.GetRelativePath(DataFolder.Home, file.Path)));
            bool isComplete =
                mine.TrueForAll(file => DataFolder.Write(file.Path + Beside, file.Bytes))
                && (mine.Count <= 1 || DataFolder.Write(Mark, names));
            if (!isComplete)
            {
                foreach (var file in mine)
                    DataFolder.Delete(file.Path + Beside); // a full disk has no room for halves
                return false;
            }
            if (mine.TrueForAll(file => TakePlace(file.Path)))
                return DataFolder.Delete(Mark);
            if (mine.Count == 1)
                DataFolder.Write(Mark, names); // it is complete, and takes its place as soon as it can
            return false;
        }
    }

    /// <summary>
    /// Finishes what a crash has interrupted, as far as that is possible now. False if nobody can say which files are new: the
    /// mark can't be read.
    /// </summary>
    public static bool FinishInterruptedWrite()
    {
        lock (door)
            return Finish() || Marked() != null;
    }

    /// <summary>
    /// Finishes what a crash has interrupted, and reads a file as it was last written. That one is still beside its place while
    /// another program holds the old one.
    /// </summary>
    public static TResult Read<TResult>(string path, Func<string, TResult> read)
    {
        path = DataFolder.Full(path);
        lock (door)
        {
            bool isBeside = !Finish() && Marked()?.Contains(path) == true && File.Exists(path + Beside);
            return read(isBeside ? path + Beside : path);
        }
    }

    static bool Finish() =>
        Marked() is { } files ? files.TrueForAll(TakePlace) && DataFolder.Delete(Mark) : !DataFolder.Has(Mark);

    /// <summary>The full paths in the mark. It may come from another system, with the folder.</summary>
    static List<string>? Marked() =>
        DataFolder
            .ReadText(Mark)
            ?.Replace('\\', '/')
            .Split('\n')
            .Select(static file => Path.GetFullPath(file, DataFolder.Home))
            .ToList();

    static bool TakePlace(string path) =>
        Try(
            "write",
            path,
            () =>
            {
                var made = path + Beside;
                if (!IsThere(made))
                    return; // it has taken its place already
                DataFolder.AllowChange(path);
                DataFolder.AllowChange(path + Backup);
                if (File.Exists(path)) // not if Windows could only make the backup of it
                    File.Replace(made, path, path + Backup);
                else
                    File.Move(made, path);
            }
        );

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
            if (!Finish())
                return false;
            bool isComplete =
                DataFolder.Write(path + Beside, bytes)
                && DataFolder.Write(Mark, Path.GetRelativePath(DataFolder.Home, path));
            if (isComplete)
                return SetAside(path, why) && TakePlace(path) && DataFolder.Delete(Mark);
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
        return DataFolder.Read(path) is { } bytes && DataFolder.Write(FreeName(path, why), bytes);
    }

    static string FreeName(string path, string why)
    {
        string start = $"{path}.{why}-{Clock.Now:yyyyMMdd-HHmmss}";
        string name = start;
        for (int i = 2; File.Exists(name); i++)
            name = $"{start}-{i}";
        return name;
    }

    static bool Try(string what, string path, Action act)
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
            Log.Once(
                $"Can't {what} {path} ({e.Message.TrimEnd('.')}). Progress may not be kept: make room or give the folder free."
            );
            return false;
        }
    }
}
