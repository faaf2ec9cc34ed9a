using System.Diagnostics;
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;

namespace Tests;

public class TemplateTests : IDisposable
{
    /// <summary>
    /// Field initialisers run ahead of the constructor's body, so this holds the folder that was
    /// set before the test took over.
    /// </summary>
    readonly string before = Content.Folder;
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public TemplateTests()
    {
        Content.Folder = folder;
        Resources.Refresh();
    }

    public void Dispose()
    {
        // The order counts: Refresh has to come after the old folder is back, or Resources would
        // look through the one that is deleted next.
        World.Clear();
        Content.Folder = before;
        Resources.Refresh();
        Directory.Delete(folder, true);
    }

    void Write(string path, string text)
    {
        // The path may hold folders: Common/Shelf becomes templates/Common/Shelf.txt, which is why
        // the directory is made from the file's path and not from the root.
        var file = Path.Combine(folder, "templates", path + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        Resources.Refresh();
    }

    public enum Metal
    {
        Iron,
        Gold,
    }

    public class Plate : Component, ISized
    {
        [Stored]
        public Colour Colour { get; set; }

        /// <summary>
        /// While edge is null this follows Colour, even when Colour changes later. A copy must keep
        /// that null instead of storing the colour it read from here.
        /// </summary>
        [Stored]
        public Colour Edge
        {
            get => edge ?? Colour;
            set => edge = value;
        }
        Colour? edge;
        public string text = "";
        public Metal metal;

        /// <summary>
        /// A plate without size= gets its rectangle from this, as the shelf's Title does with 64 by
        /// 32.
        /// </summary>
        public Sizes Sizes(bool across) => new(0, across ? 64 : 32);
    }

    /// <summary>
    /// Title is filled from the child of that name, and Cell from the numbered children Cell0,
    /// Cell1 and so on. A child lacking for Title is reported; Missing may be null and Next is
    /// marked Optional, so those two are not.
    /// </summary>
    public class Shelf : Component
    {
        public int count = 3;
        public float size;
        public List<string> names = ["old"];
        public Vector2[] points = [];
        public Plate Title = null!;
        public Node? Missing;
        public Node[] Cell = [];
        public Rect? Border;

        [Optional]
        public Shelf Next = null!;
        public Action? Listener;
        public List<int> runtime = [];
        public string Seen = "";

        /// <summary>
        /// Keeps what could be seen at the moment of waking. Had the hook run before the tree was
        /// complete, the text or the number of cells would be lacking here.
        /// </summary>
        protected internal override void Created() => Seen = $"{Title?.text} {Cell.Length} {Node.ActiveInTree}";
    }

    /// <summary>
    /// The backslashes reach the parser as they stand, since a raw string doesn't read them.
    /// Shelf.size names the component because a bare size= belongs to the node. repeat=3 counts i
    /// from 0, so the cells lie at -140, 0 and 140.
    /// </summary>
    const string shelf = """
        Shelf at=fill +Shelf count=5 Shelf.size=2.5 next=@here
          +Plate off colour=#ff0000 metal=gold
          Head at=top size=fill-40x80 place=0,-10
            Title at=left +Plate text="Hello, \"you\""
          Cell{i} repeat=3 size=100x50 place={i*140-140},0
        """;

    [Fact]
    public void A_text_becomes_a_tree_that_wakes_once_complete()
    {
        var canvas = new Node();
        canvas.MakeRect().Size = new(720, 1280);
        // Here next=@ ends the first line and a second Shelf follows on a line of its own, which
        // makes it Components[1]. A bare @ means the node itself, so made.Next is made.
        var node = Template
            .Parse(
                shelf.Replace(
                    "next=@here",
                    """
                    next=@
                      +Shelf off
                        names a "b, c"
                        points 1,2 3,4
                        title @Head/Title
                    """.ReplaceLineEndings("\n")
                )
            )
            .Make(canvas);
        var made = node.Get<Shelf>()!;
        Assert.Equal("Hello, \"you\" 3 True", made.Seen);
        Assert.Equal((5, 2.5f, made), (made.count, made.size, made.Next));
        Assert.Same(node.Find("Head/Title")!.Get<Plate>(), made.Title);
        Assert.Equal(
            (new Colour(1, 0, 0), Metal.Gold, false),
            (node.Get<Plate>()!.Colour, node.Get<Plate>()!.metal, node.Get<Plate>()!.Running)
        );
        // The canvas is 720 wide and fill-40 leaves 680. Its upper edge is at 1280 / 2 = 640, and
        // place=0,-10 brings Head down to 630.
        Assert.Equal(new Vector2(680, 80), node.Find("Head")!.Rect!.Size);
        Assert.Equal(new Vector3(0, 630, 0), node.Find("Head")!.Position);
        Assert.Equal(new Vector2(64, 32), made.Title.Node.Rect!.Size);
        Assert.Equal([-140, 0, 140], made.Cell.Select(c => c.LocalPosition.X));
        var second = (Shelf)node.Components[1];
        Assert.Equal(["a", "b, c"], second.names);
        Assert.Equal([new(1, 2), new(3, 4)], second.points);
    }

    /// <summary>
    /// The numbers are edges counted from the parent's lower left corner. A margin reads left,
    /// bottom, right, top: 10,20,30,40 in 720 by 1280 leaves 10 and 20 below, 720 - 30 = 690 and
    /// 1280 - 40 = 1240 above.
    /// </summary>
    [Theory]
    [InlineData("at=fill margin=10,20,30,40", 10, 20, 690, 1240)]
    [InlineData("at=topright size=100x50 place=-5,-6", 615, 1224, 715, 1274)]
    [InlineData("at=bottom size=50%x30", 180, 0, 540, 30)]
    [InlineData("at=left size=20xfill margin=0,7", 0, 7, 20, 1273)]
    [InlineData("anchor=0,0,0.5,1 margin=1", 1, 1, 359, 1279)]
    [InlineData("size=10x10 pivot=0,0", 360, 640, 370, 650)]
    [InlineData("", 0, 0, 720, 1280)]
    public void Words_place_a_rectangle(string words, float left, float bottom, float right, float top)
    {
        var node = Template.Parse($"Top size=720x1280\n  Child {words}").Make();
        var (low, high) = node.Children[0].Rect!.BoundsIn(node);
        // Top has its origin in the middle, so half its size, 360 and 640, is taken off the
        // expected edges.
        Assert.Equal((new Vector2(left - 360, bottom - 640), new Vector2(right - 360, top - 640)), (low, high));
    }

    [Fact]
    public void A_template_is_used_and_changed_in_another()
    {
        Write("Common/Shelf", shelf.Replace("next=@here", ""));
        // A line with a dot in front changes a child the used template already has; one without
        // adds a new child. Cell2 is gone, so Cell shrinks to two and its last entry is Cell1,
        // which is off. The shelf's Plate was off and is switched on here.
        Write(
            "Page",
            """
            Page at=fill
              Mine use=common/shelf size=300x200 count=9
                .Head/Title text=Changed colour=#00ff00
                .Cell2 gone
                .Cell1 off
                  Extra +Plate
                +Plate on
              Other use=Common/Shelf
            """
        );
        var page = Template.Make("page")!;
        var mine = page.Find("Mine")!.Get<Shelf>()!;
        Assert.Equal(("Changed", 9, new Vector2(300, 200)), (mine.Title.text, mine.count, mine.Node.Rect!.Size));
        Assert.Equal((2, false, true), (mine.Cell.Length, mine.Cell[1].Active, mine.Get<Plate>()!.On));
        Assert.NotNull(page.Find("Mine/Cell1/Extra"));
        // The same template used again must show nothing of what Mine changed.
        var other = page.Find("Other")!.Get<Shelf>()!;
        Assert.Equal(("Hello, \"you\"", 3, 5), (other.Title.text, other.Cell.Length, other.count));
    }

    public class Hands : Component
    {
        public Node LeftWeapon = null!;
        public Node HPMask = null!;
    }

    [Fact]
    public void Things_hang_on_the_bones_of_a_body()
    {
        Directory.CreateDirectory(Path.Combine(folder, "models"));
        Engine.Clay.Model.Forget();
        var template = Template.Parse(
            """
            Actor place=0,0,5 +Body model=none +Hands
              .LeftWeapon
                Sword +Plate
              Shadow
            """
        );
        // The models folder is empty, so model=none finds nothing. That is the single complaint,
        // so neither field of Hands is reported as lacking, and the body still has bones to hang
        // things on.
        Assert.Contains("no clay model", Assert.Single(template.Missing).Text);
        var actor = template.Make();
        var body = actor.Get<Body>()!;
        Assert.Same(body.Bone("LeftWeapon"), actor.Get<Hands>()!.LeftWeapon);
        Assert.Same(actor.Get<Hands>()!.LeftWeapon, actor.FindBelow("Sword")!.Parent);
        // The bone's own place is counted from the actor, which stands at 0,0,5.
        Assert.Equal(
            body.Clay.Bones[body.Clay.BoneNumber("LeftWeapon")].At + new Vector3(0, 0, 5),
            body.Bone("LeftWeapon")!.Position
        );
        Engine.Clay.Model.Forget();
    }

    [Fact]
    public void One_file_serves_a_whole_number_of_things()
    {
        // A file named for the number itself goes before the pattern: Jar7 is Special, while jar12
        // comes from Jar{n}. There is no Plate12, so it gets the Plate after the bar.
        Write("Jar{n}", "Jar{n} +Plate{n}|Plate text=No{n}");
        Write("Jar7", "Special");
        Write("Cup{n}", "Cup numbers=3..4,9 +Plate text={n}");
        // Cup{n} lists its numbers and appears as 3, 4 and 9. Jar{n} lists none, so of the jars
        // just the file Jar7 is shown.
        Assert.Equal(["Cup3", "Cup4", "Cup9", "Jar7"], Resources.Paths<Template>()); // what a check goes through
        Assert.Equal("9", Template.Make("Cup9")!.Get<Plate>()!.text);
        Assert.Null(Template.Make("Cup5"));
        Assert.Equal("No12", Template.Make("jar12")!.Get<Plate>()!.text);
        Assert.Equal("Special", Template.Make("Jar7")!.Name);
        Assert.Null(Template.Make("Jar"));
        Assert.Null(Template.Make("Jug1"));
    }

    /// <summary>
    /// Each row holds a text, the line its flaw is told for, counted from 1, and a piece of the
    /// message. Parse itself must throw, before anything is made.
    /// </summary>
    [Theory]
    [InlineData("A\n  +Plat text=x", 2, "Did you mean Plate?")]
    [InlineData("A +Plate\n  B txt=x", 2, "A node knows no txt=")]
    [InlineData("A +Plate colour=red", 1, "colour")]
    [InlineData("A +Plate metal=tin", 1, "Iron, Gold")]
    [InlineData("A +Shelf count=many", 1, "whole number")]
    [InlineData("A +Shelf\n  .b off", 2, "no child \"b\"")]
    [InlineData("A +Shelf title=@Nobody", 1, "no such node")]
    [InlineData("A\n  B use=No/Such", 2, "no such template")]
    [InlineData("A\nB", 2, "one node at the top")]
    [InlineData("A size=10x10x10", 1, "width x height")]
    [InlineData("A layer=Nowhere", 1, "no layer")]
    public void Mistakes_are_told_with_their_line(string text, int line, string said)
    {
        var flaw = Assert.Throws<Flaw>(() => Template.Parse(text));
        Assert.Equal(line, flaw.Line);
        Assert.Contains(said, flaw.Text);
    }

    [Fact]
    public void A_missing_child_is_a_flaw_of_the_check_and_no_end_of_play()
    {
        Write("Self", "Self use=Self");
        Assert.NotNull(Template.Make("Self")!.Get<Engine.Drawing.Body>()); // a grey ball
        // A wrong word throws, but a lacking child is just noted in Missing, and Make goes on with
        // Title left null.
        var template = Template.Parse("A +Shelf");
        Assert.Contains("needs a child \"Title\"", Assert.Single(template.Missing).Text);
        Assert.Null(template.Make().Get<Shelf>()!.Title);
    }

    [Fact]
    public void A_copy_has_its_own_lists_and_points_into_itself()
    {
        var source = Template.Parse(shelf.Replace("next=@here", "next=@")).Make();
        var made = source.Get<Shelf>()!;
        made.names.Add("live");
        made.Listener = () => { };
        var outside = new Node("outside");
        made.Missing = outside;
        source.Find("Head")!.Active = false;
        var copy = source.Copy(outside).Get<Shelf>()!;
        Assert.Equal("Hello, \"you\" 3 True", copy.Seen);
        // References to nodes and components within the source are turned to their counterparts in
        // the copy. The node outside is kept as it is, and the listener is dropped.
        Assert.Same(copy, copy.Next);
        Assert.Same(copy.Node.Find("Head/Title"), copy.Title.Node);
        Assert.Equal(["old", "live"], copy.names);
        Assert.Equal((outside, null), (copy.Missing, copy.Listener));
        Assert.NotSame(made.names, copy.names);
        var plate = copy.Title;
        plate.Colour = Colour.Black;
        Assert.Equal(Colour.Black, plate.Edge); // nobody had given it one of its own
        Assert.False(copy.Node.Find("Head")!.Active);
        Assert.Equal(source.Rect!.Size, copy.Node.Rect!.Size);
    }

    [Fact]
    public void Two_hundred_nodes_are_made_within_a_frame()
    {
        var template = Template.Parse(
            "Top at=fill\n  Row{i} repeat=199 size=100x50 place=0,{i*50} +Plate text=x{i} colour=#ffffff metal=gold\n    +Shelf off count={i} names=a,b title=@"
        );
        // The best of twenty runs counts, so that first-time compiling or a pause in one of them
        // doesn't fail the test. Destroying is done after the time is taken.
        double best = double.MaxValue;
        for (int i = 0; i < 20; i++)
        {
            var watch = Stopwatch.StartNew();
            var made = template.Make();
            best = Math.Min(best, watch.Elapsed.TotalMilliseconds);
            made.DestroyNow();
        }
        Assert.True(best < 5, $"{best} ms");
    }
}
