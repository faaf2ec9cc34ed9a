namespace Kilnheart;

/// <summary>A pet drifts for a time in milliseconds: anywhere, or toward its owner once it is more than fardis away.</summary>
public sealed class AIMoveBabyNormal(EntityBase entity, int min, int max, float fardis) : AIMoveBase(entity)
{
    const float DriftSpeed = .1f;
    const float StrayDegrees = 15;

    Vector3 heading;

    protected override void OnInitBase()
    {
        int longest = Math.Max(min, max);
        if ((m_Entity as EntityCallBase)?.GetParent() is { } owner && DistanceTo(owner.position) > fardis)
        {
            TimeLimit = longest / 1000f;
            heading = Utils.GetDirection(
                Utils.getAngle(owner.position - Position) + GameLogic.Random(-StrayDegrees, StrayDegrees)
            );
        }
        else
        {
            TimeLimit = RandomSeconds(min, longest);
            heading = RandomHeading();
        }
    }

    protected override void OnMoveUpdate()
    {
        if (m_Entity.m_AttackCtrl.GetAttacking())
            return;
        Bounce(ref heading, DriftSpeed, out var way); // nothing else keeps it above the room
        UpdateMoveData(way, DriftSpeed);
        StartMoving();
        KeepMoving();
    }
}
