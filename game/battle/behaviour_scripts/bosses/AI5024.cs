namespace Kilnheart;

/// <summary>The Toadstool Queen throws a helper into the room, or fires two or three volleys.</summary>
public sealed class AI5024 : AIBossBase
{
    const int callid = 3003;
    const int ThrowWeapon = 4501;

    protected override void OnInitOnce() =>
        InitCallData(callid, alivecount: 3, Unlimited, percount: 1, radiusmin: 4, radiusmax: 10);

    protected override void OnInit()
    {
        Add(GetActionWaitRandom(1000, 1500));
        if (GameLogic.Roll(.5f) && GetCanCall(callid))
            AddActionAddCall(callid, ThrowWeapon);
        else
            Add(Times(GameLogic.Random(2, 4), () => GetActionAttackWait(5058, 50)));
    }
}
