namespace Kilnheart;

/// <summary>What became of a request to show an ad.</summary>
public enum AdStatus
{
    VIP,

    /// <summary>The position has no rule for interstitials.</summary>
    NO_ADVANCE,
    RATE_SKIP,
    NO_CONFIG,
    NO_READY,
    ERROR,

    /// <summary>This ad has begun, or another of its pool has just now.</summary>
    PLAYING,
    PALY_TIMES_LIMIT,
    READY,
}
