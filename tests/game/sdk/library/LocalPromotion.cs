using Kilnheart;

namespace Tests;

/// <summary>The ads that the library shows by itself, and its list of other games.</summary>
public sealed class LocalPromotion
{
    /// <summary>The message with which every ad ends.</summary>
    public string Result = "OnSuccess";

    /// <summary>Follows the kind of ad in that message, such as "_30" for a cool-down.</summary>
    public string ResultValue = "";
    public string Games = "[]";
    public string VideoPositions = "[]";
    public bool IsReady = true;
    public bool IsAtLimit;
    public int BannerHeight = 100;

    bool isBannerUp;
    bool isVip;

    public void SetIsVip(bool isVip) => this.isVip = isVip;

    public void ShowWithCallbackName(int position, string receiver)
    {
        var kind = Push.KindAt(position);
        End(receiver, kind, isVip && kind == PushType.AD ? "OnVIPSkip" : Result);
    }

    public bool isLimit(int position, int type) => IsAtLimit;

    public void isVideoReadyT(string receiver) => JavaBridge.SendMessage(receiver, "OnResult", IsReady ? "1" : "0");

    public void isAdReadyT(int position, string receiver) => isVideoReadyT(receiver);

    public string getVideoPosInfo() => VideoPositions;

    public void ShowBanner(int position, string colour, bool bottom, string receiver)
    {
        isBannerUp = Result == "OnSuccess";
        End(receiver, PushType.AD, Result);
    }

    public int getBannerHeight() => BannerHeight;

    public bool HasBannerShow() => isBannerUp;

    public void HideBanner() => isBannerUp = false;

    public void ShowNative(int x, int y, int height, int colour, int position, string receiver) =>
        End(receiver, PushType.AD, Result);

    public string GetPushDataJson(bool isOnlyOne, int position) => Games;

    public bool canAppWallShow() => IsReady;

    // These leave only their line in the library's calls.

    public void HideNative(bool destroy) { }

    public void showAppWall() { }

    public void SendGamePromotionLog(int position, string adId) { }

    public void CallPushEvent(int id, int position) { }

    void End(string receiver, PushType kind, string message) =>
        JavaBridge.SendMessage(receiver, message, (int)kind + ResultValue);
}
