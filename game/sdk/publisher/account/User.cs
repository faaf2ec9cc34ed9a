/*
 * Gives callers one entry to the account service and forwards their calls to the implementation
 * that VyrControl returns. Init has to come first: it creates the node that receives the library's
 * messages and hands it to the platform. Answers come back as return values, through the callbacks
 * passed in, or through that receiver. Remote settings are more than plain forwarding, since a key
 * is first checked for a value.
 */
namespace Kilnheart;

/// <summary>The account service.</summary>
public sealed class User
{
    SDKCallbackInf? callback;

    /// <summary>
    /// Asked for at each use and not kept, so calls follow whatever VyrControl returns at that
    /// moment.
    /// </summary>
    static IUser Platform => VyrControl.getUserImpl();

    public void Init()
    {
        // The receiver has to exist before doInit, because the phone's platform passes its node
        // name to the library. Each call adds another node of the same name, so call Init once.
        callback = new Node(SDKCallbackInf.ObjectName).Add<SDKCallbackInf>();
        Platform.doInit(callback);
    }

    /// <summary>
    /// Treats a receiver that is gone like one that was never created, so callers need only a null
    /// test.
    /// </summary>
    public SDKCallbackInf? getInf() => callback.Exists() ? callback : null;

    // ---- who plays

    public string getUid() => Platform.getUid();

    public string getNickName() => Platform.getNickName();

    public string getChannelId() => Platform.getChannelId();

    public string getCountryCode() => Platform.getCountry();

    public void updateUserInfo(string nickname, string phone, Action<bool, string>? callback)
    {
        // The reply handler reads this field and gets no callback argument, so it must be set
        // before the request goes out. Passing null clears an earlier callback.
        Platform.mUpdateNicknameCallback = callback;
        Platform.updateUserInfo(nickname, phone);
    }

    // ---- gifts, mail and ranks

    public void getCDKey(string cdkey) => Platform.getCDKey(cdkey);

    /// <summary>
    /// Unlike the overload without a callback, the items go to the caller and not to
    /// OnGotServerData.
    /// </summary>
    public void getCDKey(string cdkey, GiftCodeCallback? callback) => Platform.getCDKey(cdkey, callback);

    public void showMailDialog() => Platform.showMailDialog();

    public int getNeverReadMailNum() => Platform.getNeverReadMailNum();

    public void getMailList(Action<string>? callback) => Platform.getMailList(callback);

    public void uploadRankScore(int score, Action<string>? callback) => Platform.uploadRankScore(score, callback);

    public void getRankData(Action<string>? callback) => Platform.getRankData(callback);

    // ---- remote settings

    public bool hasRemoteParam(string key) => Platform.getRemoteStringParam(key, "") != "";

    /// <summary>
    /// Asks twice: hasRemoteParam reads the key to see whether there is a value at all, and only
    /// then is the value itself fetched. On the desktop the platform hands back the default it was
    /// given, so the check fails and defaultVal is returned.
    /// </summary>
    public string getRemoteStringParam(string key, string defaultVal) =>
        hasRemoteParam(key) ? Platform.getRemoteStringParam(key, defaultVal) : defaultVal;

    /// <summary>
    /// The check reads the key as text even for a boolean; without text the typed getter is not
    /// asked. The two getters below work the same way.
    /// </summary>
    public bool getRemoteBooleanParam(string key, bool defaultVal) =>
        hasRemoteParam(key) ? Platform.getRemoteBooleanParam(key, defaultVal) : defaultVal;

    public long getRemoteLongParam(string key, long defaultVal) =>
        hasRemoteParam(key) ? Platform.getRemoteLongParam(key, defaultVal) : defaultVal;

    public double getRemoteDoubleParam(string key, double defaultVal) =>
        hasRemoteParam(key) ? Platform.getRemoteDoubleParam(key, defaultVal) : defaultVal;

    // ---- the social network

    public bool isInstallFB() => Platform.isInstallFB();

    public void jumpToFBPage(string url) => Platform.jumpToFBPage(url);

    public void sendGameRequest(string message, Action<int>? callback) => Platform.sendGameRequest(message, callback);

    public void shareFackbook(Action<bool>? result, string imagePath) => Platform.shareFackbook(result, imagePath);

    public void sendJoinGroupPageShow() => Platform.sendJoinGroupPageShow();

    public void sendFBEvent(string eventName) => Platform.sendFBEvent(eventName);

    public void sendFBEvent(string eventName, Dictionary<string, string> datas) =>
        Platform.sendFBEvent(eventName, datas);

    public void sendFBEvent(string eventName, double value) => Platform.sendFBEvent(eventName, value);

    // ---- what the phone shows by itself

    public string getHelp() => Platform.getHelp();

    public string getAbout() => Platform.getAbout();

    public void getAdPage() => Platform.getAdPage();

    public void showActivityDialog() => Platform.showActivityDialog();

    public void jumpToGP() => Platform.jumpToGP();

    public void exitGame() => Platform.exitGame();

    public void showToast(string msg) => Platform.showToast(msg);

    public void showTestToast(string message) => Platform.showTestToast(message);

    public void showTipsDialog(string msg) => Platform.showTipsDialog(msg);

    public void requestPermission(string name) => Platform.requestPermission(name);

    /// <summary>No platform schedules local notifications: the callback is never called.</summary>
    public void sendPushAtTime(string title, string message, DateTime time, Action<int>? callback) { }

    /// <summary>
    /// Does nothing either, and its callback is not called: nothing is ever scheduled that could be
    /// deleted.
    /// </summary>
    public void delPush(string ids, Action<int>? callback) { }
}
