namespace Kilnheart;

/// <summary>How an ad ended.</summary>
public enum AdPlayResultCode
{
    Success,
    SkippedForVip,
    CoolingDown,

    /// <summary>The day's limit is reached.</summary>
    LimitReached,
    OtherAdPlaying,
    NoAd,
    Skipped,
    Unknown,
}

/// <param name="value">Seconds of a cool-down, or the wall's reward.</param>
public delegate void AdResultCallback(bool shown, PushType type, AdPlayResultCode code, int value);
