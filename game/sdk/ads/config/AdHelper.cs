/*
 * Gets the ad configuration from the platform and turns it into pools and position rules.
 * LoadADConfig sends a request, OnReply takes the reply or a fallback text, and ParseADConfig
 * fills PushDataManager and then starts LoaderManager. An empty result is asked for again after a
 * pause, while an exception is logged and reported without a new request. Retry and batch numbers
 * of a pool go through DataHelper, where the loaders read them back.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>Fetches and reads the configuration of the ads.</summary>
public sealed partial class AdHelper
{
    const string CacheKey = "ad_config_cache_pre";
    const int MaxRequests = 3;
    const int RetryMilliseconds = 30_000;
    const int DefaultRetryTimes = 3;
    const int DefaultBatchSize = 3;

    /// <summary>
    /// Requests sent by this instance. Nothing lowers it; a reset of the game starts again at 0 by
    /// replacing Instance.
    /// </summary>
    int mAdReloadTimes;

    static AdHelper() => Game.Resetting += static () => Instance = new();

    public static AdHelper Instance { get; private set; } = new();

    static IPlat Plat => PlatManager.CurrentPlat;

    /// <summary>How often in a row a unit of the pool may fail to load.</summary>
    public static int RetryTimesOf(AdType pool) => DataHelper.GetInt(RetryTimesKey(pool), DefaultRetryTimes);

    public static int BatchSizeOf(AdType pool) => DataHelper.GetInt(BatchSizeKey(pool), DefaultBatchSize);

    static string RetryTimesKey(AdType pool) => "retryTimes_" + (int)pool;

    static string BatchSizeKey(AdType pool) => "batchSize_" + (int)pool;

    public void LoadADConfig()
    {
        // Counts 0, 1 and 2 still send a request; the fourth call finds 3, reports "empty" and
        // ends the chain of retries.
        if (mAdReloadTimes >= MaxRequests)
        {
            LogHelper.logI("广告配置重复请求3次， 不再重复请求");
            ReportTrouble("empty");
            return;
        }
        mAdReloadTimes++;
        LogHelper.logI("开始加载广告配置");
        Plat.GetAdConfig(OnReply);
    }

    void OnReply(string reply)
    {
        try
        {
            LogHelper.logI("从服务器获取到广告配置数据: " + reply);
            string text = reply != "" ? reply : FallbackConfig();
            if (text == "")
            {
                LogHelper.logI("没有获取到广告控制参数， 间隔30秒重新请求");
                GHandler.WaitForMillSeconds(RetryMilliseconds, LoadADConfig);
                return;
            }
            var json = JsonExtension.ParseObject(text);
            // A fallback text is parsed in the same way but not stored again. A reply replaces the
            // cached one after it was read without an exception, so a broken reply cannot push out
            // the last good one.
            bool isGood = json.optInt("status") == 1 && ParseADConfig(json!);
            if (isGood && reply != "")
                DataHelper.SetString(CacheKey, reply);
        }
        catch (Exception e)
        {
            LogHelper.logE(e.Message);
            ReportTrouble("e1:" + e.Message);
        }
    }

    /// <summary>The last good configuration, else the one that the library ships with.</summary>
    static string FallbackConfig()
    {
        string text = DataHelper.GetString(CacheKey, "");
        LogHelper.logI("缓存中读取到配置:" + text);
        if (text != "")
            return text;
        text = Plat.GetDefaultAdConfig();
        LogHelper.logI("本地默认配置:" + text);
        return text;
    }

    /// <summary>Fills the pools and starts the loaders.</summary>
    /// <returns>False if reading broke off. What was read until then stays, but nothing loads.</returns>
    public bool ParseADConfig(JsonObject retJson)
    {
        try
        {
            foreach (var rule in retJson.optArray("coverParam") ?? [])
                PushDataManager.addConvertItem(ParseRule(rule as JsonObject));
            // Without pools there is nothing to sort or load, so the loaders are not started, yet
            // the reading counts as good.
            if (retJson.optArray("data") is not { Count: > 0 } pools)
                return true;
            foreach (var pool in pools)
                ParsePool(pool as JsonObject);
            // Sorting has to come before startInit: the loader copies the lists when it first
            // needs them and takes its batches in list order.
            PushDataManager.sort();
            LoaderManager.startInit();
            return true;
        }
        catch (Exception e)
        {
            LogHelper.logE("解析广告配置报错: {0}", e.Message);
            ReportTrouble("e2:" + e.Message);
            return false;
        }
    }

    /// <summary>
    /// A site that is no number gives null, which addConvertItem ignores. A position without a rule
    /// shows no interstitials, because checkCanPlayToday then refuses them.
    /// </summary>
    static AdCoverParam? ParseRule(JsonObject? json) =>
        JsonExtension.ToInt(json.optString("site")) is { } position
            ? new(position, json.optInt("rate"), json.optInt("limit"))
            : null;

    void ParsePool(JsonObject? json)
    {
        var pool = (AdType)json.optInt("pool_type", (int)AdType.Null);
        if (pool == AdType.Null)
        {
            LogHelper.logI($"广告类型下发错误[{(int)pool}]");
            return;
        }
        if (json.optArray("ad_detail") is not { } texts)
        {
            LogHelper.logI("广告详情下发为空");
            return;
        }
        DataHelper.SetInt(RetryTimesKey(pool), json.optInt("retryTimes", DefaultRetryTimes));
        DataHelper.SetInt(BatchSizeKey(pool), json.optInt("batchSize", DefaultBatchSize));
        // ParseUnit returns null for an entry it skips, and OfType drops it, so the rest of the
        // pool survives. ToList runs the parsing here: if a type throws, this pool is not added
        // and ParseADConfig stops.
        var units = texts.Select((text, index) => ParseUnit(text.AsText(), index)).OfType<AdDetail>().ToList();
        PushDataManager.addAdPoolDatas(pool, units, json.optString("pos_control"));
    }

    /// <summary>"platform|app id|app key|unit id|type|plays a day|eCPM". A type that is no number throws.</summary>
    AdDetail? ParseUnit(string text, int index)
    {
        LogHelper.logI("解析: " + text);
        if (text == "")
            return Skip("广告详情为空: " + index);
        if (!text.Contains('|'))
            return Skip("广告详情格式不正确: " + text);
        string[] fields = text.Split('|', StringSplitOptions.TrimEntries);
        // Seven fields are needed and further ones are ignored. "p|a|k|u|type|5|2.5" gives a limit
        // of 5 and an eCPM of 2.5.
        if (fields is not [var plat, var appId, var appKey, var unitId, var typeText, var limit, var ecpm, ..])
            return Skip($"广告详情格式不正确: {text}, 分割长度小于[7]");
        if (plat == "")
            return Skip("平台名称不能为空字符");
        var type = (AdType)int.Parse(typeText, CultureInfo.InvariantCulture);
        if (type == AdType.Null)
            return Skip("指定广告类型不正确： " + typeText);
        if (!Plat.HasAdType(plat, type))
            return Skip($"没有实现的广告： [{plat}, {type}]");
        var unit = new AdDetail
        {
            mAdPlat = plat,
            mAdAppID = appId,
            mAdAppKey = appKey,
            mAdUnitID = unitId,
            mAdUnitType = type,
            mAdUnitLimit = JsonExtension.ToInt(limit) ?? 0,
            mAdUnitECPM = JsonExtension.ToFloat(ecpm) ?? 0,
        };
        // A limit that could not be read became 0 above, so such a unit is dropped here as well.
        // An unreadable eCPM also becomes 0, but that just sorts the unit behind those that earn
        // something.
        return isPushItemHasPlayTimeToday(unit) ? unit : Skip(unit + "   ==>已经没有播放的次数了, 不添加到缓存池");
    }

    static AdDetail? Skip(string reason)
    {
        LogHelper.logI(reason);
        return null;
    }

    static void ReportTrouble(string message) => Plat.SendLTLog("AdConfig", AdType.Null, 0, message, "");
}
