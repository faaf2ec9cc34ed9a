using System.Numerics;

namespace Kilnheart;

/// <summary>
/// Bodyguards: with each attack a sword appears on either side, and flies at the target. Args: hit ratio.
/// </summary>
public sealed class SkillAlone1046 : SkillAloneAttackBase
{
    const int SwordBullet = 3014;

    float hitratio;

    protected override void OnInstall()
    {
        hitratio = FloatArg(0);
        base.OnInstall();
    }

    protected override void OnAttack()
    {
        var side = Utils.GetDirection(Facing + 90);
        Draw(Muzzle - side);
        Draw(Muzzle + side);
    }

    void Draw(Vector3 place)
    {
        var sword = ShootAlways(SwordBullet, place, Facing);
        sword?.SetTarget(m_Entity.m_HatredTarget);
        sword?.mBulletTransmit.SetAttack(ShareOfAttack(hitratio));
    }
}
