using System.Numerics;
using Engine.App;
using Engine.Assets;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.UI;

namespace Tests;

public class ScrollTests : IDisposable
{
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);

    public void Dispose() => game.Dispose();

    static Node Make(string template) => Template.Parse(template).Make(GameNode.m_UIMain);

    // ---- long lists

    (InfinityScrollGroup, ScrollView, Func<string>) List(int cellsInRow, int cells, int entries)
    {
        var view = Make(
            $"""
            V size=400x500 +ScrollView content=@C
              C at=top size=400x500 +InfinityScrollContent
                G at=topleft size=400x500 +InfinityScrollGroup cellSize=90,100 spacing=10,0 constraintCount={cellsInRow}
              One at=topleft size=90x100 off +Label
            """
        );
        var group = view.GetBelow<InfinityScrollGroup>()!;
        group.RegUpdateCallback<Label>((index, label) => label.Text = $"{index}");
        group.Init(cells, entries, view.Find("One"));
        game.Step(2);

        // What stands in the view, row by row, by where it stands.
        string Seen()
        {
            var inside = group
                .Node.GetAllBelow<Label>()
                .Select(l => (l.Text, Place: view.ToLocalPoint(l.Node.Position)))
                .Where(l => l.Place.Y <= 250.5f && l.Place.Y > -249.5f)
                .OrderByDescending(l => MathF.Round(l.Place.Y))
                .ThenBy(l => l.Place.X);
            return string.Join(" ", inside.Select(l => l.Text));
        }
        return (group, view.Get<ScrollView>()!, Seen);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void The_wheel_stops_at_the_ends_of_a_list(int direction)
    {
        var view = Make("V at=middle size=400x500 +Image +ScrollView content=@C\n  C at=top size=400x2000")
            .Get<ScrollView>()!;
        Controls.Move(new Vector2(360, 640));
        for (int turn = 0; turn < 30; turn++)
        {
            Controls.Turn(new Vector2(0, direction));
            game.Step(2);
            Assert.InRange(view.Position.Y, -.001f, 1.001f);
        }
        Assert.Equal(direction < 0 ? 0 : 1, view.Position.Y, tolerance: .001f);
    }

    [Fact]
    public void A_list_shows_the_right_entries_wherever_it_stands()
    {
        var (list, view, seen) = List(2, 14, 10000);
        Assert.Equal("0 1 2 3 4 5 6 7 8 9", seen());
        Assert.Equal(500000, view.Content!.Rect!.Height);
        foreach (int row in new[] { 1, 2, 4000, 4001, 3999, 3, 0 }) // also jumps over more rows than there are cells
        {
            view.Content.Rect.Place = new(0, row * 100);
            game.Step(2);
            Assert.Equal(string.Join(" ", Enumerable.Range(row * 2, 10)), seen());
        }
        list.ScrollToItem(5001);
        game.Step();
        Assert.StartsWith("5000 5001 5002", seen());
        list.RefreshAll();
        Assert.StartsWith("5000 5001 5002", seen());
        list.ScrollToItem(9999); // beyond the end: the view brings it back
        game.Play(1);
        Assert.Equal(string.Join(" ", Enumerable.Range(9990, 10)), seen());
        list.SetItemCount(3);
        game.Step();
        Assert.Equal("0 1 2", seen());
    }

    [Fact]
    public void Scrolling_a_long_list_makes_no_garbage()
    {
        var page = WidgetPage.Open(2).Node;
        var view = page.GetBelow<ScrollView>()!;
        game.Step(5);
        Assert.True(view.Content!.Rect!.Height > 1000000); // the page fills the list before its content is there
        void Run(int frames)
        {
            for (; frames > 0; frames--)
            {
                view.Content!.Rect!.Place += new Vector2(0, 37);
                Loop.Step();
            }
        }
        Run(300);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run(300);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    // ---- pages

    static ScrollRectBase MakeSixPages()
    {
        var pages = Make(
                """
                V size=400x300 +Image +ScrollRectBase across=yes upright=no inertia=no content=@C
                  C at=fill +Grid cell=400,300 down=yes count=1
                    P{i} repeat=6
                """
            )
            .Get<ScrollRectBase>()!;
        pages.SetWhole(pages.Node.GetBelow<Grid>()!, 6);
        return pages;
    }

    [Theory]
    [InlineData(2, -200, 3, "", 3)]
    [InlineData(2, -200, 3, "34", 5)]
    [InlineData(2, -200, 3, "345", 2)]
    [InlineData(0, 200, 3, "", 0)]
    [InlineData(2, -60, 20, "", 2)] // slow: stays with the page in view
    public void A_flick_turns_to_the_next_page_that_is_open(int from, float way, int frames, string locked, int to)
    {
        var pages = MakeSixPages();
        if (locked != "")
            pages.SetLocks([.. Enumerable.Range(0, 6).Select(i => locked.Contains((char)('0' + i)))]);
        pages.SetPage(from);
        game.Step(2);
        int ended = -1;
        pages.EndDragItem = page => ended = page;
        Controls.Drag(new(360, 640), new(360 + way, 640), frames);
        game.Play(2);
        Assert.Equal((to, to / 5f), (ended, pages.Position.X));
        pages.UseDrag = false;
        Controls.Drag(new(360, 640), new(160, 640), 3);
        game.Step(10);
        Assert.Equal(to / 5f, pages.Position.X);
    }

    [Theory]
    [InlineData(-160, 2)]
    [InlineData(-240, 3)]
    public void A_slow_swipe_brings_the_page_that_fills_more_than_half_however_steep_it_is(float way, int to)
    {
        var pages = MakeSixPages();
        pages.SetPage(2);
        game.Step(2);
        Controls.Drag(new(460, 540), new(460 + way, 940), frames: 60);
        game.Play(2);
        Assert.Equal(to / 5f, pages.Position.X);
    }

    [Fact]
    public void A_finger_that_rests_before_it_leaves_turns_no_page()
    {
        var pages = MakeSixPages();
        pages.SetPage(2);
        game.Step(2);
        Controls.Press(new(360, 640));
        game.Step();
        Controls.Move(new(300, 640));
        game.Step(30);
        Controls.Release();
        game.Play(2);
        Assert.Equal(2 / 5f, pages.Position.X);
    }

    // ---- carousel

    [Fact]
    public void A_carousel_may_go_while_it_still_runs()
    {
        var page = WidgetPage.Open(3).Node;
        var wheel = page.GetBelow<WidgetCarousel>()!;
        game.Step(3);
        var middle = new Vector2(wheel.Node.Position.X, wheel.Node.Position.Y);
        Controls.Drag(middle, middle - new Vector2(250, 0), 8);
        game.Step(11);
        page.Destroy();
        game.Step();
        wheel.OnScrollEnd = (_, _) => Assert.Fail("It still runs.");
        game.Play(1);
    }

    [Fact]
    public void A_carousel_settles_on_the_nearest_item_and_keeps_only_those_near_the_middle()
    {
        var page = WidgetPage.Open(3).Node;
        var wheel = page.GetBelow<WidgetCarousel>()!;
        int chosen = -1;
        wheel.OnScrollEnd = (index, _) => chosen = index;
        game.Step(3);
        var middle = new Vector2(wheel.Node.Position.X, wheel.Node.Position.Y);
        Controls.Drag(middle, middle - new Vector2(250, 0), 8);
        game.Play(3);
        Assert.InRange(chosen, 2, 22);
        Assert.Equal(chosen / 23f, wheel.Position.X, .001f);
        var items = wheel.Node.GetAllBelow<WidgetCard>();
        Assert.InRange(items.Count, 5, 9);
        var largest = items.MaxBy(i => i.Node.LocalScale.X)!;
        Assert.Equal((chosen + 1).ToString(), largest.Text.Text);
        Assert.Equal(wheel.Node.Position.X, largest.Node.Position.X, 1f);

        wheel.GotoInt(chosen, true); // where it is already
        wheel.GotoInt(20, true);
        game.Play(1);
        Assert.Equal((20, 20 / 23f), (chosen, wheel.Position.X));
        wheel.GotoInt(99, true);
        wheel.Init(1);
        Assert.Equal(0, chosen);
    }

    [Fact]
    public void Talents_in_a_row_begin_with_the_first_one_in_front()
    {
        var row = Make(
                """
                V size=700x300 +Image +ScrollIntCardCtrl across=yes upright=no content=@C mScrollChild=@C/Items copyItem=@One
                  C at=left size=700x300
                    Items at=fill
                  One use=UIPanel/CardUI/CardOne off
                """
            )
            .Get<ScrollIntCardCtrl>()!;
        int front = -1;
        row.OnScrollEnd = (index, _) => front = index;
        game.Step();
        row.Init(5);
        Assert.Equal(0, front);
        Assert.Equal(
            [1.5f, 1, 1, 1],
            row.Node.GetAllBelow<CardOneCtrl>()
                .OrderByDescending(static card => card.Node.LocalScale.X)
                .Take(4)
                .Select(static card => card.Node.LocalScale.X)
        );
        row.GotoInt(3, false);
        Assert.Equal(3, front);
    }

    // ---- pools

    [Fact]
    public void Pooled_items_come_back_the_last_one_first()
    {
        var page = Make("P at=fill\n  One off +Label");
        var pool = LocalVessaObjctPool.Create(page);
        pool.CreateCache<Label>(page.Find("One")!);
        Assert.Throws<ArgumentException>(() => pool.CreateCache<Label>(page));
        var items = Enumerable.Range(0, 3).Select(_ => pool.DeQueue<Label>()!).ToList();
        pool.Collect<Label>();
        Assert.Equal(items.AsEnumerable().Reverse(), Enumerable.Range(0, 3).Select(_ => pool.DeQueue<Label>()!));
        pool.ClearCache<Label>();
        Assert.All(items, i => Assert.True(i.Gone));
        Assert.NotNull(pool.DeQueue<Label>());
    }
}
