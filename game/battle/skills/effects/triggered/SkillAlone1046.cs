namespace Kilnheart;

/// <summary>Bodyguards: with each attack a sword appears on either side, and flies ahead.</summary>
public sealed class SkillAlone1046 : SkillAloneAttackBase
{
    const int SwordBullet = 3014;

    protected override void OnAttack()
    {
        var side = Utils.GetDirection(Facing + 90);
        ShootAlways(SwordBullet, Muzzle - side, Facing);
        ShootAlways(SwordBullet, Muzzle + side, Facing);
    }
}
