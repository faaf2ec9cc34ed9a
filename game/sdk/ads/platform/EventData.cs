namespace Kilnheart;

/// <summary>One event of the library about an ad unit.</summary>
public sealed class EventData
{
    /// <summary>The name of the unit's platform.</summary>
    public string? channel;
    public string? unit;
    public AdType type;
    public AdType poolType;
    public int code;
    public string? message;

    public string PoolName => __InternalHelper.getAdName(poolType);

    /// <summary>How a failure stands in the event log.</summary>
    public string Failure => $"{code}_{message}";

    /// <summary>None for a unit that is not in the configuration.</summary>
    public AdDetail? FindUnit() => PushDataManager.findAdDetail(poolType, channel, unit);
}
