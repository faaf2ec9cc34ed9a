/*
 * Borrows the back-step and sprint of AIMove1009 for a sidestep along X. Each frame a ball is cast
 * toward the target: while a wall stops it, heading points to the better side and Charge runs, and
 * a clear view ends the move.
 */
using Engine.Physics;

namespace Kilnheart;

/// <summary>While a wall hides the target of a computer's hero, it steps aside to see it again.</summary>
public sealed class AIMoveHeroChallenge(EntityBase entity) : AIMove1009(entity)
{
    const float StepSpeedFactor = .1f;
    const float ViewRadius = .1f;
    const float SideViewRadius = .3f;
    const int FarthestSideStep = 10;
    const float RoomHalfWidth = 5.5f;

    protected override void OnMoveUpdate()
    {
        if (Target is not { } target)
            return;
        if (IsHidden(target, Position, ViewRadius, 1 << LayerManager.Bullet2Map))
        {
            // Charge reads heading only when the back-step and the sprint begin, so later choices
            // do not turn a running sprint.
            heading = Vector3.UnitX * ChooseSide(target) * StepSpeedFactor;
            Charge();
        }
        else
            End();
    }

    static bool IsHidden(EntityBase target, Vector3 from, float radius, int walls) =>
        Space.Cast(
            Form.Ball(from, radius),
            Unit(target.position - from),
            Ballistics.GroundDistance(from, target.position),
            walls,
            out _
        );

    /// <summary>-1 for left, 1 for right.</summary>
    int ChooseSide(EntityBase target)
    {
        int left = StepsToView(target, -1);
        int right = StepsToView(target, 1);
        if (Position.X - left < -RoomHalfWidth)
            return 1;
        // A tie goes right. At X 3, with 4 steps to the left and 3 to the right, right would end
        // at 6, past 5.5, so it goes left.
        return Position.X + right > RoomHalfWidth || left < right ? -1 : 1;
    }

    int StepsToView(EntityBase target, int side)
    {
        // The result is 1 to 10, or 11 if no spot sees the target.
        int steps = 1;
        while (
            steps <= FarthestSideStep
            && IsHidden(target, Position + Vector3.UnitX * side * steps, SideViewRadius, LayerManager.StopsShots)
        )
            steps++;
        return steps;
    }
}
