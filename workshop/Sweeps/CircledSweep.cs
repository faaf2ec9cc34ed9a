using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// Every monster and boss attacks a hero who runs circles around it nearly as much as one who stands: close by and a
/// little farther away, both ways round.
/// </summary>
public sealed class CircledSweep : Sweep
{
    const float WatchSeconds = 20;

    /// <summary>A shot counts as so much time, as its clip may have ended.</summary>
    const float ShotSeconds = .3f;

    /// <summary>Of the time for which it attacks a hero who stands.</summary>
    const float FairShare = .5f;

    /// <summary>Less than this in the whole time is no more than a roar at the start.</summary>
    const float LeastSeconds = 1.5f;

    static readonly (float Distance, int Side)[] circles = [(2.5f, 1), (3.5f, -1), (2.5f, -1), (3.5f, 1)];

    static readonly string[] attackStates =
    [
        AnimationCtrlBase.AttackPrev,
        AnimationCtrlBase.Skill,
        AnimationCtrlBase.Continuous,
    ];

    public override IEnumerable<string> Rows =>
        Derive.Creatures.Read().Where(creature => creature.Monster).Select(creature => $"{creature.Id}");

    protected override string Try(string row)
    {
        int id = int.Parse(row);
        float standing = AttackSeconds(id, circler: null);
        if (standing < LeastSeconds)
            return "hardly attacks who stands";
        var circling = circles
            .Take(Rounds)
            .Select(circle => AttackSeconds(id, new Circler(circle.Distance, circle.Side)))
            .ToList();
        string text =
            $"attacks who stands for {standing:0.0} s, "
            + $"and who circles for {string.Join(", ", circling.Select(seconds => $"{seconds:0.0}"))} s";
        Expect(circling.Min() >= standing * FairShare, text);
        return text;
    }

    static float AttackSeconds(int id, Circler? circler)
    {
        using var arena = new Arena(new() { Seed = id });
        var actor = arena.Spawn(id, z: 0);
        HashSet<(BulletBase Bullet, int Flight)> shots = [];
        double lastShotAt = double.NegativeInfinity;
        int frames = 0;
        arena.PlayUntil(
            () =>
            {
                circler?.Run(arena.Hero, actor.position);
                foreach (var bullet in GameLogic.Release.Bullet.InUse)
                    if (bullet.m_Entity == actor && shots.Add((bullet, bullet.FlightNumber)))
                        lastShotAt = Clock.Time;
                if (Clock.Time - lastShotAt < ShotSeconds || attackStates.Any(actor.mAniCtrlBase.IsCurrentState))
                    frames++;
                return actor.LogicEnded;
            },
            WatchSeconds
        );
        return frames * Clock.Delta;
    }
}
