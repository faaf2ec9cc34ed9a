/*
 * Checks player files and preferences against a real disk. Each test gets a temporary folder, set
 * as the static PlayerFiles.Folder and put back by Dispose, so tests that change the folder at the
 * same time would disturb each other. Preferences are written into that same folder, which lets a
 * test damage their file by hand.
 */
using Engine.Files;

namespace Tests;

public class FileTests : IDisposable
{
    /// <summary>
    /// The old folder is noted here because field initialisers run before the constructor changes
    /// it.
    /// </summary>
    readonly string before = PlayerFiles.Folder, folder = Directory.CreateTempSubdirectory().FullName;
    public FileTests() => PlayerFiles.Folder = folder;
    public void Dispose() { PlayerFiles.Folder = before; Directory.Delete(folder, true); }

    [Fact]
    public void Files_are_replaced_whole_and_missing_ones_are_no_fault()
    {
        Assert.Null(PlayerFiles.Read("Save/a.txt"));
        Assert.True(PlayerFiles.Write("Save/a.txt", "old, and longer") && PlayerFiles.Write("Save/a.txt", "new"));
        Assert.True(PlayerFiles.Append("log.txt", "1\n") && PlayerFiles.Append("log.txt", "2\n"));
        Assert.Equal(("new", "1\n2\n"), (PlayerFiles.ReadText("Save/a.txt"), PlayerFiles.ReadText(Path.Combine(folder, "log.txt"))));
        Assert.Equal([Path.Combine(folder, "Save", "a.txt")], PlayerFiles.List("Save")); // nothing left beside it
        // Deleting twice shows that a missing target also counts as success.
        Assert.True(PlayerFiles.Delete("Save") && PlayerFiles.Delete("Save") && !PlayerFiles.Has("Save/a.txt"));
    }

    [Fact]
    public void A_folder_that_cannot_be_is_no_end_of_play()
    {
        // A plain file stands where a folder would be needed, so nothing can be created below it.
        File.WriteAllText(Path.Combine(folder, "wall"), "");
        PlayerFiles.Folder = Path.Combine(folder, "wall", "data");
        Assert.False(PlayerFiles.Write("a", "x") || PlayerFiles.Append("a", "x") || PlayerFiles.MakeFolder("b"));
        Preferences.Set("sound", 1);
        Assert.False(Preferences.Flush());
        // The failed flush must not lose the value in memory.
        Assert.Equal(1, Preferences.Whole("sound"));
    }

    [Fact]
    public void Preferences_outlive_the_program_and_a_torn_file()
    {
        Preferences.Set("whole", -5); Preferences.Set("number", .1f); Preferences.Set("a\tkey", "C:\\new\nline\\"); Preferences.Set("gone", "x");
        Preferences.Delete("gone");
        Assert.True(Preferences.Flush());
        Reopen();
        Assert.Equal((-5, .1f, "C:\\new\nline\\", false), (Preferences.Whole("whole"), Preferences.Number("number"), Preferences.Text("a\tkey"), Preferences.Has("gone")));
        // A value stored as another type counts as missing, so the given default comes back.
        Assert.Equal((7, "none"), (Preferences.Whole("number", 7), Preferences.Text("whole", "none")));

        // Imitates a write cut short: half a line at the end, and a new file that never replaced
        // the old one.
        File.AppendAllText(Path.Combine(folder, "preferences.txt"), "i\tto");
        File.WriteAllText(Path.Combine(folder, "preferences.txt.1.new"), "i\thalf");
        Reopen();
        Assert.Equal(-5, Preferences.Whole("whole"));
    }

    void Reopen()
    {
        PlayerFiles.Folder = Path.GetTempPath();
        // Asking while the folder is elsewhere makes Preferences let go of what they hold, so the
        // next question is answered from the file.
        Preferences.Has("x");
        PlayerFiles.Folder = folder;
    }
}
