/*
 * Checks DataFolder and Preferences against real files in a temporary folder. DataFolder.Home is
 * static: the constructor points it at the new folder, and Dispose puts the old one back before
 * deleting. Preferences are written below the same home, so moving Home is also the way to make
 * them read their file again.
 */
using Engine.Files;

namespace Tests;

public class FileTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so this still gets the earlier home.
    /// </summary>
    readonly string before = DataFolder.Home;
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public FileTests() => DataFolder.Home = folder;

    public void Dispose()
    {
        DataFolder.Home = before;
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Files_are_replaced_whole_and_missing_ones_are_no_fault()
    {
        Assert.Null(DataFolder.Read("Save/a.txt"));
        // The second text is shorter, so writing over the first in place would leave its tail
        // behind.
        Assert.True(DataFolder.Write("Save/a.txt", "old, and longer") && DataFolder.Write("Save/a.txt", "new"));
        Assert.True(DataFolder.Append("log.txt", "1\n") && DataFolder.Append("log.txt", "2\n"));
        Assert.Equal(
            ("new", "1\n2\n"),
            (DataFolder.ReadText("Save/a.txt"), DataFolder.ReadText(Path.Combine(folder, "log.txt")))
        );
        Assert.Equal([Path.Combine(folder, "Save", "a.txt")], DataFolder.List("Save")); // nothing left beside it
        // Deleting twice is meant: a folder that is already gone counts as success.
        Assert.True(DataFolder.Delete("Save") && DataFolder.Delete("Save") && !DataFolder.Has("Save/a.txt"));
    }

    [Fact]
    public void A_folder_that_cannot_be_is_no_end_of_play()
    {
        // "wall" is a file, so no folder can exist below it. The calls have to answer false and
        // not throw.
        File.WriteAllText(Path.Combine(folder, "wall"), "");
        DataFolder.Home = Path.Combine(folder, "wall", "data");
        Assert.False(DataFolder.Write("a", "x") || DataFolder.Append("a", "x") || DataFolder.MakeFolder("b"));
        Preferences.Set("sound", 1);
        Assert.False(Preferences.Flush());
        // The value could not be saved, but must still be there in memory.
        Assert.Equal(1, Preferences.Get("sound", 0));
    }

    [Fact]
    public void Preferences_outlive_the_program_and_a_torn_file()
    {
        Preferences.Set("whole", -5);
        Preferences.Set("number", .1f);
        // Tabs, line breaks and backslashes must come back unchanged, although the file itself
        // uses tabs and lines.
        Preferences.Set("a\tkey", "C:\\new\nline\\");
        Preferences.Set("gone", "x");
        Preferences.Delete("gone");
        Assert.True(Preferences.Flush());
        Reopen();
        Assert.Equal(
            (-5, .1f, "C:\\new\nline\\", false),
            (
                Preferences.Get("whole", 0),
                Preferences.Get("number", 0f),
                Preferences.Get("a\tkey", ""),
                Preferences.Has("gone")
            )
        );
        // A value asked for as another type than it was stored with gives the caller's default.
        Assert.Equal((7, "none"), (Preferences.Get("number", 7), Preferences.Get("whole", "none")));

        // Imitates a program that stopped while writing: a last line cut short, and an unfinished
        // new file beside the real one. Neither may harm the stored -5.
        File.AppendAllText(Path.Combine(folder, "preferences.txt"), "i\tto");
        File.WriteAllText(Path.Combine(folder, "preferences.txt.1.new"), "i\thalf");
        Reopen();
        Assert.Equal(-5, Preferences.Get("whole", 0));
    }

    void Reopen()
    {
        // Asking once under another home makes Preferences let go of what they hold, so the next
        // question under the old home is answered from disk.
        DataFolder.Home = Path.GetTempPath();
        Preferences.Has("x");
        DataFolder.Home = folder;
    }
}
