/*
 * Answers for the account service on the desktop with fixed values, so the game runs without the
 * phone's library. Requests that take a callback call it at once, before they return. Only
 * updateUserInfo sends something, through TestHelper. Operations not overridden keep the base
 * behaviour, so remote settings give their defaults.
 */
namespace Kilnheart;

/// <summary>The desktop has no account. Its fixed answers are for testers; no window shows them.</summary>
public sealed class User_Editor : IUser
{
    public override string getNickName() => "pc";

    public override string getChannelId() => UnknownChannel;

    public override string getUid() => "123456789";

    public override string getHelp() => "help_pc";

    public override string getAbout() => "about_pc";

    public override string getCountry() => "CN";

    public override int getNeverReadMailNum() => 1;

    public override bool isInstallFB() => true;

    /// <summary>
    /// No code grants a gift here. The reply is not null although the items are, so test the items.
    /// </summary>
    public override void getCDKey(string cdkey, GiftCodeCallback? callback) => callback?.Invoke("", null);

    public override void getMailList(Action<string>? callback) => callback?.Invoke("");

    public override void uploadRankScore(int score, Action<string>? callback) => callback?.Invoke("");

    public override void getRankData(Action<string>? callback) => callback?.Invoke("");

    public override void sendGameRequest(string message, Action<int>? callback) => callback?.Invoke(1);

    public override void shareFackbook(Action<bool>? result, string imagePath) => result?.Invoke(true);

    public override void updateUserInfo(string nickname, string phone)
    {
        Dictionary<string, string> fields = new() { ["nickname"] = nickname };
        // The phone is sent only if one was given, so a change of nickname alone leaves the field
        // out.
        if (phone != "")
            fields["phone"] = phone;
        // The reply goes through the shared parser and ends in mUpdateNicknameCallback.
        TestHelper.invoke("updateUser", VyrControl.mPlat.ToString(), fields, updateUserInfoResultCallback);
    }
}
