/*
 * Forwards requests for videos, interstitials, banners, native ads and promotion of other games to
 * the current push object. Shorter overloads fill in defaults and end in the fullest one, which
 * makes the call. Results come back through the callbacks that the caller passes. Of these methods
 * only ShowAdAndVideo heeds the test switch; the others reach push even while it is on. A reset of
 * the game replaces push, so it is read afresh at each call.
 */
namespace Kilnheart;

// Ads and promotion.
public static partial class VyrSDK
{
    /// <summary>For a native ad's x: in the middle of the screen.</summary>
    const int Centred = -1;

    /// <param name="position">Below 0 a rewarded video, otherwise an interstitial.</param>
    public static void ShowAdAndVideo(int position, AdResultCallback? resultCB)
    {
        // In test mode the callback runs before this method returns, reports success with the kind
        // that belongs to the position, and push is not asked to show anything.
        if (test)
            resultCB?.Invoke(true, Push.KindAt(position), AdPlayResultCode.Unknown, 0);
        else
            push.ShowAdAndVideo(position, resultCB);
    }

    public static bool checkCanDisplayVideoEnter(int position) => push.checkCanDisplayVideoEnter(position);

    /// <summary>
    /// The answer is the same for every type and does not depend on what is loaded;
    /// checkIsVideoReady and checkIsScreenAdReady put that question to push.
    /// </summary>
    public static bool hasAdType(PushType type) => true;

    public static bool canPlayToday(int pos, PushType type) => push.canPlayToday(pos, type);

    public static void checkIsVideoReady(Action<bool>? callback) => push.isVideoReady(callback);

    public static void checkIsScreenAdReady(int position, Action<bool>? callback) => push.isAdReady(position, callback);

    public static List<int> getVideoDisplayPosInfo()
    {
        // Text that is no JSON, or JSON that is no array, counts as an empty list, so the result
        // is never null.
        var positions = JsonExtension.Parse(push.getVideoPosInfo()) as System.Text.Json.Nodes.JsonArray ?? [];
        // Entries that are not whole numbers are dropped, while numbers in quotes are kept: [1,
        // "2", "x", 2.5] gives 1 and 2.
        return [.. positions.Select(one => JsonExtension.ToInt(one.AsText())).OfType<int>()];
    }

    public static void SetIsVIP(bool isVIP) => push.SetIsVIP(isVIP);

    // ---- banners and native ads

    public static void ShowBanner(int position, Action<bool>? callback) => ShowBanner(position, bottom: true, callback);

    /// <summary>
    /// The empty text stands for no chosen background colour. ShowBanner(3, callback) passes
    /// through here as position 3, bottom true.
    /// </summary>
    public static void ShowBanner(int position, bool bottom, Action<bool>? callback) =>
        ShowBanner(position, "", bottom, callback);

    public static void ShowBanner(int position, string bgColor_argb, bool bottom, Action<bool>? callback) =>
        push.ShowBanner(position, bgColor_argb, bottom, callback);

    public static int GetBannerHeight()
    {
        Log.Note("GetBannerHeight");
        return push.GetBannerHeight();
    }

    public static bool HasBannerShow() => push.HasBannerShow();

    public static void HideBanner() => push.HideBanner();

    /// <summary>
    /// Passes Centred as x, so -1 is a mark here and not a left edge.
    /// </summary>
    public static void ShowNativeHorizontalCenter(
        int position,
        int yOfBottom,
        int sizeOfHeight,
        Action<bool>? callback,
        int bgColor
    ) => ShowNative(position, Centred, yOfBottom, sizeOfHeight, callback, bgColor);

    public static void ShowNative(
        int position,
        int xOfLeft,
        int yOfBottom,
        int sizeOfHeight,
        Action<bool>? callback,
        int bgColor
    ) => push.ShowNative(position, xOfLeft, yOfBottom, sizeOfHeight, callback, bgColor);

    public static void ShowNative2(
        int position,
        int x,
        int y,
        int width,
        int height,
        Action<bool>? callback,
        int bgColor
    ) => push.ShowNative2(position, x, y, width, height, callback, bgColor);

    public static void HideNative() => push.HideNative();

    // ---- other games

    public static bool canShowMoreGame() => push.canShowMoreGame();

    public static void startMoreGame() => push.startMoreGame();

    public static void GetGamePromotionData(bool isOnlyForOne, int position, Action<List<GameShowData>?>? callback)
    {
        Log.Note("GetGamePromotionData");
        push.GetGamePromotionData(isOnlyForOne, position, callback);
    }

    public static void SendGamePromotionLog(int position, int adId) => push.SendGamePromotionLog(position, adId);

    public static void CallPushEvent(GameShowData item, int position) => push.CallPushEvent(item, position);
}
