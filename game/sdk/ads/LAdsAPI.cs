/*
 * Passes ad requests on to __InternalHelper and PushDataManager, while ShowAd and the readiness
 * checks answer by themselves if there is no library. InitSDK has to run before ads are shown,
 * because it subscribes the handler that brings play results back to the callbacks. It also stores
 * the day from which VideoEvents measures.
 */
using System.Globalization;

namespace Kilnheart;

/// <summary>The entry to the ad module. Without a library every ad counts as ready and as watched.</summary>
public static class LAdsAPI
{
    const string FirstInitKey = "firstEnterGameTime";

    /// <summary>A VIP sees no interstitials.</summary>
    public static bool VIP
    {
        set => __InternalHelper.VIP = value;
    }

    /// <summary>The midnight before the latest start.</summary>
    public static DateTime FirstInitTime
    {
        // Text that can't be parsed counts as the present moment, so the first day is then still
        // running.
        get =>
            DateTime.TryParse(DataHelper.GetString(FirstInitKey, ""), CultureInfo.InvariantCulture, out var date)
                ? date
                : Clock.Now;
        set => DataHelper.SetString(FirstInitKey, value.ToString(AdHelper.DayFormat, CultureInfo.InvariantCulture));
    }

    public static void InitSDK()
    {
        Log.Note("Init Ads Module");
        // Overwrites the stored day on each call, which starts the first-day window anew.
        FirstInitTime = Clock.Now;
        __InternalHelper.init();
    }

    /// <param name="position">Below 0 a rewarded video, otherwise an interstitial.</param>
    public static AdStatus ShowAd(int position, Action<bool>? callback)
    {
        if (JavaBridge.HasLibrary)
            return __InternalHelper.showAd(position, position < 0 ? AdType.Video : AdType.AD, false, "", callback);
        // Nothing will play, so the callback hears its result before this method returns.
        callback?.Invoke(true);
        return AdStatus.READY;
    }

    public static AdStatus ShowBanner(int position, string bgColor_argb, bool bottom, Action<bool>? callback)
    {
        LogHelper.logI($"ShowBanner: {bottom}, {bgColor_argb}");
        // Remembered before the attempt, so that a banner which loads later can still be shown.
        // The same callback may thus hear false now and another result later.
        BannerController.request(position, bgColor_argb, bottom, callback);
        return __InternalHelper.showAd(position, AdType.Banner, bottom, bgColor_argb, callback);
    }

    public static void HideBanner() => __InternalHelper.HideBanner();

    public static int GetBannerHeight() => __InternalHelper.GetBannerHeight();

    public static bool HasBannerShow() => __InternalHelper.IsBannerShown();

    /// <summary>
    /// For an interstitial, false can also mean that the position has no rule or is over its daily
    /// limit.
    /// </summary>
    public static bool hasReadyAd(int position, AdType poolType) =>
        !JavaBridge.HasLibrary || __InternalHelper.getNextPlayAd(position, poolType) != null;

    public static bool canPlayToday(int pos, AdType type) =>
        !JavaBridge.HasLibrary || PushDataManager.checkCanPlayToday(pos, type);

    public static string getDisplayPosInfo(AdType type) => __InternalHelper.getDisplayPosInfo(type);

    /// <summary>Whether the game should offer an ad at this position.</summary>
    public static bool checkCanShowEnter(AdType type, int pos) =>
        !JavaBridge.HasLibrary || canPlayToday(pos, type) && __InternalHelper.checkCanShowAdEnter(type, pos);
}
