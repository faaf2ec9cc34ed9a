/*
 * Carries account requests over the Java bridge to the phone's library and brings the answers
 * back. doInit finds the Java class and starts the library; if the class is not found, mJava stays
 * null and later calls are skipped or give a default. Answers arrive in three ways: as return
 * values, at a receiver made for one request, or at a method of SDKLinkUI named in the call. Java
 * method names are plain strings, so a misspelt one shows only at run time.
 */
using System.Text.Json.Nodes;
using Engine.App;

namespace Kilnheart;

/// <summary>The account service of the phone's library. Before its start every operation gives its default.</summary>
public sealed class User_GP : IUser
{
    public const string ClassName = "com.publisher.sdks.account.GPSDK";

    JavaClass? mJava;
    /// <summary>
    /// Kept so that a late reply to sendGameRequest can be dropped once this receiver is gone.
    /// </summary>
    SDKCallbackInf? receiver;

    public override void doInit(SDKCallbackInf inf)
    {
        receiver = inf;
        mJava = JavaBridge.FindClass(ClassName);
        // Only a screen wider than high counts: 1920 by 1080 gives true, while 1080 by 1920 and a
        // square give false.
        bool isHorizontal = Device.ScreenHeight < Device.ScreenWidth;
        Log.Note("width=" + Device.ScreenWidth);
        Log.Note("height=" + Device.ScreenHeight);
        Log.Note("isHorizontal=" + isHorizontal);
        // The last argument is the address for messages to SDKCallbackInf, so its node must
        // already have its name. If the class is missing, the arguments are not evaluated and
        // Library is not touched.
        mJava?.Call("initAPI", JavaBridge.Library!.CurrentActivity, isHorizontal, new SDKGetterInf(), inf.Node.Name);
    }

    // ---- who plays

    public override string getUid() => mJava?.Call<string>("getUid") ?? "";

    public override string getNickName() => mJava?.Call<string>("getNickName") ?? "";

    /// <summary>
    /// A missing library and a null answer both end in UnknownChannel.
    /// </summary>
    public override string getChannelId() => mJava?.Call<string>("getChannelId") ?? UnknownChannel;

    public override string getCountry() => mJava?.TextOrEmpty("getCountryCode") ?? "";

    public override void updateUserInfo(string nickname, string phone)
    {
        // Without the library or the link node the request is dropped, and mUpdateNicknameCallback
        // is not called.
        if (mJava == null || SDKLinkUI.Instance is not { } link)
            return;
        // Attached before the request, so that the reply finds it. The call names only the method
        // "OnResult" and no node, so the receiver joins the SDKLinkUI node instead of getting its
        // own.
        link.Node.Add<OnStringResult>(reply => reply.callback = updateUserInfoResultCallback);
        // The phone comes before the nickname here, the reverse of this method's own parameters.
        mJava.Call("updateUserInfo", phone, nickname, "OnResult");
    }

    // ---- gifts, mail and ranks

    public override void getCDKey(string cdkey) => mJava?.Call("getCDKey", cdkey);

    public override void getCDKey(string cdkey, GiftCodeCallback? callback)
    {
        // The receiver serves this one request. With mJava null the arguments are skipped too, so
        // no receiver is made and the callback stays silent.
        mJava?.Call("getCDKeyWithCallback", cdkey, Receivers.ForText("SDK_CDKEY_RESULT__", OnReply));

        void OnReply(string reply)
        {
            Log.Note("getCDKeyWithCallback>>> " + reply);
            callCDKeyCallback(reply, callback);
        }
    }

    public override void showMailDialog() => mJava?.Call("showMailDialog");

    public override int getNeverReadMailNum() => mJava?.Call<int>("getNeverReadMailNum") ?? 0;

    public override void getMailList(Action<string>? callback)
    {
        // Without the library the caller still gets an answer at once, unlike with gift codes and
        // ranks.
        if (mJava == null)
            callback?.Invoke("");
        else
            mJava.Call("getAllMailListT", Receivers.ForText("getMailList_Callback_", callback));
    }

