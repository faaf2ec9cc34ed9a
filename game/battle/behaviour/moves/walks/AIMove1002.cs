namespace Kilnheart;

/// <summary>Walks in a random direction for min to max milliseconds; without a maximum for exactly min.</summary>
public sealed class AIMove1002(EntityBase entity, int min, int max = -1) : AIMoveBase(entity)
{
    Vector3 heading;
    float seconds;

    protected override void OnInitBase()
    {
        seconds = RandomSeconds(min, max == -1 ? min : max);
        heading = RandomHeading();
    }

    protected override void OnMoveUpdate()
    {
        if (m_Entity.m_AttackCtrl.GetAttacking())
            return;
        if (HasPassed(seconds))
        {
            End();
            return;
        }
        TurnBackIfHeldUp(ref heading);
        UpdateMoveData(heading);
        StartMoving();
        KeepMoving();
    }
}
