namespace Kilnheart;

/// <summary>A walking bomb. Its fuse is lit when it touches the hero or is killed.</summary>
public sealed class EntitySoldier3129 : EntityMonsterBase
{
    const float FuseSeconds = 1.5f;
    const int BlastBullet = 1010839;

    public override void DeadCallBack()
    {
        m_AniCtrl.SendEvent(AnimationCtrlBase.Dead);
        ReleaseHPSlider();
        mSequencePool.Get().Wait(FuseSeconds).Call(Explode);
    }

    protected override void OnHitEntity(EntityBase target)
    {
        m_AniCtrl.SendEvent(AnimationCtrlBase.AttackPrev);
        mSequencePool.Get().Wait(FuseSeconds).Call(ExplodeAlive);
    }

    void ExplodeAlive()
    {
        if (GetIsDead())
            return;
        m_EntityData.CurrentHP = 0;
        OnChangeHP(this, 0);
        Explode();
    }

    void Explode()
    {
        GameLogic.Release.Bullet.CreateBullet(this, BlastBullet, position, 1);
        DeInit();
    }
}
