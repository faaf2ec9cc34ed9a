using GameProtocol;

namespace Kilnheart;

/// <summary>The login at the game server. Without a server only the callbacks run.</summary>
public static class ServerLogin
{
    extension(LocalSave save)
    {
        public void DoLogin_Start(Action? callback = null) =>
            SdkManager.Login(_ =>
                save.DoLogin(
                    SendType.eUDP,
                    () =>
                    {
                        Debugger.Log("====DoLogin_Start DoLogin callback");
                        callback?.Invoke();
                    }
                )
            );

        public void DoLogin(SendType sendType, Action? callback) =>
            NetManager.SendInternal(
                new CUserLoginPacket(),
                sendType,
                response =>
                {
                    var data = response.IsSuccess ? response.data as CRespUserLoginPacket : null;
                    bool another =
                        data != null
                        && save.GetUserInfo().ServerUserID != 0
                        && save.GetUserInfo().ServerUserID != data.m_nUserRawId;
                    save.DoLoginCallBack(
                        data,
                        another
                            ? () =>
                            {
                                callback?.Invoke();
                                WindowUI.ReOpenMain();
                            }
                            : callback
                    );
                }
            );

        public void DoLoginCallBack(CRespUserLoginPacket? data, Action? callback)
        {
            if (data != null)
            {
                save.Take(data);
                GameLogic.Hold?.Guide.Init();
            }
            callback?.Invoke();
            save.Mail.SendMail();
        }

        // ---- another account signs in on the device

        /// <summary>
        /// Signs in again, and asks the server whose account it is. The callback gets true for the one that plays; for
        /// another one false and that account's values. It isn't called without a server.
        /// </summary>
        public void TryLogin(Action<bool, CRespUserLoginPacket?> callback) =>
            SdkManager.TryLogin(
                (_, login) =>
                {
                    save.SetUserTemp(login.userid ?? "", login.username ?? "");
                    save.TryLoginServer(callback);
                }
            );

        public void TryLoginServer(Action<bool, CRespUserLoginPacket?> callback) =>
            NetManager.SendInternal(
                new CUserLoginPacket(),
                SendType.eUDP,
                response =>
                {
                    if (!response.IsSuccess || response.data is not CRespUserLoginPacket data)
                        return;
                    bool same = data.m_nUserRawId == save.GetUserInfo().ServerUserID;
                    callback(same, same ? null : data);
                }
            );
    }
}
