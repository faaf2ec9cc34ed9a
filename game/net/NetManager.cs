using GameProtocol;

namespace Kilnheart;

/// <summary>
/// The game's way to its server. There is none yet: every request succeeds at once, and brings nothing.
/// </summary>
public static partial class NetManager
{
    static long localTime;
    static bool _netconnect = true;
    static NetCaches? _NetCache;

    static NetManager() =>
        Game.Resetting += static () =>
        {
            localTime = 0;
            NetTime = 0;
            SecondsAhead = 0;
            _netconnect = true;
        };

    /// <summary>The second of the sign-in; 0 before.</summary>
    public static long NetTime { get; private set; }

    /// <summary>The second in which somebody first asked.</summary>
    public static long LocalTime => localTime == 0 ? localTime = Utils.GetLocalTime(false) : localTime;

    /// <summary>How far the clock that told the sign-in's time is ahead of the device's calendar.</summary>
    public static long SecondsAhead { get; private set; }

    public static void SetNetTime(long time)
    {
        NetTime = time;
        SecondsAhead = time == 0 ? 0 : time - Utils.GetLocalTime(false);
    }

    /// <summary>Any network at all.</summary>
    public static bool IsNetConnect => Engine.App.Device.Online;

    /// <summary>The answer comes before the call returns.</summary>
    public static void SendInternal<T>(T packet, SendType sendtype, Action<NetResponse> callback)
        where T : CProtocolBase => callback(new());

    public static void SendInternal<T>(T packet, SendType sendtype, int count, int time, Action<NetResponse> callback)
        where T : CProtocolBase => callback(new());

    public static void SendInternal(NetCacheOne senddata, Action<NetResponse> callback) => callback(new());

    /// <summary>Requests that could not be sent, from this start and from earlier ones.</summary>
    public static NetCaches mNetCache
    {
        get
        {
            if (_NetCache != null)
                return _NetCache;
            _NetCache = new() { serveruserid = LocalSave.Instance.GetServerUserID() };
            _NetCache.TakeUp();
            return _NetCache;
        }
    }

    /// <summary>Tells the windows when the network has come or gone, and the server that the player is back.</summary>
    public static void UpdateNetConnect()
    {
        bool now = IsNetConnect;
        if (now == _netconnect)
            return;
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
