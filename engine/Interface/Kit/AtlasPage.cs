using Engine.Drawing;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>
/// Pictures of an atlas side by side on one texture: enough of them that a window goes out in few calls, and few enough
/// that it is read in a moment, and that what no window shows stays on the disk.
/// </summary>
sealed class AtlasPage
{
    const int WidestPixels = 1024;
    const int UsualHeightPixels = 256;

    readonly record struct Spot(PictureDescription Plan, int X, int Y, int Width, int Height);

    readonly ShelfPacker shelves = new(WidestPixels);
    readonly List<Spot> spots = [];

    public IEnumerable<PictureDescription> Plans => spots.Select(spot => spot.Plan);
    public int Width => shelves.Width;
    public int Height => shelves.Height;

    public static List<AtlasPage> Of(IEnumerable<PictureDescription> plans, float scale)
    {
        List<AtlasPage> pages = [new()];
        foreach (
            var plan in plans
                .OrderByDescending(description => description.Size.Y)
                .ThenBy(description => description.Name, StringComparer.Ordinal)
        )
        {
            int width = Math.Max(1, (int)MathF.Round(plan.Size.X * scale));
            int height = Math.Max(1, (int)MathF.Round(plan.Size.Y * scale));
            if (!pages[^1].Holds(width, height))
                pages.Add(new());
            var (x, y) = pages[^1].shelves.Place(width, height);
            pages[^1].spots.Add(new(plan, x, y, width, height));
        }
        return pages;
    }

    /// <summary>Premultiplied rgba.</summary>
    public unsafe byte[] Paint(Action<SKCanvas, PictureDescription> draw)
    {
        var bytes = new byte[Width * Height * 4];
        fixed (byte* pixels = bytes)
        {
            var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, (nint)pixels, Width * 4);
            foreach (var spot in spots)
                Paint(surface.Canvas, spot, draw);
        }
        return bytes;
    }

    public IEnumerable<(string Name, Sprite Sprite)> SpritesOn(Texture texture) =>
        spots.Select(spot => (spot.Plan.Name, SpriteOf(spot, texture)));

    /// <summary>Whether its first picture, as painted, is opaque but for a margin of so many pixels.</summary>
    public bool IsOpaque(byte[] rgba, int margin)
    {
        var spot = spots[0];
        for (int y = spot.Y + margin; y < spot.Y + spot.Height - margin; y++)
        for (int x = spot.X + margin; x < spot.X + spot.Width - margin; x++)
            if (rgba[(y * Width + x) * 4 + 3] < byte.MaxValue)
                return false;
        return true;
    }

    /// <summary>A small picture never stands beside a tall one, which would have to be read with it.</summary>
    bool Holds(int width, int height) =>
        spots.Count == 0
        || Height + height <= UsualHeightPixels
        || shelves.RowHolds(width) && Height <= Math.Max(height, UsualHeightPixels) * 2;

    static void Paint(SKCanvas canvas, Spot spot, Action<SKCanvas, PictureDescription> draw)
    {
        int level = canvas.Save();
        canvas.Translate(spot.X, spot.Y);
        canvas.ClipRect(new(0, 0, spot.Width, spot.Height));
        canvas.Scale(spot.Width / spot.Plan.Size.X, spot.Height / spot.Plan.Size.Y);
        draw(canvas, spot.Plan);
        canvas.RestoreToCount(level); // a picture that failed may have left more
    }

    static Sprite SpriteOf(Spot spot, Texture texture) =>
        new(texture, texture.PartAt(spot.X, spot.Y, spot.Width, spot.Height), spot.Plan.Size, spot.Plan.Border)
        {
            Path = $"{spot.Plan.Folder}/{spot.Plan.Name}",
            ClearMargin = spot.Plan.ClearMargin,
        };
}
