namespace Kilnheart;

/// <summary>Leaps out of sight and comes down where the hero stood, with a shock and a volley of this weapon.</summary>
public sealed class AIMove1019(EntityBase entity, int landingWeapon) : JumpMove(entity)
{
    protected override void OnInitBase()
    {
        Jump(Hero?.position ?? Position, height: 20, crouch: .299f, flight: 1.3f);
        PlaySkill();
    }

    protected override void OnTakeOff()
    {
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Call, force: true);
        MarkLanding();
    }

    /// <summary>A stun brings it down early, but with the same force.</summary>
    protected override void OnMoveEnd()
    {
        if (!IsInPlay)
            return;
        SetOnGround();
        m_Entity.ChangeWeapon(landingWeapon);
        m_Entity.m_Weapon?.Attack();
        if (GameLogic.EffectGet("Effect/Boss/BossJumpHit5005") is not { } shock)
            return;
        shock.Position = Position;
        SkillAloneAttrGoodBase.Add(m_Entity, shock, bGotoRoomDeInit: true, 1);
    }
}
