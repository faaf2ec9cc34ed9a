namespace Kilnheart;

/// <summary>A heavy ball that hurts, and pushes as hard as the owner's weapon. Args: hit ratio.</summary>
public sealed class SkillAlone1089Ctrl : SkillAloneAttrGoodBase
{
    protected override void TriggerEnter(EntityBase entity)
    {
        AttackUnarmed(entity, args[0]);
        if (entity.GetIsDead())
            return;
        var push = new HittedData
        {
            backtatio = m_Entity.m_Weapon?.m_Data?.BackRatio ?? 0,
            angle = Utils.getAngle(entity.position - m_Entity.position),
        };
        entity.SetHitted(push);
        entity.PlayHittedSound();
    }
}
