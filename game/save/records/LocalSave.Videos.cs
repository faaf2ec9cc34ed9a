namespace Kilnheart;

// Videos that the player watches for a reward, and how many a day has left.
public sealed partial class LocalSave
{
    const string DiamondVideos = "dimaondVideoCount";
    const string KeyVideos = "AdCount";
    const string BattleVideos = "BattleAdCount";
    const string SkillRefreshes = "SetSkillRefreshCount";
    const int VipDays = 30;

    /// <summary>For each reward that has a count of its own.</summary>
    public const int VideosADay = 5;

    // ---- counters

    public void InitAdCount()
    {
        UserInfo_SetAdKeyCount(AdCount);
        BattleAd_Set(BattleAdCount);
        CheckVideoDay();
    }

    /// <summary>The day to which the counters of energy and extra spins belong.</summary>
    public DateTime lastTime
    {
        get => DateOf(UPlayerUtils.GetString("lastTime", ""));
        set => UPlayerUtils.Save("lastTime", TextOf(value));
    }

    /// <summary>Resets the counters of energy and extra spins, if a midnight has passed.</summary>
    void CheckVideoDay()
    {
        if (!NewDay("lastTime"))
            return;
        UserInfo_SetAdKeyCount(VideosADay);
        BattleAd_Set(VideosADay);
    }

    public int AdCount
    {
        get => UPlayerUtils.GetInt(KeyVideos, VideosADay);
        set => UPlayerUtils.Save(KeyVideos, value);
    }
    public int BattleAdCount
    {
        get => UPlayerUtils.GetInt(BattleVideos, VideosADay);
        set => UPlayerUtils.Save(BattleVideos, value);
    }
    public int diamondVideoCount
    {
        get
        {
            CheckTime();
            return UPlayerUtils.GetInt(DiamondVideos, VideosADay);
        }
        set => UPlayerUtils.Save(DiamondVideos, value);
    }

    public void UserInfo_SetAdKeyCount(int count)
    {
        AdCount = count;
        userInfo.AdKeyCount = count;
        userInfo.Refresh();
    }

    public int UserInfo_GetAdKeyCount()
    {
        CheckVideoDay();
        return Math.Max(0, userInfo.AdKeyCount);
    }

    public bool UserInfo_UseAdKeyCount()
    {
        CheckVideoDay();
        if (userInfo.AdKeyCount <= 0)
            return false;
        userInfo.AdKeyCount--;
        AdCount--;
        userInfo.Refresh();
        return true;
    }

    public void BattleAd_Set(int count)
    {
        BattleAdCount = count;
        userInfo.BattleAdCount = count;
        userInfo.Refresh();
    }

    public int BattleAd_Get()
    {
        CheckVideoDay();
        return userInfo.BattleAdCount;
    }

    public bool BattleAd_CanShow() => BattleAd_Get() > 0;

    public void BattleAd_Use()
    {
        CheckVideoDay();
        userInfo.BattleAdCount--;
        BattleAdCount--;
        userInfo.Refresh();
        GameLogic.Hold?.BattleData.Battle_ad_use();
    }

    /// <summary>How often the player has drawn new skills in this run.</summary>
    public int GetSkillRefreshCount() => UPlayerUtils.GetInt(SkillRefreshes, 0);

    public void SetSkillRefreshCount() => UPlayerUtils.Save(SkillRefreshes, GetSkillRefreshCount() + 1);

    public void RefreshSkillCount() => UPlayerUtils.Save(SkillRefreshes, 0);

    // ---- the month card: no videos, and diamonds every day

    public DateTime GetBuyVipTime
    {
        get
        {
            var bought = StoredMoment("BuyVipTime");
            bool wasCalendarSet = bought == default || IsPossible(bought);
            if (!wasCalendarSet && IsCalendarSet)
                GetBuyVipTime = Clock.UtcNow;
            return wasCalendarSet ? NoLaterThanNow(bought) : Clock.UtcNow;
        }
        set => StoreMoment("BuyVipTime", value);
    }
    public DateTime lastGetGiftTime
    {
        get
        {
            var last = StoredMoment("lastGetGiftTime");
            if (last > Clock.UtcNow && IsCalendarSet)
                lastGetGiftTime = Clock.UtcNow; // from a clock that was ahead
            return NoLaterThanNow(last);
        }
        set => StoreMoment("lastGetGiftTime", value);
    }
    public bool isVip => GetSeverTime() is var now && now != default && (now - GetBuyVipTime).TotalDays < VipDays;

    /// <summary>In UTC.</summary>
    static DateTime StoredMoment(string key)
    {
        long moment = Utils.MomentOf(UPlayerUtils.GetString(key, ""));
        return moment == 0 ? default : DateTime.UnixEpoch.AddSeconds(moment);
    }

    static void StoreMoment(string key, DateTime moment) =>
        UPlayerUtils.Save(key, Utils.TextOfMoment(Utils.DateTimeToUnixTimestamp(moment, milliseconds: false)));

    /// <summary>False if today's gift of the month card is still due.</summary>
    public bool isGetVipGift => !isVip || (GetSeverTime() - lastGetGiftTime).TotalDays <= 1;
}
