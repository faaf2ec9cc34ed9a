namespace Kilnheart;

/// <summary>Dame Rose plants a helper where there is room, or fires two or three volleys.</summary>
public sealed class AI5013 : AIBossBase
{
    const int callid = 3004;
    const int rangemin = 3;
    const int rangemax = 4;

    protected override void OnInitOnce() =>
        InitCallData(callid, alivecount: 2, Unlimited, percount: 1, rangemin, rangemax);

    protected override void OnInit()
    {
        bool plants =
            GameLogic.Roll(.5f) && GetCanCall(callid) && GameLogic.Map.GetCanCall(m_Entity, rangemin, rangemax);
        Add(
            GetActionWaitRandom(600, 1000),
            plants
                ? GetActionCall(callid)
                : Times(GameLogic.Random(2, 4), () => GetActionAttackWait(GameLogic.Random(5025, 5028), 50))
        );
    }
}
