/*
 * Feeds malformed content files to the engine and checks that each gets its replacement, or null
 * where there is none, and that one logged line names it. The constructor points the shared
 * Content.Folder at a fresh temporary folder and listens to Log.Written. The test then writes its
 * broken file there, runs a headless game and asks the case's predicate early and late. Dispose
 * puts the log, the folder and the world back for the tests that follow.
 */
using Engine.Animation;
using Engine.App;
using Engine.Assets;
using Engine.Audio;
using Engine.Clay;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;
using Label = Engine.Interface.Label;

namespace Tests;

/// <summary>Whatever is in a file, the game tells it once, shows something in its place, and goes on.</summary>
public class BrokenContentTests : IDisposable
{
    /// <summary>
    /// Field initialisers run ahead of the constructor's body, so this still holds the usual folder
    /// when Use changes it.
    /// </summary>
    readonly string before = Content.Folder;
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<string> said = [];

    public BrokenContentTests()
    {
        // All effects share it.
        Write("effects/pictures.txt", File.ReadAllText(Path.Combine(before, "effects", "pictures.txt")));
        Use(folder);
        Log.Written += Listen;
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        Use(before);
        World.Clear();
        // Deleted last, when Content.Folder no longer points here.
        Directory.Delete(folder, true);
    }

    void Listen(string text, string stack, LogKind kind) => said.Add(text);

    static void Use(string content)
    {
        // The folder changes first, so that whatever is looked up after the refresh comes from the
        // new one.
        Content.Folder = content;
        Resources.Refresh();
        Model.Forget();
    }

    void Write(string path, string text)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        Resources.Refresh();
    }

    /// <summary>
    /// The cases are built before the constructor has set up the folder, so each check is a lambda
    /// and loads nothing until the test calls it.
    /// </summary>
    public static TheoryData<string, string, Func<bool>> Broken =>
        new()
        {
            {
                "templates/Bad.txt",
                "Bad +NoSuchThing x=1",
                () => Template.Make("Bad")!.Get<Body>()!.Clay.Pieces.Length == 1
            },
            {
                "templates/Page.txt",
                "Page [",
                () =>
                {
                    var page = new Node("page");
                    page.Add<Engine.Interface.Canvas>();
                    return Template.Make("Page", page)!.Get<Label>()!.Text == "Page";
                }
            },
            {
                "models/bad.clay",
                "ball at=0,0,0 size=one",
                () => new Node("bad").Add<Body>(b => b.Model = "bad").Clay.Pieces.Length == 1
            },
            {
                "clips/bad.clip",
                "clip Run length=soon",
                () => !new Node("bad").Add<ClipPlayer>(p => p.Set = "bad").Has("Run")
            },
            {
                "effects/bad.effect",
                "puffs burst=3 picture=none",
                () => new Node("bad").Add<Particles>(p => p.Effect = "bad").Clouds.Count == 1
            },
            { "sounds/bad.sound", "layer noise=?", () => Resources.Load<Sound>("Sound/bad") == null },
            { "music/bad.ogg", "no music", () => Resources.Load<Sound>("Sound/BG/bad") == null },
            { "textures/bad.png", "no picture", () => Resources.Load<Texture>("bad") == null },
        };

    [Theory, MemberData(nameof(Broken))]
    public void A_broken_file_is_told_once_and_replaced(string path, string text, Func<bool> isReplaced)
    {
        Write(path, text);
        using var game = App.Headless(() => Assert.True(isReplaced()), new() { Forgiving = true });
        game.Step(60);
        Assert.True(isReplaced());
        // The content was asked for twice by now, so a complaint repeated on the second use would
        // fail here. Lines that don't name the file are not counted.
        Assert.Single(
            said,
            line => line.Contains(Path.GetFileNameWithoutExtension(path), StringComparison.OrdinalIgnoreCase)
        );
    }
}
