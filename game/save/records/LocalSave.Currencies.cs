/*
 * Keeps the player's gold, diamonds, experience, level and smaller counters in userInfo and saves
 * them through its Refresh. Gold and diamonds have a second home in the item store:
 * SaveUserCoinOrDiamond copies them there, and InitUserInfo reads them back at the next start, so
 * the two must agree. The Show_ values are what the player sees; they either jump to the real
 * totals or are moved separately by the Modify_Show methods. Rewards written as text enter through
 * Modify_drop, which ends in the same Modify_ methods as other changes.
 */
using Engine.Files;

namespace Kilnheart;

// Gold, diamonds, experience and what else the profile counts. updateui: the currency bar shows the change at once;
// otherwise coins on their way to it bring it up step by step.
public sealed partial class LocalSave
{
    /// <summary>Gold has changed. Gets the new total and the change.</summary>
    public static event Action<long, long>? GoldUpdateEvent;

    const string Source = "LocalSave_UserInfo";
    /// <summary>
    /// The least gold and diamonds that a new profile starts with: a floor, not an addition.
    /// </summary>
    const int FirstGift = 100;

    public UserInfo GetUserInfo() => userInfo;

    public long GetGold() => userInfo.Gold;

    public long GetDiamond() => userInfo.Diamond;

    public long GetExp() => userInfo.Exp;

    public long GetResource() => userInfo.Resource;

    public long GetShowDiamond() => userInfo.Show_Diamond;

    public long GetShowExp() => userInfo.Show_Exp;

    public int GetLevel() => userInfo.Level;

    public int GetScore() => userInfo.Score;

    public int GetRebornCount() => userInfo.reborncount;

    public int GetKey() => userInfo.Key;

    public bool GetUserInfoInit() => userInfo.isInit;

    static void Send(string notification) => Facade.Instance.SendNotification(notification);

    public void InitUserInfo()
    {
        // CountAtStart depends on isInit as it was saved, so both totals are chosen before
        // SetUserInfoInit sets it.
        userInfo.Gold = CountAtStart(UConstants.COIN_ID, userInfo.Gold);
        userInfo.Diamond = CountAtStart(UConstants.DIAMOND_ID, userInfo.Diamond);
        SetUserTemp("", "");
        if (!userInfo.isInit)
        {
            userInfo.Key = GameConfig.GetMaxKeyStartCount();
            // The item store may still hold more, from a save that was lost.
            userInfo.Gold = Math.Max(FirstGift, userInfo.Gold);
            // An empty store gives 100 here, while a store that holds 250 keeps its 250.
            userInfo.Diamond = Math.Max(FirstGift, userInfo.Diamond);
            userInfo.KeyTrustCount = GameConfig.GetKeyTrustCount();
            SetUserInfoInit();
        }
        // Brings the store in line with the totals just chosen: if it counts 0 but the save's 500
        // was taken, 500 are added to it.
        SaveUserCoinOrDiamond(isCoin: true);
        SaveUserCoinOrDiamond(isCoin: false);
        // Nothing is on its way to the bar at the start, so the shown values begin equal to the
        // real ones.
        userInfo.Show_Gold = userInfo.Gold;
        userInfo.Show_Diamond = userInfo.Diamond;
        userInfo.Show_Exp = userInfo.Exp;
    }

    /// <summary>
    /// The item store's count; the save's own where the store is full, or where the preferences that hold it are gone or
    /// damaged.
    /// </summary>
    long CountAtStart(int item, long saved)
    {
        int count = UDataSupport.Instance.GetItemCount(item);
        // The store can't count past int.MaxValue. With 3000000000 saved it holds 2147483647, and
        // taking that would lose the rest. A saved total at or below the limit doesn't need this
        // case.
        bool full = count == int.MaxValue && saved > count;
        // A missing key means that the store has no count of its own, which is not the same as a
        // count of 0 after everything was spent.
        bool isForgotten =
            Preferences.FoundState != FileState.Whole || !UPlayerUtils.HasKey(UDataSupportImpl.CountKey + item);
        // && binds before ||, so a forgotten store matters only for a profile that is already set
        // up. A new profile has no total of its own worth keeping and takes the store's count.
        return full || userInfo.isInit && isForgotten ? saved : count;
    }

