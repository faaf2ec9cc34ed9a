using System.Text;

namespace Kilnheart;

/// The files of the player's data folder.
public static partial class FileUtils
{
    public static byte[]? GetFileBytes(string folder, string name) => Engine.Files.DataFolder.Read($"{folder}/{name}");
    public static string GetConfig(string name) => GetFileBytes("data/config", name) is { } bytes ? Encoding.UTF8.GetString(bytes) : "";
}
