namespace Kilnheart;

/// <summary>
/// The Cuckoo Clock, a tower, aims and fires along a cross, and lets out three helpers every ten seconds.
/// </summary>
public sealed class AI5042() : AITowerCallBase(3107, 3109, 3111)
{
    const int CrossBullet = 1102;
    const int WaveMs = 10000;
    const float RestSeconds = 2;
    const float WarningSeconds = .6f;

    readonly AimedCross cross = new();

    /// <summary>Not in the script's pool, which every wave clears.</summary>
    Tween? sweep;

    protected override void OnInitOnce() =>
        sweep = Tweens
            .Sequence()
            .Wait(RestSeconds)
            .Call(() => cross.Aim(m_Entity))
            .Wait(WarningSeconds)
            .Call(() => cross.Fire(m_Entity, CrossBullet))
            .Repeat();

    protected override void OnInit() => Add(GetActionDelegate(StartWave), GetActionWait(WaveMs));

    protected override void OnAIDeInit()
    {
        base.OnAIDeInit();
        sweep?.Kill();
        cross.RemoveLines();
    }
}
