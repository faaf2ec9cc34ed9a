using System.Runtime.CompilerServices;
using Engine.Assets;
using Engine.Drawing;
using Engine.Platform;

namespace Engine.Interface;

/// <summary>
/// The pictures that pages are made of. They are described as text in content/interface, where each folder is an atlas,
/// and in content/atlases, where each file is one. A picture's path is that of its atlas and its name, such as
/// "UI/coin".
/// </summary>
public static class Kit
{
    static PictureCatalogue? book;
    static Task<PictureCatalogue>? reading;
    static string folder = "";
    static float lastScale;
    static int steadyPictures;
    static (float Scale, Task Work) painting = (0, Task.CompletedTask);

    /// <summary>
    /// Pixels on a layout unit for which the pictures are painted: those of the window, or one where there is none.
    /// </summary>
    public static float Scale { get; private set; } = 1;

    static float WindowScale => Window.Frame.Width / Canvas.Width;

#pragma warning disable CA2255 // sprites must be found before anybody has touched this class
    [ModuleInitializer]
    internal static void Register() => Resources.Source(Find, Paths);
#pragma warning restore CA2255

    public static Sprite? Find(string path) => Open().Find(path);

    public static IEnumerable<string> Paths() => Open().Paths;

    /// <summary>The textures on which all pictures lie.</summary>
    public static IEnumerable<Texture> Textures() => Paths().Select(static path => Find(path)!.Texture).Distinct();

    /// <summary>
    /// All names in a file of content/atlases, each with the path of its picture; none if there is no such file.
    /// </summary>
    public static IReadOnlyDictionary<string, string>? NamesIn(string atlas) => Open().NamesIn(atlas);

    /// <summary>Reads the descriptions anew, and paints for the window as it is now, or for a given scale.</summary>
    public static void Refresh(float scale = 0)
    {
        book = null;
        Scale =
            scale > 0 ? scale
            : Window.Open ? WindowScale
            : 1;
    }

    /// <summary>
    /// Begins to read the descriptions while the window opens, which takes a good part of the game's start. So does Skia,
    /// which first looks at all fonts of the system.
    /// </summary>
    internal static void ReadAhead()
    {
        Task.Run(static () => SkiaSharp.SKTypeface.Default);
        reading = Task.Run(static () => new PictureCatalogue(Content.Folder, Scale));
    }

    /// <summary>
    /// Begins with the pictures that are on the disk, even if they were painted for another window: a page would stay
    /// empty for seconds while its own are painted.
    /// </summary>
    internal static void StartAsPainted()
    {
        folder = Content.Folder;
        book = reading?.GetAwaiter().GetResult() ?? new(folder, WindowScale);
        reading = null;
        Scale = PaintedScales.Nearest(book.Edition, WindowScale);
        book.Repaint(Scale);
    }

    /// <summary>All pictures for the present scale have been made.</summary>
    public static void NotePainted() => PaintedScales.Add(Open().Edition, Scale);

    /// <summary>
    /// Once the window is larger than its pictures, and has kept its size for a moment, they are painted anew beside the
    /// game, and all changed at once.
    /// </summary>
    internal static void FollowWindow()
    {
        const float WorthRepainting = 1.1f;
        const int RestingPictures = 20;
        float now = WindowScale;
        steadyPictures = now == lastScale ? steadyPictures + 1 : 0;
        lastScale = now;
        if (book == null || now < Scale * WorthRepainting || steadyPictures < RestingPictures)
            return;
        float larger = MathF.Ceiling(now * 4) / 4; // in steps, or every size would leave its own files in the cache
        if (painting.Scale != larger)
            painting = (larger, PaintAhead(larger));
        if (!painting.Work.IsCompleted)
            return;
        Scale = larger;
        book.Repaint(Scale);
        Stamps.SharpenIcons();
        foreach (var graphic in Objects.World.GetAll<Graphic>(inactiveToo: true))
            graphic.Redraw();
    }

    /// <summary>Everything wrong in the descriptions.</summary>
    public static IEnumerable<string> Troubles()
    {
        PictureCatalogue all;
        try
        {
            all = new(Content.Folder, .25f);
        }
        catch (Flaw flaw)
        {
            return [flaw.Message];
        }
        return all.Troubles();
    }

    /// <summary>Pictures painted without a window: premultiplied rgba, from the upper row down.</summary>
    public static IEnumerable<(string Path, byte[] Pixels, int Width, int Height)> Paint(
        IEnumerable<string> paths,
        float scale
    )
    {
        var all = new PictureCatalogue(Content.Folder, scale);
        return paths.Select(all.Paint);
    }

    static Task PaintAhead(float scale)
    {
        var icons = Stamps.IconsFor(scale);
        return Task.Run(() =>
        {
            var all = new PictureCatalogue(Content.Folder, scale, besideGame: true);
            var pages = all.Paths.Select(path => all.Find(path)!.Texture).Distinct();
            foreach (var texture in icons.Concat(pages))
                texture.Prepare();
            PaintedScales.Add(all.Edition, scale);
        });
    }

    static PictureCatalogue Open()
    {
        if (book != null && folder == Content.Folder)
            return book;
        if (Window.Open)
            Refresh();
        return book = new(folder = Content.Folder, Scale);
    }
}
