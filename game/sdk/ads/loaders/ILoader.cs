/*
 * Tracks the state of ad units for LoaderManager, with lists by pool for ready, loading and paused
 * units and a failure count by unit key. LoaderManager calls AddLoading after handing a unit to
 * the platform, then loadResult on an answer or a timeout, addReady on a success and RemoveReady
 * after a play. The lists hold the same AdDetail objects as PushDataManager, and membership is
 * tested by reference. A subclass reads these lists to decide what to load and show.
 */
namespace Kilnheart;

/// <summary>Knows of every unit whether it is loading, ready or has failed. Subclasses choose what loads next.</summary>
public abstract class ILoader
{
    const int FailPauseMilliseconds = 30_000;

    protected readonly Dictionary<AdType, List<AdDetail>> Readys = [];
    protected readonly Dictionary<AdType, List<AdDetail>> Loadings = [];
    /// <summary>
    /// Units that failed and are still within their pause.
    /// </summary>
    readonly Dictionary<AdType, List<AdDetail>> Fails = [];

    /// <summary>Failures since each unit's last success.</summary>
    readonly Dictionary<string, int> LoadFailTimesMap = [];
    Dictionary<AdType, List<AdDetail>> _items = [];

    /// <summary>The configured pools, as they were when there first were any.</summary>
    protected Dictionary<AdType, List<AdDetail>> Items =>
        _items.Count > 0 ? _items : _items = PushDataManager.copyAds();

    public abstract List<AdDetail>? getNextLoadItems(AdType pool);

    public abstract AdDetail? getNextReadyAd(AdType pool);

    public abstract bool NeedCacheNext(AdType pool);

    public abstract bool CheckCanLoadAd(AdType pool);

    public abstract void printStatus(AdType pool);

    public bool isInLoadings(AdType pool, AdDetail unit) => Loadings.UnitsOf(pool).Contains(unit);

    public bool isInFailList(AdType pool, AdDetail unit) => Fails.UnitsOf(pool).Contains(unit);

    public bool isInReadyList(AdType pool, AdDetail unit) => Readys.UnitsOf(pool).Contains(unit);

    /// <summary>
    /// A unit without an entry has 0 failures. The key has no pool in it, so pools that list the
    /// same unit share the count.
    /// </summary>
    public int getLoadFailTimes(AdDetail unit) => LoadFailTimesMap.GetValueOrDefault(unit.Key);

    /// <summary>A late answer and that of the retry may both be successes: the unit still holds one ad.</summary>
    public void addReady(AdType pool, AdDetail unit)
    {
        if (!AdHelper.Instance.isPushItemHasPlayTimeToday(unit) || isInReadyList(pool, unit))
            return;
        var ready = Readys.UnitsOf(pool);
        ready.Add(unit);
        // getNextReadyAd takes the first entry, so the list has to stay sorted after each
        // addition.
        ready.Sort(AdDetail.BestFirst);
    }

    /// <returns>Whether other units are still ready.</returns>
    public bool RemoveReady(AdType pool, AdDetail unit)
    {
        var ready = Readys.UnitsOf(pool);
        ready.Remove(unit);
        return ready.Count > 0;
    }

    public void AddLoading(AdType pool, AdDetail unit)
    {
        // loadResult removes one entry, so a duplicate would leave the unit marked as loading
        // after its answer.
        if (!isInLoadings(pool, unit))
            Loadings.UnitsOf(pool).Add(unit);
    }

    /// <summary>
    /// Moves the unit out of the loading list and settles its failures; putting it among the ready
    /// ones is left to addReady. A null unit, one not in the configuration, changes nothing.
    /// </summary>
    public void loadResult(bool result, AdType pool, AdDetail? unit)
    {
        if (unit == null)
            return;
        Loadings.UnitsOf(pool).Remove(unit);
        if (result)
            ForgetFailures(pool, unit);
        else
            CountFailure(pool, unit);
    }

    void ForgetFailures(AdType pool, AdDetail unit)
    {
        LoadFailTimesMap.Remove(unit.Key);
        Fails.UnitsOf(pool).Remove(unit);
        LoaderManager.notifyLog("{0}, 加载成功[{1}, {2}]， 清除失败次数", unit.Key, pool, unit.mAdUnitType);
    }

    void CountFailure(AdType pool, AdDetail unit)
    {
        int failures = getLoadFailTimes(unit) + 1;
        LoadFailTimesMap[unit.Key] = failures;
        LoaderManager.notifyLog(
            "{0}, 加载失败[{1}, {2}]， 当前失败次数为: {3}",
            unit.Key,
            pool,
            unit.mAdUnitType,
            failures
        );
        // A timeout followed by a late failure enters the unit twice and counts 2. Each entry has
        // its own pause.
        Fails.UnitsOf(pool).Add(unit);
        GHandler.WaitForMillSeconds(FailPauseMilliseconds, () => EndPause(pool, unit));
    }

    void EndPause(AdType pool, AdDetail unit)
    {
        // Remove returns false if a success has already taken the unit off. The failure count
        // outlasts the pause.
        if (Fails.UnitsOf(pool).Remove(unit))
            LoaderManager.notifyLog("[{0}, {1}]失败30s, 被移除失败列表", unit.mAdUnitType, unit.mAdUnitID);
    }
}
