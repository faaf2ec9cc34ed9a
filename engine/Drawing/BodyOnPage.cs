using System.Numerics;
using Engine.Clay;
using Engine.Platform;
using Engine.Steps;

namespace Engine.Drawing;

/// <summary>
/// Draws a body that stands among the widgets of a page: large, smooth, with a finer mesh, at twice the size and then
/// shrunk. What hangs on its bones is drawn with it.
/// </summary>
sealed class BodyOnPage
{
    const float Fineness = 2;
    const int LargestPixels = 2048;
    const int InSightFrames = 4;
    const double FirstDrawingMilliseconds = 4;

    /// <summary>In layout units. The few bodies that are larger are drawn less finely.</summary>
    static readonly Vector2 SheetUnits = new(352, 416);

    /// <summary>One for all bodies: a new target costs a software driver more than a whole picture.</summary>
    static Target? sheet;
    static readonly ushort[] square = [0, 1, 2, 0, 2, 3];
    static Texture? blot;

    /// <summary>With such a part the body comes a moment later, instead of holding the game.</summary>
    static readonly Predicate<Body> isUnmade = static part =>
        !part.Clay.HasMesh(Detail.Battle) || !part.Clay.HasMesh(Detail.Menu);

    readonly List<Body> parts = [];
    long drawnFrame;
    DelayedFadeIn arrival;

    public Vector2 Low { get; private set; }
    public Vector2 High { get; private set; }

    /// <summary>Takes the poses, and with them the room that the body needs on the page.</summary>
    public void Measure(Body whole)
    {
        parts.Clear();
        whole.Node.CollectBelow(parts);
        if (FrameBudget.IsInForce && Gpu.Ready && parts.Exists(isUnmade))
        {
            parts.Clear();
            arrival.Wait();
        }
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        foreach (var part in parts)
        {
            if (!part.Pose())
                continue;
            foreach (ref readonly var point in part.Clay.Mesh(Detail.Battle).Points.AsSpan())
            {
                var at = Vector3.Transform(point.At, part.Bones[point.First]);
                low = Vector2.Min(low, new(at.X, at.Y));
                high = Vector2.Max(high, new(at.X, at.Y));
            }
        }
        (Low, High) = low.X < high.X ? (low - new Vector2(2), high + new Vector2(2)) : default;
    }

    public void Draw(Body whole, Surface surface, float opacity)
    {
        if (High.X <= Low.X || !Gpu.Ready)
            return;
        opacity *= whole.Opacity;
        if (Clock.Frame - drawnFrame <= InSightFrames && drawnFrame > 0)
            DrawShrunk(whole, surface, opacity * arrival.Opacity);
        else if (arrival.MayPrepare(FirstDrawingMilliseconds))
            using (FrameBudget.Spend())
                DrawShrunk(whole, surface, opacity * arrival.Opacity);
    }

    void DrawShrunk(Body whole, Surface surface, float opacity)
    {
        drawnFrame = Clock.Frame;
        float pixels = surface.PixelsPerUnit;
        var sheetSize = Vector2.Min(SheetUnits * pixels * Fineness, new(LargestPixels));
        Target.Fit(ref sheet, (int)sheetSize.X, (int)sheetSize.Y);
        sheetSize = new(sheet.Width, sheet.Height);

        // Whole pixels of the window, so that two of ours become one of its own.
        var low = new Vector2(MathF.Floor(Low.X * pixels), MathF.Floor(Low.Y * pixels)) / pixels;
        var fitting = sheetSize / ((High - low) * pixels);
        var room = sheetSize / (pixels * MathF.Min(Fineness, MathF.Min(fitting.X, fitting.Y)));
        Render(new View(new(low + room / 2, whole.Node.Position.Z), room.Y / 2, sheet.Width, sheet.Height, 0));
        if (whole.CastsShadow)
            DrawShadow(whole, surface, opacity);
        var used = (High - low) / room;
        uint white = uint.MaxValue;
        surface.Draw(
            sheet.Texture,
            [
                new(low, new(0, 1), white),
                new(new(High.X, low.Y), new(used.X, 1), white),
                new(High, new(used.X, 1 - used.Y), white),
                new(new(low.X, High.Y), new(0, 1 - used.Y), white),
            ],
            square,
            Matrix4x4.Identity,
            opacity
        );
        surface.Flush(); // the sheet serves the next body too
    }

    void Render(in View view)
    {
        // On a page depth counts in the page's units, which would burst the view's reach.
        var clip = view.Clip * Matrix4x4.CreateScale(1, 1, View.Reach / (view.HalfHeight * 6));
        var before = Target.Current;
        sheet!.Use();
        Gpu.Begin();
        Gpu.Clear();
        Bodies.Begin();
        foreach (var part in parts)
            if (part.Bones.Length > 0 && part.Opacity > 0)
                Bodies.Add(part, part.Clay.Mesh(Detail.Menu), view, clip, 1, large: true);
        Bodies.Send(view, Light.FrontSun);
        Gpu.Begin();
        before.Use();
    }

    /// <summary>A soft blot under the feet.</summary>
    void DrawShadow(Body whole, Surface surface, float opacity)
    {
        blot ??= Blot();
        var matrix = whole.Node.ToWorld;
        var shape = whole.Clay.Mesh(Detail.Battle);
        float scale = new Vector3(matrix.M21, matrix.M22, matrix.M23).Length();
        float wide = MathF.Min(shape.High.X - shape.Low.X, (shape.High.Z - shape.Low.Z) * 1.6f) * .62f * scale;
        Vector2 at = new(matrix.M41 + wide * .12f, matrix.M42);
        Vector2 half = new(wide, wide * .26f);
        uint dark = new Colour(.1f, .08f, .22f, .42f).Premultiplied;
        surface.Draw(
            blot,
            [
                new(at - half, new(0, 1), dark),
                new(at + half with { Y = -half.Y }, new(1, 1), dark),
                new(at + half, new(1, 0), dark),
                new(at + half with { X = -half.X }, new(0, 0), dark),
            ],
            square,
            Matrix4x4.Identity,
            opacity
        );
    }

    static Texture Blot()
    {
        const int size = 64;
        var bytes = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            float x = (i % size + .5f) / size * 2 - 1;
            float y = (i / size + .5f) / size * 2 - 1;
            float d = Math.Clamp(1 - MathF.Sqrt(x * x + y * y), 0, 1);
            bytes.AsSpan(i * 4, 4).Fill((byte)(255 * MathF.Min(1, d * d * (3 - 2 * d) * 1.6f)));
        }
        return Texture.Of(size, size, bytes);
    }
}
