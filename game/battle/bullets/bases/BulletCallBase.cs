namespace Kilnheart;

/// <summary>A throw that makes its shooter, a monster, summon where it lands.</summary>
public class BulletCallBase : BulletSlopeCurveBase
{
    public bool bShowCallEffect = true;

    protected override void OnOverDistance()
    {
        if (m_Entity is EntityMonsterBase { Gone: false } monster)
            monster.m_AIBase?.CallOne(endpos, bShowCallEffect);
    }
}
