/*
 * Checks how resources are found by path, listed, kept and loaded later, against a small content
 * folder made anew for each test. The constructor writes the files, points Content.Folder at them
 * and refreshes Resources; Dispose undoes this in turn. Page is the resource type under test and
 * registers both a file reader and a source that needs no file.
 */
using Engine.Assets;
using Engine.Objects;
using Engine.Steps;

namespace Tests;

public class ResourceTests : IDisposable
{
    sealed class Page(string text)
    {
        /// <summary>
        /// A static constructor runs only once, so the registrations are not repeated for each
        /// test.
        /// </summary>
        static Page()
        {
            // A file below "pages" is asked for under "Book" and without its ending:
            // pages/Deep/two.txt is "Book/Deep/two".
            Resources.Reader("pages", ".txt", file => new Page(File.ReadAllText(file)), "Book");
            Resources.Source(path => path == "made" ? new Page("made up") : null, () => ["made"]);
        }

        public string Text => text;
    }

    /// <summary>
    /// Field initializers run before the constructor's body, so this still gets the folder that was
    /// set before the test.
    /// </summary>
    readonly string before = Content.Folder;
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public ResourceTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "content", "pages", "Deep"));
        File.WriteAllText(Path.Combine(folder, "content", "pages", "One.txt"), "one");
        File.WriteAllText(Path.Combine(folder, "content", "pages", "Deep", "two.txt"), "two");
        // Lies beside the content folder, just where "Book/../../secret" would lead from
        // content/pages if the dots were followed.
        File.WriteAllText(Path.Combine(folder, "secret.txt"), "secret");
        Content.Folder = Path.Combine(folder, "content");
        Resources.Refresh();
    }

    public void Dispose()
    {
        // The old folder comes back before the refresh, and the temporary one is deleted only when
        // nothing points to it any more.
        Content.Folder = before;
        Resources.Refresh();
        World.Clear();
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// Upper and lower case don't matter, but the prefix does. A path with dots is refused even if
    /// it would end inside the content, as "Book/Deep/../One" would.
    /// </summary>
    [Theory]
    [InlineData("Book/One", "one")]
    [InlineData("book/deep/TWO", "two")]
    [InlineData("made", "made up")]
    [InlineData("Book/three", null)]
    [InlineData("One", null)]
    [InlineData("Book/../../secret", null)]
    [InlineData("Book/Deep/../One", null)]
    [InlineData("/etc/passwd", null)]
    public void Paths_lead_to_content_and_nowhere_else(string path, string? text)
    {
        Assert.Equal(text, Resources.Load<Page>(path)?.Text);
        Assert.Equal(text != null, Resources.Has(typeof(Page), path));
    }

    [Fact]
    public void Folders_are_listed_and_a_thing_in_use_is_never_lost()
    {
        Assert.Equal(["Book/Deep/two"], Resources.Paths<Page>("book/deep"));
        var page = Resources.Load<Page>("Book/One");
        // The local variable still holds the page, so releasing and collecting must not lead to a
        // second copy under the same path.
        Resources.Release(page!);
        Resources.ReleaseUnused();
        GC.Collect();
        Assert.Same(page, Resources.Load<Page>("book/one"));
    }

    public class Holder : Component;

    [Fact]
    public void Late_answers_come_in_a_later_frame_and_only_to_the_living()
    {
        Holder stays = new Node().Add<Holder>();
        Holder goes = new Node().Add<Holder>();
        var got = new List<string?>();
        Resources.LoadLater<Page>("Book/One", stays, p => got.Add(p?.Text));
        Resources.LoadLater<Page>("Book/none", stays, p => got.Add(p?.Text));
        Resources.LoadLater<Page>("Book/One", goes, p => got.Add("too late"));
        // Destroyed between the question and the next frame, so its answer must be dropped. The
        // missing page, however, is answered, with null.
        goes.Node.DestroyNow();
        Assert.Empty(got);
        Loop.Step();
        Assert.Equal(["one", null], got);
    }
}
