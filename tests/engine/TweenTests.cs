using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Objects;
using Engine.Steps;

namespace Tests;

public class TweenTests : IDisposable
{
    readonly List<string> said = [];

    public void Dispose()
    {
        Clock.Scale = 1;
        Tweens.Clear();
        World.Clear();
    }

    string Said() => said.TakeAll();

    Action Say(string what) => () => said.Add(what);

    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            Loop.Step();
    }

    [Fact]
    public void A_sentence_of_steps_plays_in_order_and_sums_of_waits_do_not_drift()
    {
        var node = new Node();
        Tweens
            .Sequence()
            .Call(Say("start"))
            .Then(node.MoveTo(new(6, 0, 0), .1f).Ease(Ease.Linear))
            .And(node.ScaleTo(2, .05f))
            .Call(Say("there"))
            .Wait(.025f)
            .Wait(.025f)
            .Call(Say("end"))
            .OnEnded(Say("ended"));
        Assert.Equal("", Said());
        Frames(1); // the first frame stands at 0
        Assert.Equal("start", Said());
        Frames(3);
        Assert.Equal(3, node.Position.X, 1e-3f);
        Assert.Equal(new Vector3(2), node.LocalScale);
        Frames(2);
        Assert.Equal("", Said());
        Frames(1);
        Assert.Equal("there", Said());
        Frames(2);
        Assert.Equal("", Said());
        Frames(1);
        Assert.Equal("end ended", Said());
        Assert.Equal(6, node.Position.X);
    }

    [Theory]
    [InlineData(3, false, "a b a b a b end", 4)]
    [InlineData(3, true, "a b b a a b end", 4)]
    [InlineData(2, true, "a b b a end", 0)]
    public void Passes_repeat_or_turn_round(int times, bool back, string calls, float rest)
    {
        var node = new Node();
        Tweens
            .Sequence()
            .Call(Say("a"))
            .Then(node.MoveInsideTo(new(4, 0, 0), .1f))
            .Call(Say("b"))
            .Repeat(times, back)
            .OnEnded(Say("end"));
        Frames(60);
        Assert.Equal(calls, Said());
        Assert.Equal(rest, node.LocalPosition.X);
    }

    [Fact]
    public void A_value_that_cant_be_set_stops_neither_its_sequence_nor_the_others()
    {
        Tweens
            .Sequence()
            .Then(Tweens.To(() => 0f, _ => throw new InvalidOperationException("gone"), 1, .05f))
            .Call(Say("after"));
        Tweens.Wait(.05f).Call(Say("other"));
        Frames(6);
        Assert.Equal("after other", Said());
    }

    [Fact]
    public void Passes_inside_a_sequence_are_played_too()
    {
        var node = new Node();
        var all = Tweens
            .Sequence()
            .Then(node.MoveInsideTo(new(4, 0, 0), .1f).Ease(Ease.Linear).Repeat(2, true).OnEnded(Say("inner")))
            .Call(Say("after"));
        Assert.Equal(.2f, all.Length, 1e-6f);
        Frames(10);
        Assert.Equal("", Said());
        Assert.Equal(2, node.LocalPosition.X, 1e-3f);
        Frames(3);
        Assert.Equal("inner after", Said());
        Assert.Equal(0, node.LocalPosition.X);
    }

    [Fact]
    public void A_start_may_be_given_and_shows_at_once()
    {
        var node = new Node();
        node.ScaleTo(1, .1f).From(0).Ease(Ease.Linear);
        Tweens.Sequence().Wait(.1f).Then(node.MoveInsideTo(new(0, 0, 0), .1f).From(new Vector3(0, 5, 0)));
        Assert.Equal((Vector3.Zero, 5f), (node.LocalScale, node.LocalPosition.Y));
        Frames(4);
        Assert.Equal(.5f, node.LocalScale.X, 1e-3f);
        Frames(12);
        Assert.Equal((Vector3.One, 0f), (node.LocalScale, node.LocalPosition.Y));
        Assert.Throws<ArgumentException>(() => node.MoveInsideTo(new(1, 0, 0), 1).From(Vector2.One));
    }

    [Fact]
    public void Each_part_reports_its_own_steps()
    {
        float value = 0;
        Tween Fill(float end, string name) =>
            Tweens.To(() => value, v => value = v, end, .03f).OnMoved(Say(name)).OnEnded(Say(name + "!"));
        Tweens.Sequence().Then(Fill(1, "a")).Then(Fill(2, "b"));
        Frames(6);
        Assert.Equal("a a a a! b b b b!", Said());
        Assert.Equal(2, value);
    }

    [Fact]
    public void Without_length_there_is_one_pass_a_frame()
    {
        Tweens.Call(Say("x")).Repeat();
        Frames(3);
        Assert.Equal("x x x", Said());
    }

    [Fact]
    public void It_can_be_paused_resumed_finished_and_killed_even_by_its_own_calls()
    {
        Tween tween = null!;
        tween = Tweens
            .Sequence()
            .Call(() =>
            {
                said.Add("pause");
                tween.Pause();
            })
            .Call(Say("on"))
            .Wait(1)
            .Call(Say("late"))
            .Call(() => tween.Kill())
            .Call(Say("never"))
            .OnEnded(Say("never"));
        Frames(5);
        Assert.Equal("pause", Said());
        tween.Resume();
        Frames(2);
        Assert.Equal("on", Said());
        tween.Finish();
        tween.Finish();
        tween.Kill();
        Assert.Equal("late", Said());
        Assert.True(tween.Ended);

        var node = new Node();
        var endless = node.MoveInsideTo(new(1, 0, 0), .5f).Repeat().OnEnded(Say("ended"));
        Frames(3);
        endless.Finish();
        Assert.Equal("ended", Said());
        Assert.Equal(1, node.LocalPosition.X);
        endless.Restart();
        Assert.Equal(0, node.LocalPosition.X);
        Frames(60);
        Assert.Equal("ended", Said());
    }

    [Fact]
    public void Steps_may_follow_after_the_end()
    {
        var tween = Tweens.Call(Say("one"));
        Frames(3);
        tween.Wait(.05f).Call(Say("two"));
        Frames(2);
        Assert.Equal("one", Said());
        Frames(2);
        Assert.Equal("two", Said());
        tween.Kill();
        tween.Call(Say("never"));
        Frames(2);
        Assert.Equal("", Said());
    }

    [Fact]
    public void What_belongs_to_a_node_ends_with_it_or_by_it()
    {
        Node a = new("a");
        Node b = new("b");
        a.MoveInsideTo(new(1, 0, 0), .05f).OnEnded(Say("a"));
        Tweens.Sequence(b).Wait(.05f).Call(Say("b"));
        Tweens
            .Sequence()
            .Then(a.MoveInsideTo(new(0, 1, 0), .05f))
            .Then(b.MoveInsideTo(new(0, 1, 0), .05f))
            .Call(Say("both"));
        a.DestroyNow();
        Tweens.Kill(b);
        Frames(10);
        Assert.Equal("both", Said());
        Assert.Equal(default, b.LocalPosition);
    }

    // how a node set out, half way and at the end; all start at 1,1,1 with a turn of 350 about y
    public static TheoryData<string, Func<Node, Tween>, Func<Node, Vector3>, Vector3, Vector3> Ways =>
        new()
        {
            {
                "whole",
                n => n.MoveInsideTo(new(2, 1, 1), .1f, whole: true),
                n => n.LocalPosition,
                new(2, 1, 1),
                new(2, 1, 1)
            },
            { "two turns", n => n.TurnBy(new(0, 720, 0), .1f), n => n.LocalAngles, new(0, 350, 0), new(0, 350, 0) },
            { "place", n => n.PlaceTo(new(3, 1), .1f), n => new(n.Rect!.Place, 0), new(2, 1, 0), new(3, 1, 0) },
            {
                "place on one axis",
                n => n.PlaceYTo(5, .1f, whole: true),
                n => new(n.Rect!.Place, 0),
                new(1, 3, 0),
                new(1, 5, 0)
            },
            { "size", n => n.ResizeTo(new(200, 0), .1f), n => new(n.Rect!.Size, 0), new(150, 50, 0), new(200, 0, 0) },
            { "shake", n => n.Shake(10, .1f), n => n.LocalAngles, new(0, 350, 0), new(0, 350, 0) },
        };

    [Theory, MemberData(nameof(Ways))]
    public void A_node_gets_where_it_is_sent_and_back(
        string what,
        Func<Node, Tween> send,
        Func<Node, Vector3> read,
        Vector3 half,
        Vector3 end
    )
    {
        var node = new Node { LocalPosition = Vector3.One, LocalAngles = new(0, 350, 0) };
        if (what.Contains("place") || what == "size")
            node.MakeRect().Place = Vector2.One;
        var start = read(node);
        var tween = send(node).Ease(Ease.Linear);
        void Stands(Vector3 at) =>
            Assert.True(
                Vector3.Distance(at, read(node)) < 1e-3f
                    || Vector3.Distance(at, read(node) - new Vector3(0, 360, 0)) < 1e-3f,
                $"{what}: {read(node)} instead of {at}"
            );
        Frames(4);
        Stands(half);
        Frames(4);
        Stands(end);
        tween.Restart();
        tween.Pause();
        Frames(4);
        Stands(start);
        tween.Resume();
        Frames(8);
        Stands(end);
    }

    [Fact]
    public void What_a_node_draws_fades()
    {
        var node = new Node();
        var drawn = node.Add<ClipTests.Painted>();
        node.FadeTo(0, .05f);
        Frames(10);
        Assert.Equal(new Colour(1, 1, 1, 0), drawn.Colour);
        var group = node.Add<Engine.Interface.Group>();
        node.FadeTo(.5f, .05f);
        Frames(10);
        Assert.Equal((.5f, 0f), (group.Opacity, drawn.Colour.A));
    }

    [Fact]
    public void A_pause_stops_those_on_game_time_only()
    {
        Tweens.Wait(.05f).Call(Say("game"));
        Tweens.Wait(.05f).Call(Say("always")).Unscaled();
        Clock.Scale = 0;
        Frames(10);
        Assert.Equal("always", Said());
        Clock.Scale = 3;
        Frames(2);
        Assert.Equal("game", Said());
    }

    [Fact]
    public void Running_makes_no_garbage()
    {
        for (int i = 0; i < 50; i++)
        {
            var n = new Node();
            Tweens.Sequence().Then(n.MoveTo(new(1, 2, 3), .2f)).And(n.TurnBy(new(0, 90, 0), .3f)).Repeat(-1, true);
        }
        Frames(200);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            Tweens.Run();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void All_eases_lead_from_start_to_end()
    {
        foreach (
            var name in new[]
            {
                "Linear",
                "In",
                "Out",
                "InOut",
                "QuintIn",
                "QuintOut",
                "SineIn",
                "SineOut",
                "SineInOut",
                "BackIn",
                "BackOut",
                "Elastic",
                "Bounce",
                "Hold",
                "Snap",
            }
        )
        {
            Assert.True(Ease.TryParse(name, out var ease), name);
            Assert.Equal(0, ease.At(0), 1e-4f);
            Assert.Equal(1, ease.At(1), 1e-4f);
        }
        Assert.False(Ease.TryParse("sideways", out _));
        Assert.Equal(.75f, default(Ease).At(.5f));
        Ease own = Curve.Parse("0:0 0.5:2 1:1");
        Assert.Equal(2, own.At(.5f));
    }

    [Theory]
    [InlineData(-1, 1), InlineData(0, 1), InlineData(.5f, 1.5f), InlineData(1, 2), InlineData(3, 2)]
    public void A_curve_is_smooth_between_its_keys_and_even_outside(float time, float value)
    {
        var curve = new Curve(new Key(1, 2), new Key(0, 1));
        Assert.Equal(value, curve.At(time), 1e-6f);
        var same = Curve.Parse(curve.ToString());
        Assert.Equal(curve.Keys, same.Keys);
        Assert.Equal(1, curve.Move(0, new(5, 0)));
        Assert.Equal(5, curve.Length);
    }

    [Fact]
    public void A_curve_without_slopes_never_swings_past_its_keys()
    {
        var curve = Curve.Parse("0:0 0.1:1 0.2:1 1:0");
        for (float t = 0; t <= 1; t += .01f)
            Assert.InRange(curve.At(t), 0, 1);
        Assert.Throws<FormatException>(() => Curve.Parse("0:1:2"));
    }
}
