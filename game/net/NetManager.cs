using GameProtocol;

namespace Kilnheart;

/// How a request is to be treated: whether it waits for the next connection, and whether the player has to wait for its answer.
public enum SendType { eUDP, eCache, eCacheForce, eLoop, eForceLoop, eForceOnce }

/// What a request has brought.
public sealed class NetResponse
{
    public IProtocol? data;
    public CCommonRespMsg? error;
    public bool IsSuccess => true;
    public bool IsTimeOut => data == null && error == null;
}

public static class NetConfig
{
    public const int NetVersion = 1;
    public const ushort AppVersion = 2;
    public const string AppVersionName = "1.0.1";

    /// Where a request goes.
    public static string GetPath(ushort sendcode) => $"https://{BuildSettings.Get("GameServer")}:12020/";
}

/// The game's way to its server. There is none yet: every request succeeds at once, and brings nothing.
public static partial class NetManager
{
    static long localTime;
    static double setAt;
    static bool _netconnect = true;
    static NetCaches? _NetCache;

    /// The local second of the sign-in; 0 before.
    public static long NetTime { get; private set; }
    /// The local second in which somebody first asked.
    public static long LocalTime => localTime == 0 ? localTime = Utils.GetLocalTime(true) : localTime;
    /// Whole seconds that have passed since NetTime was set.
    public static int SecondsSinceNetTime => (int)(Clock.RealSeconds - setAt);

    public static void SetNetTime(long time)
    {
        NetTime = time;
        setAt = Clock.RealSeconds;
    }

    /// Any network at all.
    public static bool IsNetConnect => Engine.App.Device.Online;

    /// The answer comes before the call returns.
    public static void SendInternal<T>(T packet, SendType sendtype, Action<NetResponse> callback) where T : CProtocolBase => callback(new());
    public static void SendInternal<T>(T packet, SendType sendtype, int count, int time, Action<NetResponse> callback) where T : CProtocolBase => callback(new());
    public static void SendInternal(NetCacheOne senddata, Action<NetResponse> callback) => callback(new());

    /// Requests that could not be sent, from this start and from earlier ones.
    public static NetCaches mNetCache
    {
        get
        {
            if (_NetCache != null) return _NetCache;
            _NetCache = new() { serveruserid = LocalSave.Instance.GetServerUserID() };
            _NetCache.TakeUp();
            return _NetCache;
        }
    }

    /// Tells the windows when the network has come or gone, and the server that the player is back.
    public static void UpdateNetConnect()
    {
        bool now = IsNetConnect;
        if (now == _netconnect) return;
        _netconnect = now;
        if (now)
        {
            NetCaches.DeleteFile(0);
            LocalSave.Instance.DoLogin(SendType.eLoop, null);
        }
        Facade.Instance.SendNotification(NotifyConst.PUB_NETCONNECT_UPDATE);
    }

    internal static void ForgetCache() => _NetCache = null;
}