    public override void uploadRankScore(int score, Action<string>? callback)
    {
        // Stored before the call, since the reply reaches SDKLinkUI by method name and finds the
        // callback there. A later upload replaces it. Without a link node nothing is stored, but
        // the score is still sent.
        SDKLinkUI.Instance?.uploadRankCB = callback;
        mJava?.Call("uploadRankScoreT", score, nameof(SDKLinkUI.OnUploadRankScoreResultReceiver));
    }

    public override void getRankData(Action<string>? callback)
    {
        // Has a field of its own, so a rank query and an upload can wait at the same time.
        SDKLinkUI.Instance?.getRanksDataCB = callback;
        mJava?.Call("getRanksDataT", nameof(SDKLinkUI.OnGetRankDataResultReceiver));
    }

    // ---- remote settings

    public override string getRemoteStringParam(string key, string defaultVal) =>
        mJava?.Call<string>("getRemoteStringParam", key, defaultVal) ?? defaultVal;

    /// <summary>
    /// Without the library the result is null, not false, so defaultVal applies; a false from the
    /// library is kept.
    /// </summary>
    public override bool getRemoteBooleanParam(string key, bool defaultVal) =>
        mJava?.Call<bool>("getRemoteBooleanParam", key, defaultVal) ?? defaultVal;

    public override long getRemoteLongParam(string key, long defaultVal) =>
        mJava?.Call<long>("getRemoteLongParam", key, defaultVal) ?? defaultVal;

    public override double getRemoteDoubleParam(string key, double defaultVal) =>
        mJava?.Call<double>("getRemoteDoubleParam", key, defaultVal) ?? defaultVal;

    // ---- the social network

    public override bool isInstallFB() => mJava?.Call<bool>("isInstallFB") ?? false;

    public override void jumpToFBPage(string url) => mJava?.Call("jumpToFBPage", url);

    public override void sendJoinGroupPageShow() => mJava?.Call("sendJoinGroupPageShow");

    public override void sendGameRequest(string message, Action<int>? callback)
    {
        mJava?.Call("sendGameRequest", Receivers.ForText("App_Request_Facebook_Callback_", OnReply), message);

        void OnReply(string reply)
        {
            // Text that is no number is passed on as 0.
            if (receiver.Exists())
                callback?.Invoke(JsonExtension.ToInt(reply) ?? 0);
        }
    }

    public override void shareFackbook(Action<bool>? result, string imagePath)
    {
        // Leaves before a receiver is made, which would otherwise wait for a reply that never
        // comes. The result callback is not called.
        if (mJava == null)
            return;
        // The callback is set during creation, so it is in place before the library learns the
        // node's name. OnShareResult destroys that node when the reply comes.
        var reply = Receivers.Create<OnShareResult>("Share_Facebook_Callback_", one => one.callback = result);
        mJava.Call("shareFBWithCallback", reply.Node.Name, false, imagePath);
    }

    public override void sendFBEvent(string eventName) => mJava?.TryCall("sendFBEvent", eventName, "");

    public override void sendFBEvent(string eventName, Dictionary<string, string> datas)
    {
        // The library takes the data as one text, so the pairs become a flat object of strings:
        // level and 3 go out as {"level":"3"}.
        JsonObject json = [];
        foreach (var (key, value) in datas)
            json[key] = value;
        mJava?.TryCall("sendFBEvent", eventName, json.ToJsonString());
    }

    public override void sendFBEvent(string eventName, double value) =>
        mJava?.TryCall("sendFBValueEvent", eventName, value);

    // ---- what the phone shows by itself

    public override string getHelp() => mJava?.Call<string>("gethelpstr") ?? "";

    public override string getAbout() => mJava?.Call<string>("getaboutstr") ?? "";

    public override void getAdPage() => mJava?.Call("getAdPage");

    public override void showActivityDialog() => mJava?.Call("showActivityDialog");

    public override void jumpToGP() => mJava?.Call("jumpToGP");

    public override void exitGame() => mJava?.Call("exitGame");

    public override void showToast(string msg) => mJava?.TryCall("showToastT", msg);

    public override void showTestToast(string message) => mJava?.TryCall("showTestToast", message);

    public override void showTipsDialog(string msg) => mJava?.TryCall("showDialog", msg);

    public override void requestPermission(string name) => mJava?.TryCall("requestPermission", name);
}
