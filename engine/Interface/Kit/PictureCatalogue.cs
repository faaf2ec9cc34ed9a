using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using Engine.Assets;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>One picture as it is described. Tone: the one in which it is painted.</summary>
sealed record PictureDescription(string Folder, string Name, Entry Entry, string Tone, Vector2 Size, Vector4 Border)
{
    public float? ClearMargin => Entry.Has("opaque") ? Entry.Number("opaque") : null;
}

/// <summary>All descriptions, and the atlases painted so far.</summary>
sealed class PictureCatalogue
{
    readonly Dictionary<string, PictureDescription> plans = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, PictureDescription> icons = new(StringComparer.OrdinalIgnoreCase);

    // All names of the atlas files.
    readonly Dictionary<string, Dictionary<string, string>> named = new(StringComparer.OrdinalIgnoreCase);

    // Atlas files are read when first asked for.
    readonly Dictionary<string, string> unread = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Dictionary<string, Sprite>> atlases = [];
    readonly Dictionary<string, string> texts = []; // of each atlas file
    readonly List<string> flaws = [];

    /// <summary>Of all texts in content/interface.</summary>
    byte[] descriptionsHash = [];
    readonly Palette palette;
    readonly Dictionary<(PictureDescription, int), Sprite> enlarged = [];
    readonly bool besideGame;
    float scale;

    /// <param name="besideGame">Somebody plays meanwhile: one core has to do.</param>
    public PictureCatalogue(string content, float scale, bool besideGame = false)
    {
        this.scale = scale;
        this.besideGame = besideGame;
        var folder = Path.Combine(content, "interface");
        palette = new(Directory.Exists(folder) ? Read(Path.Combine(folder, "palette.txt")) : []);
        if (!Directory.Exists(folder))
            return;
        foreach (var atlas in Directory.GetDirectories(folder).Order(StringComparer.Ordinal))
        foreach (var file in Directory.GetFiles(atlas, "*.txt").Order(StringComparer.Ordinal))
        foreach (var entry in Read(file))
            Add(Path.GetFileName(atlas), entry);
        if (!Directory.Exists(folder = Path.Combine(content, "atlases")))
            return;
        foreach (var file in Directory.GetFiles(folder, "*.txt"))
            unread[Path.GetFileNameWithoutExtension(file)] = file;
    }

    /// <summary>Changes with the descriptions in content/interface.</summary>
    public string Edition => Convert.ToHexStringLower(descriptionsHash);

    public IEnumerable<string> Paths
    {
        get
        {
            foreach (var atlas in unread.Keys.Order(StringComparer.Ordinal).ToList())
                Open(atlas);
            return plans.Keys;
        }
    }

    public IReadOnlyDictionary<string, string>? NamesIn(string atlas)
    {
        Open(atlas);
        return named.GetValueOrDefault(atlas);
    }

    /// <summary>"equips/1010101@300" is that picture painted by itself, sharp at so many layout units.</summary>
    public Sprite? Find(string path)
    {
        if (Get(path) is { } plan)
        {
            if (!atlases.TryGetValue(plan.Folder, out var sprites))
                atlases[plan.Folder] = sprites = Make(plan.Folder);
            return sprites[plan.Name];
        }
        if (AliasOf(path) is { } other)
            return Resources.Load<Sprite>(other);
        if (path.Split('@') is not [var small, var units] || !int.TryParse(units, out int size))
            return null;
        if ((Get(small) ?? Get(AliasOf(small) ?? "")) is not { } source)
            return null;
        if (!enlarged.TryGetValue((source, size), out var sprite))
            enlarged[(source, size)] = sprite = Enlarge(source, size);
        return sprite;
    }

    /// <summary>
    /// Paints all that has been asked for so far anew, for a larger window. The sprites stay the same objects, and those in
    /// sight stay in sight.
    /// </summary>
    public void Repaint(float larger)
    {
        scale = larger;
        foreach (var (folder, sprites) in atlases)
        foreach (var (name, sharper) in Make(folder))
            Replace(sprites[name], sharper);
        foreach (var ((plan, size), sprite) in enlarged)
            Replace(sprite, Enlarge(plan, size));

        static void Replace(Sprite sprite, Sprite by)
        {
            if (sprite.Texture.HasArrived)
                by.Texture.Preload();
            sprite.Texture = by.Texture;
            sprite.Part = by.Part;
        }
    }

    Sprite Enlarge(PictureDescription plan, int size)
    {
        float larger = scale * size / Math.Max(plan.Size.X, plan.Size.Y);
        var sprite = Make($"{plan.Folder}/{plan.Name}", [plan], larger)[plan.Name];
        if (!FrameBudget.IsInForce) // the running game makes it when it is first drawn
            sprite.Texture.Prepare();
        return sprite with { Path = $"{sprite.Path}@{size}" };
    }

