using System.Diagnostics;
using System.Numerics;
using Engine.Platform;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>One call draws everything there is to see.</summary>
public static class Picture
{
    /// <summary>While a soft view of it fills the screen, the world is drawn only every so many pictures.</summary>
    const int VeiledRest = 4;

    static readonly Surface surface = new();
    static readonly Surface pages = new();
    static int rested;
    static bool isInWindow;
    static Fence lastShown;
    static Target? sheet;
    static Target? world;
    static Vector2? layout;

    /// <summary>Gets the interface ready to be drawn, and answers whether it hides the world; set by the toolkit.</summary>
    public static Func<Surface, bool>? ArrangeInterface;

    /// <summary>The interface, drawn above the world.</summary>
    public static Action<Surface>? Interface;

    /// <summary>
    /// What lies under everything else in the world and fills the picture, such as a still room; it also makes the
    /// depth. Given the layers that the camera shows, like Bodies.
    /// </summary>
    public static Action<View, int>? Ground;

    /// <summary>All bodies, between the flat things on the ground and the effects above.</summary>
    public static Action<View, int>? Bodies;

    /// <summary>
    /// The interface's size in layout units: always 720 wide, as tall as the window's shape wants it.
    /// </summary>
    public static Vector2 Layout
    {
        get => layout ?? new(720, MathF.Round(720 * Window.Aspect));
        set => layout = value;
    }

    /// <summary>How many pixels the world is wide, whatever the window's size: 480, 720 or 1080.</summary>
    public static int WorldWidth { get; set; } = 720;

    /// <summary>
    /// Something in the world can't be seen yet: the room is still drawn, or clay is made beside the game, which takes
    /// seconds the first time. A curtain had better stay shut meanwhile.
    /// </summary>
    public static bool IsWorldUnfinished =>
        App.App.IsPlaying && (StillRoom.IsUnfinished || StillRoom.LacksClay || Drawing.Bodies.LackClay);

    /// <summary>
    /// Whether the last one that was shown is ready to be seen. A slow graphics card goes on drawing it after it was handed
    /// over.
    /// </summary>
    public static bool IsDrawn => lastShown.IsPassed;

    /// <summary>Whether the last one did, and not only pages.</summary>
    internal static bool ShowsWorld { get; private set; }

    /// <param name="began">
    /// The timestamp at which the work for this picture began, if it is to be short: see <see cref="FrameBudget"/>.
    /// </param>
    public static void Draw(long? began = null)
    {
        if (!Gpu.Ready)
            return;
        isInWindow = false;
        StillRoom.Prepare(); // it draws into pictures of its own, so it comes before ours is begun
        var (_, _, width, height) = Window.Frame;
        Target.Fit(ref sheet, width, height);
        bool rests = pages is { Veiled: true, SoftParts: 1 } && ++rested < VeiledRest;
        pages.Begin(sheet, Layout);
        pages.KeepsVeil = rests;
        bool isWorldHidden = ArrangeInterface?.Invoke(pages) == true || StillRoom.IsUnfinished;
        if (!rests)
            rested = 0;
        bool drawsWorld = !rests && !isWorldHidden;
        if (drawsWorld)
            DrawWorld(sheet);
        ShowsWorld = drawsWorld && Camera.All.Count > 0;
        DrawPages(sheet, began);
        Gpu.Flush();
        if (began is { } start)
            FrameBudget.Learn(Stopwatch.GetElapsedTime(start));
    }

    /// <summary>
    /// Lets a software driver draw all of it now. When the picture is shown, nobody could tell that from waiting for the
    /// monitor. A graphics card goes on by itself.
    /// </summary>
    internal static void FinishInSoftware()
    {
        if (!Gpu.Ready || !Backlog.IsInSoftware)
            return;
        PutIntoWindow();
        Gpu.Finish();
    }

    /// <summary>
    /// Shows what was drawn last. Some drivers hold a picture back when it is put into the window, others when it is handed
    /// over.
    /// </summary>
    public static void Show()
    {
        PutIntoWindow();
        Window.Swap();
        isInWindow = false;
    }

    static void PutIntoWindow()
    {
        if (sheet == null || isInWindow)
            return;
        Gpu.Begin();
        var (_, _, width, height) = Window.Frame;
        if ((width, height) != (Window.Width, Window.Height))
        {
            Target.Window.Use();
            Gpu.Clear(new(0, 0, 0, 1));
        } // bars beside the picture
        Target.Window.Take(sheet);
        isInWindow = true;
        if (Backlog.IsInSoftware)
            return; // it has drawn all of it before it shows it
        lastShown.Release();
        lastShown = Fence.Set();
    }

    static void DrawPages(Target sheet, long? began)
    {
        Restore(sheet);
        if (began is { } start)
            FrameBudget.Begin(Stopwatch.GetElapsedTime(start));
        try
        {
            Interface?.Invoke(pages);
            pages.Flush();
        }
        finally
        {
            FrameBudget.End();
        }
    }

    static void DrawWorld(Target sheet)
    {
        var cameras = Camera.All;
        if (cameras.Count == 0)
        {
            sheet.Use();
            Gpu.Clear(new(0, 0, 0, 1));
            return;
        }
        var target = sheet;
        int width = WorldWidth;
        int height = (int)MathF.Round(width * Layout.Y / Layout.X);
        if (target.Width != width || target.Height != height)
        {
            Target.Fit(ref world, width, height);
            target = world;
        }
        for (int i = 0; i < cameras.Count; i++)
        {
            var view = StillRoom.Update(cameras[i].ViewOf(width, height).OnWholePixels());
            Restore(target);
            DrawView(target, view, cameras[i].Shown, true);
        }
        if (target != sheet)
            sheet.Take(target);
    }

    static void DrawView(Target target, in View view, int mask, bool room)
    {
        surface.Begin(target, view.Clip, Layout, target.Width / Layout.X);
        if (room)
            Ground?.Invoke(view, mask);
        Restore(target);
        Painter.PaintAll(surface, view, mask, -1);
        if (room)
            Bodies?.Invoke(view, mask);
        Restore(target);
        Painter.PaintAll(surface, view, mask, 0);
        Painter.PaintAll(surface, view, mask, 1);
    }

    /// <summary>The effects and other flat things of the world alone, over one colour.</summary>
    public static void DrawEffects(Target target, in View view, Colour floor)
    {
        if (!Gpu.Ready)
            return;
        Restore(target);
        Gpu.Clear(new(floor.R, floor.G, floor.B, floor.A));
        DrawView(target, view, -1, false);
    }

    // Whoever drew in between may have left any state.
    static void Restore(Target target)
    {
        Gpu.Begin();
        target.Use();
    }

    /// <summary>What the window shows, drawn anew: rgba, upper row first.</summary>
    public static byte[] Read()
    {
        rested = VeiledRest;
        Draw();
        if (sheet == null)
            return new byte[Window.Frame.Width * Window.Frame.Height * 4];
        var rgba = sheet.Read();
        for (int i = 3; i < rgba.Length; i += 4)
            rgba[i] = 255; // a room keeps its depth there
        return rgba;
    }

    /// <summary>The same as a PNG file.</summary>
    public static void Save(string file)
    {
        var bytes = Read();
        Save(file, bytes, Window.Frame.Width, Window.Frame.Height);
    }

    public static void Save(string file, ReadOnlySpan<byte> premultipliedRgba, int width, int height)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
            Directory.CreateDirectory(folder);
        using var image = SKImage.FromPixelCopy(
            new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
            premultipliedRgba
        );
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
