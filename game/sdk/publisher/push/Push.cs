/*
 * Routes the game's ad calls to LAdsAPI and gives fixed answers for promotion and other games.
 * ShowNative2 is the exception: it goes to the platform's IPush, which Init starts after the ad
 * module. Readiness checks invoke their callback before they return, while ShowAdAndVideo calls
 * back when the module reports.
 */
namespace Kilnheart;

/// <summary>The ad service. It hands videos, interstitials and banners to the ad module, and has nothing else to show.</summary>
public class Push
{
    /// <summary>
    /// The sign of the position picks the kind: -1 is a rewarded video, while 0 and 5 are
    /// interstitials.
    /// </summary>
    public static PushType KindAt(int position) => position < 0 ? PushType.Video : PushType.AD;

    public void Init()
    {
        // One try covers both steps, so a JavaException from InitSDK also skips initModule. Other
        // exceptions reach the caller.
        try
        {
            LAdsAPI.InitSDK();
            VyrControl.getPushImpl().initModule();
        }
        catch (JavaException)
        {
            // The game goes on with whatever the module has reached.
        }
    }

    public virtual void ShowAdAndVideo(int position, AdResultCallback? callback)
    {
        Log.Note("ShowAdAndVideo>>>" + position);
        // The module reports only yes or no, so a failure is passed on as Unknown whatever its
        // cause, and the value is always 0.
        LAdsAPI.ShowAd(
            position,
            ok => callback?.Invoke(ok, KindAt(position), ok ? AdPlayResultCode.Success : AdPlayResultCode.Unknown, 0)
        );
    }

    /// <summary>
    /// Every kind other than AD is asked about as a video, VyrWall included.
    /// </summary>
    public bool canPlayToday(int pos, PushType type) =>
        LAdsAPI.canPlayToday(pos, type == PushType.AD ? AdType.AD : AdType.Video);

    /// <summary>
    /// The kind is given outright, so position 0 doesn't mean an interstitial here as it would in
    /// KindAt.
    /// </summary>
    public void isVideoReady(Action<bool>? callback) => callback?.Invoke(LAdsAPI.hasReadyAd(0, AdType.Video));

    public void isAdReady(int position, Action<bool>? callback) =>
        callback?.Invoke(LAdsAPI.hasReadyAd(position, AdType.AD));

    public bool checkCanDisplayVideoEnter(int position) => LAdsAPI.checkCanShowEnter(AdType.Video, position);

    public string getVideoPosInfo()
    {
        // The warning says that platforms implement this method differently and that
        // checkCanDisplayVideoEnter should be called instead. The text is still returned.
        Log.Warning("由于该方法在不同平台的实现不一样，请改用checkCanDisplayVideoEnter方法调用");
        return LAdsAPI.getDisplayPosInfo(AdType.Video);
    }

    public void SetIsVIP(bool isVIP) => LAdsAPI.VIP = isVIP;

    public void ShowBanner(int position, string bgColor_argb, bool bottom, Action<bool>? callback) =>
        LAdsAPI.ShowBanner(position, bgColor_argb, bottom, callback);

    public int GetBannerHeight() => LAdsAPI.GetBannerHeight();

    public bool HasBannerShow() => LAdsAPI.HasBannerShow();

    public void HideBanner() => LAdsAPI.HideBanner();

    // ---- native ads and other games: the module has none

    public void ShowNative(int position, int x, int y, int height, Action<bool>? callback, int bgColor) =>
        callback?.Invoke(false);

    public void ShowNative2(int position, int x, int y, int width, int height, Action<bool>? callback, int bgColor) =>
        VyrControl.getPushImpl().ShowNative2(position, x, y, width, height, callback, bgColor);

    public void HideNative() { }

    /// <summary>
    /// Null is also what IPush.Parse gives for a text that holds no list, so a callback has to
    /// accept it in either case.
    /// </summary>
    public void GetGamePromotionData(bool isOnlyOne, int position, Action<List<GameShowData>?>? callback) =>
        callback?.Invoke(null);

    public void SendGamePromotionLog(int position, int adId) { }

    public void CallPushEvent(GameShowData data, int position) { }

    public bool canShowMoreGame() => false;

    public void startMoreGame() { }
}
