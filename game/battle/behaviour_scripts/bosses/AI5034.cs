namespace Kilnheart;

/// <summary>Baron Watering-Can: one of two volleys, two slow lunges, or a stroll.</summary>
public sealed class AI5034 : AIBossBase
{
    readonly WeightRandomCount patterns = new(2, 4);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => GetActionAttackWait(5087, 500, 1000),
                1 => GetActionAttackWait(5088, 600, 1000),
                2 => Sequence(Times(2, () => Paced(-.3f, 0, GetActionAttack(5090))), GetActionWaitRandom(500, 1000)),
                _ => new AIMove1002(m_Entity, 700, 1400),
            }
        );
}
