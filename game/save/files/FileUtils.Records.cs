using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Engine.Files;

namespace Kilnheart;

// Records as text: their public fields, and the properties marked with [JsonInclude]. A field that the text lacks, or that
// it wrongly sets to null, keeps the value of a new record.
public static partial class FileUtils
{
    /// <summary>
    /// Stands at the beginning of every save. A save with a higher number comes from a newer game and is left alone.
    /// </summary>
    internal const int Version = 1;
    const string VersionName = "saveversion";

    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OnlyWhatIsSaved } },
    };

    static void OnlyWhatIsSaved(JsonTypeInfo type)
    {
        for (int i = type.Properties.Count - 1; i >= 0; i--)
            if (
                type.Properties[i].AttributeProvider is PropertyInfo property
                && !property.IsDefined(typeof(JsonIncludeAttribute), true)
            )
                type.Properties.RemoveAt(i);
        if (HoldsRecords(type))
            type.OnDeserialized = RefuseMissingRecords;
        foreach (var member in type.Properties)
            if (member is { IsSetNullable: false, PropertyType.IsValueType: false, Set: { } set })
                member.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
    }

    static bool HoldsRecords(JsonTypeInfo type) =>
        type.Kind is JsonTypeInfoKind.Dictionary or JsonTypeInfoKind.Enumerable
        && type.ElementType is { IsClass: true } element
        && element != typeof(string);

    // No list of the game holds null. A file that says so is damaged, and the game would crash on it later.
    static void RefuseMissingRecords(object collection)
    {
        var records = collection is System.Collections.IDictionary map
            ? map.Values
            : (System.Collections.IEnumerable)collection;
        foreach (var record in records)
            if (record == null)
                throw new JsonException("A list holds null in place of a record.");
    }

    /// <summary>The record as text. Null, and a report, if that fails.</summary>
    internal static byte[]? Text(object record)
    {
        try
        {
            return JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), options);
        }
        catch (Exception e)
        {
            SdkManager.Bugly_Report("FileUtils.SerializeObject", e.Message);
            return null;
        }
    }

    public static string SerializeObject(object record) =>
        Text(record) is { } text ? Encoding.UTF8.GetString(text) : "";

    public static T? DeserializeObject<T>(string text)
        where T : class => Parse<T>(Encoding.UTF8.GetBytes(text));

    internal static T? Parse<T>(JsonElement json) => json.Deserialize<T>(options);

    static T? Parse<T>(byte[] text)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, options);
        }
        catch (Exception) // whatever is wrong with it, the game has to start
        {
            SdkManager.Bugly_Report(
                "FileUtils.DeserializeObject",
                Utils.FormatString(
                    "string:{0} .... error",
                    Encoding.UTF8.GetString(text.AsSpan(0, Math.Min(text.Length, 100)))
                )
            );
            return null;
        }
    }

    /// <summary>
    /// Reads a record. A file that can't be used is renamed, and its backup is read instead; without one the record is
    /// a new one. A file that can't be opened stays, and comes back as soon as it can be.
    /// </summary>
    public static T ReadXmlFile<T>(string path)
        where T : class, new()
    {
        var before = path + AtomicFiles.Backup;
        var (record, trouble) = AtomicFiles.Read(path, ReadOrSetAside<T>);
        if (record != null)
            return record;
        if (trouble != SaveTrouble.Unreadable && AtomicFiles.Read(path, File.Exists))
        {
            SaveTroubles.Add(trouble, path); // what was set aside still waited for its place, and the state before it is there
            return ReadXmlFile<T>(path);
        }
        var (older, olderTrouble) = ReadOrSetAside<T>(before);
        bool isNew = trouble == SaveTrouble.Missing && olderTrouble == SaveTrouble.Missing;
        if (isNew)
            return new();
        if (trouble == SaveTrouble.Unreadable || olderTrouble == SaveTrouble.Unreadable)
        {
            LocalSave.Instance.LeaveFilesAlone(path);
            return older ?? new();
        }
        SaveTroubles.Add(
            older == null && trouble is (SaveTrouble.Damaged or SaveTrouble.Missing) ? SaveTrouble.Lost : trouble,
            path
        );
        if (older == null && path == GetFullPath(File_LocalSave) && LocalSave.Instance.canWrite)
            GiveUpUnreadable();
        // Written at once, as perhaps nothing changes the record before the next start, which would miss the file.
        older ??= new();
        if (LocalSave.Instance.canWrite)
            AtomicFiles.Write((path, DataFolder.Read(before) ?? Encipher(Text(older)!)));
        return older;
    }

    /// <summary>
    /// Older games renamed the files that they could not open, and began anew. As soon as all can be read they take their
    /// places again, unless a run has been finished since.
    /// </summary>
    internal static void TakeBackUnreadable()
    {
        var (save, trouble) = AtomicFiles.Read(GetFullPath(File_LocalSave), Read<LocalSave.SaveData>);
        bool hasFinishedNone = save?.mExtra.overopencount <= 0; // nobody can say so of a file that is held or damaged
        if (hasFinishedNone || trouble == SaveTrouble.Missing && HasBegunNothing())
            TakeBack(SaveTrouble.Unreadable);
    }

    /// <summary>
    /// Whether the older game was ended before it wrote anything in their places. Otherwise the main file that is gone may come
    /// back, and tell of finished runs.
    /// </summary>
    static bool HasBegunNothing()
    {
        var kept = Renamed(SaveTrouble.Unreadable);
        return kept.Exists(static files => files.Key == GetFullPath(File_LocalSave)) && !kept.Exists(HasSuccessor);
    }

    /// <summary>
    /// For a main file that begins anew: the next start would take it for the older game's, and replace what lies beside it. What
    /// has no successor may still come back.
    /// </summary>
    internal static void GiveUpUnreadable()
    {
        foreach (string file in Renamed(SaveTrouble.Unreadable).Where(HasSuccessor).SelectMany(static files => files))
            AtomicFiles.SetAside(file, "replaced");
    }

    static bool HasSuccessor(IGrouping<string, string> renamed) => LocalSave.IsThere(Path.GetFileName(renamed.Key));

    /// <summary>After an update: what an older game could not read, and had to set aside, takes its place again.</summary>
    internal static void TakeBackNewer() => TakeBack(SaveTrouble.Newer);

    /// <summary>All files were of one moment, so they come back together. What was begun instead is kept, too.</summary>
    static void TakeBack(SaveTrouble trouble)
    {
        var kept = Renamed(trouble);
        var newest = kept.Select(static files => (Path: files.Key, Bytes: DataFolder.Read(files.Last())!)).ToList();
        bool canComeBack = newest.TrueForAll(static file =>
            file.Bytes != null && !IsNewer(file.Bytes) && !DataFolder.IsLocked(file.Path) && !IsNewer(file.Path)
        );
        if (newest.Count == 0 || !canComeBack)
            return;
        bool isReplacedKept = newest.TrueForAll(static file =>
            !AtomicFiles.Read(file.Path, File.Exists) || AtomicFiles.KeepCopy(file.Path, "replaced")
        );
        if (!isReplacedKept || !AtomicFiles.Write(newest))
            return; // the next start tries again
        Preferences.Forget();
        foreach (var files in kept)
        {
            DataFolder.Delete(files.Last());
            foreach (string older in files.SkipLast(1))
                AtomicFiles.SetAside(older, "replaced");
        }
    }

    /// <summary>What was set aside for this reason, by the path that it had. The latest stands last.</summary>
    static List<IGrouping<string, string>> Renamed(SaveTrouble trouble)
    {
        string renamed = $".{NameOf(trouble)}-";
        return DataFolder
            .List(GetPath())
            .Concat(DataFolder.List())
            .Where(file =>
                file.LastIndexOf(renamed) is > 0 and var end
                && file[..end].EndsWith(".txt")
                && !file[(end + renamed.Length)..].Contains('.')
            )
            .GroupBy(file => file[..file.LastIndexOf(renamed)])
            .ToList();
    }

    /// <summary>
    /// Before this game sets a newer one's file aside: all others are kept as they are, so that they can come back with it.
    /// </summary>
    internal static void KeepMomentOfNewer()
    {
        string[] all =
        [
            .. DataFolder.List(GetPath()).Where(static file => file.EndsWith(".txt")),
            DataFolder.Full(Preferences.FileName),
        ];
        if (all.Any(IsNewer))
            foreach (string file in all.Where(static file => !IsNewer(file)))
                AtomicFiles.KeepCopy(file, NameOf(SaveTrouble.Newer));
    }

    static bool IsNewer(string path) => AtomicFiles.Read(path, DataFolder.Read) is { } bytes && IsNewer(bytes);

    static bool IsNewer(byte[] bytes) => VersionOf(Decipher(bytes) ?? bytes) > Version;

    /// <summary>Whether a piece in the bag holds a gem.</summary>
    internal static bool HasInlaidGems() =>
        AtomicFiles
            .Read(GetFullPath(File_Equip), Read<LocalSave.EquipData>)
            .Record?.list.Values.Any(static piece => piece.mosaicaGem.Count > 0) == true;

    static string NameOf(SaveTrouble trouble) => trouble.ToString().ToLowerInvariant();

    static (T? Record, SaveTrouble Trouble) ReadOrSetAside<T>(string path)
        where T : class
    {
        var (record, trouble) = Read<T>(path);
        bool hasToGo = record == null && trouble is SaveTrouble.Damaged or SaveTrouble.Newer;
        return hasToGo && !AtomicFiles.SetAside(path, NameOf(trouble))
            ? (null, SaveTrouble.Unreadable)
            : (record, trouble);
    }

    static (T? Record, SaveTrouble Trouble) Read<T>(string path)
        where T : class
    {
        if (DataFolder.IsLocked(path))
            return (null, SaveTrouble.Unreadable);
        if (!File.Exists(path))
            return (null, SaveTrouble.Missing);
        if (DataFolder.Read(path, out bool isLocked) is not { } bytes)
        {
            if (isLocked)
                return (null, SaveTrouble.Unreadable); // since a moment ago
            SdkManager.Bugly_Report(
                "FileUtils.ReadXmlFile",
                Utils.FormatString("FileUtils {0} get info failed.", path)
            );
            return (null, SaveTrouble.Damaged);
        }
        var text = Decipher(bytes) ?? bytes; // a plain text will do as well
        return VersionOf(text) > Version ? (null, SaveTrouble.Newer) : (Parse<T>(text), SaveTrouble.Damaged);
    }

    static int VersionOf(byte[] text)
    {
        var start = $"{{\"{VersionName}\":";
        if (!text.AsSpan().StartsWith(Encoding.UTF8.GetBytes(start)))
            return 0;
        return System.Buffers.Text.Utf8Parser.TryParse(text.AsSpan(start.Length), out int version, out _) ? version : 0;
    }

    /// <summary>Turns a record's text into the bytes of its file.</summary>
    internal static byte[] Encipher(byte[] text, int version = Version)
    {
        var start = Encoding.UTF8.GetBytes($"{{\"{VersionName}\":{version}{(text.Length > 2 ? "," : "")}");
        return Encoding.ASCII.GetBytes(PassWordHelper.AesStr([.. start, .. text.AsSpan(1)], EncryptKey));
    }

    // Null for bytes that are no cipher text.
    static byte[]? Decipher(byte[] bytes)
    {
        try
        {
            return PassWordHelper.UnAesBytes(Encoding.UTF8.GetString(bytes), EncryptKey);
        }
        catch (Exception e) when (e is FormatException or System.Security.Cryptography.CryptographicException)
        {
            return null;
        }
    }
}
