/*
 * Pins down when nodes and components get their hooks, what destroying does to them, and how
 * headings, pages and rectangles are worked out. A Probe writes its hook calls as node.hook into
 * one static list; a test changes nodes, runs Loop.Step, and compares the text that Said takes out
 * of that list, so a comparison covers just what happened since the one before. World and list are
 * shared: the constructor empties the list before a test, and Dispose empties the world after it.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Physics;
using Engine.Steps;

namespace Tests;

public class ObjectTests : IDisposable
{
    public ObjectTests() => Probe.Calls.Clear();

    public void Dispose() => World.Clear();

    public class Probe : Component
    {
        public static readonly List<string> Calls = [];
        public Action<string>? During;

        void Note(string what)
        {
            // Written before During runs, so a hook that the handler sets off stands after its
            // cause, as in a.frame b.created.
            Calls.Add($"{Node.Name}.{what}");
            During?.Invoke(what);
        }

        protected internal override void Created() => Note("created");

        protected internal override void Enabled() => Note("enabled");

        protected internal override void FirstFrame() => Note("first");

        protected internal override void Frame() => Note("frame");

        protected internal override void LateFrame() => Note("late");

        protected internal override void Disabled() => Note("disabled");

        protected internal override void Destroyed() => Note("destroyed");
    }

    static string Said() => Probe.Calls.TakeAll();

    [Fact]
    public void Hooks_come_in_their_order_and_only_while_active()
    {
        // An inactive node holds back even created; b is active itself but hangs on a, so it is
        // silent too.
        var a = new Node("a") { Active = false };
        a.Add<Probe>();
        var b = new Node("b", a);
        b.Add<Probe>();
        Assert.Equal("", Said());
        a.Active = true;
        Assert.Equal("a.created a.enabled b.created b.enabled", Said());
        Loop.Step();
        Assert.Equal("a.first b.first a.frame b.frame a.late b.late", Said());
        b.Active = false;
        Loop.Step();
        Assert.Equal("b.disabled a.frame a.late", Said());
        b.Active = true;
        Loop.Step();
        Assert.Equal("b.enabled a.frame b.frame a.late b.late", Said());
        // Destroy only marks: a lookup from the world misses a at once, yet it exists and runs one
        // more whole step, at whose end the disabled hooks come before the destroyed ones.
        a.Destroy();
        Assert.True(a.Exists());
        Assert.Null(World.Find("a"));
        Loop.Step();
        Assert.Equal("a.frame b.frame a.late b.late a.disabled b.disabled a.destroyed b.destroyed", Said());
        Assert.False(a.Exists() || b.Exists());
    }

    [Fact]
    public void What_a_hook_makes_has_its_first_frame_before_it_is_drawn_and_frames_from_the_next_on()
    {
        var a = new Node("a");
        a.Add<Probe>(p =>
            p.During = what =>
            {
                if (what == "frame" && World.Find("b") == null)
                    new Node("b").Add<Probe>();
            }
        );
        Loop.Step();
        // b is made in the middle of the frame phase: it is created and enabled on the spot and
        // gets first and late in this step, but its first frame call comes in the next.
        Assert.Equal("a.created a.enabled a.first a.frame b.created b.enabled b.first a.late b.late", Said());
        Loop.Step();
        Assert.Equal("a.frame b.frame a.late b.late", Said());
    }

    [Fact]
    public void A_component_is_created_with_its_node_even_while_it_is_off()
    {
        var probe = new Node("a").Add<Probe>(p => p.On = false);
        Loop.Step();
        Assert.Equal("a.created", Said());
        probe.On = true;
        Loop.Step();
        Assert.Equal("a.enabled a.first a.frame a.late", Said());
        new Node("b").Add<Probe>(p =>
            p.During = what =>
            {
                if (what == "created")
                {
                    p.On = false;
                    p.On = true;
                }
            }
        );
        Assert.Equal("b.created b.enabled", Said());
    }

    [Fact]
    public void What_was_destroyed_is_found_only_from_within()
    {
        var top = new Node("top");
        var a = new Node("a", top);
        var b = new Node("b", a);
        var probe = b.Add<Probe>();
        a.Destroy();
        // One assert covers four lookups, since the first that finds something makes the chain
        // non-null. The cast to object lets nodes and probes stand in one chain.
        Assert.Null(top.Find("a/b") ?? top.FindBelow("b") ?? (object?)top.GetBelow<Probe>() ?? World.Get<Probe>());
        Assert.Empty(top.GetAllBelow<Probe>());
        Assert.Same(b, a.Find("b"));
        Assert.Same(probe, a.GetBelow<Probe>());
        var other = top.Add<Probe>();
        other.Destroy();
        Assert.Null(top.Get<Probe>());
    }

    [Fact]
    public void What_leaves_a_destroyed_parent_in_time_lives_on()
    {
        var parent = new Node("parent");
        Node stays = new("stays", parent);
        Node leaves = new("leaves", parent);
        Node ends = new("ends", parent);
        leaves.Add<SphereCollider>();
        parent.Destroy();
        // This node is marked itself, while the one called leaves was doomed only through its
        // parent; so moving out before the step saves that one and not this.
        ends.Destroy();
        leaves.SetParent(null);
        ends.SetParent(null);
        Assert.Same(leaves, World.Find("leaves"));
        Assert.True(Space.Ray(new(0, 5, 0), new(0, -1, 0), 10, -1, out _));
        Loop.Step();
        Assert.True(leaves.Exists() && !stays.Exists() && !ends.Exists());
        leaves.Destroy();
        Loop.Step();
        Assert.False(leaves.Exists());
    }

    [Fact]
    public void What_the_dying_destroy_ends_with_them()
    {
        var part = new Node("lives").Add<Probe>();
        var last = new Node("last");
        new Node("dies")
            .Add<Probe>(p =>
                p.During = what =>
                {
                    if (what == "destroyed")
                    {
                        // Runs while the step is clearing away the dead, so the same Loop.Step
                        // must also finish what is destroyed here. Of part only the component
                        // goes; its node stays.
                        part.Destroy();
                        last.Destroy();
                    }
                }
            )
            .Node.Destroy();
        Loop.Step();
        Assert.True(part.Node.Exists() && !part.Exists() && !last.Exists());
        last.ToLast(); // nothing brings it back
        Assert.DoesNotContain(last, World.RootNodes);
    }

    [Fact]
    public void A_hook_that_throws_stops_nobody_else()
    {
        var faults = new List<string>();
        void Listen(string text, string stack, LogKind kind)
        {
            if (kind == LogKind.Fault)
                faults.Add(text);
        }
        Log.Written += Listen;
        new Node("a").Add<Probe>(p =>
            p.During = what =>
            {
                if (what == "frame")
                    throw new InvalidOperationException("no clay left");
            }
        );
        new Node("b").Add<Probe>();
        Loop.Step();
        Log.Written -= Listen;
        Assert.Contains("b.frame", Probe.Calls);
        Assert.Equal("InvalidOperationException in Probe on \"a\": no clay left", Assert.Single(faults));
    }

    /// <summary>
    /// Angles in degrees and the forward direction they give: from +Z, 90 about Y leads to +X, and
    /// 90 about X tips it down to -Y.
    /// </summary>
    public static TheoryData<Vector3, Vector3> Turns =>
        new()
        {
            { new(0, 0, 0), new(0, 0, 1) },
            { new(0, 90, 0), new(1, 0, 0) },
            { new(0, 270, 0), new(-1, 0, 0) },
            { new(90, 0, 0), new(0, -1, 0) },
        };

    [Theory, MemberData(nameof(Turns))]
    public void Headings_run_clockwise_from_up_the_screen(Vector3 angles, Vector3 ahead)
    {
        var n = new Node { LocalAngles = angles };
        Assert.True(Vector3.Distance(ahead, n.Forward) < 1e-5f);
        var parent = new Node { LocalAngles = new(0, 30, 0), LocalScale = new(1, 1, 1.23f) };
        var place = n.Position;
        // SetParent without a second argument keeps place and heading in the world, so the local
        // values must make up for the parent's 30 degrees and its stretch of 1.23 along Z.
        n.SetParent(parent);
        Assert.True(Vector3.Distance(ahead, n.Forward) < 1e-5f && Vector3.Distance(place, n.Position) < 1e-5f);
    }

    [Fact]
    public void What_moves_to_a_page_belongs_to_it_with_all_that_hangs_on_it()
    {
        Node page = new("page");
        Node hand = new("hand");
        Node sword = new("sword", hand);
        Assert.False(page.OnPage || sword.OnPage);
        hand.SetParent(page);
        page.MakeRect();
        Assert.True(hand.OnPage && sword.OnPage && new Node("shine", sword).OnPage);
        hand.SetParent(null);
        Assert.False(hand.OnPage || sword.OnPage);
    }

    [Fact]
    public void Rectangles_follow_their_parents()
    {
        var root = new Node { LocalPosition = new(360, 640, 0) };
        root.MakeRect().Size = new(720, 1280);
        // With its pivot in the middle, the root covers x 0 to 720 and y 0 to 1280.
        root.LocalPosition = new(360, 640, 0);
        var bar = new Node("bar", root);
        // Margins to the parent's edges: 720 - 10 - 10 = 700 wide, and from y 1000 up to 1280 - 20
        // = 1260, so 260 high with its middle at 1130.
        bar.MakeRect().Fill(10, 1000, 10, 20);
        Assert.Equal(new Vector2(700, 260), bar.Rect!.Size);
        Assert.Equal(new Vector3(360, 1130, 0), bar.Position);
        var corner = new Node("corner", bar);
        var r = corner.MakeRect();
        r.AnchorMin = r.AnchorMax = r.Pivot = Vector2.One;
        r.Size = new(50, 40);
        Assert.Equal(new Vector3(710, 1260, 0), corner.Position);
        // The root grows by 100 at both ends, its top going from 1280 to 1380; the bar's top stays
        // 20 below, at 1360, and takes the corner along.
        root.Rect!.Size = new(720, 1480);
        Assert.Equal(new Vector3(710, 1360, 0), corner.Position); // the root's own pivot stays in its middle
    }
}
