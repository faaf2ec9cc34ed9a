/*
 * Plays the publisher's account from fields that a test sets beforehand. LocalLibrary.Call finds
 * the public methods by name and argument types, so changing either breaks the game's calls. Plain
 * questions return a value at once, while the rest end in Answer, which sends a JSON or plain text
 * reply through JavaBridge. A reply goes to the receiver kept by initAPI, to one named in the
 * call, or to SDKLinkUI.ObjectName, so initAPI has to come before Send and getCDKey.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Kilnheart;

namespace Tests;

/// <summary>The player's account at the publisher. A reply that is set to none never comes.</summary>
public sealed class LocalAccount
{
    const string Refusal = """{"status":0}""";
    const string Agreement = """{"status":1}""";

    public string Uid = "1";
    public string NickName = "";
    public string Channel = "1";
    public string Country = "US";
    public int UnreadMails;
    public bool HasSocialApp;
    public string? PackageList = Agreement;
    public string? NickNameReply = Agreement;
    public string? MailList = """{"status":1,"data":[]}""";
    public string? RankList = """{"status":1,"data":{}}""";
    public string? SocialReply = "1";
    /// <summary>
    /// Values are held as text whatever their type, and Read parses them when the game asks.
    /// </summary>
    public readonly Dictionary<string, string> Remote = [];

    /// <summary>The reply to each gift code. A code is good once.</summary>
    public readonly Dictionary<string, string> Gifts = [];

    /// <summary>
    /// Stays empty until initAPI names the object that Send and getCDKey answer to.
    /// </summary>
    string receiver = "";

    public SDKGetterInf? Game { get; private set; }
    public int BestScore { get; private set; }

    // ---- for the script

    /// <param name="rewards">Each "type_id_count".</param>
    public static string RewardReply(params string[] rewards) =>
        new JsonObject { ["status"] = 1, ["data"] = new JsonArray([.. rewards]) }.ToJsonString();

    /// <summary>Says something unasked, as the publisher's server may.</summary>
    public void Send(string message, string text) => Answer(receiver, message, text);

    // ---- what the game calls

    public void initAPI(object activity, bool landscape, SDKGetterInf game, string receiver)
    {
        // The game and its receiver are kept before the package list goes out, so a handler of
        // that message can already rely on both.
        Game = game;
        this.receiver = receiver;
        Answer(receiver, "onGotPackListData", PackageList);
    }

    public string getUid() => Uid;

    public string getNickName() => NickName;

    public string getChannelId() => Channel;

    public string getCountryCode() => Country;

    public void updateUserInfo(string phone, string nickname, string message)
    {
        // The name changes only if the reply has status 1, and before the reply is sent, so a game
        // that then asks getNickName gets the new one.
        if (JsonExtension.ParseObject(NickNameReply).optInt("status") == 1)
            NickName = nickname;
        Answer(SDKLinkUI.ObjectName, message, NickNameReply);
    }

    public void getCDKey(string code) => Send("onGotCDKey", Redeem(code));

    public void getCDKeyWithCallback(string code, string receiver) => Answer(receiver, "OnResult", Redeem(code));

    public int getNeverReadMailNum() => UnreadMails;

    public void getAllMailListT(string receiver) => Answer(receiver, "OnResult", MailList);

    public void uploadRankScoreT(int score, string message)
    {
        // Only a better score replaces the old: 50 and then 30 leaves 50. The count starts at 0,
        // so a negative score leaves no trace, yet it is agreed to like any other.
        BestScore = Math.Max(BestScore, score);
        Answer(SDKLinkUI.ObjectName, message, Agreement);
    }

    public void getRanksDataT(string message) => Answer(SDKLinkUI.ObjectName, message, RankList);

    public string getRemoteStringParam(string key, string otherwise) => Remote.GetValueOrDefault(key, otherwise);

    public bool getRemoteBooleanParam(string key, bool otherwise) => Read(key, otherwise);

    public long getRemoteLongParam(string key, long otherwise) => Read(key, otherwise);

    public double getRemoteDoubleParam(string key, double otherwise) => Read(key, otherwise);

    public bool isInstallFB() => HasSocialApp;

    public void sendGameRequest(string receiver, string message) => Answer(receiver, "OnResult", SocialReply);

    public void shareFBWithCallback(string receiver, bool silently, string imagePath) =>
        Answer(receiver, "OnResult", SocialReply);

    public string gethelpstr() => "";

    public string getaboutstr() => "";

    // These leave only their line in the library's calls.

    public void getAdPage() { }

    public void showMailDialog() { }

    public void showActivityDialog() { }

    public void jumpToGP() { }

    public void jumpToFBPage(string url) { }

    public void sendJoinGroupPageShow() { }

    public void exitGame() { }

    public void sendFBEvent(string eventName, string json) { }

    public void sendFBValueEvent(string eventName, double value) { }

    public void showToastT(string message) { }

    public void showTestToast(string message) { }

    public void showDialog(string message) { }

    public void requestPermission(string name) { }

    /// <summary>
    /// Taking the entry out is what makes a code good once: the first call returns its reply, and a
    /// second call with the same code gets the refusal, as an unknown code does.
    /// </summary>
    string Redeem(string code) => Gifts.Remove(code, out string? reply) ? reply : Refusal;

    /// <summary>
    /// A missing key gives null, which fails to parse just as bad text does, so both end in the
    /// caller's own value: "1.5" read as a long, or "1" as a bool, gives otherwise. The invariant
    /// culture keeps "0.5" one half on a machine that writes decimals with a comma.
    /// </summary>
    T Read<T>(string key, T otherwise)
        where T : IParsable<T> =>
        T.TryParse(Remote.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    static void Answer(string receiver, string message, string? text)
    {
        if (text != null)
            JavaBridge.SendMessage(receiver, message, text);
    }
}
