using Engine.Physics;

namespace Kilnheart;

/// <summary>An ally that hurts the first enemy that it touches, and is gone.</summary>
public class EntityPartBody1803 : EntityPartBodyBase
{
    protected override void TriggerEnterExtra(Collider other)
    {
        if (Child == null || other.Node.Get<EntityBase>() is not { } enemy || GameLogic.IsSameTeam(this, enemy))
            return;
        GameLogic.SendHit_Body(enemy, this, -m_EntityData.GetBodyHit());
        GameLogic.Entities.RemovePartBody(this);
    }
}
