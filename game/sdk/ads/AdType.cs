namespace Kilnheart;

/// <summary>The kind of an ad unit, and the key of a pool. The names are part of stored keys.</summary>
public enum AdType
{
    Null = -1,

    /// <summary>An interstitial.</summary>
    AD,

    /// <summary>A rewarded video.</summary>
    Video,
    Banner,
    ScreenVideo,
    NativeModel,
    NatveRendering,
    OpenScreen,
}
