using System.Numerics;
using Engine.Assets;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>
/// Paints pictures from their descriptions. Shapes beneath a shape are painted only inside it.
/// A picture with a rim gets a dark line around the whole of it, however many shapes it is made of.
/// </summary>
sealed class PicturePainter(Palette palette, ClayPictures photographs, Func<string, bool, PictureDescription?> find)
{
    string tone = "";
    int depth;

    public void Draw(SKCanvas canvas, Entry picture, string inTone)
    {
        (var before, tone) = (tone, inTone);
        if (++depth > 8)
            throw picture.Wrong("This picture is part of itself.");
        float rim = picture.Number("rim");
        if (rim > 0)
        {
            var size = picture.Pair("size");
            canvas.Translate(rim * .8f, rim * .8f); // room for the line itself
            canvas.Scale(1 - rim * 1.6f / size.X, 1 - rim * 1.6f / size.Y);
            foreach (var entry in picture.Children)
                Rim(canvas, entry, rim, Colour(picture, "rimcolour", "line"));
        }
        foreach (var entry in picture.Children)
            Paint(canvas, entry);
        depth--;
        tone = before;
    }

    public void DrawIcon(SKCanvas canvas, Entry icon, float size)
    {
        const float rim = Icons.Grid * .06f;
        float scale = size / (Icons.Grid + rim * 2);
        canvas.Scale(scale);
        canvas.Translate(rim, rim);
        var line = palette.Get("line", "", icon);
        Icons.Rim(canvas, icon, rim, line);
        Icons.Paint(
            canvas,
            icon,
            [palette.Get("iconlight", "", icon), palette.Get("iconlow", "", icon)],
            palette.Get("iconshade", "", icon),
            line
        );
    }

    // ---- the dark line around everything

    void Rim(SKCanvas canvas, Entry entry, float rim, SKColor colour)
    {
        if (entry.Is("free"))
            return; // lights and shadows have none
        if (entry.Name is "group" or "use" or "icon" or "plate" or "clay")
        {
            if (entry.Name == "plate")
                return;
            canvas.Save();
            float scale = Place(canvas, entry, out var inside);
            Rim(canvas, entry, inside, rim / scale, colour);
            canvas.Restore();
            return;
        }
        using var path = Shapes.Of(entry);
        if (path == null)
            return;
        float own = entry.Has("line") ? entry.Number("width", 3) : 0;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = colour,
            Style = entry.Has("fill") ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke,
            StrokeWidth = own + rim * 2,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawPath(path, paint);
    }

    void Rim(SKCanvas canvas, Entry entry, List<Entry> inside, float rim, SKColor colour)
    {
        if (entry.Name == "icon")
            Icons.Rim(canvas, inside[0], rim, colour);
        else if (entry.Name == "clay")
            photographs.Rim(canvas, entry, rim, colour);
        else
            foreach (var child in inside)
                Rim(canvas, child, rim, colour);
    }

    // ---- shapes

    void Paint(SKCanvas canvas, Entry entry)
    {
        if (entry.Name == "plate")
        {
            Plate(canvas, entry);
            return;
        }
        if (entry.Name is "group" or "use" or "icon" or "clay")
        {
            Several(canvas, entry);
            return;
        }
        using var path =
            Shapes.Of(entry)
            ?? throw entry.Wrong(
                $"There is no shape \"{entry.Name}\". There are: box, ball, path, star, rays, plate, group, use, icon, clay."
            );
        using var paint = new SKPaint
        {
            IsAntialias = true,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        float soft = entry.Number("soft");
        if (soft > 0 && entry.Name != "star")
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
        if (entry.Has("fill"))
        {
            using var shader = Fill(entry, path.TightBounds);
            paint.Shader = shader;
            canvas.DrawPath(path, paint);
            paint.Shader = null;
        }
        if (entry.Children.Count > 0)
        {
            canvas.Save();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            foreach (var child in entry.Children)
                Paint(canvas, child);
            canvas.Restore();
        }
        if (entry.Has("line"))
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = entry.Number("width", 3);
            paint.Color = Colour(entry, "line", "line");
            canvas.DrawPath(path, paint);
        }
        entry.Is("free");
        entry.Finish();
    }

    void Several(SKCanvas canvas, Entry entry)
    {
        canvas.Save();
        float scale = Place(canvas, entry, out var inside);
        if (entry.Name != "group" && entry.Number("rim") is > 0 and var rim)
            Rim(canvas, entry, inside, rim / scale, Colour(entry, "rimcolour", "line"));
        if (entry.Name == "clay")
            photographs.Paint(canvas, entry, Colour(entry, "tint", "line*0"));
        else if (entry.Name == "icon")
            Icons.Paint(
                canvas,
                inside[0],
                Colours(entry, "fill", "iconlight,iconlow"),
                Colour(entry, "shade", "iconshade"),
                Colour(entry, "line", "line")
            );
        else if (entry.Name == "use")
        {
            (var before, tone) = (tone, find(entry.Words[1], false)!.Tone);
            depth++;
            foreach (var child in inside)
                Paint(canvas, child);
            depth--;
            tone = before;
        }
        else
            foreach (var child in inside)
                Paint(canvas, child);
        canvas.Restore();
        entry.Is("free");
        entry.Finish(entry.Name == "group" ? 1 : 2);
    }

