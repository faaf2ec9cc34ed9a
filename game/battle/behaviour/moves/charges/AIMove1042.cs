/*
 * Dashes 15 units in half a second along a heading fixed at the start. OnMoveUpdate waits for the
 * turn to end, sets dashStart half a second ahead, and then lets DashTo follow the clock. After
 * the full length the move waits for its clip to end.
 */
namespace Kilnheart;

/// <summary>Turns to its target, pauses, and dashes past it claw first, dropping bullets to both sides.</summary>
public sealed class AIMove1042(EntityBase entity) : AIMoveBase(entity)
{
    const float DashLength = 15;
    const float DashSeconds = .5f;
    const float PauseSeconds = .5f;
    const float ClawAfterSeconds = .2f;
    const float ClipSpeed = -.35f;
    const float UnitsBetweenDrops = 1.5f;
    const float DropScatterDegrees = 45;
    const int ClawBullet = 5048;
    const int DropBullet = 5046;

    Vector3 heading;
    float clipSeconds;
    float? dashStart;
    /// <summary>
    /// Units due by the clock, counted even where a wall shortened the step, so that a blocked dash
    /// still ends in time.
    /// </summary>
    float covered;
    int drops;
    int side;

    protected override void OnInitBase()
    {
        dashStart = null;
        covered = 0;
        drops = 0;
        side = MathQel.RandomSymbol();
        heading = HeadingToOrAny(Target?.position ?? Position);
        TurnTo(Position + heading);
        AddClipSpeed(Skill, ClipSpeed);
        clipSeconds = PlaySkill("ClawAttack");
    }

    protected override void OnMoveUpdate()
    {
        if (dashStart == null && m_Entity.m_AttackCtrl.RotateOver())
            dashStart = Elapsed + PauseSeconds;
        if (dashStart is not { } start || !HasPassed(start))
            return;
        if (Reached(start + ClawAfterSeconds))
            HoldClaw();
        if (covered < DashLength)
            DashTo(DashLength * MathQel.Clamp01((Elapsed - start) / DashSeconds));
        else if (HasPassed(clipSeconds))
            End();
    }

    void DashTo(float distance)
    {
        // At this speed a step would carry it into the outer wall, which only pushes back.
        RayCastManager.CastMinDistance(Position, heading, fly: true, out float room);
        // After .1 seconds 15 * .2 = 3 units are due. The step is what is missing up to that, cut
        // to the room before the wall and never backward.
        m_Entity.SetPositionBy(heading * Math.Clamp(room - m_Entity.GetCollidersSize(), 0, distance - covered));
        covered = distance;
        // Drops are due at 1.5, 3, 4.5 units and so on, at most one per frame.
        if (covered < (drops + 1) * UnitsBetweenDrops)
            return;
        drops++;
        side = -side;
        m_Entity.Shoot(
            DropBullet,
            m_Entity.Above(),
            Facing + side * 90 + GameLogic.Random(-DropScatterDegrees, DropScatterDegrees)
        );
    }

    void HoldClaw()
    {
        var hand = m_Entity.m_Body.LeftWeapon;
        GameLogic
            .Release.Bullet.CreateBulletInternal(m_Entity, ClawBullet, hand.Position, Facing, clear: true)
            ?.RideOn(hand);
    }
}
