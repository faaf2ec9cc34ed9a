namespace Kilnheart;

/// <summary>The thunder candle calls a series of thunder strikes down on the room every four seconds.</summary>
public sealed class AI3102() : AICandleBase("3097_yellow")
{
    const int SeriesMs = 4000;
    const int EliteBullet = 1095;

    protected override void OnInit()
    {
        int leadMs = GameLogic.Random(500, 1500);
        Add(GetActionWait(leadMs), GetActionDelegate(StrikeRoom), GetActionWait(SeriesMs - leadMs));
    }

    void StrikeRoom() =>
        CallThunder(IsElite ? EliteBullet : WeaponID, strikes: 8, secondsApart: .15f, markScale: IsElite ? 1.5f : 1);
}
