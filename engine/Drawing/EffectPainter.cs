/*
 * Paints a description into an rgba picture at twice the wanted width and height, then averages it
 * down. Draw lays the entry's children over each other in their order, each as an Outline that
 * Part fills or strokes, all in units where the picture reaches from -1 to 1 and y points down.
 * Only then does "clay" come in: Swell derives a height for each sample from the finished
 * silhouette and lights it, so the parts swell as one body. Nothing is kept between calls.
 */
using System.Numerics;
using Engine.Assets;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws one small picture from its description. With the word "clay" the flat shape swells like a cushion and is lit
/// like a body.
/// </summary>
static class EffectPainter
{
    const int Fine = 2; // samples along each side of a pixel

    /// <summary>rgba, premultiplied. heading: how far the shape is turned, but not its light.</summary>
    public static byte[] Draw(Entry entry, int size, float heading)
    {
        int wide = size * Fine;
        using var bitmap = new SKBitmap(new SKImageInfo(wide, wide, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(wide / 2f, wide / 2f);
            canvas.Scale(wide / 2f);
            // Skia turns clockwise for positive angles, so the minus makes headings run
            // counter-clockwise. Swell works on the finished pixels outside this turn, which is
            // why the light stays put.
            canvas.RotateDegrees(-heading);
            foreach (var part in entry.Children)
                Part(canvas, part);
        }
        var pixels = Colours(bitmap.GetPixelSpan());
        if (entry.Has("clay"))
            Swell(pixels, wide, entry.Number("clay", 1));
        entry.Finish();
        return Shrink(pixels, size);
    }

    static void Part(SKCanvas canvas, Entry part)
    {
        var colours = (part.Text("colours") ?? "#ffffff")
            .Split(',')
            .Select(text =>
                Colour.TryParse(text, out var colour)
                    ? colour.ToSkia()
                    : throw part.Wrong($"\"{text}\" is no colour; write #rrggbb or #rrggbbaa.")
            )
            .ToArray();
        // Several colours come from the shader below. The paint then has to be opaque white,
        // because its opacity would multiply into the gradient.
        using var paint = new SKPaint { IsAntialias = true, Color = colours.Length == 1 ? colours[0] : SKColors.White };
        float radius = part.Number("radius", .9f);
        float line = part.Number("line");
        float soft = part.Number("soft");
        var at = part.Pair("at");
        // colours run from the middle to the rim, or from top to bottom
        if (colours.Length > 1)
            paint.Shader = part.Is("down")
                ? SKShader.CreateLinearGradient(new(0, -radius), new(0, radius), colours, SKShaderTileMode.Clamp)
                : SKShader.CreateRadialGradient(new(at.X, at.Y), radius, colours, SKShaderTileMode.Clamp);
        if (line > 0)
        {
            paint.Style = SKPaintStyle.Stroke;
            // Measured in half pictures like all lengths here: a line of .1 is 1.6 pixels wide in
            // a picture of 32.
            paint.StrokeWidth = line;
            paint.StrokeJoin = SKStrokeJoin.Round;
            paint.StrokeCap = SKStrokeCap.Round;
        }
        // The last argument lets the blur scale with the canvas, so smaller copies of a picture
        // are as soft in proportion.
        if (soft > 0)
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft, true);
        if (part.Number("round") is > 0 and var round)
            paint.PathEffect = SKPathEffect.CreateCorner(round);
        using var path = Outline(part, at, radius);
        int times = part.Whole("times", 1);
        float turn = part.Number("turn");
        canvas.Save();
        canvas.RotateDegrees(turn);
        // The copies turn around the middle of the picture, not around "at": times=4 with at=.5,0
        // puts four shapes on a circle, 90 degrees apart. With times=0 nothing is drawn and the
        // division is never reached.
        for (int i = 0; i < times; i++)
        {
            canvas.DrawPath(path, paint);
            canvas.RotateDegrees(360f / times);
        }
        canvas.Restore();
        part.Finish();
    }

    /// <summary>
    /// The caller disposes the path. SVG data is taken as it stands, so "at" and the radius don't
    /// move or scale it.
    /// </summary>
    static SKPath Outline(Entry part, Vector2 at, float radius)
    {
        if (part.Name == "path")
            return SKPath.ParseSvgPathData(part.Needed("d")) ?? throw part.Wrong("d= is no path.");
        using var path = new SKPathBuilder();
        switch (part.Name)
        {
            case "disc":
                path.AddOval(
                    new(
                        at.X - radius,
                        at.Y - radius * part.Number("flat", 1),
                        at.X + radius,
                        at.Y + radius * part.Number("flat", 1)
                    )
                );
                break;
            case "box":
                var half = part.Pair("half", new(radius));
                path.AddRoundRect(
                    new SKRoundRect(
                        new(at.X - half.X, at.Y - half.Y, at.X + half.X, at.Y + half.Y),
                        part.Number("corner")
                    )
                );
                break;
            case "star":
                int points = part.Whole("points", 5);
                float inner = part.Number("inner", .5f) * radius;
                for (int i = 0; i < points * 2; i++)
                {
                    // Corners alternate between rim and inner radius, starting straight up. Five
                    // points make ten corners, 36 degrees apart.
                    var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
                    float reach = i % 2 == 0 ? radius : inner;
                    var corner = new SKPoint(at.X + sin * reach, at.Y - cos * reach);
                    if (i == 0)
                        path.MoveTo(corner);
                    else
                        path.LineTo(corner);
                }
                path.Close();
                break;
            default:
                throw part.Wrong($"\"{part.Name}\" is no shape; write disc, box, star or path.");
        }
        return path.Detach();
    }

