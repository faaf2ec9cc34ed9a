/*
 * Declares what a platform's account service can be asked, and holds the reply parsing that
 * implementations share. A platform has to answer the abstract members itself; the virtual ones do
 * nothing or hand back the caller's default. Two helpers turn raw reply text into callback
 * arguments, one for nickname updates and one for gift codes. The nickname callback waits in a
 * field, so it has to be set before updateUserInfo is called, while the gift code callback travels
 * as an argument.
 */
namespace Kilnheart;

/// <summary>Both are missing if the code was refused.</summary>
public delegate void GiftCodeCallback(string? reply, List<GRewardItem>? items);

/// <summary>A platform's account service. An operation that a platform leaves out does nothing.</summary>
public abstract class IUser
{
    protected const string UnknownChannel = "9999999";

    /// <summary>
    /// Stays set after a reply, so it hears the next one too unless it is replaced.
    /// </summary>
    public Action<bool, string>? mUpdateNicknameCallback;

    public virtual void doInit(SDKCallbackInf inf) { }

    protected static void printNotImpl(string method) => VyrControl.printNotImpl(method);

    public abstract string getNickName();

    public abstract string getChannelId();

    public abstract void updateUserInfo(string nickname, string phone);

    public abstract string getUid();

    /// <summary>The answer goes to <see cref="SDKCallbackInf.onGotCDKey"/>.</summary>
    public virtual void getCDKey(string cdkey) { }

    public abstract void getCDKey(string cdkey, GiftCodeCallback? callback);

    public virtual void getAdPage() { }

    public virtual void showMailDialog() { }

    public abstract int getNeverReadMailNum();

    public abstract void getMailList(Action<string>? callback);

    public abstract string getHelp();

    public abstract string getAbout();

    public virtual void jumpToFBPage(string url) { }

    public abstract void sendGameRequest(string message, Action<int>? callback);

    public abstract void shareFackbook(Action<bool>? result, string imagePath);

    public virtual void showActivityDialog() { }

    public virtual void jumpToGP() { }

    public virtual void sendJoinGroupPageShow() { }

    public abstract bool isInstallFB();

    public virtual void exitGame() { }

    public abstract void uploadRankScore(int score, Action<string>? callback);

    public abstract void getRankData(Action<string>? callback);

    public virtual string getRemoteStringParam(string key, string defaultVal) => defaultVal;

    public virtual bool getRemoteBooleanParam(string key, bool defaultVal) => defaultVal;

    public virtual long getRemoteLongParam(string key, long defaultVal) => defaultVal;

    public virtual double getRemoteDoubleParam(string key, double defaultVal) => defaultVal;

    public virtual void sendFBEvent(string eventName) { }

    public virtual void sendFBEvent(string eventName, Dictionary<string, string> datas) { }

    public virtual void sendFBEvent(string eventName, double value) { }

    public abstract string getCountry();

    public virtual void showToast(string msg) { }

    public virtual void showTestToast(string message) { }

    public virtual void showTipsDialog(string msg) { }

    public virtual void requestPermission(string name) { }

    /// <summary>An empty reply counts as agreement; one that is no JSON object is not passed on.</summary>
    protected void updateUserInfoResultCallback(string data)
    {
        // {"status":1} reports true and {"status":0} reports false, each with the raw text as
        // second argument, so the listener can read further fields from it.
        if (data == "")
            mUpdateNicknameCallback?.Invoke(true, data);
        else if (JsonExtension.ParseObject(data) is { } reply)
            mUpdateNicknameCallback?.Invoke(reply.optInt("status") == 1, data);
    }

    protected static void callCDKeyCallback(string data, GiftCodeCallback? callback)
    {
        // Returns before the parse, so a refused or unreadable reply leaves no log line when
        // nobody listens.
        if (callback == null)
            return;
        var items = ReadGift(data, callback);
        // The text is withheld whenever no reward list came out of it, so both arguments are null
        // or both are set.
        callback(items == null ? null : data, items);
    }

    static List<GRewardItem>? ReadGift(string data, GiftCodeCallback callback)
    {
        if (data == "")
            return null;
        // The branches are tried in order: no JSON object, then the refusing status, then a "data"
        // array. A reply with neither that status nor an array falls through to null without a log
        // line.
        if (JsonExtension.ParseObject(data) is not { } reply)
            Log.Error("解析出来的数据 = ");
        else if (reply.optString("status") == SDKCallbackInf.Refused)
            Log.Note("getCDKeyWithCallback>>> status==0 " + callback);
        else if (reply.optArray("data") is { } texts)
            return GRewardItem.ParseAll(texts);
        return null;
    }
}
