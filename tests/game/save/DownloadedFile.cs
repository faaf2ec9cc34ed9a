using Engine.Files;
using Kilnheart;

namespace Tests;

/// <summary>A file that a server has sent to replace one of the game's own.</summary>
static class DownloadedFile
{
    public static void Write(string dir, string name, byte[] bytes) =>
        DataFolder.Write(
            FileUtils.Hidden($"{dir}/{name}"),
            Convert.FromBase64String(FileUtils.Encrypt(Convert.ToBase64String(bytes)))
        );
}