    /// <summary>
    /// Marks the profile as set up, so that InitUserInfo doesn't hand out the first gifts again.
    /// Changing gold by 0 leaves the total alone, but copies it to the store, saves it and tells
    /// the listeners.
    /// </summary>
    public void SetUserInfoInit()
    {
        userInfo.isInit = true;
        Modify_Gold(0, updateui: true);
        SaveUserCoinOrDiamond(isCoin: false);
        Modify_TimeBoxCount(TimeBoxType.BoxChoose_DiamondNormal, 0, over: true);
        SaveUserInfo(updateui: false);
    }

    public void SaveUserInfo(bool updateui)
    {
        userInfo.Refresh();
        if (updateui)
            Send(NotifyConst.PUB_UI_UPDATE_CURRENCY);
    }

    /// <summary>Copies gold or diamonds into the item store, which counts to 2147483647.</summary>
    public void SaveUserCoinOrDiamond(bool isCoin)
    {
        int item = isCoin ? UConstants.COIN_ID : UConstants.DIAMOND_ID;
        // The limits make the cast to int safe from overflow. A negative total becomes -1, which
        // takes nothing out of the store below.
        int have = (int)Math.Clamp(isCoin ? userInfo.Gold : userInfo.Diamond, -1, int.MaxValue);
        int stored = UDataSupport.Instance.GetItemCount(item);
        // The store takes changes, not totals, so only the difference goes in: with 100 stored, a
        // total of 120 adds 20 and a total of 70 uses 30.
        if (have >= stored)
            UDataSupport.Instance.AddItemCount(item, have - stored);
        else if (have >= 0)
            UDataSupport.Instance.UseItemCount(item, stored - have);
    }

    // ---- gold

    /// <summary>A negative number spends; whoever spends looks first whether there is enough.</summary>
    public void Modify_Gold(long gold, bool updateui)
    {
        // The shown gold must follow before SaveUserInfo sends its notification, or the bar would
        // draw the old number. Without updateui it stays behind until Modify_ShowGold moves it.
        userInfo.Gold += gold;
        if (updateui)
            userInfo.Show_Gold = userInfo.Gold;
        // OnGoldChange runs before the new total is stored and saved, GoldUpdateEvent after both.
        OnGoldChange?.Invoke(userInfo.Gold);
        SaveUserCoinOrDiamond(isCoin: true);
        SaveUserInfo(updateui);
        GoldUpdateEvent?.Invoke(userInfo.Gold, gold);
    }

    /// <summary>
    /// Moves only the number on the bar. The real total was changed elsewhere, so nothing is saved
    /// or copied to the store here.
    /// </summary>
    public void Modify_ShowGold(long gold)
    {
        userInfo.Show_Gold += gold;
        Send(NotifyConst.PUB_UI_UPDATE_CURRENCY);
    }

    public void Set_Gold(long gold, bool updateui)
    {
        userInfo.Gold = gold;
        if (!updateui)
            return;
        userInfo.Show_Gold = gold;
        Send(NotifyConst.PUB_UI_UPDATE_CURRENCY);
    }

    /// <summary>False, and nothing spent, if there isn't enough.</summary>
    public bool Use_Gold(long gold)
    {
        if (userInfo.Gold < gold)
            return false;
        userInfo.Gold -= gold;
        SaveUserCoinOrDiamond(isCoin: true); // or the next start would bring it back
        SaveUserInfo(updateui: true);
        return true;
    }

