namespace Kilnheart;

/// <summary>A strike that silences whomever it touches.</summary>
public sealed class Bullet1010812 : BulletHitOnceBase
{
    protected override void TriggerExtra(EntityBase entity)
    {
        entity.m_EntityData.AddElement(EElementType.eSilence);
        base.TriggerExtra(entity);
    }
}
