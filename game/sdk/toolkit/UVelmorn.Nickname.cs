/*
 * Changes the nickname by one of three ways: the publisher's library, a test server in the scene,
 * or an immediate yes when there is neither. The first two answer through IsNameOK, which saves a
 * success and calls the stored callback.
 */
namespace Kilnheart;

public sealed partial class UVelmorn
{
    const string NicknameChangedKey = "is_user_nickname_has_modify___-1111";

    Action<bool, string>? mUpdateNicknameCallback;

    public void UpdateNickName(string nickName, string phoneNum, Action<bool, string>? callback)
    {
        if (!IsHaveInternet)
        {
            ShowAlertTip(mLanguageInf.getNetErrorTip());
            callback?.Invoke(false, "网络无连接");
            return;
        }
        // Kept in a field because IsNameOK gets only the reply. There is one slot: a further
        // request replaces a callback that is still waiting.
        mUpdateNicknameCallback = callback;
        if (JavaBridge.HasLibrary)
            VyrSDK.user.updateUserInfo(nickName, phoneNum, (_, reply) => IsNameOK(reply));
        else if (UServerTest.InScene is { } tester)
            tester.getFromServer_("user/updateUser", new() { ["nickname"] = nickName, ["phone"] = phoneNum }, IsNameOK);
        else
            callback?.Invoke(true, "");
    }

    void IsNameOK(string reply)
    {
        USDKUtils.LogOnTestChannel("修改昵称服务器返回:" + reply);
        var answer = JsonExtension.ParseObject(reply);
        string status = answer.optString("status");
        // A status that is neither Refused nor Agreed shows no tip and saves nothing, but the
        // callback still gets false along with the reply.
        if (status == Refused)
            ShowAlertTip(mLanguageInf.getSensitivewordTip());
        if (status == Agreed)
        {
            UPlayerUtils.Save(NicknameChangedKey, 1);
            if (!JavaBridge.HasLibrary)
                UPlayerUtils.Save("nickname", answer.optString("nickname"));
        }
        mUpdateNicknameCallback?.Invoke(status == Agreed, reply);
    }
}
