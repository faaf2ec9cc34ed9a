namespace Kilnheart;

/// <summary>Every four seconds calls a series of thunder strikes down on the room.</summary>
public sealed class AI3102() : AICandleBase("3097_yellow")
{
    const int SeriesMs = 4000;
    const int EliteBullet = 1095;

    ThunderContinueMgr.ThunderContinueReceive? thunder;

    protected override void OnInit()
    {
        int leadMs = GameLogic.Random(500, 1500);
        Add(GetActionWait(leadMs), GetActionDelegate(CallThunder), GetActionWait(SeriesMs - leadMs));
    }

    protected override void OnAIDeInit()
    {
        thunder?.Deinit();
        base.OnAIDeInit();
    }

    void CallThunder()
    {
        // A stun can bring two series so close together that the first has not ended.
        thunder?.Deinit();
        thunder = ThunderContinueMgr.GetThunderContinue(
            new()
            {
                entity = m_Entity,
                bulletid = IsElite ? EliteBullet : WeaponID,
                count = 8,
                delay = .15f,
                prev_scale = IsElite ? 1.5f : 1,
            }
        );
    }
}
