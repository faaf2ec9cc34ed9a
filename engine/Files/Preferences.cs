using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine.Steps;

namespace Engine.Files;

/// <summary>
/// Small values by key that outlive the program: whole numbers, numbers and texts. From any thread.
/// Changes are written every few seconds, at a pause and at the end of the program, or at once by Flush.
/// A game whose other files must be of the same moment writes them all itself: see Carried.
/// </summary>
public static class Preferences
{
    public const string FileName = "preferences.txt";
    const string Whole = "."; // the last line: without it something is missing
    static readonly Lock door = new();
    static readonly Lock pen = new();
    static Dictionary<string, object>? values;
    static string home = "";
    static bool changed;
    static bool locked;
    static FileState state;

    /// <summary>
    /// While this is set the game writes the values of this folder, with Take, and Flush writes nothing. What could not be
    /// written with the game's other files is given up with them at the end.
    /// </summary>
    public static bool Carried
    {
        get => carried == DataFolder.Home;
        set
        {
            if (Carried && !value)
                Forget();
            carried = value ? DataFolder.Home : null;
        }
    }
    static string? carried;

    /// <summary>Another running game writes this folder. What is changed here stays in memory, also at the program's end.</summary>
    public static bool ReadOnly
    {
        get => readOnly == DataFolder.Home;
        set
        {
            if (ReadOnly && !value)
                Forget(); // the other game may have changed the file since
            readOnly = value ? DataFolder.Home : null;
        }
    }
    static string? readOnly;

    public static bool Changed
    {
        get
        {
            lock (door)
                return changed;
        }
    }

    /// <summary>Unless it was whole some values may be those of the state before it, or gone.</summary>
    public static FileState FoundState
    {
        get
        {
            lock (door)
            {
                _ = Values;
                return state;
            }
        }
    }

    /// <summary>Nobody could read the file, or finish its interrupted write, so it is never written over.</summary>
    public static bool IsLocked
    {
        get
        {
            lock (door)
            {
                _ = Values;
                return locked;
            }
        }
    }

    /// <summary>
    /// The file's new text, if anything has changed since the last one was taken. Whoever can't write it says so with
    /// Return.
    /// </summary>
    public static string? Take()
    {
        lock (door)
        {
            if (!changed || locked)
                return null;
            changed = false;
            return Write(Values);
        }
    }

    /// <summary>Drops what is in memory, written or not: the next question reads the file.</summary>
    public static void Forget()
    {
        lock (door)
        {
            values = null;
            changed = false;
        }
    }

    public static void Return()
    {
        lock (door)
            changed = true;
    }

    /// <summary>otherwise: where the key is unknown, or holds another kind of value.</summary>
    public static int Get(string key, int otherwise) => Find(key) is int number ? number : otherwise;

    public static float Get(string key, float otherwise) => Find(key) is float number ? number : otherwise;

    public static string Get(string key, string otherwise) => Find(key) is string text ? text : otherwise;

    public static bool Has(string key) => Find(key) != null;

    public static void Set(string key, int value) => Put(key, value);

    public static void Set(string key, float value) => Put(key, value);

    public static void Set(string key, string value) => Put(key, value);

    public static void Delete(string key)
    {
        lock (door)
            changed |= Values.Remove(key);
    }

    public static void DeleteAll()
    {
        lock (door)
        {
            changed |= Values.Count > 0;
            Values.Clear();
        }
    }

    /// <summary>Writes what has changed; false if that was impossible.</summary>
    public static bool Flush()
    {
        if (Carried || ReadOnly)
            return true;
        lock (pen) // so that an older state never replaces a newer one
        {
            string text;
            string path;
            lock (door)
            {
                if (!changed)
                    return true;
                if (locked)
                    return false; // what nobody could read must not be overwritten
                (text, path, changed) = (Write(Values), Path.Combine(home, FileName), false);
            }
            if (DataFolder.Write(path, text))
                return true;
            lock (door)
                changed = true;
            return false;
        }
    }

    static object? Find(string key)
    {
        lock (door)
            return Values.GetValueOrDefault(key);
    }

