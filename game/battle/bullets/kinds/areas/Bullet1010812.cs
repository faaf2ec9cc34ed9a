namespace Kilnheart;

/// <summary>
/// A strike that silences whomever it touches, also one whom it cannot hurt. The end of the debuff that it carries lifts
/// the silence again.
/// </summary>
public sealed class Bullet1010812 : BulletHitOnceBase
{
    protected override void TriggerExtra(EntityBase entity)
    {
        // The hit brings the debuff only to those whom it hurts.
        GameLogic.SendBuff(entity, m_Entity, m_Data.DebuffID);
        entity.m_EntityData.SlienceAttack = true;
        entity.m_EntityData.AddElement(EElementType.eSilence);
        base.TriggerExtra(entity);
    }
}
