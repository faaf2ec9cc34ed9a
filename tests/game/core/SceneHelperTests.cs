using System.Numerics;
using Engine.App;
using Engine.Drawing;
using Engine.Objects;
using Engine.Physics;
using Kilnheart;

namespace Tests;

/// <summary>
/// Components that templates give to their nodes: they must do their work without anybody looking after them.
/// </summary>
public sealed class SceneHelperTests : IDisposable
{
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);
    readonly Node node = new("one");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Timers_do_their_work_again_at_each_activation()
    {
        var child = new Node("child", node);
        var sphere = node.Add<SphereCollider>();
        node.Add<AutoDisable>();
        game.Play(1.1f);
        Assert.False(sphere.On);
        node.Active = false;
        node.Active = true;
        Assert.True(sphere.On);

        node.Add<Delay>();
        game.Step();
        Assert.False(node.Active || child.Active);
        game.Play(1.1f);
        Assert.True(node.Active && child.Active);

        node.Add<AutoDestroy>();
        game.Play(1.1f);
        Assert.True(node.Gone);
    }

    [Fact]
    public void What_follows_turns_or_moves_does_so_on_the_axes_it_was_given()
    {
        var target = new Node("target") { Position = new(3, 4, 5), Angles = new(0, 90, 0) };
        node.Add<PeltoFollow>(f => (f.target, f.isPosY, f.isRot) = (target, false, false));
        game.Step();
        Assert.Equal(new(3, 0, 5), node.Position);

        var wheel = new Node("wheel") { Angles = new(0, 90, 0) };
        var turn = wheel.Add<PeltoMonoRotation>(r =>
            (r.isAngle, r.rotAngle, r.rotAxis, r.ownAxes) = (true, 90, Vector3.UnitX, false)
        );
        game.Play(1);
        // It turned about the way it looks.
        Assert.True((wheel.Forward - Vector3.UnitX).Length() < .01f, $"{wheel.Forward}");
        turn.ownAxes = true;
        game.Play(1);
        Assert.True((wheel.Forward - Vector3.UnitX).Length() > 1, $"{wheel.Forward}");
    }

    [Fact]
    public void A_fade_in_stays_until_the_fade_out()
    {
        var said = new List<string>();
        var fade = PeltoCameraFade.Instance;
        var cover = fade.Node.GetBelow<Engine.Interface.Image>(true)!;
        fade.FadeInOut(.5f, () => said.Add("in"), () => said.Add("out"));
        game.Play(.4f);
        Assert.Empty(said);
        game.Play(.2f);
        Assert.Equal(["in"], said);
        Assert.True(cover.Colour.A > .7f);
        game.Play(.6f);
        Assert.Equal(["in", "out"], said);
        Assert.False(cover.Node.Active);
        fade.FadeIn();
        game.Play(2);
        Assert.Equal(1, cover.Colour.A);
    }

    sealed class Part : SpecialEffectElement;

    [
        Theory,
        InlineData(SpecialEffectElement.ElementPlayStyle.Once, "1 off,2 on,3 on,5 off"),
        InlineData(SpecialEffectElement.ElementPlayStyle.Loop, "1 off,2 on,3 on,5 on")
    ]
    public void An_effect_part_is_there_for_its_time(SpecialEffectElement.ElementPlayStyle style, string expected)
    {
        var part = node.Add<Part>(p => (p.startTime, p.playTime, p.playStyle) = (2, 2, style));
        Assert.Equal(
            expected,
            string.Join(
                ',',
                new float[] { 1, 2, 3, 5 }.Select(t =>
                {
                    part.UpdateState(t);
                    return $"{t} {(node.Active ? "on" : "off")}";
                })
            )
        );
    }

    [Fact]
    public void An_order_is_given_to_all_that_the_node_shows()
    {
        var (picture, trail) = (node.Add<SpriteView>(), node.Add<Trail>());
        node.Add<PeltoSortingOrder>();
        node.Add<PeltoRenderQueue>(q => q.renderQueueBase = 3050);
        game.Step();
        Assert.Equal((200, 200, 3050, 3050), (picture.Order, trail.Order, picture.Queue, trail.Queue));
    }
}
