using Engine.Assets;
using Engine.Audio;
using Engine.Clay;
using Engine.Drawing;

namespace Workshop;

/// <summary>
/// The list of what a newcomer sees first, and in which order: content/first-sights.txt. "./kiln newcomer" writes it.
/// </summary>
public static class FirstSights
{
    /// <summary>The story, the menu and whatever opens in it by itself.</summary>
    public const string Menu = "menu";

    /// <summary>The first minute of the first run.</summary>
    public const string Run = "run";

    public static string File => Path.Combine(Content.Folder, "first-sights.txt");

    public static string Clay(string model, string colours, Detail detail) =>
        $"clay {model} detail={detail}" + (colours == "" ? "" : $" colours={colours}");

    public static string Stamps(string model, int headings) => $"stamps {model} headings={headings}";

    public static string Picture(string path) => $"picture {path}";

    /// <summary>Music is left out: it is opened beside the game, which can wait for it.</summary>
    public static List<Action> JobsOf(string part)
    {
        var entries = Entry.Read(File).Single(entry => entry.Name == part).Children;
        var textures = Texture.Postpone(() =>
        {
            foreach (var entry in entries.Where(entry => entry.Name == "picture"))
                Resources.Load<Sprite>(entry.Words[1])?.Texture.Prepare();
        });
        return
        [
            .. textures
                .OrderByDescending(texture => texture.Width * texture.Height)
                .Select(texture => (Action)texture.Prepare),
            .. entries.Select(JobOf).OfType<Action>(),
        ];
    }

    static Action? JobOf(Entry entry) =>
        entry.Name switch
        {
            "clay" => () =>
                Model.Get(entry.Words[1], entry.Text("colours", "")).Mesh(entry.Choice("detail", Detail.Battle)),
            "stamps" => () => Engine.Drawing.Stamps.Prepare(entry.Words[1], entry.Whole("headings", 1)),
            _ => null,
        };
}
