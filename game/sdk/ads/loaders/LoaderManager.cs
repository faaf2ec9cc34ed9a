/*
 * Drives the loading of ads and reacts to the events that LoadEvents raises. startInit subscribes
 * the handlers and calls startLoad for the pools; startLoad gets a batch from mLoader, hands it to
 * the platform and starts a timeout for each unit. An answer, a timeout or a closed ad leads back
 * to startLoad while the pool's stock is short, and a pool with nothing to load tries again after
 * a minute. Successful plays are counted in AdHelper, whose limits decide what may load next.
 */
namespace Kilnheart;

/// <summary>Keeps a stock of loaded ads in every pool, and counts and reports what the library tells of them.</summary>
public static class LoaderManager
{
    const int TimeoutMilliseconds = 60_000;
    const int RetryMilliseconds = 60_000;

    /// <summary>By record, since two platforms may use the same unit id.</summary>
    static readonly Dictionary<AdDetail, OneShotTimer> loadTimeoutTimers = [];
    static readonly HashSet<AdType> poolsAwaitingRetry = [];
    static ILoader mLoader = new Loader_ECPM();

    /// <summary>A unit is about to be handed to the library.</summary>
    public static event Action<AdType, AdDetail>? LoadAdEvent;
    public static event Action<string>? LogEvent;

    static LoaderManager() =>
        Game.Resetting += static () =>
        {
            loadTimeoutTimers.Clear();
            poolsAwaitingRetry.Clear();
            mLoader = new Loader_ECPM();
            LoadAdEvent = null;
            LogEvent = null;
        };

    static IPlat Plat => PlatManager.CurrentPlat;

    public static AdDetail? getReadyAd(AdType pool) => mLoader.getNextReadyAd(pool);

    public static void removeReady(AdType pool, AdDetail unit) => mLoader.RemoveReady(pool, unit);

    public static void notifyLog(string format, params object?[] args) => notifyLog(string.Format(format, args));

    /// <summary>
    /// A call with a single string binds to this overload, so braces in the text do not go through
    /// string.Format above.
    /// </summary>
    public static void notifyLog(string message)
    {
        LogEvent?.Invoke(message);
        LogHelper.logI(message);
    }

    /// <summary>
    /// Needs filled and sorted pools. Call it once between resets: each call adds the handlers
    /// again, and a second one would count every play twice.
    /// </summary>
    public static void startInit()
    {
        LoadEvents.LoadResultEvent += OnLoadResult;
        LoadEvents.PlayResultEvent += OnPlayResult;
        LoadEvents.ShowEvent += OnShow;
        LoadEvents.CloseEvent += OnClose;
        // Walks the numeric values from AD to OpenScreen, so a pool numbered outside that range is
        // not loaded here.
        for (var pool = AdType.AD; pool <= AdType.OpenScreen; pool++)
            startLoad(pool);
    }

    // ---- loading

    public static void startLoad(AdType pool)
    {
        if (!mLoader.NeedCacheNext(pool))
        {
            notifyLog($"当前不需要再缓存广告， 本次请求终止[{pool}]");
            return;
        }
        // An empty batch means that each unit of the pool is loading, ready, paused, out of plays
        // or at its failure limit. Time can change that, hence the retry.
        if (mLoader.getNextLoadItems(pool) is not { Count: > 0 } batch)
        {
            notifyLog($"当前没有可以缓存的广告版位， 本次请求终止[{pool}]， 等1分钟之后进行重新尝试");
            RetryLater(pool);
            return;
        }
        foreach (var unit in batch)
            LoadAdEvent?.Invoke(pool, unit);
        Plat.LoadAd(pool, batch);
        foreach (var unit in batch)
        {
            mLoader.AddLoading(pool, unit);
            // Units of one batch time out separately. An answer removes and stops the timer in
            // OnLoadResult; otherwise OnTimeout counts a failure.
            loadTimeoutTimers[unit] = GHandler.WaitForMillSeconds(TimeoutMilliseconds, () => OnTimeout(pool, unit));
        }
    }

    /// <summary>One retry for each pool: every retry that finds nothing asks for the next, so more would pile up.</summary>
    static void RetryLater(AdType pool)
    {
        if (!poolsAwaitingRetry.Add(pool))
            return;
        GHandler.WaitForMillSeconds(
            RetryMilliseconds,
            () =>
            {
                // Must come before startLoad, which may call RetryLater again: with the pool still
                // in the set, that call would return without a timer and the retries would end.
                poolsAwaitingRetry.Remove(pool);
                startLoad(pool);
            }
        );
    }

    /// <summary>The library's load goes on; a late answer is handled like any other.</summary>
    static void OnTimeout(AdType pool, AdDetail unit)
    {
        notifyLog("[{0}, {1}, {2}] 加载超时， 尝试下一家加载", unit.mAdPlat, unit.mAdUnitType, unit.mAdUnitID);
        // Recording the failure first frees the unit's place in the stock and pauses the unit, so
        // the startLoad below can pick another one instead.
        mLoader.loadResult(false, pool, unit);
        loadTimeoutTimers.Remove(unit);
        startLoad(pool);
    }

