namespace Kilnheart;

/// <summary>The Dragon's Mother runs to another place, and attacks from there in one of two ways.</summary>
public sealed class AI5019 : AIBossBase
{
    protected override void OnInit() =>
        Add(
            new AIMove1039(m_Entity, 8),
            GameLogic.Roll(.5f) ? GetActionAttackWait(5040, 1000) : new AIMove1038(m_Entity)
        );
}
