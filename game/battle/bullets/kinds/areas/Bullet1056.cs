namespace Kilnheart;

/// <summary>A beam of fixed length that whirls about its start.</summary>
public sealed class Bullet1056 : Bullet1024
{
    const float DegreesPerFrame = 5;

    float range = 3;

    /// <summary>hitratio: its attack as a share of its shooter's base attack.</summary>
    public void InitData(float range, float hitratio)
    {
        this.range = range;
        mBulletTransmit.SetAttack((long)(m_Entity!.m_EntityData.GetAttackBase() * hitratio));
    }

    protected override float MeasureLength() => range;

    protected override void OnUpdate()
    {
        Head(bulletAngle + DegreesPerFrame * FramesPassed);
        base.OnUpdate();
    }
}
