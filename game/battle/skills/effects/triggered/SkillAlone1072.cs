namespace Kilnheart;

/// <summary>Say cheese: each hit flashes, and hurts those beside its victim. Args: hit ratio.</summary>
public sealed class SkillAlone1072 : SkillAloneBase
{
    const int FlashBullet = 3013;

    float hitratio;

    protected override void OnInstall()
    {
        hitratio = FloatArg(0);
        Data.Modify_Light45(1);
        m_Entity.OnLight45 += OnLight45;
    }

    protected override void OnUninstall()
    {
        Data.Modify_Light45(-1);
        m_Entity.OnLight45 -= OnLight45;
    }

    void OnLight45(EntityBase hit)
    {
        var flash = Shoot(FlashBullet, hit.m_Body.EffectMask.Position, 0);
        flash?.AddCantHit(hit);
        flash?.mBulletTransmit.SetAttack(ShareOfAttack(hitratio));
    }
}
