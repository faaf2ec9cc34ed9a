namespace Kilnheart;

// The shape of each water cell's shore, and which variant an obstacle shows.
public sealed partial class MapCreator
{
    /// <summary>By element, from 1: the weights of its variants, from 1.</summary>
    static readonly int[][] mixedWeights =
    [
        [7, 1],
        [7, 1],
        [1, 1],
        [1],
    ];
    static readonly int[][] threeStoneWeights =
    [
        [15, 1, 1],
        [9, 1],
        [1],
        [1],
    ];
    static readonly int[][] evenWeights =
    [
        [15, 1],
        [9, 1],
        [1],
        [1],
    ];
    static readonly int[][] usualWeights =
    [
        [7, 1],
        [7, 1],
        [1],
        [1],
    ];

    /// <summary>
    /// The shore that fits nine cells, written row by row with 1 for water. A row for exactly these goes before the
    /// first one whose pattern matches.
    /// </summary>
    public static int GetWaterID(string key) =>
        LocalModelManager.Instance.Goods_water.GetBeanById(key) is { WaterID.Length: > 0 } row
            ? Draw(row.WaterID)
            : checkwaterid(key);

    /// <summary>Asks for the shore of every possible cell of water, so that each one which has none is reported.</summary>
    public static void water_test()
    {
        const int Fillings = 1 << 9;
        const int Middle = 1 << 4;
        for (int cells = 0; cells < Fillings; cells++)
            if ((cells & Middle) != 0)
                GetWaterID(cells.ToString("B9"));
    }

    public bool IsWater(int x, int y) => IsValid(x, y) && GetGoodID(x, y) == GoodsId.Water;

    /// <summary>Whether there is water in the three columns before the gate.</summary>
    public bool GetStage3MiddleWater() =>
        Cells().Any(cell => Math.Abs(cell.x - width / 2) <= 1 && findpathRect[cell.x, cell.y] == GoodsId.Water);

    /// <summary>Draws a variant, from 1, of stone (1), grass (2), wood (3) or fence (4).</summary>
    public static int GetRandomElementID(int element)
    {
        int[] weights = (
            MapSet switch
            {
                1 or 7 or 10 => mixedWeights,
                2 or 8 => threeStoneWeights,
                5 or 11 => evenWeights,
                _ => usualWeights,
            }
        )[element - 1];
        var variants = new WeightRandom();
        for (int i = 0; i < weights.Length; i++)
            variants.Add(i + 1, weights[i]);
        return variants.GetRandom();
    }

    void DealWater()
    {
        foreach (var (x, y) in Cells())
            if (IsWater(x, y))
                CreateWater(x, y);
    }

    void CreateWater(int x, int y) => CreateGood(GoodsId.Water, x, y)?.Get<WaterTile>()?.Show(water_checkround(x, y));

    int water_checkround(int x, int y)
    {
        Span<char> key = stackalloc char[9];
        for (int i = 0; i < key.Length; i++)
            key[i] = IsWater(x + i % 3 - 1, y + i / 3 - 1) ? '1' : '0';
        return GetWaterID(key.ToString());
    }

    static int checkwaterid(string key)
    {
        var rows = LocalModelManager.Instance.Goods_water.GetAllBeans();
        if (rows.FirstOrDefault(row => Matches(row.CheckID, key)) is { WaterID.Length: > 0 } match)
            return Draw(match.WaterID);
        SdkManager.Bugly_Report("MapCreator_Water.checkwaterid", $"{key} is check error.");
        return WaterTile.OpenWater;
    }

    static bool Matches(string pattern, string key) =>
        pattern.Zip(key).All(pair => pair.First == '_' || pair.First == pair.Second);
}
