namespace Kilnheart;

/// <summary>The Countess throws a helper into the room, or shoots three to five times; then she drifts on.</summary>
public sealed class AI5025 : AIBossBase
{
    const int callid = 3005;
    const int ThrowWeapon = 4501;

    protected override void OnInitOnce() =>
        InitCallData(callid, alivecount: 2, Unlimited, percount: 1, radiusmin: 2, radiusmax: 8);

    protected override void OnInit()
    {
        if (GameLogic.Roll(.4f) && GetCanCall(callid))
        {
            Add(GetActionWait(500));
            AddActionAddCall(callid, ThrowWeapon);
        }
        else
            Add(
                Times(GameLogic.Random(3, 6), () => GetActionAttackWait(5060, 400)),
                GetActionWaitRandom(300, 500),
                Drift()
            );
        Add(Drift());
    }

    ActionSequence Drift() => Sequence(new AIMove1002(m_Entity, 300, 600), GetActionWait(200));
}
