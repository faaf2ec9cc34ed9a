using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Engine.Assets;
using Engine.Drawing;
using Engine.Platform;

namespace Engine.Interface;

/// The pictures that pages are made of. They are described as text in content/interface: each folder there is an atlas,
/// and a picture's path is its folder and its name, such as "UI/coin".
public static class Kit
{
    static Book? book;
    static string folder = "";

    /// Pixels on a layout unit for which the pictures are painted: those of the window, or one where there is none.
    public static float Scale { get; private set; } = 1;

#pragma warning disable CA2255 // sprites must be found before anybody has touched this class
    [ModuleInitializer]
    internal static void Register() => Resources.Source(Find, Paths);
#pragma warning restore CA2255

    public static Sprite? Find(string path) => Open().Find(path);
    public static IEnumerable<string> Paths() => Open().Paths;

    /// Reads the descriptions anew, and paints for the window as it is now, or for a given scale.
    public static void Refresh(float scale = 0)
    {
        book = null;
        Scale = scale > 0 ? scale : Window.Open ? Window.Frame.Width / Canvas.Width : 1;
    }

    /// Everything wrong in the descriptions.
    public static IEnumerable<string> Troubles()
    {
        Book all;
        try { all = new(Path.Combine(Content.Folder, "interface"), .25f); }
        catch (Flaw flaw) { return [flaw.Message]; }
        return all.Troubles();
    }

    /// Pictures painted without a window: premultiplied rgba, from the upper row down.
    public static IEnumerable<(string Path, byte[] Pixels, int Width, int Height)> Paint(IEnumerable<string> paths, float scale)
    {
        var all = new Book(Path.Combine(Content.Folder, "interface"), scale);
        return paths.Select(all.Paint);
    }

    static Book Open()
    {
        if (book != null && folder == Content.Folder) return book;
        if (Window.Open) Refresh();
        return book = new(Path.Combine(folder = Content.Folder, "interface"), Scale);
    }
}

/// One picture as it is described. Tone: the one in which it is painted.
sealed record Plan(string Name, Entry Entry, string Tone, Vector2 Size, Vector4 Border);

/// All descriptions, and the atlases painted so far.
sealed class Book
{
    readonly Dictionary<string, (string Folder, Plan Plan)> plans = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Plan> icons = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Dictionary<string, Sprite>> atlases = [];
    readonly StringBuilder source = new();
    readonly Palette palette;
    readonly float scale;

    public Book(string folder, float scale)
    {
        this.scale = scale;
        palette = new(Directory.Exists(folder) ? Read(Path.Combine(folder, "palette.txt")) : []);
        if (!Directory.Exists(folder)) return;
        foreach (var atlas in Directory.GetDirectories(folder).Order(StringComparer.Ordinal))
            foreach (var file in Directory.GetFiles(atlas, "*.txt").Order(StringComparer.Ordinal))
                foreach (var e in Read(file)) Add(Path.GetFileName(atlas), e);
    }

    public IEnumerable<string> Paths => plans.Keys;

    public Sprite? Find(string path)
    {
        if (!plans.TryGetValue(path, out var found)) return null;
        if (!atlases.TryGetValue(found.Folder, out var sprites)) atlases[found.Folder] = sprites = Make(found.Folder);
        return sprites[found.Plan.Name];
    }

    List<Entry> Read(string file)
    {
        var text = File.ReadAllText(file);
        source.Append(text);
        return Entry.Parse(text, file);
    }

