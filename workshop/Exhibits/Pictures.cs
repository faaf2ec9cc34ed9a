/*
 * Paints pictures from Kit and saves them as they are or laid out on one sheet. A slash in the
 * name decides: a path with one goes straight from Kit.Paint to Picture.Save, a folder goes to
 * Sheet, which places its pictures in rows with their names below.
 */
using System.Globalization;
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using SkiaSharp;

namespace Workshop;

/// <summary>
/// What pages are made of. One picture, or a folder as a sheet with all names: --scale PIXELS on a layout unit.
/// </summary>
public sealed class Pictures : Exhibit
{
    public override string Kind => "pictures";
    /// <summary>
    /// Folders are the part before the first slash, so they never hold a slash themselves, which
    /// Save relies on.
    /// </summary>
    public override IEnumerable<string> Names =>
        [.. Kit.Paths().Select(p => p.Split('/')[0]).Distinct(), .. Kit.Paths()];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        bool one = name.Contains('/');
        float scale = arguments.Number("scale", one ? 3 : 1);
        if (!one)
        {
            Sheet(name, file, scale, width > 0 ? width : 1400);
            return;
        }
        var (_, pixels, wide, high) = Kit.Paint([name], scale).First();
        Picture.Save(file, pixels, wide, high);
    }

    static void Sheet(string folder, string file, float scale, int width)
    {
        const int gap = 14;
        const int caption = 18;
        using var font = new SKFont(SKTypeface.FromFile(Path.Combine(Content.Folder, "fonts", "Baloo2-Bold.ttf")), 13);
        using var ink = new SKPaint { Color = new(43, 36, 64), IsAntialias = true };
        using var recorder = new SKPictureRecorder();
        // The height is known only after the last row, so the drawing is recorded on a tall canvas
        // and cut to size at the end.
        var canvas = recorder.BeginRecording(new(0, 0, width, 20000));
        canvas.Clear(new(143, 196, 170));
        float x = gap;
        float y = gap;
        float row = 0;
        foreach (var (path, pixels, wide, high) in Kit.Paint(Kit.Paths().Where(p => p.StartsWith(folder + "/")), scale))
        {
            var name = path[(folder.Length + 1)..];
            // A cell is as wide as the wider of picture and name, so long names don't run into
            // their neighbours.
            float cell = MathF.Max(wide, font.MeasureText(name));
            if (x + cell > width - gap)
            {
                x = gap;
                y += row + caption + gap;
                row = 0;
            }
            using var image = SKImage.FromPixelCopy(
                new SKImageInfo(wide, high, SKColorType.Rgba8888, SKAlphaType.Premul),
                pixels
            );
            canvas.DrawImage(image, x, y, SKSamplingOptions.Default);
            canvas.DrawText(name, x, y + high + caption - 4, SKTextAlign.Left, font, ink);
            x += cell + gap;
            // The tallest picture of a row decides how far down the next one begins.
            row = MathF.Max(row, high);
        }
        using var drawn = recorder.EndRecording();
        using var sheet = SKImage.FromPicture(drawn, new(width, (int)(y + row + caption + gap)));
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
