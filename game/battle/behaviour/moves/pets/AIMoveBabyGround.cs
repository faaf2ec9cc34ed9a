namespace Kilnheart;

/// <summary>A pet walks toward its place beside its owner, until it is about range away from the owner.</summary>
public sealed class AIMoveBabyGround(EntityBase entity, int groundindex, float movespeed, float range)
    : PathMove(entity)
{
    const float Reach = .2f;

    float stopDistance;

    EntityBase? Owner => (m_Entity as EntityCallBase)?.GetParent();
    bool IsNearOwner => !Owner.Exists() || DistanceTo(Owner.position) < stopDistance;

    protected override void OnInitBase()
    {
        stopDistance = GameLogic.Random(.8f * range, range);
        if (IsNearOwner)
        {
            End();
            return;
        }
        Find(Owner!.position + Owner.GetBabyGroundPos(groundindex));
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (IsNearOwner || !FollowPath(Reach, movespeed) || IsHeldUp)
            End();
        else
            KeepMoving();
    }
}
