namespace Kilnheart;

/// <summary>The places at which a rewarded video is offered, by their numbers at the publisher. Some share a number.</summary>
public enum VideoPlace
{
    NormalChest = -1,
    Keys = -2,
    FirstSkill = -3,
    IdlePack = -3,
    ExtraSpin = -4,
    Revive = -5,
    FreeCurrency = -6,
    DailyRewards = -6,
    MoreGold = -7,
    Wish = -8,
    Thief = -9,
    IdleHelper = -9,
    LargeChest = -10,
    DiamondsShort = -11,
    ChapterChest = -12,
}

public static class VideoPlaces
{
    public static bool IsOffered(this VideoPlace place) =>
        ServerDataControl.instance.OpenAd && LocalSave.Instance.isHaveVideo((int)place);

    /// <summary>Whether the reward costs nothing here, not even a video. Then nothing asks a price for the same.</summary>
    public static bool IsFree(this VideoPlace place) => place.IsOffered() && !JavaBridge.HasLibrary;

    public static void Play(this VideoPlace place, Action onWatched, Action? onFailed = null) =>
        LocalSave.Instance.ShowAdAndVideo((int)place, onWatched, onFailed);
}
