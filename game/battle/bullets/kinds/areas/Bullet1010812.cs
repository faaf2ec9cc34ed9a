namespace Kilnheart;

/// <summary>A strike that silences whomever it touches, also one whom it cannot hurt.</summary>
public sealed class Bullet1010812 : BulletHitOnceBase
{
    const int SilenceBuffId = 2006;

    protected override void TriggerExtra(EntityBase entity)
    {
        GameLogic.SendBuff(entity, m_Entity, SilenceBuffId);
        base.TriggerExtra(entity);
    }
}
