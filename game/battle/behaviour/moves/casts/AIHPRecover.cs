namespace Kilnheart;

/// <summary>Heals the actor with a buff, once in its life, when no more than the share hpLimit of its health is left.</summary>
public sealed class AIHPRecover(EntityBase entity, float hpLimit, string preAniName, string endAniName, int buffId)
    : AIMoveBase(entity)
{
    float windUpSeconds;
    bool hasRecover;

    protected override void OnInitBase()
    {
        if (hasRecover || m_Entity.m_EntityData.GetHPPercent() > hpLimit)
            End();
        else
            windUpSeconds = PlaySkill(preAniName);
    }

    protected override void OnMoveUpdate()
    {
        if (!Reached(windUpSeconds))
            return;
        hasRecover = true;
        TimeLimit = Elapsed + PlaySkill(endAniName);
        GameLogic.SendBuff(m_Entity, m_Entity, buffId);
    }
}
