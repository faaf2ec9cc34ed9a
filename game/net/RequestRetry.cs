/*
 * Works off the cached requests one by one, driven by the repeating sequence that Init starts.
 * OnUpdate first settles whose requests these are, then sends a due login, and last hands the
 * front request to SendFirst. The static flags are shared by all caches.
 */
namespace Kilnheart;

/// <summary>Sends again what waits for a connection.</summary>
public static class RequestRetry
{
    const float mCheckDelay = .1f;

    static double mTime = -1.1f;
    static double mSendLoginStartTime;
    static bool bSendLogin;
    static bool bCurrentSendOver = true;

    static RequestRetry() =>
        Game.Resetting += static () =>
        {
            mTime = -1.1f;
            mSendLoginStartTime = 0;
            bSendLogin = false;
            bCurrentSendOver = true;
        };

    extension(NetCaches caches)
    {
        /// <summary>Starts to send again what waits.</summary>
        public void Init() => Tweens.Sequence().Wait(.2f).Call(caches.OnUpdate).Repeat();

        public void OnUpdate()
        {
            if (caches.serveruserid == 0)
            {
                if (LocalSave.Instance.GetServerUserID() != 0)
                    caches.SignIn();
                NetManager.UpdateNetConnect();
                return;
            }
            // Requests of another account must not go out under the present one, so they are
            // dropped.
            if (LocalSave.Instance.GetServerUserID() != caches.serveruserid)
            {
                caches.Clear();
                return;
            }
            // A list emptied at 10.0 s leads to a login on the first update after 10.1 s, unless
            // new requests wait by then; the next emptying arms it again.
            if (bSendLogin && Clock.UnscaledTime - mSendLoginStartTime > mCheckDelay)
            {
                bSendLogin = false;
                if (caches.IsEmpty)
                    LocalSave.Instance.DoLogin(SendType.eUDP, null);
            }
            if (GameLogic.InGame || Clock.UnscaledTime - mTime <= mCheckDelay)
                return;
            NetManager.UpdateNetConnect();
            if (NetManager.IsNetConnect && bCurrentSendOver && !caches.IsEmpty)
                SendFirst(caches);
            mTime = Clock.UnscaledTime;
        }
    }

    static void SendFirst(NetCaches caches)
    {
        // The answer comes inside SendInternal. Cleared after the call, this flag would overwrite
        // the callback's true and block all later sends.
        bCurrentSendOver = false;
        var first = caches.mList[0];
        caches.mList.RemoveAt(0);
        caches.Refresh();
        NetManager.SendInternal(
            first,
            _ =>
            {
                bCurrentSendOver = true;
                if (!caches.IsEmpty)
                    return;
                bSendLogin = true;
                mSendLoginStartTime = Clock.UnscaledTime;
            }
        );
    }
}
