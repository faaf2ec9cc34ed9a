namespace Kilnheart;

/// <summary>Decides whether an ad may be shown now, and keeps the caller's callback until the ad has played.</summary>
public static class __InternalHelper
{
    const string VipKey = "__ad_vip__";
    const string VipTakenKey = "__vip__fix__";
    const int PlayingGuardMilliseconds = 3000;

    static readonly Dictionary<string, Action<bool>?> callMap = [];
    static readonly Dictionary<AdType, bool> playStatusMap = [];

    /// <summary>The second of each pool's latest request.</summary>
    static readonly Dictionary<AdType, long> playResultLogMap = [];
    static readonly Dictionary<string, int> PosMap = [];
    static string lastSendAction = "";

    /// <summary>Action is the outcome's name in reports; Plat is set when an ad has begun.</summary>
    readonly record struct Outcome(AdStatus Status, string Action, string Plat = "")
    {
        public bool HasBegun => Plat != "";
    }

    static __InternalHelper() =>
        Game.Resetting += static () =>
        {
            callMap.Clear();
            playStatusMap.Clear();
            playResultLogMap.Clear();
            PosMap.Clear();
            lastSendAction = "";
        };

    public static bool VIP
    {
        get => DataHelper.GetInt(VipKey, 0) == 1;
        set => DataHelper.SetInt(VipKey, value ? 1 : 0);
    }

    static IPlat Plat => PlatManager.CurrentPlat;

    public static void init()
    {
        // Before the loaders subscribe: the caller hears the result before the daily counters change.
        LoadEvents.PlayResultEvent += OnPlayResult;
        if (!JavaBridge.HasLibrary)
            return;
        _ = Handler.Instance;
        new Node(LoadEvents.ObjectName).Add<LoadEvents>();
        Plat.setEventObjName(LoadEvents.ObjectName);
        AdHelper.Instance.LoadADConfig();
        if (DataHelper.GetInt(VipTakenKey, 0) != 0)
            return;
        VIP = Plat.CheckIsVIP();
        DataHelper.SetInt(VipTakenKey, 1);
    }

    public static int GetBannerHeight() => Plat.GetBannerHeight();

    public static bool IsBannerShown() => Plat.IsBannerShown();

    public static void HideBanner()
    {
        BannerController.cancelReplaceLogic();
        Plat.HideBanner();
    }

    /// <summary>The callback hears false at once if no ad begins, otherwise the result when the ad has played.</summary>
    public static AdStatus showAd(int position, AdType poolType, bool bottom, string bgColor, Action<bool>? callback)
    {
        Outcome outcome;
        try
        {
            outcome = FindRefusal(position, poolType) ?? Begin(position, poolType, bottom, bgColor, callback);
        }
        catch (Exception e)
        {
            LogHelper.logE(e.Message);
            outcome = new(AdStatus.ERROR, "error");
        }
        if (!outcome.HasBegun)
            callback?.Invoke(false);
        Report(position, poolType, outcome);
        return outcome.Status;
    }

    static Outcome? FindRefusal(int position, AdType poolType)
    {
        if (!PushDataManager.HasData())
            return new(AdStatus.NO_CONFIG, "no_data");
        if (playStatusMap.GetValueOrDefault(poolType))
            return new(AdStatus.PLAYING, "playing");
        var rule = PushDataManager.findConvertParam(position);
        if (rule != null && IsOverLimit(rule, "不播放广告"))
            return new(AdStatus.PALY_TIMES_LIMIT, "limit");
        if (poolType != AdType.AD)
            return null;
        if (VIP)
            return new(AdStatus.VIP, "vip");
        if (rule == null)
        {
            LogMissingRule(position);
            return new(AdStatus.NO_ADVANCE, "no_advance");
        }
        return PassesRate(rule) ? null : new(AdStatus.RATE_SKIP, "no_rate");
    }

    /// <summary>A count that equals the limit still passes.</summary>
    static bool IsOverLimit(AdCoverParam rule, string consequence)
    {
        int plays = AdHelper.Instance.GetAdPlayedTimesToDayAtPosition(rule.position);
        if (plays <= rule.maxPlayTimeOneDay)
            return false;
        LogHelper.logI($"位置{rule.position} 今日播放次数已超过上限{plays} / {rule.maxPlayTimeOneDay}， {consequence}");
        return true;
    }

