namespace Kilnheart;

/// <summary>Back door: with each attack two shots leave almost backwards, and curve onto the target.</summary>
public sealed class SkillAlone1074 : SkillAloneAttackBase
{
    const int CurvingBulletId = 3006;
    const int LeastDegreesOff = 160;

    protected override void OnAttack()
    {
        if (m_Entity.m_HatredTarget is not { } target)
            return;
        int degreesOff = GameLogic.Random(LeastDegreesOff, 180);
        CreateBullet(target, degreesOff);
        CreateBullet(target, -degreesOff);
    }

    void CreateBullet(EntityBase target, float offsetangle)
    {
        var bullet = ShootAlways(CurvingBulletId, m_Entity.m_Body.LeftBullet.Position, Facing + offsetangle);
        BulletManager.OfClass<Bullet3006>(bullet)?.SetEndPos(target.position, offsetangle);
    }
}
