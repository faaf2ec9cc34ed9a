namespace Kilnheart;

/// <summary>How an ad ended. The names are the publisher's.</summary>
public enum AdPlayResultCode
{
    /// <summary>Watched.</summary>
    成功,

    /// <summary>Skipped for a VIP.</summary>
    VIP跳过,

    /// <summary>Cooling down.</summary>
    CD,

    /// <summary>The day's limit is reached.</summary>
    上限,

    /// <summary>Another ad is playing.</summary>
    其他广告播放中,

    /// <summary>There is no ad.</summary>
    无数据,

    /// <summary>Skipped.</summary>
    跳过,

    /// <summary>Unknown.</summary>
    未知,
}

/// <param name="value">Seconds of a cool-down, or the wall's reward.</param>
public delegate void AdResultCallback(bool shown, PushType type, AdPlayResultCode code, int value);