    /// <summary>The path that a line of an atlas file gives another name.</summary>
    string? AliasOf(string path) =>
        path.Split('/') is [var atlas, var name]
        && named.GetValueOrDefault(atlas)?.GetValueOrDefault(name) is { } other
        && !other.Equals(path, StringComparison.OrdinalIgnoreCase)
            ? other
            : null;

    // ---- reading

    PictureDescription? Get(string path)
    {
        lock (plans)
        {
            if (path.IndexOf('/') is > 0 and var end)
                Open(path[..end]);
            return plans.GetValueOrDefault(path);
        }
    }

    PictureDescription? Icon(string name)
    {
        lock (plans)
            return icons.GetValueOrDefault(name);
    }

    /// <summary>Also while another thread paints, which asks for pictures too.</summary>
    void Open(string atlas)
    {
        lock (plans)
            if (unread.Remove(atlas, out var file))
                Open(atlas, file);
    }

    void Open(string atlas, string file)
    {
        atlas = Path.GetFileNameWithoutExtension(file);
        named[atlas] = new(StringComparer.OrdinalIgnoreCase);
        var patterns = new Patterns();
        Safely(() =>
        {
            foreach (var entry in Lines(atlas, file).SelectMany(Rows.Of))
                Safely(() => Take(atlas, entry, patterns));
        });
    }

    // What is wrong is told once, and its neighbours can still be used.
    void Safely(Action read)
    {
        try
        {
            read();
        }
        catch (Flaw flaw)
        {
            flaws.Add(flaw.Message);
            Steps.Log.Once(flaw.Message);
        }
    }

    void Take(string atlas, Entry entry, Patterns patterns)
    {
        if (entry.Name == "pattern")
            patterns.Add(entry);
        else if (patterns.Fill(entry) is { } filled)
            Put(atlas, entry.Words[1], filled, entry.Text("tone") ?? filled.Text("tone", ""));
        else if (entry.Name == "picture")
            Add(atlas, entry);
        else if (entry.Words is not [var name, var picture])
            throw entry.Wrong("Each line is a name and the path of its picture: Currency_Gold UI/coin");
        else if (!named[atlas].TryAdd(name, picture))
            throw Twice(entry, $"{atlas}/{name}");
    }

    /// <summary>
    /// The file's lines. "like gems red=blue": those of another atlas, with some words replaced.
    /// </summary>
    IEnumerable<Entry> Lines(string atlas, string file, int depth = 0)
    {
        var text = File.ReadAllText(file);
        texts[atlas] = texts.GetValueOrDefault(atlas) + text;
        foreach (var entry in Entry.Parse(text, file))
        {
            if (entry.Name != "like")
            {
                yield return entry;
                continue;
            }
            var other = Path.Combine(Path.GetDirectoryName(file)!, entry.Words[^1] + ".txt");
            if (!File.Exists(other) || depth > 3)
                throw entry.Wrong($"There is no atlas \"{entry.Words[^1]}\" to be like.");
            foreach (var line in Lines(atlas, other, depth + 1))
                yield return line.With(word =>
                    entry.Values.Aggregate(word, (w, change) => w.Replace(change.Key, change.Value))
                );
        }
    }

    List<Entry> Read(string file)
    {
        var text = File.ReadAllText(file);
        descriptionsHash = SHA256.HashData([.. descriptionsHash, .. Encoding.UTF8.GetBytes(text)]);
        return Entry.Parse(text, file);
    }

    void Add(string folder, Entry entry)
    {
        var name = entry.Words.ElementAtOrDefault(1) ?? throw entry.Wrong($"Give it a name: {entry.Name} coin ...");
        if (entry.Name == "icon")
        {
            Put(folder, icons[name] = new(folder, name, entry, "", new(entry.Number("size", 72)), default));
            return;
        }
        if (entry.Name != "picture")
            throw entry.Wrong($"Here stand picture and icon, not \"{entry.Name}\".");
        var tones = entry.Text("tones");
        if (tones == null)
            Put(folder, name, entry, entry.Text("tone", ""));
        else
            foreach (var tone in tones.Split(','))
                Put(folder, $"{name}-{tone}", entry, tone);
        entry.Number("opaque");
        entry.Number("rim");
        entry.Text("rimcolour");
        entry.Finish(2);
    }

    void Put(string folder, string name, Entry entry, string tone)
    {
        var size = entry.Pair("size");
        if (size.X < 1 || size.Y < 1)
            throw entry.Wrong("A picture needs its size in layout units: size=64 or size=64,32.");
        var border = entry.Numbers("border") switch
        {
            [] => default,
            [var all] => new Vector4(all),
            [var x, var y] => new(x, y, x, y),
            [var l, var b, var r, var t] => new(l, b, r, t),
            _ => throw entry.Wrong("border takes one number, two (sides, ends), or left,bottom,right,top."),
        };
        Put(folder, new(folder, name, entry, tone, size, border));
    }

    void Put(string folder, PictureDescription plan)
    {
        var path = $"{folder}/{plan.Name}";
        if (!plans.TryAdd(path, plan) || named.TryGetValue(folder, out var names) && !names.TryAdd(plan.Name, path))
            throw Twice(plan.Entry, path);
    }

