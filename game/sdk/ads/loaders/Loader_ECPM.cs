/*
 * Chooses units in the order of the configured lists, which PushDataManager.sort has put best
 * first. LoaderManager asks NeedCacheNext whether the stock is short and then getNextLoadItems for
 * a batch; checkCanLoad decides for both the batch and CheckCanLoadAd. The state it reads is kept
 * by ILoader.
 */
using static Kilnheart.LoaderManager;

namespace Kilnheart;

/// <summary>Loads the units that earn most first, a batch at a time.</summary>
public sealed class Loader_ECPM : ILoader
{
    const int UsualStock = 3;
    const int BlankLinesAroundStatus = 3;

    public override List<AdDetail>? getNextLoadItems(AdType pool)
    {
        if (Configured(pool) is not { } units)
            return null;
        // A configured size of 0 or less would make Take return nothing, and the pool would never
        // load.
        int batchSize = Math.Max(1, AdHelper.BatchSizeOf(pool));
        var batch = units.Where(unit => checkCanLoad(pool, unit)).Take(batchSize).ToList();
        notifyLog(
            batch is [var first, ..]
                ? $"{pool} 存在可请求广告 {first.mAdUnitID}"
                : $"{pool} 广告池暂时没有可以缓存的广告"
        );
        return batch;
    }

    public override AdDetail? getNextReadyAd(AdType pool) => Readys.UnitsOf(pool).FirstOrDefault();

    public override bool NeedCacheNext(AdType pool)
    {
        // Loading units count as stock. With 2 ready and 1 loading the answer is no; with 1 and 1
        // it is yes, and a batch of 3 may then bring the total to 5, since the stock decides
        // whether to load and not how much.
        int stock = pool is AdType.Banner or AdType.OpenScreen ? 1 : UsualStock;
        return Configured(pool) != null && Readys.UnitsOf(pool).Count + Loadings.UnitsOf(pool).Count < stock;
    }

    public override bool CheckCanLoadAd(AdType pool) =>
        Configured(pool)?.Exists(unit => checkCanLoad(pool, unit)) ?? false;

    bool checkCanLoad(AdType pool, AdDetail unit)
    {
        bool hasPlaysLeft = pool == AdType.Banner || AdHelper.Instance.isPushItemHasPlayTimeToday(unit);
        bool isIdle = !isInFailList(pool, unit) && !isInLoadings(pool, unit) && !isInReadyList(pool, unit);
        // With 3 retries a unit may load after 0, 1 or 2 failures. At 3 it stays out even when its
        // pause is over, until a success clears the count.
        return hasPlaysLeft && isIdle && getLoadFailTimes(unit) < AdHelper.RetryTimesOf(pool);
    }

    /// <summary>None for a pool without units.</summary>
    List<AdDetail>? Configured(AdType pool) => Items.GetValueOrDefault(pool) is { Count: > 0 } units ? units : null;

    public override void printStatus(AdType pool)
    {
        if (Configured(pool) is not { } units)
        {
            notifyLog("广告池 {0}没有广告配置数据", pool);
            return;
        }
        PrintBlankLines();
        notifyLog(">>>>>>>>>> 广告池 {0} 的当前状态开始 <<<<<<<<<<", pool);
        foreach (var unit in units)
            notifyLog($"[{unit.mAdPlat}, {unit.mAdUnitID}, {unit.mAdUnitECPM}] {StatusOf(pool, unit)}");
        if (getNextReadyAd(pool) == null)
            notifyLog("广告池{0}没有加载好的广告位", pool);
        notifyLog(">>>>>>>>>> 广告池 {0} 的当前状态结束 <<<<<<<<<<", pool);
        PrintBlankLines();
    }

    /// <summary>
    /// A unit that was not tried yet falls to the last case, with 0 failures and False.
    /// </summary>
    string StatusOf(AdType pool, AdDetail unit) =>
        isInReadyList(pool, unit) ? "缓存成功"
        : isInLoadings(pool, unit) ? "缓存中"
        : $"失败: {getLoadFailTimes(unit)}, 失败列表? {isInFailList(pool, unit)}";

    static void PrintBlankLines()
    {
        for (int i = 0; i < BlankLinesAroundStatus; i++)
            notifyLog("");
    }
}