    static bool PassesRate(AdCoverParam rule)
    {
        // Not from the game's own numbers: an ad must not change the course of a run.
        int draw = Random.Shared.Next(1, 101);
        bool passes = draw <= rule.mPushRate;
        LogHelper.logI(
            passes
                ? "位置{0} 今日已播放{1} / {2}次， 概率通过{3} -> {4}, 播放插屏"
                : "位置{0} 今日已播放{1} / {2}次， 概率控制不播放插屏{3} -> {4}",
            rule.position,
            AdHelper.Instance.GetAdPlayedTimesToDayAtPosition(rule.position),
            rule.maxPlayTimeOneDay,
            draw,
            rule.mPushRate
        );
        return passes;
    }

    static void LogMissingRule(int position) => LogHelper.logI("位置{0} 没有配置高级选项， 不播放插屏", position);

    static Outcome Begin(int position, AdType poolType, bool bottom, string bgColor, Action<bool>? callback)
    {
        if (LoaderManager.getReadyAd(poolType) is not { } unit)
        {
            LogHelper.logI("no ready");
            return new(AdStatus.NO_READY, "no_ready");
        }
        PosMap[unit.Key] = position;
        unit.bgColor = bgColor;
        unit.bottom = bottom;
        Plat.ShowAd(position, poolType, unit);

        // Only now: a call that failed is answered at once, and must not be answered again.
        callMap[getAdDetailKey(unit)] = callback;
        playStatusMap[poolType] = true;
        GHandler.WaitForMillSeconds(PlayingGuardMilliseconds, () => playStatusMap[poolType] = false);
        return new(AdStatus.PLAYING, "play", unit.mAdPlat);
    }

    static void Report(int position, AdType poolType, Outcome outcome)
    {
        string request = getAdName(poolType) + "Request";
        Plat.SendFacebookLog(request, outcome.Action);
        Plat.SendFirebaseLog(request, outcome.Action);

        long now = (long)Clock.RealSeconds;
        bool isImpatientRepeat =
            lastSendAction is "playing" or "no_ready" && now - playResultLogMap.GetValueOrDefault(poolType) <= 1;
        playResultLogMap[poolType] = now;
        if (outcome.Status == AdStatus.NO_CONFIG || isImpatientRepeat)
            return;
        lastSendAction = outcome.Action;
        Plat.SendLTLog(outcome.Plat, poolType, position, request, outcome.Action);
    }

    static void OnPlayResult(bool result, int pos, EventData item)
    {
        if (item.FindUnit() is not { } unit || !callMap.Remove(getAdDetailKey(unit), out var callback))
            return;
        if (result)
            LogHelper.logI("播放成功: " + unit.mAdUnitID);
        callback?.Invoke(result);
    }

    /// <summary>The ad that would be shown. The VIP flag and the rate are not asked.</summary>
    public static AdDetail? getNextPlayAd(int position, AdType poolType)
    {
        if (poolType != AdType.AD)
            return LoaderManager.getReadyAd(poolType);
        if (PushDataManager.findConvertParam(position) is { } rule)
            return IsOverLimit(rule, "不播放插屏") ? null : LoaderManager.getReadyAd(poolType);
        LogMissingRule(position);
        return null;
    }

    /// <summary>The pool's positions as a JSON array, none of them above 0.</summary>
    public static string getDisplayPosInfo(AdType type)
    {
        var positions = PushDataManager.getPosStr(type).Split(',').Select(text => JsonExtension.ToInt(text) ?? 0);
        return $"[{string.Join(',', positions.Select(position => position > 0 ? -position : position))}]";
    }

    public static bool checkCanShowAdEnter(AdType type, int pos) =>
        PushDataManager.getPosStr(type) switch
        {
            "" or "all" => true,
            "none" => false,
            var positions => positions.Split(',').Any(text => JsonExtension.ToInt(text) == pos),
        };

    /// <summary>Where the unit was shown last; 0 if it never was.</summary>
    public static int getPos(string? plat, string? unit) => PosMap.GetValueOrDefault(AdDetail.KeyOf(plat, unit));

    /// <summary>The pool's name in the names of events.</summary>
    public static string getAdName(AdType type) =>
        type switch
        {
            AdType.AD => "ScreenAd",
            AdType.Video => "Video",
            AdType.Banner => "Banner",
            AdType.ScreenVideo => "ScreenVideo",
            AdType.NativeModel => "NativeModel",
            AdType.NatveRendering => "NativeRender",
            AdType.OpenScreen => "OpenAd",
            _ => "unkown",
        };

    static string getAdDetailKey(AdDetail unit) => $"{unit.mAdPlat}_{unit.mAdUnitType}_{unit.mAdUnitID}";
}
