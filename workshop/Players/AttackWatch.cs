using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>Tells for how long an actor has been attacking: in an attack's pose, or with a shot just fired.</summary>
public sealed class AttackWatch(EntityBase actor)
{
    /// <summary>A shot counts as so much time, as its clip may have ended.</summary>
    const float ShotSeconds = .3f;

    static readonly string[] attackStates =
    [
        AnimationCtrlBase.AttackPrev,
        AnimationCtrlBase.Skill,
        AnimationCtrlBase.Continuous,
    ];

    readonly HashSet<(BulletBase Bullet, int Flight)> shots = [];
    double lastShotAt = double.NegativeInfinity;

    public float Seconds { get; private set; }

    /// <summary>Once after each step.</summary>
    public void Look()
    {
        foreach (var bullet in Shooter.Bullets)
            if (bullet.m_Entity == actor && shots.Add((bullet, bullet.FlightNumber)))
                lastShotAt = Clock.Time;
        if (Clock.Time - lastShotAt < ShotSeconds || attackStates.Any(actor.mAniCtrlBase.IsCurrentState))
            Seconds += Clock.Delta;
    }
}
