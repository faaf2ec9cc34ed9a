/*
 * Runs to a spot fixed at the start, steering to it anew each frame. Once IsNear or an obstacle
 * stops it, it stands for .2 seconds until its time limit. Invincibility, if asked for, lasts from
 * OnInitBase to OnMoveEnd.
 */
using Engine.Physics;

namespace Kilnheart;

/// <summary>Runs at where the hero stood, until it is within nearpos, past the spot, or something is in the way.</summary>
public sealed class AIMoveShield(EntityBase entity, float nearpos, string aniName, float speedMulti, bool invincible)
    : AIMoveBase(entity)
{
    const float PauseSeconds = .2f;

    Vector3 nextpos;
    Vector3 firstHeading;
    bool arrived;

    protected override void OnInitBase()
    {
        arrived = false;
        // Without a hero the distance is 0, so a nearpos above 0 stops the run in the first
        // update.
        nextpos = Hero?.position ?? Position;
        firstHeading = HeadingTo(nextpos);
        UseClip(Continuous, aniName);
        StartMoving(Continuous);
        if (invincible)
            m_Entity.m_EntityData.Modify_Invincible(true);
    }

    protected override void OnMoveUpdate()
    {
        if (arrived)
            return;
        if (IsNear() || Obstacles.IsHeldUp)
        {
            arrived = true;
            TimeLimit = Elapsed + PauseSeconds;
            StopMoving();
            return;
        }
        UpdateMoveData(HeadingTo(nextpos), speedMulti);
        m_MoveData._moveDirection = m_MoveData.direction;
        KeepMoving();
    }

    protected override void OnMoveEnd()
    {
        if (invincible)
            m_Entity.m_EntityData.Modify_Invincible(false);
    }

    /// <summary>
    /// Past the spot the heading flips against the first one, and the dot product drops to 0 or
    /// below. The ray reaches only as far as the spot, so nothing behind it counts.
    /// </summary>
    bool IsNear() =>
        DistanceTo(nextpos) < nearpos
        || Vector3.Dot(firstHeading, HeadingTo(nextpos)) <= 0
        || Space.Ray(Position, HeadingTo(nextpos), DistanceTo(nextpos), LayerManager.Move_Ground, out _);
}
