using GameProtocol;

namespace Kilnheart;

/// <summary>
/// The game's way to its server. There is none yet: every request succeeds at once, and brings nothing.
/// </summary>
public static partial class ServerRequests
{
    static bool wasConnected = true;

    static ServerRequests() => Game.Resetting += static () => wasConnected = true;

    extension(NetManager)
    {
        /// <summary>The answer comes before the call returns.</summary>
        public static void SendInternal<T>(T packet, SendType sendtype, Action<NetResponse> callback)
            where T : CProtocolBase => callback(new());

        public static void SendInternal<T>(
            T packet,
            SendType sendtype,
            int count,
            int time,
            Action<NetResponse> callback
        )
            where T : CProtocolBase => callback(new());

        public static void SendInternal(NetCacheOne senddata, Action<NetResponse> callback) => callback(new());

        /// <summary>Requests that could not be sent, from this start and from earlier ones.</summary>
        public static NetCaches mNetCache => LocalSave.Instance.Requests;

        /// <summary>Tells the windows when the network has come or gone, and the server that the player is back.</summary>
        public static void UpdateNetConnect()
        {
            bool now = NetManager.IsNetConnect;
            if (now == wasConnected)
                return;
            wasConnected = now;
            if (now)
            {
                NetCaches.DeleteFile(0);
                LocalSave.Instance.DoLogin(SendType.eLoop, null);
            }
            Facade.Instance.SendNotification(NotifyConst.PUB_NETCONNECT_UPDATE);
        }
    }
}
