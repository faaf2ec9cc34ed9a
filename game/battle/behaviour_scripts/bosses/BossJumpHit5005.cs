namespace Kilnheart;

/// <summary>The ground where the leaping boss comes down. It hurts as the boss's body does.</summary>
public sealed class BossJumpHit5005 : SkillAloneAttrGoodBase
{
    const int ShockAttack = 20;

    protected override void TriggerEnter(EntityBase entity) =>
        GameLogic.SendHit_Body(entity, m_Entity, -(int)(m_Entity.m_EntityData.GetAttack(ShockAttack) * args[0]));
}
