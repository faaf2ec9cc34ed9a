namespace Kilnheart;

/// <summary>The pools of ad units and the rules of the positions, as the configuration gave them.</summary>
public static class PushDataManager
{
    static readonly Dictionary<int, AdCoverParam> mConvertParams = [];
    static readonly Dictionary<AdType, List<AdDetail>> mAdMap = [];
    static readonly Dictionary<AdType, string> mPosControl = [];

    static PushDataManager() =>
        Game.Resetting += static () =>
        {
            mConvertParams.Clear();
            mAdMap.Clear();
            mPosControl.Clear();
        };

    public static bool HasData() => mAdMap.Count > 0;

    public static void addConvertItem(AdCoverParam? rule)
    {
        if (rule != null)
            mConvertParams[rule.position] = rule;
    }

    public static AdCoverParam? findConvertParam(int position) => mConvertParams.GetValueOrDefault(position);

    public static void addAdPoolDatas(AdType pool, List<AdDetail> items, string pos)
    {
        mAdMap.UnitsOf(pool).AddRange(items);
        mPosControl[pool] = pos;
    }

    /// <summary>Where the pool may show: empty or "all", "none", or positions with commas between.</summary>
    public static string getPosStr(AdType pool) => mPosControl.GetValueOrDefault(pool, "").Trim();

    public static void sort()
    {
        foreach (var (pool, units) in mAdMap)
        {
            units.Sort(AdDetail.BestFirst);
            LogHelper.logI($"广告池[{pool}]的排序为： ");
            foreach (var unit in units)
                LogHelper.logI("\t" + unit);
        }
    }

    public static AdDetail? findAdDetail(AdType pool, string? plat, string? unit) =>
        mAdMap.GetValueOrDefault(pool)?.Find(one => one.mAdPlat == plat && one.mAdUnitID == unit);

    public static int findAdDetailIndex(AdType pool, AdDetail unit) =>
        mAdMap.GetValueOrDefault(pool)?.IndexOf(unit) ?? -1;

    /// <summary>The limit of a position counts here for interstitials only.</summary>
    public static bool checkCanPlayToday(int pos, AdType pool)
    {
        if (!mAdMap.TryGetValue(pool, out var units))
            return false;
        if (pool == AdType.AD && !HasPlaysLeftAt(pos))
            return false;
        return units.Exists(AdHelper.Instance.isPushItemHasPlayTimeToday);
    }

    static bool HasPlaysLeftAt(int pos) =>
        findConvertParam(pos) is { } rule
        && AdHelper.Instance.GetAdPlayedTimesToDayAtPosition(pos) < rule.maxPlayTimeOneDay;

    /// <summary>New lists of the same records.</summary>
    public static Dictionary<AdType, List<AdDetail>> copyAds() =>
        mAdMap.ToDictionary(pool => pool.Key, pool => pool.Value.ToList());

    /// <summary>The list of a pool, made if there is none yet.</summary>
    internal static List<AdDetail> UnitsOf(this Dictionary<AdType, List<AdDetail>> pools, AdType pool) =>
        pools.TryGetValue(pool, out var units) ? units : pools[pool] = [];
}
