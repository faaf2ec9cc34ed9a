/*
 * Each pass draws one pattern and queues its actions; a call that is not allowed becomes a 500 ms
 * wait, so the pass is never empty.
 */
namespace Kilnheart;

/// <summary>Field Marshal Carrot shoots, calls two helpers, or burrows and shoots from elsewhere.</summary>
public sealed class AI5010 : AIGroundBossBase
{
    const int callid = 3044;

    /// <summary>
    /// Kept in a field so that one picker serves all passes; the switch relies on its draws
    /// starting at 0.
    /// </summary>
    readonly WeightRandomCount patterns = new(1, 3);

    protected override void OnInitOnce()
    {
        base.OnInitOnce();
        InitCallData(callid, alivecount: 3, Unlimited, percount: 2, radiusmin: 2, radiusmax: 3);
    }

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => GetActionAttackWait(5018, 200),
                1 => WhenCanCall(callid, GetActionCall(callid), GetActionWait(500)),
                _ => Sequence(Burrow(), GetActionWait(100), GetActionAttackWait(5018, 200)),
            }
        );
}