    static SKColor ToSkia(this Colour colour) =>
        new((byte)(colour.R * 255), (byte)(colour.G * 255), (byte)(colour.B * 255), (byte)(colour.A * 255));

    static Vector4[] Colours(ReadOnlySpan<byte> rgba)
    {
        var all = new Vector4[rgba.Length / 4];
        for (int i = 0; i < all.Length; i++)
            all[i] = new Vector4(rgba[i * 4], rgba[i * 4 + 1], rgba[i * 4 + 2], rgba[i * 4 + 3]) / 255;
        return all;
    }

    // A skin blown up over the outline: its height is the root of the solution of a plain equation, found by relaxing it.
    static void Swell(Vector4[] pixels, int wide, float strength)
    {
        var heights = new float[pixels.Length];
        // The outermost samples are skipped because each step reads all four neighbours; their
        // height stays 0.
        for (int pass = 0; pass < wide * 3; pass++)
        for (int y = 1; y < wide - 1; y++)
        for (int x = 1; x < wide - 1; x++)
        {
            int i = y * wide + x;
            // Samples less than half opaque keep height 0 and form the fixed rim that the skin
            // hangs from.
            if (pixels[i].W < .5f)
                continue;
            // The push shrinks with the square of the width, so the result doesn't depend on the
            // picture's size. A disc of radius .9 tends to .81 in its middle, whose root, .9, is
            // that of a half ball.
            float calm =
                (heights[i - 1] + heights[i + 1] + heights[i - wide] + heights[i + wide] + 4f / (wide * wide) * 4) / 4;
            // Overshoots on purpose to settle in fewer passes; a factor of 2 or more would not
            // settle. An overshoot below 0 is cut off, as its root would be no number.
            heights[i] += (calm - heights[i]) * 1.9f;
            if (heights[i] < 0)
                heights[i] = 0;
        }
        // Turns heights into samples, the unit of the slopes below. Half the width would give a
        // true half ball, so .55 is slightly steeper.
        for (int i = 0; i < heights.Length; i++)
            heights[i] = MathF.Sqrt(heights[i]) * strength * wide * .55f;
        var sun = Vector3.Normalize(new(-.5f, .62f, .6f));
        for (int y = 1; y < wide - 1; y++)
        for (int x = 1; x < wide - 1; x++)
        {
            int i = y * wide + x;
            if (pixels[i].W <= 0)
                continue;
            // The differences span two samples, hence the 2. Rows run downwards, so below minus
            // above makes y point up, as it does for the sun.
            var normal = Vector3.Normalize(
                new(heights[i - 1] - heights[i + 1], heights[i + wide] - heights[i - wide], 2)
            );
            float facing = Vector3.Dot(normal, sun);
            // Flat places face the sun with about .6 and so get full light; shadow is complete
            // only a little beyond the edge of the lit side.
            float lit = Smooth(-.15f, .55f, facing);
            float rim = MathF.Pow(1 - Math.Max(0, normal.Z), 3);
            float shine = MathF.Pow(Math.Max(0, Vector3.Dot(normal, Vector3.Normalize(sun + Vector3.UnitZ))), 24);
            var light =
                Vector3.Lerp(new(.6f, .6f, .74f), new(1, .98f, .93f), lit)
                + new Vector3(rim * .12f * Math.Max(0, normal.Y) + shine * .2f);
            var colour = pixels[i] * new Vector4(light, 1);
            // Light may exceed 1, but a premultiplied colour must not exceed its opacity.
            pixels[i] = Vector4.Min(colour, new(colour.W));
        }
    }

    static float Smooth(float a, float b, float x)
    {
        // Clamping gives 0 up to a and 1 from b on; halfway, as for .2 between -.15 and .55, it
        // gives .5.
        x = Math.Clamp((x - a) / (b - a), 0, 1);
        return x * x * (3 - 2 * x);
    }

    static byte[] Shrink(Vector4[] pixels, int size)
    {
        var bytes = new byte[size * size * 4];
        for (int y = 0; y < size; y++)
        for (int x = 0; x < size; x++)
        {
            var sum = Vector4.Zero;
            // k walks the samples of one pixel row by row. Averaging is right only because colours
            // are premultiplied: empty samples add no tint. Two white and two empty ones give
            // 127.5, rounded to 128 in all four bytes.
            for (int k = 0; k < Fine * Fine; k++)
                sum += pixels[(y * Fine + k / Fine) * size * Fine + x * Fine + k % Fine];
            sum *= 255f / (Fine * Fine);
            for (int k = 0; k < 4; k++)
                bytes[(y * size + x) * 4 + k] = (byte)(sum[k] + .5f);
        }
        return bytes;
    }
}
