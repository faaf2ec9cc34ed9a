namespace Kilnheart;

// Videos that the player watches for a reward, and how many a day has left.
public sealed partial class LocalSave
{
    const string DiamondVideos = "dimaondVideoCount";
    const string KeyVideos = "AdCount";
    const string BattleVideos = "BattleAdCount";
    const string SkillRefreshes = "SetSkillRefreshCount";
    const int VideosADay = 5;
    const int VipDays = 30;

    // ---- showing them

    /// <summary>Shows a video for a reward. A desktop has none, and gives the reward at once.</summary>
    /// <param name="pos">What it is for, as a negative number.</param>
    public void ShowAdAndVideo(int pos, Action successCallBack, Action? failCallBack = null)
    {
        if (!JavaBridge.HasLibrary)
        {
            Debugger.Log("视频播放");
            successCallBack();
            return;
        }
        if (isVip)
        {
            successCallBack();
            return;
        }
        var musicBack = Silence();
        VyrSDK.ShowAdAndVideo(
            pos,
            (_, type, code, _) =>
            {
                musicBack();
                Debugger.Log(Utils.FormatString("进入视频播放回调{0}", type));
                if (type != PushType.Video)
                    return;
                bool good = code is AdPlayResultCode.成功 or AdPlayResultCode.VIP跳过;
                if (good)
                    successCallBack();
                else
                    failCallBack?.Invoke();
                if (code != AdPlayResultCode.成功)
                    TipsUIManager.Instance.Show(
                        Texts.GetLanguageByTID(
                            code switch
                            {
                                AdPlayResultCode.VIP跳过 => "会员跳过",
                                AdPlayResultCode.上限 => "当前视频播放次数达到上限,请重启游戏或明日再尝试",
                                AdPlayResultCode.跳过 => "视频播放跳过",
                                _ => "当前网络不稳定,请连接网络,重新登录",
                            }
                        )
                    );
            }
        );
    }

    /// <summary>Shows a video without a reward. A desktop has none.</summary>
    public void ShowThirdVideo(int pos)
    {
        if (!ServerDataControl.instance.OpenAd)
            return;
        Debugger.Log("播放插屏广告");
        if (!JavaBridge.HasLibrary)
            return;
        var musicBack = Silence();
        VyrSDK.ShowAdAndVideo(pos, (_, _, _, _) => musicBack());
    }

    public bool isHaveVideo(int pos) => VyrSDK.checkCanDisplayVideoEnter(pos);

    // Turns the music off. The returned action turns it on again, if it was on.
    static Action Silence()
    {
        if (GameLogic.Hold?.Sound is not { } sound || !sound.GetMusic())
            return () => { };
        sound.SetMusic(false);
        return () => sound.SetMusic(true);
    }

    // ---- counters

    public void InitAdCount()
    {
        UserInfo_SetAdKeyCount(AdCount);
        BattleAd_Set(BattleAdCount);
        CheckVideoDay();
    }

    /// <summary>Resets the counters of energy and extra spins, if a midnight has passed.</summary>
    void CheckVideoDay()
    {
        long stored = DayOf(lastTime);
        long day = stored;
        bool isNewDay = NewDay(ref day, GetCurZeroPointTime());
        if (day != stored)
            lastTime = Clock.Now;
        if (!isNewDay)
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
        get => StoredMoment("BuyVipTime");
        set => StoreMoment("BuyVipTime", value);
    }
    public DateTime lastGetGiftTime
    {
        get => StoredMoment("lastGetGiftTime");
        set => StoreMoment("lastGetGiftTime", value);
    }
    public bool isVip => GetSeverTime() is var now && now != default && (now - GetBuyVipTime).TotalDays < VipDays;

    /// <summary>In UTC. A moment from a clock that was ahead comes back to now.</summary>
    static DateTime StoredMoment(string key)
    {
        long moment = Utils.MomentOf(UPlayerUtils.GetString(key, ""));
        if (moment == 0)
            return default;
        if (moment > Utils.CurrentTime && IsCalendarSet)
            StoreMoment(key, Clock.UtcNow);
        return NoLaterThanNow(DateTime.UnixEpoch.AddSeconds(moment));
    }

    static void StoreMoment(string key, DateTime moment) =>
        UPlayerUtils.Save(key, Utils.TextOfMoment(Utils.DateTimeToUnixTimestamp(moment, milliseconds: false)));

    /// <summary>False if today's gift of the month card is still due.</summary>
    public bool isGetVipGift => !isVip || (GetSeverTime() - lastGetGiftTime).TotalDays <= 1;
}
