/*
 * Starts the publisher's toolkit and takes in what it sends. initSDK is the way in: initAPI
 * connects to VyrSDK, then ranking and logging start and the package list is asked for. The list
 * arrives in onGotPackageListData, which stores its content before it tells the listeners and the
 * one stored callback. JavaBridge.HasLibrary separates a phone from a desktop, where test values
 * of USDKLinker and a UServerTest in the scene step in.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using Engine.App;

namespace Kilnheart;

/// <summary>The heart of the toolkit: starts the publisher's services, and stands between them and the game.</summary>
public sealed partial class UVelmorn : Component
{
    const string LogCollectChannel = "9999999";
    const string PackageListPath = "package/list";
    const string Refused = "0";
    const string Agreed = "1";

    static UVelmorn? instance;

    public ULanguageInf mLanguageInf { get; set; } = new();

    /// <summary>Gets the number of unread mails.</summary>
    public Action<int>? mMailCountEvent { get; set; }

    Action<string>? mPackageListCallback;

#pragma warning disable CA2255 // the menu asks before anything else here is used
    /// <summary>
    /// Runs when the module is loaded, without any use of this class. The lambda reads
    /// IsHaveInternet at each question, so the answer follows the network and is not fixed at the
    /// start.
    /// </summary>
    [ModuleInitializer]
    internal static void Connect() => NetManager.AskToolkit = static () => IsHaveInternet;
#pragma warning restore CA2255

    static UVelmorn() =>
        Game.Resetting += static () =>
        {
            // Static state outlives a reset of the game, so it is cleared by hand, and listeners
            // have to subscribe again. The instance field needs no line here, because Instance
            // looks for another once the old component no longer exists.
            isAlreadyInited = false;
            OnInit = null;
            OnGotPackageListData = null;
            OnGotServerRewardData = null;
        };

    public static event Action? OnInit;
    public static event Action<string>? OnGotPackageListData;

    /// <summary>
    /// Tries the remembered component, then one already in the world, and only then makes a node,
    /// so an existing component is not doubled.
    /// </summary>
    public static UVelmorn Instance =>
        instance.Exists()
            ? instance
            : instance = World.Get<UVelmorn>() ?? new Node(SDKLinkUI.ObjectName).Add<UVelmorn>();

    public static bool isAlreadyInited { get; private set; }

    /// <summary>Only a phone's publisher and a server of the game's own are reached through a network.</summary>
    public static bool IsHaveInternet =>
        JavaBridge.HasLibrary || NetConfig.HasServer ? Device.Online : USDKLinker.Instance.testInternetPC;
    public static string UID => JavaBridge.HasLibrary ? VyrSDK.user.getUid() : USDKLinker.Instance.testUIDPC;

    public ULogManager logSender { get; } = new();

    /// <summary>When the toolkit started; by the publisher's clock once that has told it.</summary>
    public DateTime startTime { get; private set; }
    public bool isOpenChannelIcon { get; private set; }

    public static string getChannelID()
    {
        var linker = USDKLinker.Instance;
        // The library is asked only while the linker holds no channel; its answer is kept there
        // for later calls.
        if (linker.chanelId == "")
            linker.chanelId = VyrSDK.user.getChannelId();
        return linker.chanelId;
    }

    /// <summary>
    /// Without a panel manager the tip is dropped silently.
    /// </summary>
    public static void ShowAlertTip(string text) => UPanelManager.Instance?.ShowTips(text);

    /// <summary>Which kinds of log are wanted. A phone never answers.</summary>
    public static void initLogFlag(Action<string> callback)
    {
        if (!JavaBridge.HasLibrary)
            callback("""{"status":1,"data":[1,1,1,1,1,1,1]}""");
    }

    /// <summary>Nobody ever answers.</summary>
    public static void getMailList(Action<string> callback) =>
        Debugger.Log(JavaBridge.HasLibrary ? "GPSDK没有getMailList方法" : "getMailList 该接口需要在手机上可用！");

    /// <summary>The publisher takes no error logs.</summary>
    public static void recordErrorLog(string text) { }

    public static void submitRankScore(int score) => VyrSDK.uploadRankScore(score, callback: null);

    public void initSDK()
    {
        Log.Note("UVelmorn.initSDK isGPGame:" + USDKLinker.Instance.isGPGame);
        // Set before the list is asked for, so that a time from the publisher replaces this one
        // and not the other way round.
        if (!JavaBridge.HasLibrary)
            startTime = Clock.Now;
        initAPI();
        URank.Initialize();
        logSender.Initialize();
        getPackageListData(callback: null);
        // Has to follow initAPI, which empties the channel on a phone; before that, a value preset
        // in the linker could decide.
        if (JavaBridge.HasLibrary && getChannelID() == LogCollectChannel)
            new Node("LogCollection").Add<UUILogCollect>();
    }

    /// <summary>A phone's library sends the list by itself. On a desktop only a test server has one.</summary>
    public void getPackageListData(Action<string>? callback)
    {
        // There is one slot, and null clears it too. The callback is not removed after an answer,
        // so it hears each later list until another request replaces it.
        mPackageListCallback = callback;
        UServerTest.InScene?.getFromServer_(PackageListPath, [], onGotPackageListData);
    }

    public void onGotPackageListData(string text)
    {
        // An empty answer reaches only the callback; the event stays silent and the parameters
        // from an earlier list remain.
        if (text == "")
        {
            USDKUtils.LogOnTestChannel("服务器下发数据为空，检查appId或者网络是否正确");
            mPackageListCallback?.Invoke(text);
            return;
        }
        Log.Note("onGotPackageListData:" + text);
        // Comes before the event and the callback, so that both already find the new parameters in
        // UServerData.
        ReadPackageList(text);
        OnGotPackageListData?.Invoke(text);
        mPackageListCallback?.Invoke(text);
        // Without a collector the right side is not evaluated either. The collector sends unless
        // the parameter says otherwise.
        UUILogCollect.Instance?.NeedSendToServer = VyrSDK.GetServerParamB("logCollect", true);
    }

    void initAPI()
    {
        USDKUtils.LogOnTestChannel("velm initAPI enter");
        // Drops a preset channel, so that getChannelID asks the library the next time.
        if (JavaBridge.HasLibrary)
            USDKLinker.Instance.chanelId = "";
        // Subscribed before Init, so that a list sent during the start is not missed.
        VyrSDK.OnGotPackageListDataEvent += onGotPackageListData;
        VyrSDK.Init(new VyrSDKCallbackImpl());
        OnInit?.Invoke();
        // Set after OnInit, so its listeners still read false here during the first start.
        isAlreadyInited = true;
        USDKManager.Instance.Initialize();
    }

    void ReadPackageList(string text)
    {
        var list = JsonExtension.ParseObject(text);
        // Only a positive status replaces the stored text and updates the parameters. The fields
        // further down are read whatever the status is.
        if (list.optInt("status") > 0)
        {
            USDKUtils.UServerData.serverControlData = text;
            KeepParameters(list.optJson("param") ?? []);
        }
        // When ToInt gives null, the value saved earlier stays.
        if (JsonExtension.ToInt(list.optString("appLog")) is { } appLog)
            UPlayerUtils.Save("appLog", appLog);
        if (JsonExtension.ToInt(list.optString("channelIcon")) is { } icon)
            isOpenChannelIcon = icon > 0;
        // The invariant culture keeps the device's language from changing how the date is read. An
        // unreadable date leaves startTime as it was.
        if (DateTime.TryParse(list.optString("datetimes"), CultureInfo.InvariantCulture, out var time))
            startTime = time;
    }

    static void KeepParameters(System.Text.Json.Nodes.JsonObject parameters)
    {
        var kept = USDKUtils.UServerData.serverDynamicData;
        foreach (var (key, value) in parameters)
        {
            // Merged into what is there: a key that the new list lacks keeps its earlier value
            // until the game resets.
            kept[key] = value.AsText();
            Log.Note($"{key}==>{kept[key]}");
        }
        // Comes after the loop, so that on a desktop the linker's test value wins over one from
        // the server. An empty key means that there is no test value.
        if (!JavaBridge.HasLibrary && USDKLinker.Instance is { testParamKey: not "" } linker)
            kept[linker.testParamKey] = linker.testParamValue;
    }
}