    /// <summary>
    /// Sets a total rather than a change. The call with 0 then does the copying and saving, so
    /// listeners of GoldUpdateEvent get the new total with a change of 0.
    /// </summary>
    public void UserInfo_SetGold(long gold)
    {
        userInfo.Gold = gold;
        Modify_Gold(0, updateui: true);
        Send(NotifyConst.PUB_UI_UPDATE_CURRENCY);
    }

    // ---- diamonds

    public void Modify_Diamond(long diamond, bool updateui)
    {
        userInfo.Diamond += diamond;
        if (updateui)
        {
            userInfo.Show_Diamond = userInfo.Diamond;
            Send(NotifyConst.PUB_UI_UPDATE_CURRENCY);
        }
        SaveUserCoinOrDiamond(isCoin: false);
        SaveUserInfo(updateui);
    }

    public void Modify_ShowDiamond(long diamond)
    {
        userInfo.Show_Diamond += diamond;
        Send(NotifyConst.PUB_UI_UPDATE_CURRENCY);
    }

    /// <summary>
    /// Real and shown diamonds are set together, so the bar has nothing left to catch up with.
    /// </summary>
    public void UserInfo_SetDiamond(long diamond)
    {
        userInfo.Diamond = userInfo.Show_Diamond = diamond;
        SaveUserCoinOrDiamond(isCoin: false);
        SaveUserInfo(updateui: true);
    }

    // ---- experience and level

    public void Modify_Exp(long exp, bool updateui)
    {
        // Experience has no copy in the item store, so Refresh is enough. The main page is
        // notified only when the shown value moves.
        userInfo.Exp += exp;
        if (updateui)
        {
            userInfo.Show_Exp = userInfo.Exp;
            Send(NotifyConst.MainUI.UpdateExp);
        }
        userInfo.Refresh();
    }

    public void Modify_ShowExp(long exp)
    {
        userInfo.Show_Exp += exp;
        Send(NotifyConst.MainUI.UpdateExp);
    }

    public void SetLevel(int level)
    {
        userInfo.Level = level;
        userInfo.Refresh();
    }

    public void SetExp(int exp)
    {
        userInfo.Exp = exp;
        userInfo.Refresh();
    }

    /// <summary>The experience that leads from this level to the next.</summary>
    public int GetExpByLevel(int level) => LocalModelManager.Instance.Character_Level.GetBeanById(level)?.Exp ?? 1;

    /// <summary>
    /// GetExpByLevel gives 1 for a level without a table row, so there a single point is enough.
    /// </summary>
    public bool GetCanLevelUp() => userInfo.Exp >= GetExpByLevel(userInfo.Level);

    /// <summary>Raises the player by one level if the experience suffices.</summary>
    public void LevelUp()
    {
        if (!GetCanLevelUp())
            return;
        // The cost depends on the current level, so it is taken off before TestLevelUp raises
        // that. With 70 points and a cost of 50, 20 remain. Only one level is gained per call,
        // even if the rest would pay for another.
        userInfo.Exp -= GetExpByLevel(userInfo.Level);
        userInfo.Show_Exp = userInfo.Exp;
        TestLevelUp();
    }

    /// <summary>
    /// Raises the level without asking for experience or taking any; LevelUp does both beforehand.
    /// </summary>
    public void TestLevelUp()
    {
        userInfo.Level++;
        userInfo.Refresh();
        Send(NotifyConst.MainUI.UpdateExp);
    }

    // ---- the others

    public void Modify_RebornCount(int value) => UserInfo_SetRebornCount(userInfo.reborncount + value);

    public void UserInfo_SetRebornCount(int count)
    {
        userInfo.reborncount = count;
        userInfo.Refresh();
    }

    public void Modify_Resource(long resource, bool updateui)
    {
        userInfo.Resource += resource;
        SaveUserInfo(updateui);
    }

    /// <summary>
    /// Only a higher score is kept. An equal or lower one returns early, without a save or a
    /// notification.
    /// </summary>
    public void UserInfo_SetBestScore(int score)
    {
        if (userInfo.Score >= score)
            return;
        userInfo.Score = score;
        userInfo.Refresh();
        Send(NotifyConst.MainUI.LayerUpdate);
    }

