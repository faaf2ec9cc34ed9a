using System.Numerics;
using Engine.Assets;
using Engine.Clay;
using Engine.Drawing;
using Engine.Steps;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>
/// Clay in painted pictures: photographed at the size at which it is painted, and kept on disk.
/// later: nothing is taken yet; the pictures stay without their clay until all is taken at once, on all cores.
/// </summary>
sealed class ClayPictures(bool later = false)
{
    const int Version = 2;
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly Dictionary<(Model, string), Func<byte[]>> wanted = [];

    /// <summary>What is in the picture; a grey ball where there is no such model.</summary>
    public static Model Key(Entry entry) =>
        Model.Get(entry.Words.ElementAtOrDefault(1) ?? "", entry.Text("colours", ""));

    /// <summary>False if nobody asked for any.</summary>
    public bool TakeAll()
    {
        Func<byte[]>[] takes = [.. wanted.Values];
        Cores.Share(takes.Length, number => takes[number]());
        return takes.Length > 0;
    }

    /// <summary>tint: laid over it as strongly as it is opaque.</summary>
    public void Paint(SKCanvas canvas, Entry entry, SKColor tint)
    {
        using var image = Take(canvas, entry, out var area);
        using var filter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.SrcATop);
        using var paint = new SKPaint { ColorFilter = filter };
        if (image != null)
            canvas.DrawImage(image, area, smooth, paint);
    }

    /// <summary>The dark line around it: its outline, moved a little in all directions.</summary>
    public void Rim(SKCanvas canvas, Entry entry, float rim, SKColor colour)
    {
        using var image = Take(canvas, entry, out var area);
        using var filter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        for (int i = 0; i < 24 && image != null; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 24);
            var moved = area;
            moved.Offset(cos * rim, sin * rim);
            canvas.DrawImage(image, moved, smooth, paint);
        }
    }

    // Fitted into size, or with scale= layout units to a metre and its zero at the middle.
    SKImage? Take(SKCanvas canvas, Entry entry, out SKRect area)
    {
        if (!Model.Has(entry.Words.ElementAtOrDefault(1) ?? ""))
            throw entry.Wrong($"There is no clay model \"{entry.Words.ElementAtOrDefault(1)}\" to photograph.");
        var model = Key(entry);
        var matrix = canvas.TotalMatrix;
        bool upright = matrix.SkewX == 0 && matrix.ScaleX == matrix.ScaleY;
        float pixels =
            MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY)) * (upright ? 1 : 2);
        float scale = entry.Number("scale");
        var size = entry.Pair("size", new(64)) / (scale > 0 ? 1 : ClayRenderer.Filled);
        int width = Math.Max(1, (int)MathF.Round(size.X * pixels));
        int height = Math.Max(1, (int)MathF.Round(size.Y * pixels));
        float heading = entry.Number("heading", scale > 0 ? 0 : 160);
        float pitch = entry.Number("pitch", scale > 0 ? View.UsualPitch : 18);
        area = SKRect.Create(-width / pixels / 2, -height / pixels / 2, width / pixels, height / pixels);
        if (upright)
        {
            var corner = matrix.MapPoint(area.Left, area.Top); // pixel on pixel, or it would blur
            area.Offset((MathF.Round(corner.X) - corner.X) / pixels, (MathF.Round(corner.Y) - corner.Y) / pixels);
        }
        var recipe = FormattableString.Invariant(
            $"photograph {Version} {width} {height} {heading} {pitch} {scale * pixels}"
        );
        byte[] Built() =>
            Content.Built(recipe, model.Source, () => Photograph(model, width, height, heading, pitch, scale * pixels));
        if (!later)
            return SKImage.FromPixelCopy(
                new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
                Built()
            );
        wanted[(model, recipe)] = Built;
        return null;
    }

    /// <summary>scale: pixels to a metre; 0 fits it in.</summary>
    static byte[] Photograph(Model model, int width, int height, float heading, float pitch, float scale)
    {
        var shape = model.MeshForPicture(scale > 0 ? Detail.Still : ClayRenderer.DetailAt(model, width, height));
        var bones = ClayRenderer.Unposed(model, heading);
        var renderer = new ClayRenderer(
            scale > 0
                ? new(default, height / scale / 2, width, height, pitch)
                : ClayRenderer.Frame(shape, bones, width, height, pitch)
        );
        renderer.Add(shape, bones);
        return renderer.Render(shadow: false);
    }
}