    static void OnLoadResult(bool result, EventData item)
    {
        // Null for a unit that is not in the configuration. Such an event is reported, but the
        // loader's lists stay as they are.
        var unit = item.FindUnit();
        if (unit != null && result)
            OnLoaded(unit, item);
        else
            Report(item, 0, item.Failure);
        if (unit != null && loadTimeoutTimers.Remove(unit, out var timeout))
        {
            timeout.Stop();
            notifyLog(
                "[{0}, {1}, {2}], 加载结果{3} 取消加载超时等待",
                unit.mAdPlat,
                unit.mAdUnitType,
                unit.mAdUnitID,
                result
            );
        }
        // Runs before Restock, which counts ready and loading units: a unit still listed as
        // loading would make the stock look fuller than it is.
        mLoader.loadResult(result, item.poolType, unit);
        Restock(item.poolType);
        mLoader.printStatus(item.poolType);
    }

    static void OnLoaded(AdDetail unit, EventData item)
    {
        var pool = item.poolType;
        mLoader.addReady(pool, unit);
        // Sends, for the first load that passes MarkOnce, the unit's index in the sorted pool: 0
        // means that the best earning unit loaded first.
        string firstHit = item.PoolName + "_FirstHit";
        if (DataHelper.MarkOnce(firstHit))
            Plat.SendFirebaseLog(firstHit, PushDataManager.findAdDetailIndex(pool, unit).ToString());
        if (pool == AdType.Banner)
            BannerController.onBannerLoaded();
        else
            Report(item, 0, "loaded");
    }

    static void Restock(AdType pool)
    {
        // An answer for this pool does not ask for another ad, though startInit, a timeout or a
        // waiting retry still can.
        if (pool == AdType.OpenScreen)
            notifyLog("开屏广告不尝试重新加载");
        else if (!mLoader.NeedCacheNext(pool))
            notifyLog("广告池{0}, 不需要加载广告", pool);
        else if (mLoader.CheckCanLoadAd(pool))
            startLoad(pool);
        else
        {
            notifyLog("当前没有可以加载的广告， 等1分钟之后进行重新尝试");
            RetryLater(pool);
        }
    }

    // ---- playing

    static void OnShow(int pos, EventData item) => Report(item, pos, item.PoolName);

    static void OnPlayResult(bool result, int pos, EventData item)
    {
        var unit = item.FindUnit();
        if (unit != null && result)
        {
            ReportPlay(item, pos, "PlaySuccess", "1");
            VideoEvents.checkIsVideoLiker(item.channel, item.poolType);
            CountPlay(item.poolType, unit, pos);
        }
        else
            ReportPlay(item, pos, "PlayFail", item.Failure);
        // An ad is spent by its play, and one that failed to play is dropped too. A banner stays
        // ready, which keeps its stock of one filled.
        if (unit != null && item.poolType != AdType.Banner)
            removeReady(item.poolType, unit);
        mLoader.printStatus(item.poolType);
    }

    static void CountPlay(AdType pool, AdDetail unit, int pos)
    {
        var counters = AdHelper.Instance;
        counters.AddAdPlayedTimesToDayAtPosition(pos);
        counters.AddPushItemAlreadyPlayTimesToday(unit);
        // Read after the increase, so the logged number includes this play.
        int plays = counters.GetPushItemAlreadyPlayTimesToday(unit);
        notifyLog(
            $"[{pool}, {unit.mAdPlat}, {unit.mAdUnitID}, {unit.mAdUnitECPM}] 播放成功, 已播放次数为: {plays} / {unit.mAdUnitLimit}"
        );
    }

    /// <summary>
    /// A play just takes the unit off the ready list; the refill is asked for here, once the ad is
    /// closed.
    /// </summary>
    static void OnClose(int pos, EventData item)
    {
        if (item.poolType != AdType.OpenScreen && mLoader.NeedCacheNext(item.poolType))
            startLoad(item.poolType);
    }

    /// <summary>
    /// For a pool named X and channel c, a success sends Firebase "XPlaySuccess" with c as the
    /// action, then "XPlaySuccess_c" with an empty one.
    /// </summary>
    static void ReportPlay(EventData item, int pos, string outcome, string message)
    {
        string name = item.PoolName + outcome;
        string channel = item.channel ?? "";
        Plat.SendFirebaseLog(name, channel);
        Plat.SendFirebaseLog($"{name}_{channel}", "");
        Plat.SendFacebookLog(name, channel);
        Report(item, pos, message);
    }

    static void Report(EventData item, int pos, string message) =>
        Plat.SendLTLog(item.channel ?? "", item.poolType, pos, message, item.unit ?? "");
}
