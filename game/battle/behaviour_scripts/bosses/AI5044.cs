/*
 * Queues one step per OnInit by a draw from patterns, with Burrow coming from the base class.
 */
namespace Kilnheart;

/// <summary>The Underground fires two kinds of volley, alone or in series, or burrows.</summary>
public sealed class AI5044 : AIGroundBossBase
{
    readonly WeightRandomCount patterns = new(1, 4);

    /// <summary>
    /// In the first case the roll sits inside the lambda given to Times, so one series can mix 5119
    /// and 5120.
    /// </summary>
    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => Sequence(
                    Times(GameLogic.Random(2, 4), () => GetActionAttackWait(GameLogic.Roll(.5f) ? 5119 : 5120, 100)),
                    GetActionWait(1000)
                ),
                1 => Burrow(),
                2 => Sequence(Times(2, () => GetActionAttackWait(5119, 100)), GetActionWait(1000)),
                _ => GetActionAttackWait(5120, 100),
            }
        );
}
