/*
 * Checks visual helpers by letting time pass and comparing positions, offsets and switches with
 * values worked out by hand. The first test steps a speed profile directly; the others build or
 * find components in an arena and let it run.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Physics;
using Kilnheart;
using Workshop;

namespace Tests;

public sealed class VisualComponentTests
{
    [Fact]
    public void A_speed_profile_reports_within_its_phases()
    {
        List<(int, float)> heard = [];
        var profile = new KeySpeedAnimation(
            [new(0, 10, 1), new(10, 10, 2)],
            (phase, speed, _) => heard.Add((phase, speed))
        );
        while (!profile.Update(.5f)) { }
        // Halfway through the one-second climb from 0 to 10 the speed is 5; the second phase then
        // holds 10.
        Assert.Equal([(0, 5), (1, 10), (1, 10), (1, 10)], heard);
        // The area under the speed: 10 * 1 / 2 = 5 for the climb and 10 * 2 = 20 for the steady
        // phase.
        Assert.Equal(25, profile.GetTotalLength());
    }

    [Fact]
    public void Strings_tremble_birds_follow_and_colliders_wait()
    {
        using var arena = new Arena();
        var goal = new Node("goal") { Position = new Vector3(10, 0, 0) };
        var line = new Node("string").Add<Line>();
        line.Node.Add<Bowstring>(one => one.end = goal);
        var surface = new Material();
        line.Material = surface;
        line.Node.Add<AnimationScrollTexture>(static one => one.SpeedX = -.1f);
        var bird = new Node("bird").Add<SeagullFollowController>(one => one.targetTransform = goal);
        var box = new Node("box") { Position = new Vector3(50) }.Add<BoxCollider>();
        box.Node.Add<ColliderEnable>(one => (one.DelayTime, one.bDelayEnable) = (1, true));

        arena.Play(.9f);
        Assert.False(box.On);
        arena.Play(2);
        Assert.True(box.On);
        Assert.Equal(17, line.Count);
        Assert.Equal(goal.Position, line[16]);
        // After 2.9 seconds at -0.1 the offset is -0.29, which wraps to 0.71.
        Assert.Equal(.71f, surface.Offset.X, .01f); // back from 0 to just below 1
        Assert.Equal(.725f, surface.Offset.Y, .01f);
        Assert.True(bird.Node.Position.X > 2);
    }

    [Fact]
    public void A_gull_passes_over_the_beach_but_not_over_a_fight()
    {
        using var arena = new Arena(new() { Chapter = 3 });
        var bird = World.GetAll<RoomGull>().Single().Bird;
        float nearest = float.MaxValue;
        for (int i = 0; i < 400; i++)
        {
            arena.Play(.1f);
            // Positions count while the bird is shown. Had it never appeared, nearest would keep
            // its huge start value and fail the range.
            if (bird.Active)
                nearest = Math.Min(nearest, Math.Abs(bird.Position.X));
        }
        Assert.InRange(nearest, 5.5f, 6.5f);

        var room = bird.GetAbove<RoomControlBase>()!;
        room.OpenDoor(true);
        // With the door open the bird may cross the middle of the room; closing it must hide the
        // bird at once.
        Assert.True(arena.PlayUntil(() => bird.Active && Math.Abs(bird.Position.X) < 1, seconds: 40));
        room.OpenDoor(false);
        arena.Play(.1f);
        Assert.False(bird.Active);
    }
}
