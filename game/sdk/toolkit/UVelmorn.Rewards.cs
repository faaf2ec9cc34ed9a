/*
 * Turns reward messages into changes to what the player owns, and into a tip. giveUserReward
 * checks the message, ParseReward reads each entry of its "data" array as three numbers, and Apply
 * carries it out as an item, an upgrade or a level. Items end in Give or Take, which both ask
 * CurrencyOf whether the id stands for money. Listeners get the raw text once the rewards are
 * applied.
 */
using System.Text.Json.Nodes;

namespace Kilnheart;

// What the publisher gives and takes. The library's messages go to SDKLinkUI and come here through the callback, once.
public sealed partial class UVelmorn
{
    enum RewardKind
    {
        Item = 1,
        Upgrade = 2,
        OpenLevel = 3,
    }

    public static event Action<string>? OnGotServerRewardData;

    public void OnGotCDKeyData(string data) => giveUserReward(data);

    public void addUserItem(string data) => giveUserReward(data);

    public void AddItem(string data) => giveUserReward(data);

    public void giveUserReward(string data)
    {
        USDKUtils.LogOnTestChannel("giveUserReward:" + data);
        var reply = JsonExtension.ParseObject(data);
        // An empty text or a refusal gets the player a tip, while a text that parses to null is
        // only logged.
        if (data == "" || reply.optString("status") == Refused)
            ShowAlertTip(mLanguageInf.getInvalidTip());
        else if (reply == null)
            Log.Error("Json解析为空? " + data);
        else
        {
            // Without a "data" array nothing is given, yet the listeners still get the message.
            if (reply.optArray("data") is { } items)
                ParseReward(items);
            OnGotServerRewardData?.Invoke(data);
        }
    }

    /// <summary>Takes nothing from a player who has less.</summary>
    public void reduceUserItem(int itemId, int count)
    {
        // Take runs first and decides; an item without a name is taken without a tip.
        if (Take(itemId, count) && UInnerDataManager.GetItemName(itemId) is { } name)
            ShowAlertTip(mLanguageInf.getCostItemTip(itemId, name, count));
    }

    void ParseReward(JsonArray items)
    {
        // Tips are gathered so that a whole list shows as one message. An entry that cannot be
        // read, or that yields no tip, adds no line.
        string message = "";
        foreach (var item in items)
            if (
                Rewards.Numbers(item.AsText()) is var (kind, id, count)
                && Apply((RewardKind)kind, id, count) is { } tip
            )
                message += tip + "\n";
        ShowAlertTip(message);
    }

    /// <summary>Answers the tip that tells of it, if there is one.</summary>
    string? Apply(RewardKind kind, int id, int count)
    {
        string? name = UInnerDataManager.GetItemName(id);
        switch (kind)
        {
            case RewardKind.Item:
                // A negative count takes instead: -5 removes five, or nothing at all if the player
                // has fewer.
                bool changed = count < 0 ? Take(id, -count) : Give(id, count);
                return changed && name != null ? mLanguageInf.getAddItemTip(id, name, count) : null;
            // Without a name this case does not match, and the upgrade ends in the default without
            // any change.
            case RewardKind.Upgrade when name != null:
                UInnerDataManager.UpgradeItemLevel(id, count);
                return mLanguageInf.getUpgradeTip(id, name, count);
            case RewardKind.OpenLevel:
                // Here count is the level to reach. Levels open only upwards: with MaxLevel at 12
                // a reward of 10 changes nothing, though the tip still names 10.
                if (UInnerDataManager.MaxLevel < count)
                    UInnerDataManager.OpenLevel(count);
                return mLanguageInf.getOpenLevelTip(count);
            default:
                return null;
        }
    }

    /// <summary>Money goes the way of every other reward: the save has to know of it, not only the item store.</summary>
    static bool Give(int itemId, int count)
    {
        if (CurrencyOf(itemId) is { } currency)
        {
            // The reward is written in the text form that Rewards reads, type_currency_count, and
            // parsed back. An empty result means that nothing was granted, and so no tip follows.
            var rewards = Rewards.ReadList($"{(int)PropType.eCurrency}_{(int)currency}_{count}");
            Rewards.Grant(rewards);
            return rewards.Count > 0;
        }
        // An id without a record in the item data is reported and not stored.
        bool isKnown = UDataManager.GetValueById<UDataItem>(itemId) != null;
        if (isKnown)
            UInnerDataManager.ChangeItemCount(itemId, count);
        else
            SdkManager.Bugly_Report(nameof(UVelmorn), $"There is no item {itemId} to give.");
        return isKnown;
    }

    static bool Take(int itemId, int count)
    {
        // Checked before any change, so a taking is all or nothing: 5 from a stock of 3 leaves 3.
        // Zero and negative counts are refused, since negating them below would add.
        if (count <= 0 || UInnerDataManager.GetItemCount(itemId) < count)
            return false;
        switch (CurrencyOf(itemId))
        {
            case CurrencyType.Gold:
                LocalSave.Instance.Modify_Gold(-count, updateui: true);
                break;
            case CurrencyType.Diamond:
                LocalSave.Instance.Modify_Diamond(-count, updateui: true);
                break;
            default:
                UInnerDataManager.ChangeItemCount(itemId, -count);
                break;
        }
        return true;
    }

    /// <summary>
    /// Null stands for an ordinary item. A new currency needs its id here and also a case in Take,
    /// where it would otherwise be handled as an ordinary item.
    /// </summary>
    static CurrencyType? CurrencyOf(int itemId) =>
        itemId switch
        {
            UConstants.COIN_ID => CurrencyType.Gold,
            UConstants.DIAMOND_ID => CurrencyType.Diamond,
            _ => null,
        };
}
