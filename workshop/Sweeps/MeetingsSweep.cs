using System.Numerics;
using Engine.Objects;
using Engine.Physics;
using Kilnheart;

namespace Workshop;

/// <summary>Two of every kind of monster meet head-on in a lane as wide as one cell, and neither of them trembles.</summary>
public sealed class MeetingsSweep : Sweep
{
    const float WatchSeconds = 6;

    /// <summary>Where the hero stands, so that nobody in the lane sees him at its end.</summary>
    static readonly Vector3 beside = new(4, 0, -7);

    public override IEnumerable<string> Rows =>
        Derive.Creatures.Read().Where(creature => creature.Monster).Select(creature => $"{creature.Id}");

    protected override string Try(string row)
    {
        int id = int.Parse(row);
        using var arena = new Arena(new() { Seed = id });
        arena.Hero.SetPosition(beside);
        foreach (int side in (int[])[-1, 1])
        {
            var stones = new Node("Stones", GameNode.m_Battle)
            {
                Layer = LayerManager.Stone,
                Position = new(side, 0, 0),
            };
            stones.Add<BoxCollider>(box => box.Size = new(1, 3, 9));
        }
        arena.Spawn(id, z: -2);
        arena.Spawn(id, z: 2);
        var watch = new MotionWatch();
        arena.PlayUntil(
            () =>
            {
                watch.Look();
                return false;
            },
            WatchSeconds
        );
        var tremble = watch.Faults.FirstOrDefault(fault => fault.Text.Contains(MotionWatch.Trembles));
        Expect(tremble.Text == null, $"{tremble.Text} after {tremble.Second:0} s");
        return "";
    }
}
