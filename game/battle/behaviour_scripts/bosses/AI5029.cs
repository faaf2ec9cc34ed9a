/*
 * Three weighted patterns are registered once, and each pass draws one; the spikes are shot by a
 * delayed callback rather than by an attack action.
 */
namespace Kilnheart;

/// <summary>The Cauldron fires one of two volleys, or drives spikes out of the ground.</summary>
public sealed class AI5029 : AIBossBase
{
    const int SpikeBullet = 5064;
    const float SpikeDepth = -1;

    readonly WeightRandomCount patterns = new(1);

    protected override void OnInitOnce()
    {
        // The numbers must match the switch in OnInit, where 3 falls to the default arm. Of 35
        // parts, 15 go to pattern 2.
        patterns.Add(1, weight: 10);
        patterns.Add(2, weight: 15);
        patterns.Add(3, weight: 10);
    }

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                1 => GetActionAttackWait(5062, 750, 1150),
                2 => GetActionAttackWait(5078, 750, 1150),
                _ => Sequence(
                    Play(AnimationCtrlBase.Call),
                    GetActionWaitDelegate(750, RaiseSpikes),
                    GetActionWait(1350)
                ),
            }
        );

    void RaiseSpikes()
    {
        // Positions are read when the callback runs. The boss's own cell comes first, then up to
        // two others nearby.
        var map = GameLogic.Map;
        var ownCell = map.GetWorldPosition(map.GetRoomXY(m_Entity.position));
        foreach (var spot in map.GetRoundNotSame(m_Entity.position, range: 4, count: 2).Prepend(ownCell))
            m_Entity.Shoot(SpikeBullet, spot.AtHeight(SpikeDepth), 0);
    }
}
