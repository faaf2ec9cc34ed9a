/*
 * A draw from patterns decides the step that OnInit queues. StartBarrage only fills a tween from
 * mSeqPool and returns. Shoot then runs from that tween while the queue waits.
 */
namespace Kilnheart;

/// <summary>Colonel Peacock: one of two volleys, a barrage in all directions, or a stroll.</summary>
public sealed class AI5033 : AIBossBase
{
    const int BarrageBullet = 5086;
    const int BarrageShots = 30;
    const float BarrageShotSeconds = .06f;
    const float MuzzleRadius = 1.5f;

    readonly WeightRandomCount patterns = new(2, 4);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => GetActionAttackWait(5083, 500, 1000),
                1 => GetActionAttackWait(5085, 600, 1000),
                2 => Sequence(GetActionDelegate(StartBarrage), GetActionWaitRandom(2500, 3000)),
                _ => new AIMove1002(m_Entity, 500, 1000),
            }
        );

    void StartBarrage()
    {
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Continuous);
        // Thirty shots at .06 s take 1.8 s, so the wait of 2500 to 3000 ms queued behind this
        // outlasts the barrage.
        var barrage = mSeqPool.Get();
        for (int i = 0; i < BarrageShots; i++)
            barrage.Call(Shoot).Wait(BarrageShotSeconds);
        barrage.Call(() => m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Idle, force: true));
    }

    void Shoot()
    {
        // One heading sets both offset and flight, so a shot starts on the side it flies toward.
        float heading = GameLogic.Random(-180, 180);
        m_Entity.Shoot(BarrageBullet, m_Entity.position + Utils.GetDirection(heading) * MuzzleRadius, heading);
    }
}
