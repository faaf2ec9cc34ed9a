/*
 * Lays bitmaps out in a grid on black and writes them as one png. It takes over the bitmaps and
 * disposes of each once drawn; an empty list writes no file.
 */
using SkiaSharp;

namespace Workshop;

public static class Sheets
{
    const int Gap = 4;

    /// <summary>Writes pictures of one shape side by side, each shrunk to a width, and disposes of them.</summary>
    public static void Save(string file, IReadOnlyList<SKBitmap> pictures, int columns, int width)
    {
        if (pictures.Count == 0)
            return;
        columns = Math.Min(columns, pictures.Count);
        // The first picture sets the height for all. Multiplying comes first to keep whole numbers
        // exact: 640x360 at width 320 gives 180.
        int height = width * pictures[0].Height / pictures[0].Width;
        // Rounds up, so 7 pictures in 3 columns get 3 rows.
        int rows = (pictures.Count + columns - 1) / columns;
        using var sheet = SKSurface.Create(new SKImageInfo(columns * (width + Gap), rows * (height + Gap)));
        sheet.Canvas.Clear(SKColors.Black);
        foreach (var (index, picture) in pictures.Index())
        {
            var place = SKRect.Create(index % columns * (width + Gap), index / columns * (height + Gap), width, height);
            using var image = SKImage.FromBitmap(picture);
            sheet.Canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            picture.Dispose();
        }
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var png = sheet.Snapshot().Encode();
        File.WriteAllBytes(file, png.ToArray());
    }
}
