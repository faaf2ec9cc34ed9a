using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Steps;
using Raylib_cs;

namespace Engine.Platform;

/// <summary>
/// The window: one at a time. Without a display nothing opens, and everything that draws does nothing.
/// </summary>
public static unsafe class Window
{
    static readonly string noOpenGL =
        "The game needs OpenGL 3.3, which the graphics driver here does not offer: "
        + (
            OperatingSystem.IsWindows() ? "install the newest one that the maker of the graphics card offers."
            : OperatingSystem.IsMacOS() ? "update macOS, which brings it along."
            : "install a newer one for the graphics card. Mesa's draws without a card too (Debian: libgl1 and libglx-mesa0)."
        );

    const int LeftButton = 0;
    const string NoMonitor = "No monitor is switched on, so there is nowhere to open the game's window.";

    /// <summary>The share of the screen's width and height that the window takes at most: frames and bars need some.</summary>
    internal static readonly float MostOfScreen = OperatingSystem.IsMacOS() ? .8f : .9f; // the Dock needs more

    /// <summary>
    /// What title bar, taskbar and panels need above and below the window together, in pixels of a display without fine ones:
    /// they are no lower on a small screen.
    /// </summary>
    static readonly float heightOfBars = OperatingSystem.IsMacOS() ? 0 : 108; // there the share is enough

    static string title = "";
    static float aspect = 16 / 9f;
    static bool shown;
    static bool waitsForCompositor;

    public static bool Open { get; private set; }

    /// <summary>The close button was pressed (or the system asked for the end) since the window opened.</summary>
    public static bool CloseWanted { get; private set; }
    public static bool Minimised =>
        Open && (Raylib.IsWindowMinimized() || (!Raylib.IsWindowFocused() && XWindow.IsOutOfSight));

    /// <summary>
    /// Another program has the keyboard, which this window has had. Without a window manager none ever gets it. Whoever steers
    /// with the mouse is here, though he holds a key of the desktop, such as the volume's.
    /// </summary>
    public static bool IsLeft =>
        Open && (!Raylib.IsWindowFocused() || XKeyboardGrab.Lasts && !Devices.ButtonDown(LeftButton));

    public static void TakeKeyboard()
    {
        if (IsLeft)
            Raylib.SetWindowFocused();
    }

    /// <summary>The whole inner area in pixels.</summary>
    public static int Width => Open ? Raylib.GetRenderWidth() : 720;
    public static int Height => Open ? Raylib.GetRenderHeight() : (int)(720 * aspect);

    /// <summary>
    /// The part of the window that holds the picture, counted from the lower left; the rest stays black.
    /// </summary>
    public static (int X, int Y, int Width, int Height) Frame
    {
        get
        {
            int width = Width;
            int height = Height;
            if (width < 1 || height < 1)
                return (0, 0, 1, 1);
            int wide = Math.Min(width, (int)MathF.Round(height / aspect));
            int tall = Math.Min(height, (int)MathF.Round(width * aspect));
            return ((width - wide) / 2, (height - tall) / 2, wide, tall);
        }
    }

    /// <summary>Height over width, settled when the window opens: never flatter than 16 to 9.</summary>
    public static float Aspect
    {
        get => aspect;
        set
        {
            if (!Open)
                aspect = Math.Max(16 / 9f, value);
        }
    }

    public static string Title
    {
        get => title;
        set
        {
            title = value;
            if (Open)
                Raylib.SetWindowTitle(value);
        }
    }

