namespace Kilnheart;

// Another account has signed in on this device.
public static class AccountSwitch
{
    extension(WindowUI)
    {
        /// <summary>
        /// Lets the player choose between the account that plays and the one that signed in, where they differ.
        /// </summary>
        public static void TryLogin() =>
            LocalSave.Instance.TryLogin(
                (same, answer) =>
                {
                    var save = LocalSave.Instance;
                    if (
                        same
                        || save.GetServerUserID() == 0
                        || answer == null
                        || answer.m_nUserRawId == save.GetServerUserID()
                    )
                        return;
                    WindowUI.Show(
                        WindowID.WindowID_ChangeAccount,
                        new ChangeAccountProxy(
                            new()
                            {
                                callback_sure = () =>
                                {
                                    save.RefreshUserIDFromTemp();
                                    BattleModuleData.RemoveStageLocal();
                                    save.DoLoginCallBack(answer, WindowUI.ReOpenMain);
                                },
                                callback_confirm = () => save.SetUserTemp("", ""),
                            }
                        )
                    );
                }
            );
    }

    extension(SdkManager)
    {
        /// <summary>Back to the login window.</summary>
        public static void OnLogin()
        {
            WindowUI.CloseAllWindows();
            WindowUI.ShowWindow(WindowID.WindowID_Login);
        }

        /// <summary>Another account than the one that plays isn't taken over: the player is asked.</summary>
        public static void GameCenter_Login(Action<SdkManager.LoginData> callback)
        {
            var data = new SdkManager.LoginData();
            SdkManager.AskGameCenter(id =>
            {
                if (id != "" && LocalSave.Instance.GetUserID() != id)
                    WindowUI.TryLogin();
                else if (id != "")
                {
                    SdkManager.Keep(data, LoginType.eGameCenter, id);
                    Log.Note("GameCenter Login Callback userid = " + id);
                }
                callback(data);
            });
        }
    }
}
