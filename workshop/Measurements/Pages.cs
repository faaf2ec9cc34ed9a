/*
 * Lays out a grid of 400 widgets and times how long arranging and painting them takes when nothing
 * changes, when all move and when the images fade, then the time of a pointer lookup. Time runs
 * the change before each frame without timing it. A last loop counts the garbage of moving,
 * stepping and painting together.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;

namespace Workshop;

/// <summary>What a page of 400 widgets costs the main thread, standing still and with everything moving.</summary>
public sealed class Pages : Measurement
{
    const int Widgets = 400;
    const int WarmUpFrames = 200;
    const int Frames = 200;

    List<Node> widgets = [];

    public override void Run()
    {
        var page = new Node("page");
        page.Add<Canvas>();
        widgets = [.. Enumerable.Range(0, Widgets).Select(index => MakeWidget(page, index))];
        var surface = new Surface();
        // Arranging comes first, as the painting relies on the places it works out. Both hooks
        // must be set by now.
        void Paint()
        {
            Picture.ArrangeInterface!(surface);
            Picture.Interface!(surface);
        }

        Say("page-still-ms", Time(Paint), "ms");
        Say("page-moving-ms", Time(Paint, Move), "ms");
        Say("page-fading-ms", Time(Paint, Fade), "ms");
        Say("page-touch-ms", Time(static () => Pointers.At(new(-1, -1))), "ms");
        Loop.Step();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < Frames; frame++)
        {
            Move(frame);
            Loop.Step();
            Paint();
        }
        Say("page-allocated-bytes", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames, "bytes");
        World.Clear();
    }

    /// <summary>
    /// By index modulo 3 a widget is a button, a coin or a label. Ten stand in a row, so index 399
    /// is at x 670, y 1229.
    /// </summary>
    static Node MakeWidget(Node page, int index)
    {
        var widget = new Node("widget", page);
        widget.MakeRect().Size = new(60, 28);
        widget.Position = new(40 + index % 10 * 70, 20 + index / 10 * 31, 0);
        if (index % 3 == 2)
            widget.Add<Label>(label =>
            {
                label.Text = $"{index}";
                label.Style = "small";
            });
        else
            widget.Add<Image>(image => image.Sprite = Kit.Find(index % 3 == 0 ? "ui/small-button-green" : "ui/coin"));
        return widget;
    }

    /// <param name="change">Comes before the work of each frame, and is not timed.</param>
    static double Time(Action work, Action<int>? change = null)
    {
        var times = new List<double>();
        for (int frame = 0; frame < WarmUpFrames + Frames; frame++)
        {
            change?.Invoke(frame);
            times.Add(Stopwatches.Milliseconds(work));
        }
        return Median(times.Skip(WarmUpFrames));
    }

    /// <summary>
    /// Goes by -1 in even frames and +1 in odd ones, so each frame has a change but the page
    /// doesn't drift away.
    /// </summary>
    void Move(int frame)
    {
        foreach (var widget in widgets)
            widget.Rect!.Place += new Vector2(frame % 2 * 2 - 1, 0);
    }

    /// <summary>
    /// Opacity switches between .5 and .7. Labels have no Image and are left as they are.
    /// </summary>
    void Fade(int frame)
    {
        foreach (var widget in widgets)
            widget.Get<Image>()?.Colour = new(1, 1, 1, .5f + frame % 2 * .2f);
    }
}
