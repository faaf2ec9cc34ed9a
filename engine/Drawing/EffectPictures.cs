using Engine.Assets;
using Engine.Steps;

namespace Engine.Drawing;

/// <summary>
/// The small pictures that effects are made of, by name, all in one texture: see content/effects/pictures.txt.
/// </summary>
public static class EffectPictures
{
    const int WidestPixels = 1024;

    /// <summary>Lit pictures are kept in so many headings, or the light would turn with them.</summary>
    const int Headings = 8;
    static Dictionary<string, TrimmedSprite[]>? all;
    static Texture? texture;

    public static Texture Sheet => Get("ball").Texture;

    /// <summary>A ball in place of one that is missing.</summary>
    public static Sprite Get(string name) => Turned(name)[0].Sprite;

    /// <summary>One that may be turned freely, or one for each heading, counter-clockwise.</summary>
    internal static TrimmedSprite[] Turned(string name)
    {
        if (All.TryGetValue(name, out var found))
            return found;
        Log.Once($"There is no effect picture \"{name}\".");
        return All["ball"];
    }

    internal static bool Has(string name) => All.ContainsKey(name);

    static Dictionary<string, TrimmedSprite[]> All =>
        all != null && (texture!.HasPixels || !Platform.Gpu.Ready) ? all : all = ReadOrPlain();

    // With a broken file everything is a white square, and the game goes on.
    static Dictionary<string, TrimmedSprite[]> ReadOrPlain()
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

    static string Source => Path.Combine(Content.Folder, "effects", "pictures.txt");

    /// <summary>Paints each picture anew, and throws a Flaw where one is wrong.</summary>
    public static void Check()
    {
        foreach (var cell in Entry.Read(Source).SelectMany(entry => CellsOf(entry).Take(1)))
            EffectPainter.Draw(cell.Entry, cell.Size, heading: 0);
    }

    static Dictionary<string, TrimmedSprite[]> Read()
    {
        var shelves = new ShelfPacker(WidestPixels);
        var cells = Place(Entry.Read(Source), shelves);
        var built = new BuiltFile("effect-pictures 4", File.ReadAllBytes(Source), () => Draw(cells, shelves));
        texture = Texture.Cached(shelves.Width, shelves.Height, built);
        texture.Stays = true; // it is large, and the next sparkle is never far
        // While the texture is still made beside the running game, nobody knows what is empty in it: nothing is trimmed.
        return CutOut(cells, Platform.Gpu.Ready && built.IsAtHand ? built.ReadAll() : []);
    }

    record struct Cell(Entry Entry, int Heading, int Size, int X = 0, int Y = 0);

    static Dictionary<string, TrimmedSprite[]> CutOut(List<Cell> cells, ReadOnlySpan<byte> pixels)
    {
        var found = new Dictionary<string, TrimmedSprite[]>();
        foreach (var picture in cells.GroupBy(cell => cell.Entry))
        {
            var turned = new TrimmedSprite[HeadingsOf(picture.Key)];
            foreach (var (_, heading, size, x, y) in picture.OrderBy(cell => cell.Size))
            {
                var sprite = new Sprite(texture!, texture!.PartAt(x, y, size, size), new(size));
                turned[heading] = TrimmedSprite.Of(sprite, smaller: turned[heading], pixels, texture.Width, x, y, size);
            }
            bool isSameInEveryHeading = picture.Key.Is("round");
            found[picture.Key.Name] = isSameInEveryHeading ? [.. Enumerable.Repeat(turned[0], 90)] : turned;
        }
        return found;
    }

    static int HeadingsOf(Entry entry) => entry.Has("clay") && !entry.Is("round") ? Headings : 1;

    static List<Cell> Place(List<Entry> entries, ShelfPacker shelves)
    {
        var cells = new List<Cell>();
        foreach (var cell in entries.SelectMany(CellsOf).OrderByDescending(cell => cell.Size))
        {
            var (x, y) = shelves.Place(cell.Size, cell.Size);
            cells.Add(cell with { X = x, Y = y });
        }
        return cells;
    }

    /// <summary>Each picture comes with its smaller copies, so that the card need not choose between them.</summary>
    static IEnumerable<Cell> CellsOf(Entry entry)
    {
        for (int heading = 0; heading < HeadingsOf(entry); heading++)
        for (int size = entry.Whole("size", 32); size >= 8; size /= 2)
            yield return new(entry, heading, size);
    }

    static byte[] Draw(List<Cell> cells, ShelfPacker shelves)
    {
        var sheet = new byte[shelves.Width * shelves.Height * 4];
        Cores.Share(
            cells.Count,
            number =>
            {
                var cell = cells[number];
                shelves.Copy(DrawSafely(cell), cell.Size, (cell.X, cell.Y), sheet);
            }
        );
        return sheet;
    }

    /// <summary>A picture that can't be painted is told once and stays a white square.</summary>
    static byte[] DrawSafely(Cell cell)
    {
        try
        {
            lock (cell.Entry)
                return EffectPainter.Draw(cell.Entry, cell.Size, cell.Heading * 360f / Headings);
        }
        catch (Flaw flaw)
        {
            Log.Once(flaw.Message);
            var white = new byte[cell.Size * cell.Size * 4];
            Array.Fill(white, byte.MaxValue);
            return white;
        }
    }
}
