using Kilnheart;

namespace TableTool;

// How drop ids turn into rewards.
public sealed partial class Drop_DropModel
{
    /// <summary>The currency of rules whose gold falls in a run.</summary>
    public const int RunGold = 2001;

    readonly Dictionary<int, DropOneIDData> list = [];
    static int golddroproom = -1;
    static float golddroppercent = 1;

    static Drop_DropModel() =>
        Game.Resetting += static () =>
        {
            golddroproom = -1;
            golddroppercent = 1;
        };

    /// <summary>An entry of a rule: "type,id,min,max,weight" or "type,id,count".</summary>
    public sealed class DropSaveOneData
    {
        public int type,
            id,
            min,
            max,
            weight;

        public void Init(string value)
        {
            var n = value.Split(',').Select(Column.Whole).ToArray();
            (type, id, min, max, weight) = n.Length switch
            {
                5 => (n[0], n[1], n[2], n[3], n[4]),
                3 => (n[0], n[1], n[2], n[2], 0),
                _ => default,
            };
        }

        public int count => min == max ? min : RandomCount();

        /// <summary>The gold of a run grows with its rooms.</summary>
        public int RandomCount()
        {
            if (type != (int)PropType.eCurrency || id != RunGold)
                return GameLogic.Random(min, max + 1);
            float factor = LocalModelManager.Instance.Drop_Drop.GetGoldDropPercent();
            return GameLogic.Random((int)(factor * min), (int)(factor * max) + 1);
        }

        internal DropData Make() => new((PropType)type, id, RandomCount());
    }

    /// <summary>A slot of a rule: it gives something by chance, and then one of its entries by weight.</summary>
    sealed class DropRandOne(int percent, string[] texts)
    {
        readonly DropSaveOneData[] list = [.. texts.Select(GetDropOne)];
        int weight = -1;

        public DropData? GetRandomDrop() => GameLogic.Roll(percent / 10000f) ? Pick() : null;

        public IEnumerable<DropData> GetAllDrop() => list.Select(one => one.Make());

        public IEnumerable<(DropData, float)> Chances
        {
            get
            {
                float perWeight = percent / 10000f / list.Sum(one => one.weight);
                return list.Select(one => (new DropData((PropType)one.type, one.id, one.min), one.weight * perWeight));
            }
        }

        /// <summary>So many, whatever the chance.</summary>
        public IEnumerable<DropData> GetTenRandomDrop(int count)
        {
            for (int i = 0; i < count && Pick() is { } drop; i++)
                yield return drop;
        }

        DropData? Pick()
        {
            if (weight < 0)
                weight = list.Sum(one => one.weight);
            int ran = GameLogic.Random(0, weight);
            foreach (var one in list)
            {
                if (ran < one.weight)
                    return one.Make();
                ran -= one.weight;
            }
            return null;
        }
    }

    /// <summary>A row, ready to be rolled.</summary>
    sealed class DropOneIDData(Drop_Drop row)
    {
        readonly DropRandOne? fixedData = row.DropType == 2 ? new(0, row.Fixed) : null;
        readonly DropRandOne[] slots =
            row.DropType != 1
                ? []
                :
                [
                    .. row.Prob.Zip(
                        row.Slots,
                        (chance, entries) => new DropRandOne(Column.Whole(chance.TrimEnd('%')), entries)
                    ),
                ];

        public List<DropData> GetRandomDrop()
        {
            if (row.DropType is 1 or 2)
                return fixedData != null
                    ? [.. fixedData.GetAllDrop()]
                    : [.. slots.Select(slot => slot.GetRandomDrop()).OfType<DropData>()];
            SdkManager.Bugly_Report(
                "Drop_DropModel_Extra",
                Utils.FormatString("DropOneIDData.GetRandomDrop DropType:{0} is invalid!", row.DropType)
            );
            return [];
        }

        public IEnumerable<(DropData, float)> Chances => slots.SelectMany(slot => slot.Chances);

        public List<DropData> GetRandomDropByNum(int num) => [.. slots.SelectMany(slot => slot.GetTenRandomDrop(num))];
    }

    DropOneIDData? Rule(int dropid)
    {
        if (!list.TryGetValue(dropid, out var rule) && GetBeanById(dropid) is { } row)
            list.Add(dropid, rule = new(row));
        return rule;
    }

    /// <summary>One roll. An id without a row gives nothing.</summary>
    public List<DropData> GetDropList(int dropid) => Rule(dropid)?.GetRandomDrop() ?? [];

    /// <summary>Each entry of a rule's slots with its least count, and the chance from 0 to 1 that one roll gives it.</summary>
    public IEnumerable<(DropData Drop, float Chance)> GetChances(int dropid) => Rule(dropid)?.Chances ?? [];

    /// <summary>So many from every slot, whatever the slots' chances; nothing from fixed lists.</summary>
    public List<DropData> GetDropListByIdAndCount(int dropId, int count) =>
        Rule(dropId)?.GetRandomDropByNum(count) ?? [];

    public List<DropData> GetNeedDropList(int dropId, int num) => GetDropListByIdAndCount(dropId, num);

    public List<DropData> GetTenDropList(int dropId) => GetDropListByIdAndCount(dropId, 10);

    public static DropSaveOneData GetDropOne(string str)
    {
        var one = new DropSaveOneData();
        one.Init(str);
        return one;
    }

    /// <summary>"type,id,count"; what is no number counts as 0.</summary>
    public static DropData GetDropData(string str) =>
        str.Split(',').Select(Column.Whole).ToArray() is [var type, var id, var count, ..]
            ? new((PropType)type, id, count)
            : new();

    public static List<DropData> GetDropDatas(string[] strs) => [.. strs.Select(GetDropData)];

    /// <summary>The factor on a run's gold; it changes where a new room begins.</summary>
    public float GetGoldDropPercent()
    {
        if (GameLogic.Hold?.BattleData.Room is not { } room)
            return golddroppercent = 1;
        if (golddroproom >= room)
            return golddroppercent;
        golddroproom = room;
        return golddroppercent = LocalModelManager.Instance.Stage_Level_stagechapter.GetGoldDropPercent(room);
    }

    /// <summary>At the end of a run.</summary>
    public void ClearGoldDrop() => golddroproom = -1;
}
