namespace Kilnheart;

/// <summary>What a room of waves tells the HUD when a countdown begins.</summary>
public sealed class BattleLevelWaveData
{
    public bool showui;

    /// <summary>From 1.</summary>
    public int currentwave;
    public int maxwave;

    /// <summary>Seconds until the next wave.</summary>
    public int lasttime;

    public bool is_last_wave() => currentwave >= maxwave;
}
