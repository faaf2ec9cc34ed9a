/*
 * Drives the interface without the app's own loop: Frame takes one step, and draws only if a
 * window is open, so the measurement also runs without a display. Run first builds a scene over a
 * temporary data folder and a sample player. It then times the windows, measures what scrolling
 * allocates, and takes everything down again.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>What it costs to open windows again, with their first picture, and to scroll the long list.</summary>
public sealed class WindowCost : Measurement
{
    public override void Run()
    {
        if (Display.Present)
            Window.Show("windows", 720, 1280);
        var scene = new Node("scene");
        scene.Add<HoldManager>();
        scene.Add<ReleaseManager>();
        Engine.Files.DataFolder.Home = Directory.CreateTempSubdirectory("windows").FullName;
        LocalSave.Instance.InitData();
        SamplePlayer.Mid.Become();
        var menu = WidgetPage.Open(); // no window is the first thing that a player sees
        Frame();
        menu.Node.Destroy();

        var again = new List<double>();
        foreach (var id in WindowExample.All)
        {
            // This first opening isn't timed; only the five that follow it are.
            Open(id);
            for (int i = 0; i < 5; i++)
            {
                WindowUI.CloseWindow(id);
                // Twelve frames pass after closing, so work left over from it in that time stays
                // out of the next measurement.
                for (int frame = 0; frame < 12; frame++)
                    Frame();
                again.Add(Stopwatches.Milliseconds(() => Open(id)));
            }
            WindowUI.CloseWindow(id);
            WindowUI.CloseAllWindows();
        }
        Say("window-open-ms", Median(again), "ms");

        var list = WidgetPage.Open(2).Node.GetBelow<ScrollView>()!;
        // Scrolls the same distance once unmeasured, so that what is made only on first use isn't
        // counted below. The figure is the sum over 300 steps, not the cost of one.
        Scroll(list, 300);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Scroll(list, 300);
        Say("list-scroll-allocated-bytes", GC.GetAllocatedBytesForCurrentThread() - before, "bytes");
        WindowUI.DeInit();
        World.Clear();
        if (Window.Open)
            Window.Close();
    }

    // Up to the moment at which the player sees it.
    static void Open(WindowID id)
    {
        WindowExample.Open(id);
        Frame();
    }

    static void Frame()
    {
        Loop.Step();
        if (Window.Open)
        {
            Picture.Draw();
            Picture.Show();
        }
    }

    static void Scroll(ScrollView list, int frames)
    {
        for (; frames > 0; frames--)
        {
            list.Content!.Rect!.Place += new Vector2(0, 37);
            Loop.Step();
        }
    }
}
