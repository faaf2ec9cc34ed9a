using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Drawing;
using Engine.Files;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;

namespace Engine.App;

/// <summary>
/// The program around the game: opens the window, runs frames and pictures, and tells the game when it is left alone
/// and when it ends.
/// </summary>
public static class App
{
    /// <summary>What a program started with --first-picture writes when it is seen.</summary>
    public const string FirstPicture = "The first picture is there.";

    const int FramesPerPictureBehind = 4;

    /// <summary>What the mouse has set in motion comes to rest within this time.</summary>
    const float SecondsAfterMouse = 1;

    static double mouseUsed;
    static long drawnFrame;

    /// <summary>
    /// True when the game waits for its player (no frames run from then on), false when he is back. Once with false after
    /// the start.
    /// </summary>
    public static event Action<bool>? Paused;

    /// <summary>Before the end, however it came about.</summary>
    public static event Action? Quitting;

    /// <summary>After <see cref="Quitting"/>: nothing changes any more, and who owns files writes and closes them.</summary>
    public static event Action? Ended;

    /// <summary>A picture has reached the window. Told how long it took, with the frames that led to it.</summary>
    public static event Action<TimeSpan>? PictureShown;

    /// <summary>
    /// Answers whether something goes on that is lost without the player. The game then waits while another program has the
    /// keyboard. None in a game that nobody plays, such as a tour: it makes no difference there who has the keyboard.
    /// </summary>
    public static Func<bool>? NeedsPlayer { get; set; }

    /// <summary>The picture of the interface that the window shows as its icon; set before Run.</summary>
    public static string Icon { get; set; } = "";

    /// <summary>The end is near: the current frame is the last.</summary>
    public static bool Ending { get; private set; }

    /// <summary>
    /// The game plays in its window, in real time. Whoever steps it instead gets the same run every time: nothing there may
    /// depend on how long a picture takes.
    /// </summary>
    internal static bool IsPlaying { get; private set; }

    /// <summary>Ends the game after the current frame. From any thread.</summary>
    public static void Quit() => Ending = true;

