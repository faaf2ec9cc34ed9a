namespace Kilnheart;

/// <summary>The coal hound glows with heat, and sets fire to whoever it touches.</summary>
public sealed class EntitySoldier3079 : EntityMonsterBase
{
    const int GlowEffect = 3100022;
    const int BurnBuff = 2004;

    protected override void StartInit()
    {
        base.StartInit();
        PlayEffect(GlowEffect);
        m_Body.AddElement(EElementType.eFire);
    }

    protected override void OnHitEntity(EntityBase target) => GameLogic.SendBuff(target, this, BurnBuff);
}