    static Flaw Twice(Entry entry, string path) =>
        entry.Wrong($"There are two pictures \"{path}\"; letter case doesn't tell them apart.");

    // ---- painting

    Dictionary<string, Sprite> Make(string folder) =>
        Make(
            folder,
            [
                .. plans.Values.Where(description =>
                    description.Folder.Equals(folder, StringComparison.OrdinalIgnoreCase)
                ),
            ],
            scale
        );

    Dictionary<string, Sprite> Make(string folder, List<PictureDescription> own, float scale)
    {
        var sprites = new Dictionary<string, Sprite>(StringComparer.OrdinalIgnoreCase);
        foreach (var (number, page) in AtlasPage.Of(own, scale).Index())
        {
            string recipe = $"interface 9 {folder} {scale} {number}";
            var texture = Texture.Cached(page.Width, page.Height, () => new(recipe, SourceOf(page), () => Paint(page)));
            foreach (var (name, sprite) in page.SpritesOn(texture))
                sprites[name] = sprite;
        }
        return sprites;
    }

    byte[] Paint(AtlasPage page)
    {
        if (besideGame)
            return page.Paint((canvas, plan) => DrawSafely(canvas, plan, new()));
        var later = new ClayPictures(later: true);
        var painted = page.Paint((canvas, plan) => DrawSafely(canvas, plan, later));
        return later.TakeAll() ? page.Paint((canvas, plan) => DrawSafely(canvas, plan, new())) : painted;
    }

    /// <summary>Everything that the pictures are made from: texts, pictures of other atlases, clay.</summary>
    byte[] SourceOf(AtlasPage page)
    {
        var stream = new MemoryStream();
        stream.Write(descriptionsHash);
        var seen = new HashSet<object>();
        foreach (var plan in page.Plans)
            Take(plan);
        return stream.ToArray();

        void Take(PictureDescription plan)
        {
            if (!seen.Add(plan))
                return;
            if (texts.TryGetValue(plan.Folder, out var text) && seen.Add(text))
                stream.Write(Encoding.UTF8.GetBytes(text));
            foreach (var entry in plan.Entry.Children)
                Look(plan, entry);
        }

        void Look(PictureDescription plan, Entry entry)
        {
            if (entry.Name == "clay" && seen.Add(ClayPictures.Key(entry)))
                stream.Write(ClayPictures.Key(entry).Source);
            if (entry.Name == "use" && Named(plan, entry.Words.ElementAtOrDefault(1) ?? "") is { } other)
                Take(other);
            foreach (var child in entry.Children)
                Look(plan, child);
        }
    }

    public List<string> Troubles()
    {
        _ = Paths;
        var found = flaws.ToList();
        // Taking them would need minutes, and they can only lack their model.
        var untaken = new ClayPictures(later: true);
        foreach (var plan in plans.Values)
            try
            {
                var page = AtlasPage.Of([plan], scale)[0];
                byte[] pixels = page.Paint((canvas, plan) => Draw(canvas, plan, untaken));
                if (plan.ClearMargin is { } margin && !page.IsOpaque(pixels, (int)(margin * scale)))
                    throw plan.Entry.Wrong(
                        "Something shows through this picture: raise its opaque=, or take that away."
                    );
            }
            catch (Flaw flaw)
            {
                found.Add(flaw.Message);
            }
        return found;
    }

    public (string, byte[], int, int) Paint(string path)
    {
        var page = AtlasPage.Of([Get(path)!], scale)[0];
        return (path, page.Paint((canvas, plan) => Draw(canvas, plan, new())), page.Width, page.Height);
    }

    // A picture that can't be painted is told once and leaves a grey ball, so that its neighbours can still be seen.
    void DrawSafely(SKCanvas canvas, PictureDescription plan, ClayPictures photographs)
    {
        int level = canvas.Save();
        try
        {
            Draw(canvas, plan, photographs);
        }
        catch (Flaw flaw)
        {
            canvas.RestoreToCount(level);
            Steps.Log.Once(flaw.Message);
            using var paint = new SKPaint { Color = new(154, 154, 154), IsAntialias = true };
            canvas.DrawCircle(plan.Size.X / 2, plan.Size.Y / 2, MathF.Min(plan.Size.X, plan.Size.Y) * .4f, paint);
        }
    }

    void Draw(SKCanvas canvas, PictureDescription plan, ClayPictures photographs)
    {
        var artist = new PicturePainter(palette, photographs, (name, icon) => icon ? Icon(name) : Named(plan, name));
        if (plan.Entry.Name == "icon")
            artist.DrawIcon(canvas, plan.Entry, plan.Size.X);
        else
            artist.Draw(canvas, plan.Entry, plan.Tone);
    }

    // Pictures call those of their own atlas by their name alone.
    PictureDescription? Named(PictureDescription from, string name) => Get(name) ?? Get($"{from.Folder}/{name}");
}
