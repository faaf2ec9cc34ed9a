namespace Kilnheart;

/// <summary>Jumps onto where the hero stood. The ground around it hurts for a moment.</summary>
public sealed class AIMove1049(EntityBase entity) : JumpMove(entity)
{
    /// <summary>The clip and the jump both run at this share of their speed.</summary>
    const float Pace = .8f;

    Node? shock;

    protected override int? CurveId => 100020;

    protected override void OnInitBase()
    {
        var spot = Hero?.position ?? Position;
        Jump(spot, height: 5, crouch: .1f / Pace, flight: .55f / Pace, rest: .45f / Pace);
        m_Entity.m_AttackCtrl.SetRotate(Utils.getAngle(spot - Position));
        AddClipSpeed(Skill, Pace - 1);
        PlaySkill();
        PassesActors = true;
        MarkLanding();
    }

    protected override void OnLanded()
    {
        shock = GameLogic.EffectGet("Effect/Boss/BossJumpHit5028");
        shock?.Position = Position;
        SkillAloneAttrGoodBase.Add(m_Entity, shock, bGotoRoomDeInit: true, 1);
    }

    protected override void OnMoveEnd()
    {
        SkillAloneAttrGoodBase.Return(shock);
        shock = null;
    }
}
