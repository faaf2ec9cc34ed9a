namespace Kilnheart;

// Another account has signed in on this device.
public static partial class WindowUI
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
                Show(
                    WindowID.WindowID_ChangeAccount,
                    new ChangeAccountProxy(
                        new()
                        {
                            callback_sure = () =>
                            {
                                save.RefreshUserIDFromTemp();
                                BattleModuleData.RemoveStageLocal();
                                save.DoLoginCallBack(answer, ReOpenMain);
                            },
                            callback_confirm = () => save.SetUserTemp("", ""),
                        }
                    )
                );
            }
        );
}
