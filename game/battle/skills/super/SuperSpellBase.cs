namespace Kilnheart;

/// <summary>A super skill without shots. The hero gathers strength in a crouch, and lets it go with a flash and a jolt.</summary>
public abstract class SuperSpellBase : SuperSkillBase
{
    /// <summary>The moment at which the clip comes down from its crouch.</summary>
    const float WindUpSeconds = .3f;
    const int GatherEffect = 1101004;

    protected virtual int FlashEffect => 1101005;
    protected virtual int FlashSound => 5000016;
    protected virtual CameraShakeType Shake => CameraShakeType.EquipDrop;

    protected sealed override void OnUseSkill()
    {
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Skill, force: true);
        m_Entity.PlayEffect(GatherEffect);
        Tweens.Sequence(this).Wait(WindUpSeconds).Call(Release);
    }

    protected override void OnDeInit() => Tweens.Kill(this);

    protected abstract void Cast();

    void Release()
    {
        if (m_Entity.GetIsDead())
            return;
        m_Entity.PlayEffect(FlashEffect);
        GameLogic.Sound?.PlayBattleSpecial(FlashSound, m_Entity.position);
        GameNode.CameraShake(Shake);
        Cast();
    }
}
