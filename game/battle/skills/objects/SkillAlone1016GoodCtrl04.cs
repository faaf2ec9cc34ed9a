namespace Kilnheart;

/// <summary>The ball of thunder: its buff is only as strong as its hit.</summary>
public sealed class SkillAlone1016GoodCtrl04 : SkillAlone1016GoodCtrl01
{
    protected override void TriggerEnter(EntityBase entity)
    {
        GameLogic.SendBuff(entity, m_Entity, (int)args[1], [args[0]]);
        GameLogic.SendHit_Skill(entity, -(long)(args[0] * m_Entity.m_EntityData.GetAttackBase()));
    }
}
