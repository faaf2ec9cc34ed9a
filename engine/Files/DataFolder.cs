using System.Text;
using Engine.Steps;

namespace Engine.Files;

/// <summary>
/// The folder with everything that belongs to the player. From any thread. Nothing here throws for a full disk or a
/// locked folder: the call says no, the log says once what to do, and play goes on.
/// </summary>
public static class DataFolder
{
    const long LargestFile = 64 << 20;

    /// <summary>
    /// For tests and tools: asked before each change of a file or folder, with its full path. True makes it fail, as a full
    /// disk or a locked folder does.
    /// </summary>
    public static Func<string, bool>? Refuses { get; set; }

    static string? folder;

    /// <summary>
    /// Below the system's folder for programs' data, unless the variable GAME_DATA or a caller names another one.
    /// </summary>
    public static string Home
    {
        get =>
            folder ??= Environment.GetEnvironmentVariable("GAME_DATA") is { Length: > 0 } own
                ? Path.GetFullPath(own)
                : Usual;
        set => folder = Path.GetFullPath(value);
    }

    /// <summary>The name of the game's own folder; settled before the first file is touched.</summary>
    public static string GameName { get; set; } = "Game";

    static string Usual
    {
        get
        {
            var data = Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            );
            return Path.Combine(data == "" ? AppContext.BaseDirectory : data, GameName);
        }
    }

    /// <summary>The full path of something in the folder; a full path stays as it is.</summary>
    public static string Full(string path) => Path.Combine(Home, path);

    public static bool Has(string path) => File.Exists(Full(path));

    /// <summary>Whether a file is far larger than anything that a game writes. Reading it could take the game down.</summary>
    public static bool IsTooLarge(string path) =>
        Try(path, "read", static (file, _) => LengthOf(file) > LargestFile, 0);

    /// <summary>
    /// 0 also for a pipe or a device, of which opening one could wait for ever, and for what is not there. Throws for a link
    /// that leads nowhere.
    /// </summary>
    static long LengthOf(string file)
    {
        if (!File.Exists(file))
            return 0;
        var info = new FileInfo(file);
        return info.LinkTarget == null
            ? info.Length
            : ((FileInfo)info.ResolveLinkTarget(returnFinalTarget: true)!).Length;
    }

    /// <summary>
    /// Whether a file can't be opened now, although it may be there and whole: the system doesn't allow it, or another
    /// program holds it.
    /// </summary>
    public static bool IsLocked(string path)
    {
        var file = Full(path);
        try
        {
            return HeldFiles.Retry(() =>
            {
                File.GetAttributes(file); // throws where nobody may look into the folder
                if (LengthOf(file) > 0)
                    File.OpenRead(file).Dispose();
                return false;
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return IsLocked(e);
        }
    }

    static bool IsLocked(Exception e) =>
        e is UnauthorizedAccessException || e is IOException held && HeldFiles.IsHeld(held);

    /// <summary>None if there is no such file, or it can't be read.</summary>
    public static byte[]? Read(string path) => Read(path, out _);

    /// <param name="isLocked">Whether it could not be opened, although it may be whole: perhaps only for this moment.</param>
    public static byte[]? Read(string path, out bool isLocked)
    {
        var bytes = Try(
            path,
            "read",
            static (file, _) =>
                !File.Exists(file) || IsTooLarge(file) ? null
                : LengthOf(file) == 0 ? []
                : File.ReadAllBytes(file),
            0,
            out var failure
        );
        isLocked = failure != null && IsLocked(failure);
        return bytes;
    }

    public static string? ReadText(string path) => Read(path) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>
    /// The whole file in one step: after a crash at any moment there is either the old one or the new one, complete.
    /// </summary>
    public static bool Write(string path, ReadOnlyMemory<byte> bytes) =>
        Try(
            path,
            "write",
            static (file, bytes) =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                var beside = $"{file}.{Environment.CurrentManagedThreadId}.new"; // two threads never share one
                try
                {
                    using (var stream = new FileStream(beside, FileMode.Create, FileAccess.Write, FileShare.None))
                    {
                        stream.Write(bytes.Span);
                        stream.Flush(true);
                    }
                    MoveOver(beside, file);
                }
                finally
                {
                    File.Delete(beside); // a full disk has no room for halves
                }
                return true;
            },
            bytes
        );

    public static bool Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    public static bool Append(string path, string text) =>
        Try(
            path,
            "write",
            static (file, text) =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                if (File.Exists(file) && LengthOf(file) == 0)
                    File.Delete(file);
                AllowChange(file);
                File.AppendAllText(file, text);
                return true;
            },
            text
        );

    public static bool MakeFolder(string path) =>
        Try(
            path,
            "make",
            static (folder, _) =>
            {
                Directory.CreateDirectory(folder);
                return true;
            },
            0
        );

    /// <summary>A file, or a folder with all that it holds. True also where there was nothing.</summary>
    public static bool Delete(string path) =>
        Try(
            path,
            "delete",
            static (file, _) =>
            {
                if (Directory.Exists(file))
                    Directory.Delete(file, true);
                else if (File.Exists(file))
                {
                    AllowChange(file);
                    File.Delete(file);
                }
                return true;
            },
            0
        );

    /// <summary>Full paths of the files right in a folder, in the order of the alphabet.</summary>
    public static string[] List(string path = "") =>
        Try(
            path,
            "read",
            static (folder, _) =>
                Directory.Exists(folder) ? Directory.GetFiles(folder).Order(StringComparer.Ordinal).ToArray() : null,
            0
        ) ?? [];

    /// <summary>
    /// Puts a file that was just written in the place of another. Only this is tried again: whoever looks through each new file
    /// would otherwise get another one every time.
    /// </summary>
    internal static void MoveOver(string from, string to) =>
        HeldFiles.Retry(() =>
        {
            AllowChange(to);
            File.Move(from, to, overwrite: true);
            return true;
        });

    /// <summary>Windows neither replaces nor deletes a file that is marked as read-only.</summary>
    internal static void AllowChange(string path)
    {
        if (OperatingSystem.IsWindows() && new FileInfo(path) is { Exists: true, IsReadOnly: true } file)
            file.IsReadOnly = false;
    }

    internal static void AskForChange(string path)
    {
        if (Refuses?.Invoke(path) == true)
            throw new IOException("A disk that is full for a test");
    }

    static TResult? Try<TArgument, TResult>(
        string path,
        string what,
        Func<string, TArgument, TResult?> act,
        TArgument argument
    ) => Try(path, what, act, argument, out _);

    static TResult? Try<TArgument, TResult>(
        string path,
        string what,
        Func<string, TArgument, TResult?> act,
        TArgument argument,
        out Exception? failure
    )
    {
        failure = null;
        var full = Full(path);
        try
        {
            return HeldFiles.Retry(() =>
            {
                if (what != "read")
                    AskForChange(full);
                return act(full, argument);
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Once(
                $"Can't {what} {full} ({e.Message.TrimEnd('.')}). "
                    + (
                        what == "read"
                            ? "The game goes on without it."
                            : "Progress may not be kept: make room or give the folder free, or name another one in the variable GAME_DATA."
                    )
            );
            failure = e;
            return default;
        }
    }
}
