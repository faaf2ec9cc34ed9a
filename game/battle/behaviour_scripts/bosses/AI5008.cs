namespace Kilnheart;

/// <summary>The Butcher charges three to five times, then shoots up to three times.</summary>
public sealed class AI5008 : AIBossBase
{
    const int ChargeEffect = 3100014;

    protected override void OnInit() =>
        Add(
            Times(GameLogic.Random(3, 6), () => new AIMove1032(m_Entity, 1, 1000, showEffect: true, ChargeEffect)),
            Times(GameLogic.Random(1, 4), () => GetActionAttack(GameLogic.Random(5016, 5018)))
        );
}