    /// <summary>
    /// Opens a window and plays until the end. start: makes the first nodes. Returns the program's exit code.
    /// Arguments of the engine's own: see RunOptions.
    /// </summary>
    public static int Run(string title, Action start, params string[] arguments)
    {
        WindowsConsole.Join();
        if (!RunOptions.TryRead(arguments, out var options, out var wrong))
        {
            WindowsConsole.Tell(wrong, title);
            return 2;
        }
        if (!Directory.Exists(Content.Folder))
        {
            WindowsConsole.Tell($"{Content.Folder} is missing: unpack or install the whole folder anew.", title);
            return 1;
        }
        if (options.PlaysByItself)
            NeedsPlayer = null;
        Prepare(title);
        if (options.Data != null)
            DataFolder.Home = options.Data;
        Interface.Kit.ReadAhead();
        var icon = Task.Run(PaintIcon);
        if (!Window.Show(title, options.Width, options.Height))
        {
            WindowsConsole.Tell(Display.WhatIsMissing, title);
            return 1;
        }
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Interrupt);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Interrupt);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Interrupt);
        try
        {
            FrameBudget.IsInForce = true;
            IsPlaying = true;
            Interface.Kit.StartAsPainted();
            start();
            SetIcon(icon.GetAwaiter().GetResult());
            Report(false);
            Play(options);
            End();
        }
        catch (Flaw flaw)
        {
            WindowsConsole.Tell(flaw.Message, title);
            return 1;
        }
        finally
        {
            IsPlaying = false;
            ScreenSaver.Release();
            Window.Close();
        }
        return 0;
    }

    /// <summary>
    /// The same game without a window, stepped by the caller as fast as the machine can. Dispose it before the next
    /// one.
    /// </summary>
    public static Rehearsal Headless(Action start, Conditions? conditions = null) => new(start, conditions ?? new());

    /// <summary>
    /// Calls a method with this text, or without arguments, on the components of a named node: in the next frame, from
    /// any thread.
    /// </summary>
    public static void Send(string node, string method, string text) =>
        MainThread.Post(() =>
        {
            bool heard = false;
            foreach (var component in World.Find(node)?.Components.ToArray() ?? [])
                if (component.GetType().GetMethod(method, [typeof(string)]) is { } full)
                {
                    full.CreateDelegate<Action<string>>(component)(text);
                    heard = true;
                }
                else if (component.GetType().GetMethod(method, Type.EmptyTypes) is { } bare)
                {
                    bare.CreateDelegate<Action>(component)();
                    heard = true;
                }
            if (!heard)
                Log.Warning($"Nobody on \"{node}\" hears \"{method}\".");
        });

    // Numbers and dates read and write alike in every system language.
    internal static void Prepare(string title)
    {
        CultureInfo.DefaultThreadCurrentCulture =
            CultureInfo.DefaultThreadCurrentUICulture =
            CultureInfo.CurrentCulture =
            CultureInfo.CurrentUICulture =
                CultureInfo.InvariantCulture;
        DataFolder.GameName = title;
        Ending = false;
    }

    internal static void Report(bool away)
    {
        Call(() => Paused?.Invoke(away));
        if (away)
            Preferences.Flush();
    }

    internal static void End()
    {
        Ending = true;
        Call(() => Quitting?.Invoke());
        Call(() => Ended?.Invoke());
        Preferences.Flush();
    }

    static (byte[] Pixels, int Width, int Height)? PaintIcon()
    {
        if (Icon == "")
            return null;
        var (_, pixels, width, height) = Interface.Kit.Paint([Icon], 1).Single();
        return (pixels, width, height);
    }

    static void SetIcon((byte[] Pixels, int Width, int Height)? icon)
    {
        if (icon is var (pixels, width, height))
            Window.SetIcon(width, height, pixels);
    }

    static bool IsPlayerAway => NeedsPlayer != null && Window.IsLeft;

    static bool WaitsForPlayer => Window.Minimised || IsPlayerAway && NeedsPlayer!();

    static void Play(RunOptions options)
    {
        // Where the buttons are polled, a tap must not come and go while the driver holds a picture back.
        var pace = new Pace(
            Window.HoldPicturesBack,
            () => Window.RefreshRate,
            () => Picture.IsDrawn,
            lead: ButtonQueue.Listening ? .7 : .25
        );
        double began = Clock.RealSeconds;
        double saved = began;
        while (!Ending)
        {
            pace.IsRelaxed = IsPlayerAway;
            int frames = pace.Next(Look);
            Look();
            if (Window.CloseWanted)
                break;
            ScreenSaver.HoldOff(!IsPlayerAway);
            if (WaitsForPlayer)
            {
                Sleep(pace);
                continue;
            }
            if (frames == 0)
            {
                pace.Show(Picture.Show, Look);
                continue;
            }
            long start = Stopwatch.GetTimestamp();
            for (; frames > 0 && !Ending; frames--)
                Loop.Step();
            if (!IsPictureDue())
                continue;
            Draw(start);
            LookBetween();
            pace.Show(Picture.Show, Look);
            var work = Stopwatch.GetElapsedTime(start) - pace.Waited;
            LookBetween();
            RightOfWay.Learn(Picture.ShowsWorld ? work : TimeSpan.Zero);
            Housekeeping.UseSpareTime(work);
            PictureShown?.Invoke(work);
            if (options.FirstPicture)
            {
                Console.WriteLine(FirstPicture);
                break;
            }
            if (options.Seconds > 0 && Clock.RealSeconds - began > options.Seconds)
                break;
            if (Clock.RealSeconds - saved < 3)
                continue;
            saved = Clock.RealSeconds;
            ThreadPool.QueueUserWorkItem(static _ => Preferences.Flush()); // a slow disk never holds up a frame
        }
        if (options.Picture != null)
            Picture.Save(options.Picture);
    }

    /// <summary>Behind other windows fewer will do, unless the mouse is at work here.</summary>
    static bool IsPictureDue()
    {
        if (Controls.Mouse.Moved != default || Controls.Wheel != default)
            mouseUsed = Clock.UnscaledTime;
        bool isWatched = !IsPlayerAway || Clock.UnscaledTime < mouseUsed + SecondsAfterMouse;
        if (!isWatched && Clock.Frame < drawnFrame + FramesPerPictureBehind)
            return false;
        drawnFrame = Clock.Frame;
        return true;
    }

    // Also while waiting: a tap on a touchpad is over within milliseconds, and the system tells only how the button stands now.
    static void Look()
    {
        Window.Poll();
        DeviceWatcher.Look();
    }

    /// <summary>
    /// Where the buttons are polled: drawing takes as long as a tap, and so does a driver that holds a picture back.
    /// </summary>
    static void LookBetween()
    {
        if (!ButtonQueue.Listening)
            Look();
    }

    static void Draw(long start)
    {
        try
        {
            Interface.Kit.FollowWindow();
            Picture.Draw(start);
        }
        catch (Exception e)
        {
            Log.Once($"The picture could not be drawn. {e}", LogKind.Error);
        }
        Picture.FinishInSoftware();
    }

    static void Sleep(Pace pace)
    {
        Report(true);
        pace.IsRelaxed = true;
        bool wasClicked = false;
        while (WaitsForPlayer && !Window.CloseWanted && !Ending)
        {
            Thread.Sleep(50);
            RightOfWay.Learn(TimeSpan.Zero);
            Window.Poll();
            if (!wasClicked && ButtonQueue.HasClick)
            {
                wasClicked = true;
                Window.TakeKeyboard(); // without a window manager a click alone doesn't bring it
            }
            ScreenSaver.HoldOff(false);
            if (!Window.Minimised)
                Picture.Show(); // or windows that are moved over it would leave traces
        }
        pace.Restart();
        DeviceWatcher.Look();
        if (!Window.CloseWanted && !Ending)
            Report(false);
    }

    static void Interrupt(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Quit();
    }

    static void Call(Action report)
    {
        try
        {
            report();
        }
        catch (Exception e)
        {
            Log.Fault(e, "a report of the program");
        }
    }
}
