namespace Kilnheart;

/// <summary>Young Vesuvia fires two kinds of volley without a rest, or burrows.</summary>
public sealed class AI5049 : AIGroundBossBase
{
    readonly WeightRandomCount patterns = new(1, 4);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => Times(GameLogic.Random(2, 4), () => GetActionAttackWait(1064, 100)),
                1 => Burrow(),
                2 => Times(2, () => GetActionAttackWait(5060, 100)),
                _ => GetActionAttackWait(1064, 100),
            }
        );
}
