using System.Diagnostics;

namespace Workshop;

/// <summary>
/// Holds all that this program, and those that it starts, write in passing. It goes with the program. What one that was
/// killed has left goes when the next one starts.
/// </summary>
public static class TemporaryFolder
{
    const string Prefix = "workshop-";

    static string folder = "";

    /// <summary>From now on the system names this folder whenever anybody asks for a temporary one.</summary>
    public static string Make()
    {
        string home = Path.GetTempPath();
        Directory.CreateDirectory(home); // TMPDIR may name one that isn't there yet
        foreach (string left in Directory.GetDirectories(home, Prefix + "*").Where(IsLeft))
            Delete(left);
        folder = Path.Combine(home, Prefix + Environment.ProcessId);
        Directory.CreateDirectory(folder);
        Environment.SetEnvironmentVariable(OperatingSystem.IsWindows() ? "TMP" : "TMPDIR", folder);
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => Delete();
        return folder;
    }

    public static void Delete() => Delete(folder);

    /// <summary>Tries again where something was written meanwhile. Somebody else's stays.</summary>
    static void Delete(string path)
    {
        const int MostTries = 9;
        for (int tries = 0; tries < MostTries && Directory.Exists(path); tries++)
            try
            {
                Directory.Delete(path, recursive: true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    static bool IsLeft(string path)
    {
        if (!int.TryParse(Path.GetFileName(path)[Prefix.Length..], out int owner))
            return false;
        try
        {
            using var process = Process.GetProcessById(owner);
            return owner == Environment.ProcessId;
        }
        catch (ArgumentException)
        {
            return true;
        }
    }
}
