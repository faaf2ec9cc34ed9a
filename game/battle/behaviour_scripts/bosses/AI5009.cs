namespace Kilnheart;

/// <summary>The Borer: a slow blow and a quick one, a slow volley, or a dive under the ground.</summary>
public sealed class AI5009 : AIBossBase
{
    readonly WeightRandomCount patterns = new(1, 3);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => Sequence(Paced(-.25f, 1, GetActionAttack(5070)), Paced(1, 1, GetActionAttack(5071))),
                1 => Paced(-.3f, 0, GetActionAttack(5072)),
                _ => new AIMove1050(m_Entity),
            },
            GetActionWait(300)
        );
}