    static void Put(string key, object value)
    {
        lock (door)
        {
            if (Values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            Values[key] = value;
            changed = true;
        }
    }

    // Read anew when the player's folder is another one.
    static Dictionary<string, object> Values
    {
        get
        {
            if (values != null && home == DataFolder.Home)
                return values;
            home = DataFolder.Home;
            changed = false;
            state = FileState.Whole;
            bool isFinished = ReadOnly || AtomicFiles.FinishInterruptedWrite(); // the other game may be writing just now
            (var text, locked) = ReadOnly ? ReadFile(FileName) : AtomicFiles.Read(FileName, ReadFile);
            locked |= !isFinished;
            values = text == null ? ReadBackup() : Read(text);
            return values;
        }
    }

    static (string? Text, bool IsLocked) ReadFile(string path)
    {
        if (DataFolder.IsTooLarge(path))
            return ("", false); // read as damaged, and set aside
        var text = DataFolder.ReadText(path);
        return (text, text == null && (DataFolder.Has(path) || DataFolder.IsLocked(path)));
    }

    // A line each: kind, key, value and a checksum of these three, with tabs between them.
    static string Write(Dictionary<string, object> values)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in values)
        {
            char kind = value switch
            {
                int => 'i',
                float => 'f',
                _ => 's',
            };
            string line = $"{kind}\t{Plain(key)}\t{Plain(Convert.ToString(value, CultureInfo.InvariantCulture)!)}";
            text.Append(line).Append('\t').Append(Checksum(line)).Append('\n');
        }
        return text.Append(Whole).Append('\n').ToString();
    }

    // For a file that is gone, or can't be opened.
    static Dictionary<string, object> ReadBackup()
    {
        var found = new Dictionary<string, object>();
        if (DataFolder.ReadText(FileName + AtomicFiles.Backup) is not { } before)
            return found;
        Read(before, found);
        if (!locked)
        {
            state = FileState.Gone;
            changed = true;
        }
        return found;
    }

    // What a damaged file lacks comes from the state before it.
    static Dictionary<string, object> Read(string text)
    {
        var found = new Dictionary<string, object>();
        if (Read(text, found))
            return found;
        bool hasOlder = DataFolder.ReadText(FileName + AtomicFiles.Backup) is { } before && Read(before, found);
        state = hasOlder ? FileState.Damaged : FileState.DamagedWithoutBackup;
        changed = true;
        if (!ReadOnly && !locked)
            AtomicFiles.Replace(FileName, Encoding.UTF8.GetBytes(Write(found)), "damaged");
        Log.Warning(
            $"{FileName} is damaged. "
                + (hasOlder ? "What it lacks comes from the state before it." : "What can't be read begins anew.")
        );
        return found;
    }

    // Values that are known already stay. False if anything can't be read.
    static bool Read(string text, Dictionary<string, object> into)
    {
        var lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        bool good = lines is [.., Whole];
        foreach (var line in lines)
            if (
                line.Split('\t') is [var kind, var key, var value, .. var sum]
                && IsIntact(line, sum)
                && Value(kind, value) is { } one
            )
                into.TryAdd(Full(key), one);
            else
                good &= line == Whole;
        return good;
    }

    // Lines of older files have no checksum.
    static bool IsIntact(string line, string[] sum) =>
        sum is [] || sum is [var stored] && stored == Checksum(line[..line.LastIndexOf('\t')]);

    static string Checksum(string line) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(line)), 0, 4);

    static object? Value(string kind, string text) =>
        kind switch
        {
            "i" => int.TryParse(text, CultureInfo.InvariantCulture, out int i) ? i : null,
            "f" => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : null,
            "s" => Full(text),
            _ => null,
        };

    static string Plain(string text) =>
        text.Replace("\\", "\\\\").Replace("\n", "\\n").Replace("\r", "\\r").Replace("\t", "\\t");

    static string Full(string s)
    {
        if (!s.Contains('\\'))
            return s;
        var text = new StringBuilder();
        for (int i = 0; i < s.Length; i++)
            text.Append(
                s[i] != '\\' || ++i == s.Length
                    ? s[Math.Min(i, s.Length - 1)]
                    : s[i] switch
                    {
                        'n' => '\n',
                        'r' => '\r',
                        't' => '\t',
                        var c => c,
                    }
            );
        return text.ToString();
    }
}
