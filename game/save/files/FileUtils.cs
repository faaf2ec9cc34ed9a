using System.Text;
using Engine.Files;

namespace Kilnheart;

/// <summary>The player's files: where they are, how they are read, and who writes them.</summary>
public static partial class FileUtils
{
    public const string File_LocalSave = "localsave.txt";
    public const string File_Equip = "localequip.txt";
    public const string File_Gem = "localgem.txt";

    public static string GetDataFolder() => DataFolder.Home;

    public static string GetPath() => Path.Combine(DataFolder.Home, "Save");

    /// <summary>The full path of a save; its folder exists then, if that is possible.</summary>
    public static string GetFullPath(string name)
    {
        DataFolder.MakeFolder(GetPath());
        return Path.Combine(GetPath(), name);
    }

    // ---- mark a record's file as changed. The arguments only tell the reader what has changed.

    public static void WriteXml(string name, object record) =>
        LocalSave.Instance.DoThreadSave(LocalSave.EThreadWriteType.eLocal);

    public static void WriteEquip(string name, object record) =>
        LocalSave.Instance.DoThreadSave(LocalSave.EThreadWriteType.eEquip);

    public static void WriteGem(string name, object record) =>
        LocalSave.Instance.DoThreadSave(LocalSave.EThreadWriteType.eGem);

    public static void WriteBattleIn(object record) =>
        LocalSave.Instance.DoThreadSave(LocalSave.EThreadWriteType.eBattle);

    // ---- write at once, on the calling thread: for tools

    /// <summary>False if there is no text for it, or the file can't be written; what was there stays then.</summary>
    public static bool CreateWriteXML(string path, object record) =>
        Text(record) is { } text && AtomicFiles.Write((path, Encipher(text)));

    public static bool WriteXmlThread(string name, object record) => CreateWriteXML(GetFullPath(name), record);

    public static bool WriteBattleInThread(LocalSave.BattleInBase record) => WriteXmlThread(RunFile, record);

    // ---- reading

    static string RunFile => LocalSave.BattleInBase.GetFileName(LocalSave.Instance.GetServerUserID());

    public static T GetXml<T>(string name)
        where T : class, new() => ReadXmlFile<T>(GetFullPath(name));

    public static LocalSave.BattleInBase GetBattleIn() => GetXml<LocalSave.BattleInBase>(RunFile);

    /// <summary>The text in a save; empty where there is none.</summary>
    public static string GetXmlFileString(string name) => AtomicFiles.Read(GetFullPath(name), ReadString);

    static string ReadString(string path)
    {
        if (!File.Exists(path))
            return "";
        if (DataFolder.Read(path, out bool isLocked) is not { } bytes)
        {
            if (isLocked)
                LocalSave.Instance.LeaveFilesAlone(path);
            SdkManager.Bugly_Report("FileUtils.GetXmlFileString", "path : ..... get info failed." + path);
            return "";
        }
        if (Decipher(bytes) is { } text)
            return Encoding.UTF8.GetString(text);
        SdkManager.Bugly_Report(
            "FileUtils.GetXmlFileString",
            Utils.FormatString("GetXmlFileString failed!!!!!!!!!!!!!!!!!!!!!! path:{0}", path)
        );
        return "";
    }

    // ---- downloaded files that replace the game's own; their names and contents are enciphered

    internal static string Hidden(string path) =>
        Path.Combine(DataFolder.Home, string.Join('/', path.Split('/').Select(Encrypt)));

    public static byte[]? GetFileBytes(string dir, string name)
    {
        if (!Directory.Exists(Hidden(dir)))
            return null;
        var path = Hidden($"{dir}/{name}");
        if (!File.Exists(path))
            return null;
        if (DataFolder.Read(path) is { } bytes)
            return Plain(DesDecrypt(Convert.ToBase64String(bytes)));
        SdkManager.Bugly_Report("FileUtils.GetFileBytes", Utils.FormatString("FileUtils {0} get info failed.", path));
        return null;
    }

    // Random bytes may decipher by chance, but not to Base64: then the file counts as empty.
    static byte[] Plain(string code)
    {
        var bytes = new byte[code.Length];
        return Convert.TryFromBase64String(code, bytes, out int count) ? bytes[..count] : [];
    }

    public static string GetConfig(string name) =>
        GetFileBytes("data/config", name) is { } bytes ? Encoding.UTF8.GetString(bytes) : "";

    // ---- plain files of the data folder

    const string LineEnd = "\r\n";

    /// <summary>Keeps the last error for whoever looks into the folder.</summary>
    public static void WriteError(object? value) => Write("ErrorLog.txt", value?.ToString() ?? "");

    public static void Write(string name, string text) => DataFolder.Write(name, text + LineEnd);

    public static void ClearFile(string name) => DataFolder.Write(name, "");

    public static void CreateFile(string dir, string name, string text) =>
        DataFolder.Append(Path.Combine(dir, name), text + LineEnd);

    public static void MakeSureNoFile(string path) => DataFolder.Delete(path);

    public static void CreateWriteByte(string path, byte[] bytes)
    {
        File.WriteAllBytes(path, bytes);
        Log.Note("write success : " + path);
    }
}
