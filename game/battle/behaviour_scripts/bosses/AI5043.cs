/*
 * OnInitOnce fills patterns and registers the helper limits, so it has to come before the first
 * draw in OnInit. OnInit then queues an attack and an AIMove1031 after it. Helpers go through
 * WhenCanCall to FillCorners, which keeps to the limit of 8 itself.
 */
namespace Kilnheart;

/// <summary>
/// Her Buzziness fills the room's corners with helpers or spins and shoots, and swings through the air in between.
/// </summary>
public sealed class AI5043 : AIBossBase
{
    const int callid = 3033;
    const int maxcount = 8;
    const int SpinSpeed = 90000;

    readonly WeightRandomCount patterns = new(2);

    protected override void OnInitOnce()
    {
        patterns.Add(1, weight: 20);
        patterns.Add(2, weight: 10);
        patterns.Add(3, weight: 10);
        InitCallData(callid, maxcount, Unlimited, percount: 3, radiusmin: 1, radiusmax: 2);
    }

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                1 => WhenCanCall(
                    callid,
                    Play(AnimationCtrlBase.Call),
                    GetActionWaitDelegate(600, FillCorners),
                    GetActionWait(1200)
                ),
                2 => Spin(5115),
                _ => Spin(5116),
            },
            new AIMove1031(m_Entity, GameLogic.Random(1f, 2f)) { peradd = .3f }
        );

    /// <summary>
    /// The speed is added and then taken off by the same amount; without the second change each
    /// spin would leave another 90000 behind.
    /// </summary>
    ActionSequence Spin(int weapon) =>
        Sequence(ChangeTurning(SpinSpeed), GetActionAttack(weapon), ChangeTurning(-SpinSpeed));

    ActionDelegate ChangeTurning(int change) =>
        GetActionDelegate(() => m_Entity.m_EntityData.ExcuteAttributes("RotateSpeed%", change));

    void FillCorners()
    {
        var map = GameLogic.Map;
        List<Vector2Int> corners =
        [
            new(0, 0),
            new(0, map.height - 1),
            new(map.width - 1, 0),
            new(map.width - 1, map.height - 1),
        ];
        // Shuffled first, so that a shortfall drops random corners: with 6 helpers alive two
        // corners are filled, and with 8 none.
        GameTools.RandomSort(corners);
        foreach (var corner in corners.Take(maxcount - GetAliveCount(callid)))
        {
            CallOne(callid, map.GetWorldPosition(corner));
            AddCallCount(callid);
        }
    }
}
