namespace Kilnheart;

/// <summary>Remembers that a banner is wanted, and shows each one that loads until it is hidden.</summary>
public static class BannerController
{
    public static bool autoShowWhenLoaded = true;

    static Request? pending;

    sealed record Request(int Position, string BgColor, bool Bottom, Action<bool>? Callback);

    static BannerController() => Game.Resetting += cancelReplaceLogic;

    public static void request(int pos, string bgColor, bool bottom, Action<bool>? callback) =>
        pending = new(pos, bgColor, bottom, callback);

    public static void onBannerLoaded()
    {
        if (pending != null && autoShowWhenLoaded)
            LAdsAPI.ShowBanner(pending.Position, pending.BgColor, pending.Bottom, pending.Callback);
    }

    public static void cancelReplaceLogic() => pending = null;
}
