/*
 * Talks to the ad class of the Java library. Where the answer comes later, a receiver is created,
 * its node's name is passed to Java, and the result arrives there as a message. The receiver of a
 * shown ad is destroyed at its first result, while those of banners and native ads stay. Without
 * the Java class, queries give a negative or empty answer and the show calls do nothing.
 */
namespace Kilnheart;

/// <summary>The ads and promotion that the phone's library runs by itself, without the ad module.</summary>
public sealed class Push_GP : IPush
{
    public const string ClassName = "com.publisher.sdks.ad.AdSDKApi";
    /// <summary>
    /// Caps the height that is reported: 200 becomes 150, and 90 stays 90.
    /// </summary>
    const int MaxBannerHeight = 150;

    JavaClass? _mJava;

    /// <summary>
    /// Only a class that was found is kept; while the lookup gives null, the next call searches
    /// again.
    /// </summary>
    JavaClass? getJava() => _mJava ??= JavaBridge.FindClass(ClassName);

    public override void ShowAdAndVideo(int position, AdResultCallback? callback)
    {
        if (getJava() is not { } java)
            return;
        var receiver = Receivers.Create<VessaAdResultCallback>("AdCallback_");
        // Set before Java learns the receiver's name, so that a result can't arrive with nobody
        // listening.
        receiver.OnResultEvt = (shown, type, code, value) =>
        {
            // Comes before the callback, so the receiver is given up even if the callback throws.
            receiver.Node.Destroy();
            // The cast drops the fraction: a value of 12.7 arrives as 12.
            callback?.Invoke(shown, type, code, (int)value);
        };
        java.Call("ShowWithCallbackName", position, receiver.Node.Name);
    }

    public override void SetIsVIP(bool isVIP) => getJava()?.Call("SetIsVip", isVIP);

    /// <summary>
    /// Java is asked whether the limit is reached, so its answer is turned round. Comparing with
    /// false also settles a missing class: null == false is false, so the ad counts as not
    /// playable.
    /// </summary>
    public override bool canPlayToday(int pos, PushType type) =>
        getJava()?.Call<bool>("isLimit", pos, (int)type) == false;

    public override string getVideoPosInfo() => getJava()?.TextOrEmpty("getVideoPosInfo") ?? "";

    public override void isVideoReady(Action<bool>? callback) => AskReady("isVideoReadyT", "isVideoReady__", callback);

    public override void isAdReady(int position, Action<bool>? callback) =>
        AskReady("isAdReadyT", "isAdReady___", callback, position);

    /// <summary>A library too old to know the question gets the benefit of the doubt.</summary>
    void AskReady(string method, string receiverPrefix, Action<bool>? callback, params object[] arguments)
    {
        if (getJava() is not { } java)
        {
            callback?.Invoke(false);
            return;
        }
        var receiver = Receivers.Create<OnStringResult>(receiverPrefix);
        // Only the exact text 1 means ready; any other reply gives false.
        receiver.callback = reply => callback?.Invoke(reply == "1");
        // The receiver's name goes last, after the question's own arguments: isAdReadyT gets the
        // position and the name, isVideoReadyT the name alone.
        if (java.TryCall(method, [.. arguments, receiver.Node.Name]))
            return;
        // No reply is expected after a failed call, so the receiver is removed instead of being
        // left to wait.
        receiver.Node.Destroy();
        callback?.Invoke(true);
    }

    // ---- banners and native ads

    public override void ShowBanner(int position, string bgColor_argb, bool bottom, Action<bool>? callback) =>
        getJava()?.Call("ShowBanner", position, bgColor_argb, bottom, LastingReceiver("BannerCallback_", callback));

    public override int GetBannerHeight() => Math.Min(getJava()?.Call<int>("getBannerHeight") ?? 0, MaxBannerHeight);

    public override bool HasBannerShow() => getJava()?.Call<bool>("HasBannerShow") ?? false;

    public override void HideBanner() => getJava()?.Call("HideBanner");

    /// <summary>
    /// Java takes the position after the colour, unlike this method, where it comes first. Keep the
    /// order when changing the arguments.
    /// </summary>
    public override void ShowNative(int position, int x, int y, int height, Action<bool>? callback, int bgColor) =>
        getJava()?.Call("ShowNative", x, y, height, bgColor, position, LastingReceiver("NativeCallback_", callback));

    public override void HideNative() => getJava()?.Call("HideNative", false);

    /// <summary>It stays, since an ad that stands on the screen may report again.</summary>
    static string LastingReceiver(string prefix, Action<bool>? callback)
    {
        var receiver = Receivers.Create<VessaAdResultCallback>(prefix);
        // Passes on only whether the ad was shown. The callback can run more than once, so it must
        // bear repeated calls.
        receiver.OnResultEvt = (shown, _, _, _) => callback?.Invoke(shown);
        return receiver.Node.Name;
    }

    // ---- other games

    public override void GetGamePromotionData(bool isOnlyOne, int position, Action<List<GameShowData>?>? callback) =>
        callback?.Invoke(Parse(getJava()?.Call<string>("GetPushDataJson", isOnlyOne, position)));

    /// <summary>
    /// The ad's id goes to Java as text, whereas CallPushEvent sends its id as a number.
    /// </summary>
    public override void SendGamePromotionLog(int position, int adId) =>
        getJava()?.Call("SendGamePromotionLog", position, adId.ToString());

    public override void CallPushEvent(GameShowData data, int position) =>
        getJava()?.Call("CallPushEvent", data.id, position);

    public override bool canShowMoreGame() => getJava()?.Call<bool>("canAppWallShow") ?? false;

    public override void startMoreGame() => getJava()?.Call("showAppWall");
}
