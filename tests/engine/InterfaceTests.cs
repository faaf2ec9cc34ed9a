/*
 * Checks the interface from touch to painting on a page of 720 by 1280 that the constructor builds
 * anew for each test. Box adds rectangles to it, and Touch hands pointer 0 straight to Pointers,
 * without Controls or a frame between. The listeners Press and Pull write what they hear into one
 * shared list, which Said empties for comparison. Layout, scrolling and typing need Loop.Step to
 * take effect, and the text field gets its input through Controls. Dispose clears the World.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Engine.Text;

namespace Tests;

public class InterfaceTests : IDisposable
{
    /// <summary>
    /// Static because the nested listeners write here without knowing the test they belong to. The
    /// constructor empties it.
    /// </summary>
    static readonly List<string> heard = [];
    readonly Node page;

    public InterfaceTests()
    {
        heard.Clear();
        Pointers.Clear();
        Controls.Reset();
        // The coordinates in the tests rely on this size, with the middle of the page at 360, 640.
        Picture.Layout = new(720, 1280);
        page = new Node("page");
        page.Add<Canvas>();
    }

    public void Dispose() => World.Clear();

    /// <summary>
    /// The place is the middle of the box, counted on the page even when the parent is another box:
    /// 200 wide at 200 reaches from 100 to 300.
    /// </summary>
    static Node Box(string name, Node parent, float x, float y, float width, float height)
    {
        var node = new Node(name, parent);
        node.MakeRect().Size = new(width, height);
        node.Position = new(x, y, 0);
        node.Add<Image>();
        return node;
    }

    /// <summary>
    /// With neither flag set this is a plain move.
    /// </summary>
    static void Touch(float x, float y, bool down = false, bool up = false) => Pointers.Take(0, new(x, y), down, up, 0);

    /// <summary>
    /// Taking the list empties it, so an assertion sees just what was heard since the one before.
    /// </summary>
    static string Said() => heard.TakeAll();

    public class Press : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
    {
        void Note(string what) => heard.Add($"{Node.Name}.{what}");

        public void PointerEnter(PointerEvent e) => Note("enter");

        public void PointerExit(PointerEvent e) => Note("exit");

        public void PointerDown(PointerEvent e) => Note("down");

        /// <summary>
        /// Tells a release that ends a drag from one that can become a click.
        /// </summary>
        public void PointerUp(PointerEvent e) => Note(e.IsDrag ? "up-drag" : "up");

        public void PointerClick(PointerEvent e) => Note("click");
    }

    public class Pull : Component, IBeginDrag, IDrag, IEndDrag
    {
        public void BeginDrag(PointerEvent e) => heard.Add($"{Node.Name}.begin");

        /// <summary>
        /// Notes the movement since the last event, so the tests can check single steps.
        /// </summary>
        public void Drag(PointerEvent e) => heard.Add($"{Node.Name}.drag{e.Delta.X}");

        public void EndDrag(PointerEvent e) => heard.Add($"{Node.Name}.end");
    }

    [Fact]
    public void A_touch_climbs_to_the_nearest_switched_on_listener_of_its_kind()
    {
        var cell = Box("cell", page, 200, 200, 200, 200);
        cell.Add<Press>();
        var button = Box("button", cell, 200, 200, 100, 100);
        var press = button.Add<Press>();
        // The icon listens to nothing, so its touch climbs to the button. The cell further up also
        // listens, but stays silent because the nearest one wins.
        Box("icon", button, 200, 200, 50, 50);
        Touch(200, 200, down: true);
        Touch(200, 200, up: true);
        Assert.Equal("button.enter button.down button.up button.click", Said());
        // A listener that is off is passed over, and hears no exit either. The cell then takes the
        // press. At 500 the pointer has left it, so it still gets its release but no click.
        press.On = false;
        Touch(200, 200, down: true);
        Touch(500, 500);
        Touch(500, 500, up: true);
        Assert.Equal("cell.enter cell.down cell.exit cell.up", Said());
    }

    [Fact]
    public void A_press_that_strays_drags_the_list_around_the_button_and_never_clicks()
    {
        var list = Box("list", page, 300, 300, 400, 400);
        list.Add<Pull>();
        Box("button", list, 300, 300, 100, 100).Add<Press>();
        Touch(300, 300, down: true);
        // 5 away from the press is below the threshold of 10, so nothing is heard yet.
        Touch(305, 300);
        Assert.Equal("button.enter button.down", Said());
        // 15 away starts the drag. The first step is 10 and not 15, as it counts from the last
        // place, 305. The button lies inside the list and has no drag listener, so the drag goes
        // to the list, while the button still hears the release.
        Touch(315, 300);
        Touch(318, 300);
        Touch(318, 300, up: true);
        Assert.Equal("list.begin list.drag10 list.drag3 button.up-drag list.end", Said());

        // With an endless threshold, 40 of movement still makes a click. The setting is static and
        // goes back to 10 before the assertion, so a failure cannot leave it changed. No enter is
        // heard because the pointer never left the button.
        Pointers.DragThreshold = int.MaxValue;
        Touch(300, 300, down: true);
        Touch(340, 300);
        Touch(340, 300, up: true);
        Pointers.DragThreshold = 10;
        Assert.Equal("button.down button.up button.click", Said());
    }

    [Fact]
    public void What_lies_on_top_gets_the_touch()
    {
        var low = Box("low", page, 100, 100, 100, 100);
        var high = Box("high", page, 100, 100, 100, 100);
        Assert.Same(high, Pointers.At(new(100, 100)));
        // Among siblings at the same place the last one lies on top.
        low.ToLast();
        Assert.Same(low, Pointers.At(new(100, 100)));
        // A canvas set apart goes by its own order and no longer by its place among the siblings.
        high.Add<Canvas>(c =>
        {
            c.Apart = true;
            c.Order = 233;
        });
        Assert.Same(high, Pointers.At(new(100, 100)));
        var group = high.Add<Group>();
        // Still painted on top, but touches now fall through to what lies below.
        group.TakesHits = false;
        Assert.Same(low, Pointers.At(new(100, 100)));
        var window = new Node("window", page);
        window.MakeRect().Size = new(50, 50);
        window.Position = new(400, 400, 0);
        // The window reaches from 375 to 425 and cuts what is inside it: 420 hits, 440 does not,
        // although the inner box reaches to 550.
        window.Add<Mask>();
        var inside = Box("inside", window, 400, 400, 300, 300);
        Assert.Same(inside, Pointers.At(new(420, 420)));
        Assert.Null(Pointers.At(new(440, 440)));
        // The box shrinks to a side of 30 and is turned by 45 degrees. Its corners now reach 15 ×
        // √2, about 21, straight up, so 18 hits. The point 12, 12 is about 17 from the middle
        // towards a side, which lies at 15, and misses.
        inside.LocalAngles = new(0, 0, 45);
        inside.LocalScale = new(.1f, .1f, 1);
        Assert.Same(inside, Pointers.At(new(400, 418))); // the corner of a turned square reaches further than its side
        Assert.Null(Pointers.At(new(412, 412)));
        // A blocker needs no image to catch touches. It is the page's last child and covers all of
        // it.
        new Node("curtain", page).Add<Blocker>().Rect.Fill();
        Assert.Equal("curtain", Pointers.At(new(100, 100))!.Name);
    }

    [Fact]
    public void Rows_share_their_room_by_wishes()
    {
        var row = new Node("row", page);
        row.MakeRect().Size = new(400, 100);
        row.Add<Row>(r =>
        {
            r.Gap = 10;
            r.Padding = new(20, 0, 20, 0);
            r.Resize = true;
            r.Stretch = true;
        });
        // Items wish for widths alone. Their height comes from the row's Stretch.
        Node Item(string name, float least, float preferred, float flexible)
        {
            var n = new Node(name, row);
            n.MakeRect();
            n.Add<LayoutItem>(i =>
            {
                i.Least = new(least, -1);
                i.Preferred = new(preferred, -1);
                i.Flexible = new(flexible, -1);
            });
            return n;
        }
        Node a = Item("a", 50, 100, 0);
        Node b = Item("b", 50, 100, 1);
        Node hidden = Item("hidden", 50, 500, 1);
        // An inactive item must take neither width nor a gap, or the sums below would not come
        // out.
        hidden.Active = false;
        Loop.Step();
        // 400 less 40 of padding and a gap of 10 leaves 350. The wishes take 100 each, and the
        // other 150 goes to b, the one flexible item, which makes 250.
        Assert.Equal((100f, 250f, 100f), (a.Rect!.Width, b.Rect!.Width, b.Rect.Height));
        // Place runs from the row's upper left corner to the item's middle, with y pointing up: 20
        // + 100 + 10 is b's left edge, then half its width.
        Assert.Equal(new Vector2(130 + 125, -50), b.Rect.Place);
        row.Rect!.Width = 200; // 150 for two that would rather have 200
        // The 150 left after padding and gap cover both least widths of 50, and the remaining 50
        // is split evenly, which gives 75 each.
        Loop.Step();
        Assert.Equal((75f, 75f), (a.Rect.Width, b.Rect.Width));
        a.Destroy();
        Loop.Step();
        Loop.Step();
        // Alone, b gets 200 - 40 = 160 without a gap, and its middle lies at 20 + 80.
        Assert.Equal((160f, 100f), (b.Rect.Width, b.Rect.Place.X));
    }

    [Fact]
    public void A_column_fits_around_grids_in_the_same_frame()
    {
        var column = new Node("column", page);
        column.MakeRect().Size = new(320, 10);
        column.Add<Column>(c =>
        {
            c.Gap = 5;
            c.Resize = true;
            c.Stretch = true;
        });
        // Fit changes the height alone here: the width stays 320, and the 10 given above is
        // replaced.
        column.Add<Fit>(f => f.Width = false);
        var grid = new Node("grid", column);
        grid.MakeRect();
        grid.Add<Grid>(g =>
        {
            g.Cell = new(100, 50);
            g.Gap = new(10, 10);
        });
        for (int i = 0; i < 7; i++)
            new Node("cell", grid).MakeRect();
        var foot = new Node("foot", column);
        foot.MakeRect();
        foot.Add<LayoutItem>(i => i.Preferred = new(-1, 40));
        // One step must do: the grid's height has to be known before the column can place the foot
        // and fit itself around both.
        Loop.Step();
        // Three cells of 100 with two gaps of 10 fill the 320 exactly, so seven cells need three
        // rows.
        Assert.Equal(3 * 50 + 2 * 10 + 5 + 40, column.Rect!.Height);
        // The fifth cell is the middle one of the second row: 110 + 50 across, 60 + 25 down.
        Assert.Equal(new Vector2(160, -85), grid.Children[4].Rect!.Place);
        // The grid's 170, the gap of 5 and half of the foot's 40.
        Assert.Equal(-195, foot.Rect!.Place.Y);
    }

    ScrollView List(float contentHeight)
    {
        var view = Box("view", page, 360, 640, 400, 400);
        var content = new Node("content", view);
        var rect = content.MakeRect();
        // Fastened by its top edge to the top of the view, the content has a Place.Y that tells
        // how far it is scrolled: 0 at the top, and its height less 400 at the end.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(.5f, 1);
        rect.Size = new(400, contentHeight);
        rect.Place = default;
        return view.Add<ScrollView>(s => s.Content = content);
    }

    [Fact]
    public void A_list_follows_the_pointer_glides_on_while_paused_and_springs_back()
    {
        var list = List(1000);
        var seen = new List<float>();
        list.Moved += p => seen.Add(p.Y);
        Loop.Step();
        // Position runs from 1 at the top to 0 at the bottom, so .5 of the 600 that can be
        // scrolled is 300.
        Assert.Equal(1, list.Position.Y, 3);
        list.Position = new(0, .5f);
        Assert.Equal(300, list.Content!.Rect!.Place.Y, 3);
        Loop.Step();
        // One report for the change, and none for the list's first appearance.
        Assert.Equal(.5f, Assert.Single(seen), 3);

        // Lists have to glide and spring back while the game is paused, so the rest runs with the
        // clock at 0.
        Clock.Scale = 0;
        Touch(360, 600, down: true);
        Loop.Step();
        for (int i = 1; i <= 5; i++)
        {
            Touch(360, 600 + i * 20);
            Loop.Step();
        }
        // Five moves of 20 carry the content from 300 to 400. Nothing is lost to the drag
        // threshold, as the first move already passes it.
        Assert.Equal(400, list.Content.Rect.Place.Y, 3);
        Touch(360, 700, up: true);
        for (int i = 0; i < 5; i++)
            Loop.Step();
        // Let go, the list glides on by at least 10 within five steps, but not past its end.
        Assert.InRange(list.Content.Rect.Place.Y, 410, 600);
        Touch(360, 600, down: true); // a touch stops it
        float stopped = list.Content.Rect.Place.Y;
        Loop.Step();
        Loop.Step();
        Assert.Equal(stopped, list.Content.Rect.Place.Y);
        Touch(360, 1200);
        Loop.Step();
        // The finger goes 600 further from a place between 410 and 600. Following it fully would
        // give 1010 or more, so staying below 1000 shows that the list resists beyond its end.
        Assert.InRange(list.Content.Rect.Place.Y, 601, 1000);
        Touch(360, 1200, up: true);
        for (int i = 0; i < 90; i++)
            Loop.Step();
        Assert.Equal(600, list.Content.Rect.Place.Y, 2);
        Assert.Equal(0, list.Position.Y, 3);
        // The scale is static and would leave later tests paused.
        Clock.Scale = 1;
    }

    [Fact]
    public void Content_smaller_than_its_view_stays_at_the_top()
    {
        var list = List(100);
        // Asks for the bottom, which a list of 100 in a view of 400 does not have. Neither this
        // nor the drag may move it for good.
        list.Position = default;
        Touch(360, 800, down: true);
        Touch(360, 700);
        Touch(360, 700, up: true);
        for (int i = 0; i < 60; i++)
            Loop.Step();
        Assert.Equal(0, list.Content!.Rect!.Place.Y, 2);
    }

    [Fact]
    public void Toggles_of_a_group_switch_each_other_off()
    {
        var tabs = new Node("tabs", page);
        tabs.Add<ToggleGroup>();
        Toggle Tab(float x) => Box("tab", tabs, x, 100, 80, 80).Add<Toggle>();
        Toggle a = Tab(100);
        Toggle b = Tab(200);
        a.IsOn = true;
        Touch(200, 100, down: true);
        Touch(200, 100, up: true);
        Assert.Equal((false, true), (a.IsOn, b.IsOn));
        // A second tap on the tab that is on must not switch it off, or the group would have none.
        Touch(200, 100, down: true);
        Touch(200, 100, up: true);
        Assert.True(b.IsOn);
    }

    [Fact]
    public void A_slider_follows_the_finger_in_whole_steps()
    {
        var track = Box("track", page, 300, 100, 200, 20);
        // Hides the shared list of the same name; this one holds the slider's values.
        var heard = new List<float>();
        var slider = track.Add<Slider>(s =>
        {
            s.Value = 30;
            s.Most = 50;
            s.Whole = true;
            s.Handle = new Node("knob", track);
        });
        slider.Changed += heard.Add;
        Assert.Equal(30, slider.Value);
        // The track reaches from 200 to 400, and 30 of 50 is three fifths of the way.
        Assert.Equal(320, slider.Handle!.Position.X, 3);
        Touch(201, 100, down: true);
        Touch(251, 100);
        Touch(252, 100);
        Touch(900, 100);
        Touch(900, 100, up: true);
        // 201 gives .25, rounded to 0, and 251 gives 12.75, rounded to 13. 252 gives 13 again and
        // is not reported, and 900 stops at the end.
        Assert.Equal([0, 13, 50], heard);
    }

    [Fact]
    public void Clocks_and_bars_show_their_share()
    {
        var image = Box("bar", page, 100, 100, 40, 40).Get<Image>()!;
        // Adds up the mesh's triangles, each half the cross product of two sides, as a share of
        // the box's 40 × 40. Abs makes the order of the corners irrelevant. Overlapping triangles
        // would count twice and show up as too large a share.
        float Area()
        {
            var mesh = image.Current(image.Rect.Size);
            float sum = 0;
            for (int i = 0; i < mesh.Triangles.Count; i += 3)
            {
                Vector2 a = mesh.Corners[mesh.Triangles[i]].At;
                Vector2 b = mesh.Corners[mesh.Triangles[i + 1]].At - a;
                Vector2 c = mesh.Corners[mesh.Triangles[i + 2]].At - a;
                sum += MathF.Abs(b.X * c.Y - b.Y * c.X) / 2;
            }
            return sum / 1600;
        }
        foreach (var fill in Enum.GetValues<Filled>())
        foreach (float amount in new[] { 0, .125f, .5f, .625f, 1 })
        {
            image.FilledFrom = fill;
            image.Amount = amount;
            Assert.Equal(amount, Area(), 3);
        }
        // Corners are measured from the middle with y pointing up, so a quarter turn from twelve
        // o'clock has no negative ones. The .01 allows for rounding.
        image.FilledFrom = Filled.Clockwise;
        image.Amount = .25f;
        // The first quarter of a clock.
        Assert.All(image.Current(image.Rect.Size).Corners, c => Assert.True(c.At.X > -.01f && c.At.Y > -.01f));
    }

    [Fact]
    public void A_text_field_takes_what_is_typed_where_the_caret_stands()
    {
        var box = Box("box", page, 360, 640, 300, 60);
        var line = new Node("line", box).Add<Label>();
        line.Rect.Fill();
        line.Align = Alignment.Start;
        var field = box.Add<TextField>(f =>
        {
            f.Line = line;
            f.Most = 8;
            f.Text = "Mo\nss";
        });
        string? sent = null;
        field.Submitted += t => sent = t;
        // This hides the enum Keys inside the test, which is why the keys are written with their
        // namespace below.
        void Keys(params Keys[] keys)
        {
            foreach (var key in keys)
                Controls.TapKey(key);
            Settle();
        }
        // Input waits in a queue and is handed out frame by frame, so several steps are run before
        // looking at the result.
        void Settle()
        {
            for (int i = 0; i < 20; i++)
                Loop.Step();
        }

        // Nothing has the focus yet, so this text must not turn up anywhere.
        Controls.Type("unheard");
        Settle();
        // The tap lands inside the box but to the right of the text, which puts the caret at its
        // end.
        Controls.Tap(new(500, 640));
        Settle();
        Controls.Type("👩‍🚀ё");
        Settle();
        // The line break given with the text is gone, as the field has a single line.
        Assert.Equal("Moss👩‍🚀ё", line.Text);
        // Left steps before ё, Backspace removes the astronaut as one sign although it is made of
        // several characters, and Delete takes the M at the start.
        Keys(Engine.Input.Keys.Left, Engine.Input.Keys.Backspace, Engine.Input.Keys.Home, Engine.Input.Keys.Delete);
        Assert.Equal("ossё", field.Text);
        // Shift is held over both steps, so they select "os" and the next text replaces it. "sё"
        // remains, which leaves room for six of the typed signs.
        Controls.PressKey(Engine.Input.Keys.LeftShift);
        Keys(Engine.Input.Keys.Right, Engine.Input.Keys.Right);
        Controls.ReleaseKey(Engine.Input.Keys.LeftShift);
        Controls.Type("苔石の上の長い名前");
        Settle();
        Assert.Equal("苔石の上の長sё", field.Text); // eight signs and no more
        // Control with A and X cuts the whole text, and V must bring it back unchanged.
        Controls.PressKey(Engine.Input.Keys.LeftControl);
        Keys(Engine.Input.Keys.A, Engine.Input.Keys.X);
        Assert.Equal("", field.Text);
        Keys(Engine.Input.Keys.V);
        Controls.ReleaseKey(Engine.Input.Keys.LeftControl);
        Assert.Equal("苔石の上の長sё", field.Text);
        Keys(Engine.Input.Keys.Enter);
        Assert.Equal(field.Text, sent);
        // A tap outside the box takes the focus away, so what is typed afterwards is ignored.
        Controls.Tap(new(100, 100));
        Settle();
        Controls.Type("unheard");
        Settle();
        Assert.Equal("苔石の上の長sё", field.Text);
        Assert.False(field.Focused);
    }

    [Fact]
    public void Labels_know_their_size_at_once_and_columns_make_room_for_them()
    {
        var card = new Node("card", page);
        card.MakeRect().Size = new(200, 10);
        card.Add<Column>(c =>
        {
            c.Resize = true;
            c.Stretch = true;
            c.Padding = new(10);
        });
        card.Add<Fit>(f => f.Width = false);
        var label = new Node("text", card).Add<Label>(l =>
        {
            l.Size = 20;
            l.Text = "Moss";
        });
        // Read before any step has run: a label has to measure itself as soon as it is asked.
        float one = label.PreferredHeight;
        float narrow = label.PreferredWidth;
        Loop.Step();
        // The text's height is rounded up to a whole number, then the padding of 10 above and
        // below is added.
        Assert.Equal(MathF.Ceiling(one) + 20, card.Rect!.Height);
        label.Text = "Moss grows on every stone of the old ruins";
        // The preferred width is that of the unbroken line, so it may exceed the 180 the card has
        // to offer.
        Assert.True(label.PreferredWidth > narrow * 4);
        Loop.Step();
        Assert.True(card.Rect.Height > one * 2.5f);
        // The label's height now depends on the width it was given, so it is read again after the
        // step that broke the text into lines.
        Assert.Equal(MathF.Ceiling(label.PreferredHeight) + 20, card.Rect.Height);
    }

    /// <summary>
    /// 720 covers the screen exactly, 700 leaves 10 free on both sides, and an opacity of .9 lets
    /// the world show through.
    /// </summary>
    [Theory]
    [InlineData(720, 1f, true)]
    [InlineData(700, 1f, false)]
    [InlineData(720, .9f, false)]
    public void Only_a_solid_image_over_the_whole_screen_hides_the_world(float width, float opacity, bool hides)
    {
        Box("wall", page, 360, 640, width, 1280).Add<Group>().Opacity = opacity;
        Assert.Equal(hides, PagePainter.Arrange(new Surface()));
    }

    /// <summary>
    /// The margin may be 0 or null, and the two must be kept apart.
    /// </summary>
    [Theory]
    [InlineData("scene/sky-keep", 0f)]
    [InlineData("UI/window", 24f)]
    [InlineData("run/night", null)]
    public void A_picture_knows_where_it_is_opaque(string path, float? margin) =>
        Assert.Equal(margin, Kit.Find(path)!.ClearMargin);

    /// <summary>
    /// Assert.Empty prints what it finds, so a failure shows the troubles themselves.
    /// </summary>
    [Fact]
    public void Every_picture_can_be_painted() => Assert.Empty(Kit.Troubles());
}
