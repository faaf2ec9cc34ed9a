using Engine.Assets;

namespace Kilnheart;

/// <summary>The one front to the publisher's services: ads, the account, remote settings, logs and analytics.</summary>
public static partial class VyrSDK
{
    const string FirstOpenDayKey = "first_open_day_";

    /// <summary>Ads answer at once and show nothing.</summary>
    public static bool test;

    static bool isAlreadyRefuseStoragePermission;
    static Action? _onRefuseStoragePermissionEvent;

    static VyrSDK() =>
        Game.Resetting += static () =>
        {
            test = false;
            mInf = null;
            push = new();
            user = new();
            serverControlData = "";
            serverDynamicData.Clear();
            OnGotPackageListDataEvent = null;
            isAlreadyRefuseStoragePermission = false;
            _onRefuseStoragePermissionEvent = null;
        };

    /// <summary>Whoever subscribes after the player has refused hears of it at once.</summary>
    public static event Action OnRefuseStoragePermissionEvent
    {
        add
        {
            _onRefuseStoragePermissionEvent += value;
            if (isAlreadyRefuseStoragePermission)
                _onRefuseStoragePermissionEvent?.Invoke();
        }
        remove => _onRefuseStoragePermissionEvent -= value;
    }

    /// <summary>The game's answers to the library. None before <see cref="Init"/>.</summary>
    public static SDKCallback? mInf { get; private set; }
    public static Push push { get; internal set; } = new();
    public static User user { get; private set; } = new();
    public static Analystics analys { get; } = new();
    public static __LogSender log { get; } = new();
    public static UPlatType SDKPlat => VyrControl.mPlat;

    static string Today => $"{Clock.Now.Year}_{Clock.Now.Month}_{Clock.Now.Day}";

    /// <summary>Only the first call of a process counts.</summary>
    public static void Init(SDKCallback? callback)
    {
        Log.Note("Init VyrSDK");
        if (mInf != null)
            return;
        mInf = callback ?? new DefaultSDKCallback();
        if (DataHelper.GetString(FirstOpenDayKey, "") == "")
            DataHelper.SetString(FirstOpenDayKey, Today);
        tryInit();
    }

    static void tryInit()
    {
        try
        {
            user.Init();
            analys.Init();
            log.Init();
            push.Init();
            if (JavaBridge.HasLibrary && SDKLinkUI.Instance == null)
                new Node(SDKLinkUI.ObjectName).Add<SDKLinkUI>();
        }
        catch (Exception e)
        {
            Log.Warning("Init VyrSDK Fail:" + e.Message);
        }
    }

    public static bool isFirstOpenDay() => DataHelper.GetString(FirstOpenDayKey, "") == Today;

    /// <summary>Shows the tips if the player refuses access to storage and the resource is out of reach without it.</summary>
    public static void checkObbStoragePermission(string testRes, string tips)
    {
        if (!JavaBridge.HasLibrary && !ResourceManager.TryLoad(testRes))
            Log.Error($"资源加载失败， 请确认checkObbStoragePermission接口传的testRes资源存在[{testRes}]");
        OnRefuseStoragePermissionEvent += () =>
        {
            Log.Note("OnRefuseStoragePermissionEvent...");
            try
            {
                if (!ResourceManager.TryLoad(testRes))
                    user.showTipsDialog(tips);
            }
            catch (Exception e)
            {
                Log.Error("Exception: " + e.Message);
            }
        };
    }

    internal static void OnStorageRefused()
    {
        if (_onRefuseStoragePermissionEvent != null)
            _onRefuseStoragePermissionEvent();
        else
            isAlreadyRefuseStoragePermission = true;
    }
}

public static class VyrSDK_Version
{
    public const int version = 67;
    public const string channel = "GP";
    public const string desc = "海外发行版";
    public const int vessa = 2;
}
