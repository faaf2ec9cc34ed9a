namespace Kilnheart;

/// <summary>A pet catches up with its owner, at the owner's speed, until it is within half of fardis.</summary>
public sealed class AIMove1010(EntityBase entity, EntityBase? parent, float fardis) : AIMoveBase(entity)
{
    /// <summary>An owner who stands may be this much farther away before the pet sets off.</summary>
    const float Slack = 2;

    float speedFactor;

    protected override void OnInitBase()
    {
        float ownSpeed = m_Entity.m_EntityData.GetSpeed();
        if (!parent.Exists() || ownSpeed <= 0 || StandsNear(parent))
        {
            End();
            return;
        }
        speedFactor = parent.m_EntityData.GetSpeed() / ownSpeed;
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (!parent.Exists() || DistanceTo(parent.position) < fardis / 2)
        {
            End();
            return;
        }
        UpdateMoveData(HeadingToOrAny(parent.position), speedFactor);
        KeepMoving();
    }

    bool StandsNear(EntityBase owner) => !owner.m_MoveCtrl.GetMoving() && DistanceTo(owner.position) < fardis + Slack;
}
