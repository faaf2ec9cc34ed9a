/*
 * Takes the messages that the library sends to a second named node and relays them. Rewards and
 * item removals go to the SDKCallbackInf held by User, rank replies to the callbacks stored here,
 * and the rest to VyrSDK. User_GP stores those callbacks before it asks the library, and names the
 * answering method in its call.
 */
namespace Kilnheart;

/// <summary>The library's second address in the game: rewards, ranks, the mail count, a refused permission.</summary>
public sealed class SDKLinkUI : MessageReceiver
{
    public const string ObjectName = "SDKLinkUI";

    static SDKLinkUI? instance;

    public Action<string>? uploadRankCB;
    public Action<string>? getRanksDataCB;

    /// <summary>None on a desktop.</summary>
    public static SDKLinkUI? Instance => instance.Exists() ? instance : instance = World.Get<SDKLinkUI>();

    /// <summary>
    /// Null until User.Init has run, and again once the receiver no longer exists; rewards that
    /// arrive then are dropped.
    /// </summary>
    static SDKCallbackInf? Account => VyrSDK.user.getInf();

    protected override void Created()
    {
        base.Created();
        Node.Name = ObjectName;
    }

    public void giveUserReward(string data) => Account?.giveUserReward(data);

    public void AddItem(string data) => giveUserReward(data);

    public void addUserItem(string data) => giveUserReward(data);

    public void reduceUserItems(string items) => Account?.reduceUserItems(items);

    /// <summary>
    /// The message brings no number: the platform is asked for the current count, and that is
    /// passed on.
    /// </summary>
    public void getNeverReadMailNum() => VyrSDK.mInf?.OnMailCountChanged(VyrSDK.user.getNeverReadMailNum());

    public void OnUploadRankScoreResultReceiver(string data) => uploadRankCB?.Invoke(data);

    public void OnGetRankDataResultReceiver(string data) => getRanksDataCB?.Invoke(data);

    public void RefuseStoragePermission(string text)
    {
        Log.Note("RefuseStoragePermission>>>>" + text);
        VyrSDK.OnStorageRefused();
    }
}
