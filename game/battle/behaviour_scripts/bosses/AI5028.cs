namespace Kilnheart;

/// <summary>The China Shop Bull chases the hero and rushes at him three times, or leaps.</summary>
public sealed class AI5028 : AIBossBase
{
    readonly WeightRandomCount patterns = new(2, 2);

    protected override void OnInit()
    {
        if (patterns.GetRandom() == 0)
            Add(new AIMove1011(m_Entity, 600, 1000), Rush(500), Rush(500), Rush(1000));
        else
            Add(new AIMove1049(m_Entity), GetActionWait(1000));
    }

    ActionSequence Rush(int restMs) =>
        Sequence(
            GetActionRotateToEntity(GameLogic.FindTarget(m_Entity)),
            new AIMove1048(m_Entity, 600),
            GetActionWait(restMs)
        );
}
