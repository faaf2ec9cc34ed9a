using System.Numerics;
using Engine.Assets;
using Engine.Steps;

namespace Engine.Drawing;

/// <summary>
/// The small pictures that effects are made of, by name, all in one texture: see content/effects/pictures.txt.
/// </summary>
public static class EffectPictures
{
    const int Width = 1024,
        Gap = 2;

    /// <summary>Lit pictures are kept in so many headings, or the light would turn with them.</summary>
    const int Headings = 8;
    static Dictionary<string, Cutout[]>? all;
    static Texture? texture;

    public static IEnumerable<string> Names => All.Keys;

    /// <summary>A ball in place of one that is missing.</summary>
    public static Sprite Get(string name) => Turned(name)[0].Sprite;

    /// <summary>One that may be turned freely, or one for each heading, counter-clockwise.</summary>
    internal static Cutout[] Turned(string name)
    {
        if (All.TryGetValue(name, out var found))
            return found;
        Log.Once($"There is no effect picture \"{name}\".");
        return All["ball"];
    }

    internal static bool Has(string name) => All.ContainsKey(name);

    static Dictionary<string, Cutout[]> All =>
        all != null && (texture!.Id != 0 || !Platform.Gpu.Ready) ? all : all = ReadOrPlain();

    // With a broken file everything is a white square, and the game goes on.
    static Dictionary<string, Cutout[]> ReadOrPlain()
    {
        try
        {
            return Read();
        }
        catch (Exception e) when (e is Flaw or IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
            texture = Texture.White;
            return new() { ["ball"] = [new(Sprite.Of(texture, 32))] };
        }
    }

    static Dictionary<string, Cutout[]> Read()
    {
        var file = Path.Combine(Content.Folder, "effects", "pictures.txt");
        var entries = Entry.Read(file);
        var cells = Place(entries, out int height);
        var bytes = Platform.Gpu.Ready
            ? Content.Built("effect-pictures 3", File.ReadAllBytes(file), () => Draw(cells, height))
            : [];
        texture = Texture.Of(Width, height, bytes);
        var whole = new Vector4(Width, height, Width, height);
        return cells
            .GroupBy(c => c.Entry.Name)
            .ToDictionary(
                g => g.Key,
                g =>
                {
                    var turned = g.GroupBy(c => c.Heading)
                        .Select(sizes =>
                            sizes
                                .Reverse()
                                .Aggregate(
                                    (Cutout?)null,
                                    (smaller, c) =>
                                        Cutout.Of(
                                            new(
                                                texture,
                                                new Vector4(c.X, c.Y, c.X + c.Size, c.Y + c.Size) / whole,
                                                new(c.Size)
                                            ),
                                            smaller,
                                            bytes,
                                            Width,
                                            c.X,
                                            c.Y,
                                            c.Size
                                        )
                                )!
                        )
                        .ToArray();
                    return g.First().Entry.Is("round") ? [.. Enumerable.Repeat(turned[0], 90)] : turned; // the same in every heading
                }
            );
    }

    record struct Cell(Entry Entry, int Heading, int X, int Y, int Size);

    // In rows, in the order of the file, each picture followed by its smaller copies: the card need not choose between them.
    static List<Cell> Place(List<Entry> entries, out int height)
    {
        var cells = new List<Cell>();
        int x = Gap,
            y = Gap,
            row = 0;
        foreach (var entry in entries)
            for (int i = 0; i < (entry.Has("clay") && !entry.Is("round") ? Headings : 1); i++)
            for (int size = entry.Whole("size", 32); size >= 8; size /= 2)
            {
                if (x + size + Gap > Width)
                {
                    x = Gap;
                    y += row + Gap;
                    row = 0;
                }
                cells.Add(new(entry, i, x, y, size));
                x += size + Gap;
                row = Math.Max(row, size);
            }
        height = y + row + Gap;
        return cells;
    }

    static byte[] Draw(List<Cell> cells, int height)
    {
        var sheet = new byte[Width * height * 4];
        try
        {
            Parallel.ForEach(
                cells,
                c =>
                {
                    byte[] one;
                    lock (c.Entry)
                        one = EffectPainter.Draw(c.Entry, c.Size, c.Heading * 360f / Headings);
                    for (int row = 0; row < c.Size; row++)
                        one.AsSpan(row * c.Size * 4, c.Size * 4).CopyTo(sheet.AsSpan(((c.Y + row) * Width + c.X) * 4));
                }
            );
        }
        catch (AggregateException e) when (e.InnerException is Flaw flaw)
        {
            throw flaw;
        }
        return sheet;
    }
}
