namespace Kilnheart;

/// <summary>The idle battle has no goal. It only calls the first wave.</summary>
public sealed class ChallengeModeHangUp : ChallengeModeBase
{
    const float SecondsBeforeWaves = 1;

    public override string GetSuccessString() => "";

    protected override void OnStart()
    {
        // The map builder of this run: a timer that outlives it must not wake the next one's.
        var map = GameLogic.Map;
        timers.Get().Wait(SecondsBeforeWaves).Call(map.waveroom_startcreatewave);
    }
}
