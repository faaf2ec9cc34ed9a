namespace Kilnheart;

/// <summary>A burst of arrows, each along the hero's facing at its moment.</summary>
public sealed class SuperSkill1004 : SuperSkillBase
{
    const int ArrowBullet = 8901;
    const int Arrows = 10;
    const float SecondsApart = .07f;

    protected override void OnUseSkill()
    {
        var burst = Tweens.Sequence(this);
        for (int i = 0; i < Arrows; i++)
            burst.At(i * SecondsApart, Shoot);
    }

    protected override void OnDeInit() => Tweens.Kill(this);

    void Shoot() => GameLogic.Release.Bullet.CreateBullet(m_Entity, ArrowBullet, Muzzle, m_Entity.eulerAngles.Y);
}
