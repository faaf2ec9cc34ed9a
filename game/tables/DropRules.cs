/*
 * Rolls drop rows into rewards and sorts finished reward lists by kind. GetDropList finds the row;
 * its DropType either rolls up to five slots through Roll or gives all Fixed entries. Both ways
 * read entries with GetDropOne and end in Make, which settles the amount. The helpers further down
 * only read a finished list, and take null as an empty one.
 */
using Kilnheart;

namespace TableTool;

// How drop ids turn into rewards.
public sealed partial class Drop_DropModel
{
    const int RunGold = 2001;

    /// An entry of a rule: "type,id,min,max,weight" or "type,id,count".
    public sealed class DropSaveOneData
    {
        public int type, id, min, max, weight;

        public void Init(string value)
        {
            // "1,7,3,5,40" has min 3, max 5 and weight 40; "1,7,3" has min and max 3 and weight 0.
            // Any other length leaves all fields 0.
            var n = value.Split(',').Select(Whole).ToArray();
            (type, id, min, max, weight) = n.Length switch { 5 => (n[0], n[1], n[2], n[3], n[4]), 3 => (n[0], n[1], n[2], n[2], 0), _ => default };
        }
        /// <summary>
        /// Rolls again at each read when min and max differ, so a caller that needs one steady
        /// amount has to keep it.
        /// </summary>
        public int count => min == max ? min : RandomCount();
        public int RandomCount()
        {
            float scale = type == (int)PropType.eCurrency && id == RunGold ? LocalModelManager.Instance.Drop_Drop.GetGoldDropPercent() : 1;
            // The 1 added lets max itself come up: 3 to 5 asks for Random(3, 6). Scaled bounds are
            // cut to whole numbers.
            return GameLogic.Random((int)(scale * min), (int)(scale * max) + 1);
        }
        internal DropData Make() => new((PropType)type, id, RandomCount());
    }

    internal static int Whole(string text) => int.TryParse(text, out int number) ? number : 0;

    public static DropSaveOneData GetDropOne(string str) { var one = new DropSaveOneData(); one.Init(str); return one; }
    /// "type,id,count"; what is no number counts as 0.
    public static DropData GetDropData(string str) => str.Split(',').Select(Whole).ToArray() is [var type, var id, var count, ..] ? new((PropType)type, id, count) : new();
    public static List<DropData> GetDropDatas(string[] strs) => [.. strs.Select(GetDropData)];

    /// The gold of a run grows with its rooms.
    public float GetGoldDropPercent() => 1;

    /// One roll. An id without a row gives nothing.
    public List<DropData> GetDropList(int dropid)
    {
        if (GetBeanById(dropid) is not { } row) return [];
        switch (row.DropType)
        {
            // Each slot pairs a chance with its own entries and rolls by itself. Slots without a
            // chance are left out, and those that fail vanish in OfType.
            case 1: return [.. row.Prob.Zip(new[] { row.Rand1, row.Rand2, row.Rand3, row.Rand4, row.Rand5 }).Select(slot => Roll(slot.First, slot.Second)).OfType<DropData>()];
            case 2: return [.. row.Fixed.Select(text => GetDropOne(text).Make())];
            default:
                SdkManager.Bugly_Report("Drop_DropModel_Extra", Utils.FormatString("DropOneIDData.GetRandomDrop DropType:{0} is invalid!", row.DropType));
                return [];
        }
    }

    static DropData? Roll(string chance, string[] entries)
    {
        // Chances count in ten-thousandths: 2500 passes for 0 to 2499, a quarter of the rolls.
        if (GameLogic.Random(0, 10000) >= Whole(chance.TrimEnd('%'))) return null;
        var all = entries.Select(GetDropOne).ToList();
        int ran = GameLogic.Random(0, all.Sum(one => one.weight));
        foreach (var one in all)
        {
            // Walks the weights until ran falls inside one. With weights 10, 30 and 60, ran 25
            // fails the first, becomes 15 and takes the second. An entry of weight 0 is never
            // taken, so three-number entries can't win here.
            if (ran < one.weight) return one.Make();
            ran -= one.weight;
        }
        return null;
    }

    // ---- lists of rewards

    static int Sum(List<DropData>? list, CurrencyType id) => list?.Where(drop => drop.type == PropType.eCurrency && drop.id == (int)id).Sum(drop => drop.count) ?? 0;
    public int GetDropGold(List<DropData>? list) => Sum(list, CurrencyType.Gold);
    public int GetDropDiamond(List<DropData>? list) => Sum(list, CurrencyType.Diamond);
    public int GetDropKey(List<DropData>? list) => Sum(list, CurrencyType.Key);
    public int GetDropReborn(List<DropData>? list) => Sum(list, CurrencyType.Reborn);
    public int GetDropDiamondBoxNormal(List<DropData>? list) => Sum(list, CurrencyType.DiamondBoxNormal);
    public int GetDropDiamondBoxLarge(List<DropData>? list) => Sum(list, CurrencyType.DiamondBoxLarge);
    public int GetDropExp(List<DropData>? list) => Sum(list, CurrencyType.LevelExp);

    static List<DropData> Only(List<DropData>? list, PropType type) => list?.FindAll(drop => drop.type == type) ?? [];
    public List<DropData> GetDropEquips(List<DropData>? list) => Only(list, PropType.eEquip);
    public List<DropData> GetDropGems(List<DropData>? list) => Only(list, PropType.eGem);
    public List<DropData> GetDropCamp(List<DropData>? list) => Only(list, PropType.eCamp);
}
