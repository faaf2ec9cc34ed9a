namespace Kilnheart;

/// <summary>Ironhide shoots and follows the hero a few times, then dashes from wall to wall.</summary>
public sealed class AI5012 : AIBossBase
{
    protected override void OnInit() =>
        Add(GetActionWaitRandom(200, 500), Times(GameLogic.Random(2, 5), ShootAndFollow), new AIMove1028(m_Entity));

    ActionSequence ShootAndFollow() =>
        Sequence(
            GetActionAttackWait(GameLogic.Random(5001, 5005), 2000),
            new AIMove1018(m_Entity, 1000, 0),
            GetActionWait(1000)
        );
}