    /// <summary>
    /// False where there is no display. width 0: a size that suits the screen.
    /// Once in the life of a process, and before any picture is made: pictures belong to the window's card.
    /// </summary>
    public static bool Show(string name, int width = 0, int height = 0, bool hidden = false)
    {
        if (Open)
            return true;
        if (!Display.Present)
            return false;
        if (shown || Drawing.Texture.AnyWithoutCard)
            throw new InvalidOperationException(
                "A window must be the first of its process, and open before any picture is made. Start the program anew for this one."
            );
        shown = true;
        ProcessMemory.Prepare();
        title = name;
        try
        {
            // It comes into view once it has its size: a window that shrinks before the player's eyes jumps.
            Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow);
            int wide = width > 0 ? width : 720;
            int tall = height > 0 ? height : wide * 16 / 9;
            tall = Math.Max(tall, wide * 16 / 9);
            Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
            Raylib.SetTraceLogCallback(&EndIfImpossible);
            Raylib.InitWindow(wide, tall, name);
            Raylib.SetTraceLogCallback(null);
            Raylib.SetTraceLogLevel(TraceLogLevel.Error);
            Open = Raylib.IsWindowReady();
            if (!Open)
                return false;
            XWindow.Find();
            (wide, tall) = Suit(wide, tall, mayScale: width == 0);
            aspect = Math.Max(16 / 9f, tall / (float)wide);
            Raylib.SetExitKey(KeyboardKey.Null);
            Raylib.SetWindowMinSize(270, 480);
            if (OperatingSystem.IsWindows())
                WindowsInputMethod.Follow(isWriting: false); // the first keys may come before the first step
            if (!hidden)
                Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
            CloseWanted = false;
            ButtonQueue.Start();
            XKeyboardGrab.Listen();
            Gpu.Start();
        }
        catch (DllNotFoundException e)
        {
            Log.Warning($"The window needs a system library that isn't there: {e.Message}");
            Open = false;
        }
        return Open;
    }

    /// <summary>
    /// Hears what the window library notes while a window opens. If there is no monitor, or the driver has refused it, the
    /// library goes on as if nothing were wrong, and dies. So the program ends here, with a word.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void EndIfImpossible(int level, sbyte* format, sbyte* arguments)
    {
        string message = Logging.GetLogMessage((nint)format, (nint)arguments);
        bool isAboutMonitor = message.Contains("Failed to determine Monitor");
        bool isAboutOpenGL = message.Split("Description: ") is [_, var reason] && reason.Contains("GL");
        if (!isAboutMonitor && !isAboutOpenGL)
            return;
        WindowsConsole.Tell(isAboutMonitor ? NoMonitor : noOpenGL, title);
        Environment.Exit(1);
    }

    static (int, int) Suit(int wide, int tall, bool mayScale)
    {
        int current = Raylib.GetCurrentMonitor();
        // X keeps a hidden window in the upper left corner of all monitors. The main one is the first in the library's list.
        int monitor = XWindow.HasMainMonitor ? 0 : current;
        var screen = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        float scale = mayScale ? ScaleFor(screen, new(wide, tall), Raylib.GetWindowScaleDPI().Y) : 1;
        if (scale == 1 && monitor == current)
            return (wide, tall);
        wide = (int)MathF.Round(wide * scale);
        tall = (int)MathF.Round(tall * scale);
        Raylib.SetWindowSize(wide, tall);
        var corner = Raylib.GetMonitorPosition(monitor) + Vector2.Max(default, (screen - new Vector2(wide, tall)) / 2);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        return (wide, tall);
    }

    /// <summary>Larger on displays with fine pixels, smaller where it would not fit; the shape stays.</summary>
    internal static float ScaleFor(Vector2 screen, Vector2 window, float fineness)
    {
        float scale = Math.Clamp(fineness, 1, 3);
        if (screen.X <= 0 || screen.Y <= 0)
            return scale; // the system doesn't tell
        float width = MostOfScreen * screen.X;
        float height = Math.Min(MostOfScreen * screen.Y, screen.Y - heightOfBars * scale);
        return Math.Min(scale, Math.Min(width / window.X, height / window.Y));
    }

    /// <summary>Takes in what the system has to say: events, keys, size. Once before the frames of a picture.</summary>
    public static void Poll()
    {
        if (!Open)
            return;
        XStuckKeys.Release();
        Raylib.PollInputEvents();
        if (Raylib.WindowShouldClose())
            CloseWanted = true;
        Devices.Take();
    }

    /// <summary>
    /// Refreshes a second of the monitor that the window is on, as a whole number that may be rounded either way. 0: nobody
    /// knows. It asks the system each time, which takes up to half a millisecond.
    /// </summary>
    public static int RefreshRate
    {
        get
        {
            if (!Open)
                return 0;
            int monitor = Raylib.GetCurrentMonitor();
            bool wasJustUnplugged = Raylib.GetMonitorWidth(monitor) <= 0; // Raylib's next call would end the program
            if (wasJustUnplugged)
                return 0;
            int rate = Raylib.GetMonitorRefreshRate(monitor);
            return rate > 1 ? rate : 0; // Windows says 1 where the hardware decides
        }
    }

    /// <summary>
    /// Asks the driver to show each picture only when the monitor begins a new one, and to let the program wait until then.
    /// Some don't do it. On Windows the compositor is asked instead, and the driver never.
    /// </summary>
    public static void HoldPicturesBack(bool wanted)
    {
        if (!Open)
            return;
        if (OperatingSystem.IsWindows())
            waitsForCompositor = wanted;
        else if (wanted)
            Raylib.SetWindowState(ConfigFlags.VSyncHint);
        else
            Raylib.ClearWindowState(ConfigFlags.VSyncHint);
    }

    /// <summary>Shows what was drawn; pacing is the caller's.</summary>
    public static void Swap()
    {
        if (!Open)
            return;
        Raylib.SwapScreenBuffer();
        if (waitsForCompositor)
            WindowsCompositor.WaitUntilTaken();
    }

    public static void Close()
    {
        if (!Open)
            return;
        Open = false;
        Gpu.Stop();
        Raylib.CloseWindow();
    }

    /// <summary>rgba, not premultiplied, upper row first.</summary>
    public static void SetIcon(int width, int height, ReadOnlySpan<byte> rgba)
    {
        if (!Open)
            return;
        fixed (byte* data = rgba)
            Raylib.SetWindowIcon(
                new Image
                {
                    Data = data,
                    Width = width,
                    Height = height,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                }
            );
    }

    /// <summary>A point of the window (pixels, y down) as shares of the picture, y up: 0 to 1 inside it.</summary>
    public static Vector2 ToPicture(Vector2 point)
    {
        var (x, y, width, height) = Frame;
        return new((point.X - x) / width, (Height - point.Y - y) / height);
    }

    public static string Clipboard
    {
        get => Open ? Raylib.GetClipboardText_() ?? "" : kept;
        set
        {
            if (Open)
                Raylib.SetClipboardText(value);
            else
                kept = value;
        }
    }
    static string kept = "";
}
