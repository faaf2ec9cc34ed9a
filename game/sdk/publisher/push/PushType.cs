namespace Kilnheart;

public enum PushType
{
    /// <summary>An interstitial.</summary>
    AD,

    /// <summary>A rewarded video.</summary>
    Video,

    /// <summary>The publisher's wall of offers.</summary>
    VyrWall = 3,
}
