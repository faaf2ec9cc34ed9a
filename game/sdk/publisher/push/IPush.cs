/*
 * Sets out what a platform can do for ads, banners, native ads and promotion. Showing an ad, the
 * checks for readiness and for today's allowance, and canShowMoreGame are abstract, so each
 * platform must answer them. The rest have defaults, and a default that takes a callback doesn't
 * invoke it, so don't wait for an answer there. Push reaches the platform's instance through
 * VyrControl.getPushImpl.
 */
using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>A platform's own ads and promotion. An operation that a platform leaves out does nothing.</summary>
public abstract class IPush
{
    public virtual void initModule() { }

    protected static void printNotImpl(string method) => VyrControl.printNotImpl(method);

    public virtual void GetGamePromotionData(bool isOnlyOne, int position, Action<List<GameShowData>?>? callback) { }

    public virtual void SendGamePromotionLog(int position, int adId) { }

    public virtual void CallPushEvent(GameShowData data, int position) { }

    public virtual void SetIsVIP(bool isVIP) { }

    public abstract void ShowAdAndVideo(int position, AdResultCallback? callback);

    public virtual void ShowBanner(int position, string bgColor_argb, bool bottom, Action<bool>? callback) { }

    public virtual int GetBannerHeight() => 0;

    /// <summary>
    /// The default is yes, as in checkCanVideoShow, so a platform must override it to rule a kind
    /// out.
    /// </summary>
    public virtual bool hasAdType(PushType type) => true;

    public abstract bool canPlayToday(int pos, PushType type);

    /// <summary>
    /// The answer comes through a callback because a platform may have to wait for it, as Push_GP
    /// does for a message from Java.
    /// </summary>
    public abstract void isVideoReady(Action<bool>? callback);

    public abstract void isAdReady(int position, Action<bool>? callback);

    public virtual void ShowNative(int position, int x, int y, int height, Action<bool>? callback, int bgColor) { }

    /// <summary>
    /// Adds a width to what ShowNative takes. Push forwards this form to the platform, but answers
    /// ShowNative itself.
    /// </summary>
    public virtual void ShowNative2(
        int position,
        int x,
        int y,
        int width,
        int height,
        Action<bool>? callback,
        int bgColor
    ) { }

    public virtual void HideNative() { }

    public virtual void HideBanner() { }

    public virtual bool HasBannerShow() => false;

    public abstract bool canShowMoreGame();

    public virtual void startMoreGame() { }

    public virtual bool checkCanVideoShow(int position) => true;

    public virtual string getVideoPosInfo() => "";

    /// <summary>None for a text that is no JSON array. Elements that are no games are passed over.</summary>
    public static List<GameShowData>? Parse(string? data) =>
        JsonExtension.Parse(data) is JsonArray games
            ? [.. games.Select(game => GameShowData.Parse(game as JsonObject)).OfType<GameShowData>()]
            : null;
}
