/*
 * Each pass queues one of three weighted options: of 27 parts, 7 go to charging, 10 to shooting
 * and 10 to calling, which turns into a plain wait when no call is allowed.
 */
namespace Kilnheart;

/// <summary>Paprika the Great charges once or twice, shoots, or calls a helper.</summary>
public sealed class AI5003 : AIBase
{
    const int callid = 3021;
    const int ChargeEffect = 3100014;

    protected override void OnInitOnce() =>
        InitCallData(callid, alivecount: 2, Unlimited, percount: 1, radiusmin: 2, radiusmax: 3);

    protected override void OnInit() =>
        Add(
            OneOf(
                (7, Sequence(Charge(), If(() => GameLogic.Roll(.5f), Charge()))),
                (10, GetActionAttackWait(5009, 1000)),
                (10, WhenCanCall(callid, GetActionCall(callid), GetActionWait(1700)))
            )
        );

    /// <summary>
    /// Built anew for each use, so the second charge has its own wind-up and move.
    /// </summary>
    ActionSequence Charge() =>
        Sequence(
            GetActionWindUp(),
            new AIMove1008(m_Entity, 1, 1000, showEffect: true, ChargeEffect),
            GetActionWait(300)
        );
}
