using Kilnheart;

namespace TableTool;

// The experience for equipment that enemies of a chapter leave.
public sealed partial class Stage_Level_stagechapterModel
{
    sealed class EquipExpDropDataOne(int count, int min, int max) : WeightRandomDataBase(count)
    {
        // Its id is how many there are.
        public void GetRandom(List<int> into)
        {
            for (int i = 0; i < id; i++)
                into.Add(GameLogic.Random(min, max + 1));
        }
    }

    readonly Dictionary<int, WeightRandom<EquipExpDropDataOne>> soldiers = [],
        bosss = [];
    readonly List<int> drops = [];

    public override void Init()
    {
        foreach (var row in GetAllBeans())
        {
            soldiers[row.ID - 100] = Entries(row.ScrollRate);
            bosss[row.ID - 100] = Entries(row.ScrollRateBoss);
        }
    }

    /// <summary>
    /// The amounts that fall; 0 is nothing. The list is the same each time: read it before the next enemy dies.
    /// </summary>
    public List<int> GetEquipExpDrop(EntityType type)
    {
        if (soldiers.Count == 0)
            Init();
        drops.Clear();
        if (
            (type == EntityType.Boss ? bosss : soldiers).TryGetValue(Current, out var entries)
            && entries.GetAllWeight() > 0
        )
            entries.GetRandom().GetRandom(drops);
        return drops;
    }

    // Each is written count,weight,min,max.
    static WeightRandom<EquipExpDropDataOne> Entries(string[] texts)
    {
        var entries = new WeightRandom<EquipExpDropDataOne>();
        foreach (var text in texts)
        {
            var numbers = Column.Numbers(text);
            if (numbers.Length != 4)
                SdkManager.Bugly_Report(
                    "Stage_Level_stagechapterModel_Extra",
                    "some equipexp rate is invalid != 4 ! EquipExpDropData"
                );
            if (numbers is [var count, var weight, var min, var max, ..])
                entries.Add(new(count, min, max), weight);
        }
        return entries;
    }
}
