using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;

namespace Workshop;

/// <summary>What a page of 400 widgets costs the main thread, standing still and with everything moving.</summary>
public sealed class Pages : Measurement
{
    public override void Run()
    {
        var page = new Node("page");
        page.Add<Canvas>();
        var widgets = new List<Node>();
        for (int i = 0; i < 400; i++)
        {
            var one = new Node("widget", page);
            one.MakeRect().Size = new(60, 28);
            one.Position = new(40 + i % 10 * 70, 20 + i / 10 * 31, 0);
            if (i % 3 == 2)
                one.Add<Label>(l =>
                {
                    l.Text = $"{i}";
                    l.Style = "small";
                });
            else
                one.Add<Image>(image => image.Sprite = Kit.Find(i % 3 == 0 ? "ui/small-button-green" : "ui/coin"));
            widgets.Add(one);
        }
        var surface = new Surface();
        Say("page-still-ms", Time(_ => { }), "ms");
        Say(
            "page-moving-ms",
            Time(i =>
            {
                foreach (var w in widgets)
                    w.Rect!.Place += new Vector2(i % 2 * 2 - 1, 0);
            }),
            "ms"
        );
        Say(
            "page-fading-ms",
            Time(i =>
            {
                foreach (var w in widgets)
                    if (w.Get<Image>() is { } image)
                        image.Colour = new(1, 1, 1, .5f + i % 2 * .2f);
            }),
            "ms"
        );
        Say("page-touch-ms", Time(_ => { }, () => Pointers.At(new(-1, -1))), "ms");
        Loop.Step();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
        {
            foreach (var w in widgets)
                w.Rect!.Place += new Vector2(i % 2 * 2 - 1, 0);
            Loop.Step();
            Picture.Interface!(surface);
        }
        Say("page-allocated-bytes", (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, "bytes");
        World.Clear();

        double Time(Action<int> change, Action? work = null)
        {
            var times = new List<double>();
            for (int i = 0; i < 400; i++)
            {
                change(i);
                long start = Stopwatch.GetTimestamp();
                if (work != null)
                    work();
                else
                    Picture.Interface!(surface);
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            return Median(times.Skip(200));
        }
    }
}
