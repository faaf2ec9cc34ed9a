/*
 * Receives text messages from the account library and turns them into calls on the game's
 * SDKCallback. Rewards are the main path: the reply is parsed, a refused one is dropped, and its
 * "data" array becomes reward items for OnGotServerData. Gift code replies are screened first and
 * then take the same path. Mail counts and UI modes are passed on only if they parse as integers.
 */
namespace Kilnheart;

/// <summary>Hears what the account library says unasked: settings, rewards, mail.</summary>
public sealed class SDKCallbackInf : MessageReceiver
{
    public const string ObjectName = "JavaCallback11";

    /// <summary>The "status" of a reply that grants nothing.</summary>
    internal const string Refused = "0";

    /// <summary>
    /// Looked up at each use, so a game callback registered after this object was made is still
    /// found; while there is none, the calls are skipped.
    /// </summary>
    static SDKCallback? callback => VyrSDK.mInf;

    public void onGotPackListData(string data)
    {
        PrintLog("onGotPackListData:" + data);
        VyrSDK.OnPackageList(data);
    }

    public void giveUserReward(string data)
    {
        PrintLog("giveUserReward:" + data);
        if (data == "")
            return;
        if (JsonExtension.ParseObject(data) is not { } reply)
        {
            Log.Error("解析出来的数据 = ");
            return;
        }
        if (reply.optString("status") == Refused)
            return;
        // A reply without a "data" array is still reported, with null items, so the game can read
        // the raw text. An array that ParseAll turns into null is dropped.
        if (reply.optArray("data") is not { } texts)
            callback?.OnGotServerData(data, null);
        else if (GRewardItem.ParseAll(texts) is { } items)
            callback?.OnGotServerData(data, items);
    }

    /// <param name="items">"id_count".</param>
    public void reduceUserItems(string items)
    {
        PrintLog("reduceUserItems:" + items);
        // "12_3" becomes item 12 with count 3. Further parts are ignored; with fewer than two
        // parts, or no number in one of the first two, the pattern fails and nothing is reported.
        if (Array.ConvertAll(items.Split('_'), JsonExtension.ToInt) is [int id, int count, ..])
            callback?.OnGotServerData(
                items,
                [
                    new()
                    {
                        itemId = id,
                        count = count,
                        type = GRewardType.消耗物品,
                    },
                ]
            );
    }

    public void onGotCDKey(string data)
    {
        PrintLog("onGotCDKey:" + data);
        // Tests the status ahead of giveUserReward, which would drop a refused reply in silence;
        // here the player gets a tip instead.
        if (JsonExtension.ParseObject(data) is { } reply && reply.optString("status") != Refused)
            giveUserReward(data);
        else
            callback?.ShowTips("Invalid Code");
    }

    public void onMailCountChanged(string data)
    {
        PrintLog("onMailCountChanged:" + data);
        if (JsonExtension.ToInt(data) is { } count)
            callback?.OnMailCountChanged(count);
    }

    public void UseUIMode(string data)
    {
        PrintLog("UseUIMode:" + data);
        if (JsonExtension.ToInt(data) is { } mode)
            callback?.UseUIMode(mode);
    }

    public void jumpPage(string data)
    {
        PrintLog("jumpPage : " + data);
        callback?.JumpPage(data);
    }

    public void commonMethod(string data)
    {
        var json = JsonExtension.ParseObject(data);
        PrintLog($"commonMethod:{json.optString("method")},{json.optString("param")}");
    }

    static void PrintLog(string text) => Log.Note("SDKCallbackInf " + text);
}
