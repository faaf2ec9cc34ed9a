namespace Kilnheart;

/// <summary>The places in the shop at which a rewarded video is offered, by their numbers at the publisher.</summary>
public enum ShopVideo
{
    NormalChest = -1,
    Keys = -2,
    FreeCurrency = -6,
    LargeChest = -10,
    DiamondsShort = -11,
}

public static class ShopVideos
{
    public static bool IsOffered(this ShopVideo place) =>
        ServerDataControl.instance.OpenAd && LocalSave.Instance.isHaveVideo((int)place);

    public static void Play(this ShopVideo place, Action onWatched, Action? onFailed = null) =>
        LocalSave.Instance.ShowAdAndVideo((int)place, onWatched, onFailed);
}
