/*
 * Packs scaled pictures in rows onto pages, paints the pages into one byte array and makes sprites
 * that point into them. The constructor fixes a spot for each plan; Paint and SpriteOf both read
 * those spots and the page sizes, so they agree on where a picture lies. SpriteOf needs one
 * texture for each page, in the order of Pages.
 */
using System.Runtime.InteropServices;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>Pictures side by side on a few large textures, so that a page goes out in few calls.</summary>
sealed class Atlas
{
    const int Widest = 2048,
        Highest = 4096,
        Apart = 2; // a gap, or neighbours would shine through at the edges

    readonly record struct Spot(int Page, int X, int Y, int Width, int Height);

    readonly Dictionary<Plan, Spot> spots = [];

    public List<(int Width, int Height)> Pages { get; } = [];

    public Atlas(List<Plan> plans, float scale)
    {
        // In rows, the highest first.
        int x = Apart,
            y = Apart,
            row = 0,
            width = 0;
        foreach (var plan in plans.OrderByDescending(p => p.Size.Y).ThenBy(p => p.Name, StringComparer.Ordinal))
        {
            int w = Math.Max(1, (int)MathF.Round(plan.Size.X * scale)),
                h = Math.Max(1, (int)MathF.Round(plan.Size.Y * scale));
            // The first picture of a row is never wrapped, so one wider than a page still finds a
            // place: 3000 pixels make the page 3004 wide.
            if (x + w + Apart > Widest && x > Apart)
            {
                x = Apart;
                y += row + Apart;
                row = 0;
            }
            if (y + h + Apart > Highest && y > Apart)
            {
                // Heights only fall, so a page overflows only at the start of a row: row is 0
                // here, and y already includes the gap below the last row.
                Pages.Add((width, y + row));
                x = y = Apart;
                row = width = 0;
            }
            // A page is added once it is full, so the count is the index of the one being filled.
            spots[plan] = new(Pages.Count, x, y, w, h);
            x += w + Apart;
            row = Math.Max(row, h);
            width = Math.Max(width, x);
        }
        Pages.Add((width, y + row + Apart));
    }

    /// <summary>All pages one after the other, premultiplied rgba.</summary>
    public byte[] Paint(Action<SKCanvas, Plan> draw)
    {
        var bytes = new byte[Pages.Sum(p => p.Width * p.Height * 4)];
        int at = 0;
        for (int page = 0; page < Pages.Count; page++)
        {
            var (width, height) = Pages[page];
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
            // Skia writes through a raw address, so the array must not move until the surface is
            // disposed, which happens before the finally.
            var pin = GCHandle.Alloc(bytes, GCHandleType.Pinned);
            try
            {
                using var surface = SKSurface.Create(info, pin.AddrOfPinnedObject() + at, width * 4);
                foreach (var (plan, spot) in spots)
                    if (spot.Page == page)
                        Paint(surface.Canvas, plan, spot, draw);
            }
            finally
            {
                pin.Free();
            }
            at += width * height * 4;
        }
        return bytes;
    }

    static void Paint(SKCanvas canvas, Plan plan, Spot spot, Action<SKCanvas, Plan> draw)
    {
        int level = canvas.Save();
        canvas.Translate(spot.X, spot.Y);
        canvas.ClipRect(new(0, 0, spot.Width, spot.Height));
        // Whole pixels change the factor a little: 33 units at scale 1.5 get 50 pixels, and 50/33
        // fills them exactly.
        canvas.Scale(spot.Width / plan.Size.X, spot.Height / plan.Size.Y);
        draw(canvas, plan);
        canvas.RestoreToCount(level); // a picture that failed may have left more
    }

    public Sprite SpriteOf(Plan plan, List<Texture> pages)
    {
        var s = spots[plan];
        float w = Pages[s.Page].Width,
            h = Pages[s.Page].Height;
        return new(
            pages[s.Page],
            new(s.X / w, s.Y / h, (s.X + s.Width) / w, (s.Y + s.Height) / h),
            plan.Size,
            plan.Border
        )
        {
            Path = $"{plan.Folder}/{plan.Name}",
        };
    }
}