    // at: the middle of what is used; size: how large it gets. Groups: where their own 0,0 lies.
    float Place(SKCanvas canvas, Entry entry, out List<Entry> inside)
    {
        var at = entry.Pair("at");
        float turn = entry.Number("turn");
        if (entry.Name == "group")
        {
            var scale = entry.Pair("scale", Vector2.One);
            canvas.Translate(at.X, at.Y);
            canvas.RotateDegrees(turn);
            canvas.Scale(scale.X, scale.Y);
            inside = entry.Children;
            return MathF.Abs(scale.Y);
        }
        if (entry.Name == "clay")
        {
            canvas.Translate(at.X, at.Y);
            canvas.RotateDegrees(turn);
            if (entry.Is("mirrored"))
                canvas.Scale(-1, 1);
            inside = [];
            return 1;
        }
        if (depth > 8)
            throw entry.Wrong("This picture is part of itself.");
        var other =
            find(entry.Words.ElementAtOrDefault(1) ?? "", entry.Name == "icon")
            ?? throw entry.Wrong(
                entry.Name == "icon"
                    ? $"There is no icon \"{entry.Words.ElementAtOrDefault(1)}\"; the files in content/interface/icon list all."
                    : $"There is no picture \"{entry.Words.ElementAtOrDefault(1)}\" to use."
            );
        var size = entry.Name == "icon" ? new(Icons.Grid) : other.Size;
        float factor = entry.Has("size") ? entry.Number("size") / MathF.Max(size.X, size.Y) : 1;
        canvas.Translate(at.X, at.Y);
        canvas.RotateDegrees(turn);
        canvas.Scale(entry.Is("mirrored") ? -factor : factor, factor);
        canvas.Translate(-size.X / 2, -size.Y / 2);
        inside = entry.Name == "icon" ? [other.Entry] : other.Entry.Children;
        return factor;
    }

    SKShader Fill(Entry entry, SKRect area)
    {
        var colours = Colours(entry, "fill", "");
        if (colours.Length == 1)
            colours = [colours[0], colours[0]];
        var way = entry.Text("way", "down");
        return way switch
        {
            "down" => SKShader.CreateLinearGradient(
                new(0, area.Top),
                new(0, area.Bottom),
                colours,
                null,
                SKShaderTileMode.Clamp
            ),
            "right" => SKShader.CreateLinearGradient(
                new(area.Left, 0),
                new(area.Right, 0),
                colours,
                null,
                SKShaderTileMode.Clamp
            ),
            "slant" => SKShader.CreateLinearGradient(
                new(area.Left, area.Top),
                new(area.Right, area.Bottom),
                colours,
                null,
                SKShaderTileMode.Clamp
            ),
            "out" => SKShader.CreateRadialGradient(
                default,
                1,
                colours,
                null,
                SKShaderTileMode.Clamp,
                new SKMatrix(
                    MathF.Max(.1f, area.Width / 2),
                    0,
                    area.MidX,
                    0,
                    MathF.Max(.1f, area.Height / 2),
                    area.MidY,
                    0,
                    0,
                    1
                )
            ),
            _ => throw entry.Wrong($"way={way}: write down, right, slant or out."),
        };
    }

    SKColor Colour(Entry entry, string key, string otherwise) => palette.Get(entry.Text(key, otherwise), tone, entry);

    SKColor[] Colours(Entry entry, string key, string otherwise) =>
        [.. entry.Text(key, otherwise).Split(',').Select(word => palette.Get(word, tone, entry))];

    // ---- the house's plate

    /// <summary>
    /// Dark outline, a body that is lighter at its upper edge, and a lower lip. pressed: the body has sunk onto the
    /// lip.
    /// </summary>
    void Plate(SKCanvas canvas, Entry entry)
    {
        Vector2 at = entry.Pair("at");
        Vector2 size = entry.Pair("size");
        float round = entry.Number("round", 20);
        float lip = entry.Number("lip", 8);
        float line = entry.Number("width", 4);
        float sunk = entry.Is("pressed") ? lip * .75f : 0;
        at.Y += sunk;
        size.Y -= sunk;
        lip -= sunk;
        Fill(at, size, round, [Colour(entry, "line", "line")]);
        at += new Vector2(line);
        size -= new Vector2(line * 2);
        round -= line;
        Fill(at, size, round, [Colour(entry, "edge", "lip")]);
        size.Y -= lip;
        var body = Colours(entry, "fill", sunk > 0 ? "body,body" : "top,body");
        Fill(at, size, round, body);
        using var face = Shapes.Box(at, size, [round]);
        canvas.Save();
        canvas.ClipPath(face, SKClipOperation.Intersect, true);
        float shine = entry.Number("shine", 3);
        if (shine > 0)
            Edge(face, shine, Colour(entry, "light", sunk > 0 ? "light*40" : "light"));
        if (lip > 0)
            Edge(face, -2, Colour(entry, "edge", "lip").WithAlpha(70));
        foreach (var child in entry.Children)
            Paint(canvas, child);
        canvas.Restore();
        entry.Finish();

        void Fill(Vector2 at, Vector2 size, float round, SKColor[] colours)
        {
            using var path = Shapes.Box(at, size, [round]);
            using var shader = SKShader.CreateLinearGradient(
                new(0, at.Y),
                new(0, at.Y + size.Y),
                colours.Length == 1 ? [colours[0], colours[0]] : colours,
                null,
                SKShaderTileMode.Clamp
            );
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawPath(path, paint);
        }

        // What is left of the face when it is laid over itself, a little lower: a bright crescent along its upper edge.
        void Edge(SKPath face, float way, SKColor colour)
        {
            using var moved = new SKPath(face);
            moved.Transform(SKMatrix.CreateTranslation(0, way));
            using var rest = face.Op(moved, SKPathOp.Difference);
            using var paint = new SKPaint { IsAntialias = true, Color = colour };
            canvas.DrawPath(rest, paint);
        }
    }
}
