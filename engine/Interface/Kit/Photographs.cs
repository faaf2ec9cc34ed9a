using System.Numerics;
using Engine.Assets;
using Engine.Clay;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Interface;

/// Clay in painted pictures: photographed at the size at which it is painted, and kept on disk.
/// without: nothing is photographed, for checks that only want to know whether it could be.
sealed class Photographs(bool without)
{
    const int Version = 1;
    /// The share of a photograph that the clay fills, see Photo.
    const float Filled = .84f;
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// What is in the picture; a grey ball where there is no such model.
    public static Model Key(Entry e) => Model.Get(e.Words.ElementAtOrDefault(1) ?? "", e.Text("colours", ""));

    /// tint: laid over it as strongly as it is opaque.
    public void Paint(SKCanvas canvas, Entry e, SKColor tint)
    {
        using var image = Take(canvas, e, out var area);
        using var filter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.SrcATop);
        using var paint = new SKPaint { ColorFilter = filter };
        if (image != null) canvas.DrawImage(image, area, smooth, paint);
    }

    /// The dark line around it: its outline, moved a little in all directions.
    public void Rim(SKCanvas canvas, Entry e, float rim, SKColor colour)
    {
        using var image = Take(canvas, e, out var area);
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
    SKImage? Take(SKCanvas canvas, Entry e, out SKRect area)
    {
        if (!Model.Has(e.Words.ElementAtOrDefault(1) ?? "")) throw e.Wrong($"There is no clay model \"{e.Words.ElementAtOrDefault(1)}\" to photograph.");
        var model = Key(e);
        var m = canvas.TotalMatrix;
        bool upright = m.SkewX == 0 && m.ScaleX == m.ScaleY;
        float pixels = MathF.Sqrt(MathF.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY)) * (upright ? 1 : 2), scale = e.Number("scale");
        var size = e.Pair("size", new(64)) / (scale > 0 ? 1 : Filled);
        int width = Math.Max(1, (int)MathF.Round(size.X * pixels)), height = Math.Max(1, (int)MathF.Round(size.Y * pixels));
        float heading = e.Number("heading", scale > 0 ? 0 : 160), pitch = e.Number("pitch", scale > 0 ? View.UsualPitch : 18);
        area = SKRect.Create(-width / pixels / 2, -height / pixels / 2, width / pixels, height / pixels);
        if (upright)
        {
            var corner = m.MapPoint(area.Left, area.Top); // pixel on pixel, or it would blur
            area.Offset((MathF.Round(corner.X) - corner.X) / pixels, (MathF.Round(corner.Y) - corner.Y) / pixels);
        }
        if (without) return null;
        var bytes = Content.Built(FormattableString.Invariant($"photograph {Version} {width} {height} {heading} {pitch} {scale * pixels}"), model.Source, () => scale > 0
            ? Standing(model, new(default, height / (scale * pixels) / 2, width, height, pitch), heading)
            : Photo.Of(model, width, height, heading, pitch, shadow: false));
        return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), bytes);
    }

    static byte[] Standing(Model model, View view, float heading)
    {
        var bones = new Matrix4x4[model.ClayBones];
        Array.Fill(bones, Matrix4x4.CreateRotationY(heading * MathF.PI / 180));
        var photo = new Photo(view);
        photo.Add(model.Mesh(Detail.Still), bones);
        return photo.Develop(shadow: false);
    }
}
