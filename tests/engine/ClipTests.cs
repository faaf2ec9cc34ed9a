/*
 * Checks animation clips and states: ClipSet.Parse reads them from text, a ClipPlayer lays a clip
 * over the rest pose of the nodes below it, and a StatePlayer chooses clips by calls, flags and
 * numbers. Most tests build the small figure from Body, play clips from Text, let time pass with
 * Frames and compare the pose with numbers worked out by hand. The last ones measure speed and go
 * through the clip files of the content. World and Clock.Scale are shared by all tests, so Dispose
 * resets both.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;

namespace Tests;

public class ClipTests : IDisposable
{
    public void Dispose()
    {
        Clock.Scale = 1;
        World.Clear();
    }

    /// <summary>
    /// Runs whole steps of the game loop. The numbers in these tests count 60 steps to a second, so
    /// 15 frames are .25 seconds.
    /// </summary>
    static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            Loop.Step();
    }

    /// <summary>
    /// Gives a clip something to write to besides a node's place: alpha reaches Colour,
    /// Painted.Fill and Painted.Word are found by name, and events call Show. The starting values
    /// differ from all that the clip writes at its start and end, so a return to rest can be
    /// recognised.
    /// </summary>
    public class Painted : Component
    {
        public Colour Colour { get; set; } = new(1, 1, 1, .5f);
        public float Fill = 1;
        public string Word = "rest";
        public readonly List<int> Calls = [];

        public void Show(int with) => Calls.Add(with);
    }

    /// <summary>
    /// The height of 1 and the left arm's scale of .5 are there to show whether a clip works from
    /// the rest pose or overwrites it. There is no Tail, though Hop moves one: a clip must pass
    /// over what a body lacks.
    /// </summary>
    static Node Body(out Node arm)
    {
        var root = new Node("figure");
        var body = new Node("Body", root) { LocalPosition = new(0, 1, 0) };
        arm = new Node("ArmL", body) { LocalPosition = new(-.3f, 0, 0), LocalScale = new(.5f) };
        _ = new Node("ArmR", body) { LocalPosition = new(.3f, 0, 0) };
        return root;
    }

    /// <summary>
    /// Keys are written as time=value. Arm* stands for both arms. Walk moves only Body and Still
    /// only ArmL, so a change between them shows what happens to parts the new clip doesn't touch.
    /// FarHop takes its movements from Hop but has its own length.
    /// </summary>
    const string Text = """
        clip Hop length=0.5 ease=linear
          Body
            lift 0=0 .25=1 .5=0
            stretch 0=1 .5=.25
          Arm* lag=.1
            turn 0=0,0,0 .5=0,0,100
          Tail
            turn 0=5
        clip Walk length=0.4 loop ease=linear
          Body
            lift 0=0 .2=1
        clip Still length=0.1
          ArmL
            size 0=2
        clip FarHop use=Hop length=1 strength=2
        """;

    static ClipPlayer Player(Node root) => root.Add<ClipPlayer>(p => p.Add(ClipSet.Parse(Text)));

    [Fact]
    public void A_clip_moves_what_the_body_has_from_its_rest_pose()
    {
        var root = Body(out var arm);
        var player = Player(root);
        Assert.True(player.PlayAnew("Hop"));
        Assert.Equal(0, player.Time); // the frame that began it shows its start
        Frames(15);
        var body = arm.Parent!;
        // The rest height of 1 and a lift of 1 at .25 seconds.
        Assert.Equal(2, body.LocalPosition.Y, 1e-3f);
        // A stretch keeps the volume: halfway Y is .625, so X and Z grow to about 1.26 and the
        // product stays 1.
        Assert.Equal(1, body.LocalScale.X * body.LocalScale.Y * body.LocalScale.Z, .1f);
        // Half of the 100 degrees at half the time. The left arm runs .1 seconds behind and turns
        // the other way: .15 of .5 seconds makes 30 degrees, read as 360 - 30.
        Assert.Equal(50, body.Find("ArmR")!.LocalAngles.Z, .1f);
        Assert.Equal(360 - 30, arm.LocalAngles.Z, .1f);
        Frames(15);
        Assert.False(player.Playing);
        // At a stretch of .25 the sides are 1 / sqrt(.25) = 2.
        Assert.Equal(new Vector3(2, .25f, 2), body.LocalScale); // the last pose stays
        // Switching the player off gives back the rest pose, which merely reaching the end of a
        // clip does not.
        player.On = false;
        Assert.Equal(
            (new Vector3(0, 1, 0), Vector3.One, Quaternion.Identity),
            (body.LocalPosition, body.LocalScale, arm.LocalRotation)
        );
        Assert.Equal(1, player["FarHop"]!.Length);
    }

    [Fact]
    public void What_the_game_writes_meanwhile_is_the_new_rest_pose()
    {
        var root = Body(out var arm);
        var player = Player(root);
        player.Play("Walk");
        Frames(6);
        var body = arm.Parent!;
        Assert.Equal(1.5f, body.LocalPosition.Y, 1e-2f);
        // Writes X anew but puts Y back just as the clip had posed it. Only X may enter the rest
        // pose; if the 1.5 were taken over too, the height would be wrong in the checks below.
        body.LocalPosition = body.LocalPosition with { X = 3 };
        Frames(6);
        Assert.Equal((3, 2f), (body.LocalPosition.X, MathF.Round(body.LocalPosition.Y, 2)));
        player.Play("Still");
        Frames(2);
        Assert.Equal(new Vector3(3, 1, 0), body.LocalPosition); // what the new clip leaves alone goes back
        // A size multiplies the rest scale: 2 * .5 = 1.
        Assert.Equal(new Vector3(1), arm.LocalScale);
    }

    [Fact]
    public void Clips_play_backward_from_their_end_go_on_and_start_anew()
    {
        var player = Player(Body(out _));
        var hop = player["Hop"]!;
        hop.Speed = -2;
        player.Play("Hop");
        // With a negative speed the start is the clip's end.
        Assert.Equal(.5f, player.Time);
        // Six frames are .1 seconds, at double speed .2, which leads from .5 back to .3.
        Frames(6);
        Assert.Equal(.3f, hop.Time, 1e-3f);
        player.Play("Hop"); // already on its way
        Assert.Equal(.3f, hop.Time, 1e-3f);
        player.PlayAnew("Hop");
        Assert.Equal(.5f, hop.Time);
        // Half a second at double speed is more than the clip is long, so the time must stop at 0
        // and not go below it.
        Frames(30);
        Assert.Equal((0f, false), (hop.Time, player.Playing));
        // An unknown name is answered with false, and its length with 0, instead of an exception.
        Assert.False(player.Play("Fly"));
        Assert.Equal((0f, false, true), (player.LengthOf("Fly"), player.Has("Fly"), player.Has("Hop")));
        hop.Speed = 1;
        player.PlayAnew("Hop");
        Assert.Equal((0f, "Hop"), (player.Time, player.Current));
    }

    [Fact]
    public void A_fade_starts_from_the_pose_that_stands()
    {
        var player = Player(Body(out var arm));
        player.PlayAnew("Hop");
        Frames(15);
        player.CrossFade("Walk", .2f);
        // The fade has only begun, so the figure still stands at Hop's height of 2 and doesn't
        // jump.
        Assert.Equal(2, arm.Parent!.LocalPosition.Y, 1e-3f);
        Frames(6);
        // Half of the .2 seconds are over. The old pose has a lift of 1 and Walk at .1 seconds one
        // of .5; their mean is .75.
        Assert.Equal(1 + (1 + .5f) / 2, arm.Parent!.LocalPosition.Y, 2e-2f);
        Frames(30);
        // Walk has no stretch, so after the fade nothing of Hop's may be left.
        Assert.Equal(Vector3.One, arm.Parent!.LocalScale);
    }

    [Fact]
    public void Colours_numbers_words_activity_and_calls_can_be_authored_too()
    {
        // In the clip, the dot stands for the node that has the player, and mark for its child.
        var root = new Node("card");
        var painted = root.Add<Painted>();
        var mark = new Node("mark", root);
        var player = root.Add<ClipPlayer>(p =>
            p.Add(
                ClipSet.Parse(
                    """
                    clip Show length=0.1 ease=linear
                      .
                        alpha 0=0 .1=1
                        Painted.Fill 0=0 .1=10
                        Painted.Word 0=first .05=second
                      mark
                        active 0=no .05=yes
                      event at=0 call=Show with=1
                      event at=.05 call=Show with=2
                    """
                )
            )
        );
        player.Play("Show");
        // Play sets the pose for time 0 at once, before any frame has passed.
        Assert.Equal((0f, 0f, "first", false), (painted.Colour.A, painted.Fill, painted.Word, mark.Active));
        Frames(10);
        Assert.Equal((1f, 10f, "second", true), (painted.Colour.A, painted.Fill, painted.Word, mark.Active));
        // Each event fires once and in order, even though the ten frames run beyond the clip's
        // end.
        Assert.Equal([1, 2], painted.Calls);
        // Deactivating the node returns the painted values to rest just as switching the player
        // off does.
        root.Active = false;
        Assert.Equal((.5f, 1f, "rest"), (painted.Colour.A, painted.Fill, painted.Word));
    }

    [Fact]
    public void States_follow_calls_flags_numbers_and_each_other()
    {
        var root = Body(out var arm);
        var set = ClipSet.Parse(
            Text
                + """

                state Normal clip=Walk
                state Jump clip=Hop speed=2 then=Normal
                state On clip=Still when=IsOn
                state Off clip=Walk when=!IsOn
                state Dive clip=Still when=Facing above=.5
                """
        );
        var player = root.Add<StatePlayer>(p => p.Clips = set);
        Assert.Equal(("Normal", "Walk"), (player.State, player.Clip!.Name)); // known in the frame it was made
        // The second argument is the share of the clip to begin at: half of Hop is .25 seconds,
        // where the lift is 1 and the height 2.
        player.Play("Jump", .5f);
        Assert.Equal((2f, .5f), (arm.Parent!.LocalPosition.Y, player.Share));
        // Ten frames at double speed cover .33 seconds, more than the .25 left of Hop, so then=
        // leads back to Normal.
        Frames(10);
        Assert.Equal("Normal", player.State);
        player.SetFlag("IsOn", true);
        // No frame lies between the flag and this check: a condition takes effect as soon as its
        // value is set.
        Assert.Equal("On", player.State);
        player.SetFlag("IsOn", false);
        Assert.Equal("Off", player.State);
        player.SetNumber("Facing", .4f);
        // .4 is not above .5, so the state stays as it was.
        Assert.Equal("Off", player.State);
        player.SetNumber("Facing", .6f);
        Assert.Equal("Dive", player.State);
        // Clips are replaced by name: asked for Hop, the player now answers with Still, for the
        // length as well as in the state Jump. Null takes the replacement away again.
        player.Replace("Hop", set["Still"]);
        Assert.Equal(.1f, player.LengthOf("Hop"));
        player.Play("Jump");
        Assert.Equal("Still", player.Clip!.Name);
        player.Replace("Hop", null);
        Assert.Equal(.5f, player.LengthOf("Hop"));
        root.Active = false;
        root.Active = true;
        // When the player was made, no flag had been set and it began with Normal. Now IsOn is
        // known to be false, so the condition !IsOn holds from the start.
        Assert.Equal("Off", player.State); // its flag is known by now
    }

    [Theory]
    [InlineData("clip A", "A clip needs length=... in seconds.")]
    [InlineData(
        "clip A length=1\n  Body\n    fly 0=1",
        "\"fly\" is nothing that moves; write move, lift, turn, size, stretch, grow, alpha, colour, active or Component.Member."
    )]
    [InlineData("clip A length=1\n  Body\n    turn 2=1", "2= lies after the clip's end at 1.")]
    [InlineData("clip A length=1\n  Body\n    turn 0=1:softly", "There is no ease \"softly\".")]
    [InlineData(
        "clip A length=1\n  Body\n    turn 0=red",
        "\"red\" is no value for turn: write one number, or up to four with commas."
    )]
    [InlineData("clip A length=1 lop", "\"clip\" knows no word \"lop\".")]
    [InlineData("state A clip=B", "There is no clip \"B\" above this state.")]
    public void A_mistake_is_named_with_its_line(string text, string message) =>
        Assert.Equal(message, Assert.Throws<Flaw>(() => ClipSet.Parse(text)).Text);

    [Fact]
    public void A_room_full_of_bodies_is_posed_quickly_and_without_garbage()
    {
        string[] bones =
        [
            "Body",
            "Head",
            "ArmL",
            "ArmR",
            "LegL",
            "LegR",
            "Tail",
            "Jaw",
            "WingL",
            "WingR",
            "HandL",
            "HandR",
        ];
        var lines = string.Join(
            "\n",
            bones.Select(b => $"  {b}\n    turn 0=0,0,0 .2=10,5,20 .4=0,0,0\n    stretch 0=1 .2=1.2")
        );
        var set = ClipSet.Parse("clip Run length=.4 loop\n" + lines);
        // Sixty bodies of twelve bones, each bone with a turn and a stretch.
        for (int i = 0; i < 60; i++)
        {
            var root = new Node("b");
            foreach (var b in bones)
                _ = new Node(b, root);
            root.Add<ClipPlayer>(p =>
            {
                p.Add(set);
                p.First = "Run";
            });
        }
        Frames(300); // lets the hot paths be compiled
        // Has its full capacity from the start, because a list that grows during the measurement
        // would count as garbage.
        var times = new List<double>(200);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++)
        {
            // Moves the clock and runs the players directly instead of through Loop.Step, so that
            // the rest of the game isn't measured with them.
            Clock.Advance(Clock.FrameLength);
            long start = System.Diagnostics.Stopwatch.GetTimestamp();
            Players.Run();
            times.Add(System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        times.Sort();
        // After sorting this is the median, so a few frames slowed down by other programs don't
        // fail the test.
        Assert.True(times[100] < 3, $"{times[100]} ms");
    }

    [Fact]
    public void All_clip_files_can_be_read_and_every_body_knows_the_usual_words()
    {
        string[] words =
        [
            "Idle",
            "Run",
            "Hitted",
            "AttackPrev",
            "AttackEnd",
            "AttackPrevReady",
            "Dead",
            "Dizzy",
            "Skill",
            "SkillEnd",
            "Call",
            "Continuous",
            "CastSpell",
            "Jump",
            "Jump3011",
            "MoveMiss",
            "MoveShow",
            "Spawn",
            "SpinAttack",
            "Recharging",
            "ClawAttack",
            "Begin",
            "FireAttackPrev1",
            "FireAttackEnd1",
        ];
        // Loading alone proves that a file can be read. Only the sets under bodies/ must know all
        // the words, and the message lists those that are missing.
        foreach (var path in Resources.Paths<ClipSet>())
        {
            var set = (ClipSet)Resources.Need(typeof(ClipSet), path);
            if (path.StartsWith("bodies/", StringComparison.OrdinalIgnoreCase))
                Assert.Empty(words.Where(w => set[w] == null).Select(w => $"{path}: {w}"));
        }
        Assert.Equal(.15f, Resources.Load<ClipSet>("UIPanel/ACommon/FrontEventCtrl")!["FrontEvent_Hide"]!.Length);
        Assert.NotNull(Resources.Load<Clip>("Game/UI/Button/ButtonCtrl_ScaleDown15_Down"));
    }

    [Fact]
    public void A_clay_body_finds_the_clips_made_for_its_build()
    {
        var body = new Node("slime").Add<Body>(b => b.Model = "creatures/slime");
        // No set is added here, so Run has to come from the clips that belong to the body's model.
        body.Root!.Add<ClipPlayer>(p => p.First = "Run");
        Frames(5);
        Assert.True(body.Root!.LocalScale.Y < .9f); // gathers itself before the hop
        Assert.Equal("bodies/blob", BodyClips.PathOf("creatures/slime"));
        Assert.Equal("heroes/1001", BodyClips.PathOf("heroes/1001")); // a file of its own
    }
}
