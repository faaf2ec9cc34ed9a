namespace Kilnheart;

/// <summary>
/// The friendly bomb, which walks. Its fuse is lit when it touches the hero or is killed. From then on it blinks, and
/// shows how far it will reach.
/// </summary>
public sealed class EntitySoldier3129 : EntityMonsterBase
{
    const float FuseSeconds = 1.5f;
    const float BlinkSeconds = .3f;
    const int BlastBullet = 1010839;

    /// <summary>On the ground around it, as wide as the blast.</summary>
    public AreaMark mark = null!;

    double? fuseLitAt;

    public override void DeadCallBack()
    {
        m_AniCtrl.SendEvent(AnimationCtrlBase.Dead);
        ReleaseHPSlider();
        mSequencePool.Clear(); // a fuse that its touch has lit burns anew
        LightFuse();
    }

    protected override void OnHitEntity(EntityBase target)
    {
        m_AniCtrl.SendEvent(AnimationCtrlBase.AttackPrev);
        if (fuseLitAt == null)
            LightFuse();
    }

    protected override void UpdateProcess(float delta)
    {
        base.UpdateProcess(delta);
        if (fuseLitAt is { } start)
            mark.Show(position, Clock.Since(start) / FuseSeconds);
    }

    void LightFuse()
    {
        fuseLitAt = Updater.AliveTime;
        mSequencePool.Get().Call(m_Body.Hitted).Wait(BlinkSeconds).Repeat();
        mSequencePool.Get().Wait(FuseSeconds).Call(Explode);
    }

    void Explode()
    {
        if (!GetIsDead())
        {
            m_EntityData.CurrentHP = 0;
            OnChangeHP(this, 0);
        }
        GameLogic.Release.Bullet.CreateBullet(this, BlastBullet, position, 1);
        DeInit();
    }
}