    void Add(string folder, Entry e)
    {
        var name = e.Words.ElementAtOrDefault(1) ?? throw e.Wrong($"Give it a name: {e.Name} coin ...");
        if (e.Name == "icon")
        {
            Put(folder, icons[name] = new(name, e, "", new(e.Number("size", 72)), default));
            return;
        }
        if (e.Name != "picture") throw e.Wrong($"Here stand picture and icon, not \"{e.Name}\".");
        var size = e.Pair("size");
        if (size.X < 1 || size.Y < 1) throw e.Wrong("A picture needs its size in layout units: size=64 or size=64,32.");
        var border = e.Numbers("border") switch
        {
            [] => default, [var all] => new Vector4(all), [var x, var y] => new(x, y, x, y), [var l, var b, var r, var t] => new(l, b, r, t),
            _ => throw e.Wrong("border takes one number, two (sides, ends), or left,bottom,right,top.")
        };
        var tones = e.Text("tones");
        if (tones == null) Put(folder, new(name, e, e.Text("tone", ""), size, border));
        else foreach (var tone in tones.Split(',')) Put(folder, new($"{name}-{tone}", e, tone, size, border));
        e.Number("rim"); e.Text("rimcolour");
        e.Finish(2);
    }

    void Put(string folder, Plan plan)
    {
        if (!plans.TryAdd($"{folder}/{plan.Name}", (folder, plan))) throw plan.Entry.Wrong($"There are two pictures \"{folder}/{plan.Name}\".");
    }

    Dictionary<string, Sprite> Make(string folder)
    {
        var own = plans.Values.Where(p => p.Folder == folder).Select(p => p.Plan).ToList();
        var atlas = new Atlas(own, scale);
        var pages = new List<Texture>();
        if (!Gpu.Ready) foreach (var size in atlas.Pages) pages.Add(Texture.Of(size.Width, size.Height, []));
        else
        {
            var bytes = Content.Built($"interface 3 {folder} {scale}", Encoding.UTF8.GetBytes(source.ToString()), () => atlas.Paint((canvas, plan) => DrawSafely(folder, canvas, plan)));
            int at = 0;
            foreach (var (width, height) in atlas.Pages)
            {
                pages.Add(Texture.Of(width, height, bytes.AsSpan(at, width * height * 4)));
                at += width * height * 4;
            }
        }
        return own.ToDictionary(p => p.Name, p => atlas.SpriteOf(p, pages), StringComparer.OrdinalIgnoreCase);
    }

    public List<string> Troubles()
    {
        var found = new List<string>();
        foreach (var (folder, plan) in plans.Values)
            try { new Atlas([plan], scale).Paint((canvas, plan) => Draw(folder, canvas, plan)); }
            catch (Flaw flaw) { found.Add(flaw.Message); }
        return found;
    }

    public (string, byte[], int, int) Paint(string path)
    {
        var (folder, plan) = plans[path];
        var atlas = new Atlas([plan], scale);
        return (path, atlas.Paint((canvas, plan) => Draw(folder, canvas, plan)), atlas.Pages[0].Width, atlas.Pages[0].Height);
    }

    // A picture that can't be painted is told once and leaves a grey ball, so that its neighbours can still be seen.
    void DrawSafely(string folder, SkiaSharp.SKCanvas canvas, Plan plan)
    {
        int level = canvas.Save();
        try { Draw(folder, canvas, plan); }
        catch (Flaw flaw)
        {
            canvas.RestoreToCount(level);
            Steps.Log.Once(flaw.Message);
            using var paint = new SkiaSharp.SKPaint { Color = new(154, 154, 154), IsAntialias = true };
            canvas.DrawCircle(plan.Size.X / 2, plan.Size.Y / 2, MathF.Min(plan.Size.X, plan.Size.Y) * .4f, paint);
        }
    }

    void Draw(string folder, SkiaSharp.SKCanvas canvas, Plan plan)
    {
        var artist = new Artist(palette, (name, icon) => icon ? icons.GetValueOrDefault(name) : plans.GetValueOrDefault(name).Plan ?? plans.GetValueOrDefault($"{folder}/{name}").Plan);
        if (plan.Entry.Name == "icon") artist.DrawIcon(canvas, plan.Entry, plan.Size.X);
        else artist.Draw(canvas, plan.Entry, plan.Tone);
    }
}