    /// <summary>Replaces the player's values by those of a server.</summary>
    public void UserInfo_Set(long gold, long diamond, long exp, int key, int level, int diamondnormal, int diamondlarge)
    {
        // These are totals, not changes, and the shown values jump along with them.
        userInfo.Gold = userInfo.Show_Gold = gold;
        userInfo.Diamond = userInfo.Show_Diamond = diamond;
        userInfo.Exp = userInfo.Show_Exp = exp;
        userInfo.Key = key;
        userInfo.Level = level;
        userInfo.DiamondNormalExtraCount = diamondnormal;
        userInfo.DiamondLargeExtraCount = diamondlarge;
        if (key > 0)
            TrustCount_Refresh();
        SaveUserInfo(updateui: true);
    }

    /// <summary>Changes how often a gift pack can still be claimed. Does nothing once that is 0.</summary>
    public void Modify_ShopGift(string id, int count)
    {
        // Only packs that the save already counts can change; an unknown id is logged and not
        // added.
        if (!userInfo.ShopGift.TryGetValue(id, out int left))
        {
            Debugger.LogError($"不包含该礼包: the save counts no gift pack \"{id}\".");
            return;
        }
        // A pack that is used up stays so: from 1, a count of -1 leads to 0, and a later +1 is
        // ignored.
        if (left <= 0)
            return;
        userInfo.ShopGift[id] = left + count;
        userInfo.Refresh();
    }

    /// <summary>
    /// An unknown id also gives 0, so to the caller it looks like a used-up pack; only the log
    /// tells them apart.
    /// </summary>
    public int GetShopGiftCount(string id)
    {
        if (userInfo.ShopGift.TryGetValue(id, out int left))
            return left;
        Debugger.LogError($"userinfo.ShopGift dont have this id: \"{id}\".");
        return 0;
    }

    public void SetDiamondBoxGuide()
    {
        userInfo.guide_diamondbox = true;
        userInfo.Refresh();
    }

    public bool GetDiamondBoxGuide() => userInfo.guide_diamondbox;

    // ---- rewards written as "type,id,count" or "type,id,min,max,weight"

    public void Modify_drop(string[] strs)
    {
        foreach (var str in strs)
            Modify_drop(str);
    }

    public void Modify_drop(string? str)
    {
        // Failures are reported, not passed on, so one unreadable reward doesn't stop the rest of
        // an array. The try covers the giving too: an exception from a gold listener also ends
        // here, with the gold already raised.
        try
        {
            var one = Drop_DropModel.GetDropOne(str!);
            // Only currencies are given here. Another type of reward is reported and dropped.
            if (one.type != (int)PropType.eCurrency)
            {
                SdkManager.Bugly_Report(
                    Source,
                    Utils.FormatString("Modify_drop other : {0} is not a valid type.", str)
                );
                return;
            }
            if (!GiveCurrency(one.id, one.count))
                SdkManager.Bugly_Report(
                    Source,
                    Utils.FormatString("Modify_drop currency : {0} is not a valid currency type.", str)
                );
        }
        catch (Exception)
        {
            SdkManager.Bugly_Report(Source, Utils.FormatString("Modify_drop : {0} is error.", str));
        }
    }

    /// <summary>False for a currency that no reward gives.</summary>
    bool GiveCurrency(int id, int count)
    {
        switch ((CurrencyType)id)
        {
            case CurrencyType.Gold:
                Modify_Gold(count, updateui: true);
                return true;
            case CurrencyType.Diamond:
                Modify_Diamond(count, updateui: true);
                return true;
            case CurrencyType.Key:
                Modify_Key(count, over: true);
                return true;
            case CurrencyType.Reborn:
                Modify_RebornCount(count);
                return true;
            default:
                return false;
        }
    }
}
