namespace Kilnheart;

/// <summary>The weighted pools that room events draw from. What is taken does not come up again in the run.</summary>
public sealed class GameFormManager
{
    public const string AngelSkill = "AngelSkill";
    public const string DemonSkill = "DemonSkill";
    public const string GameTurntable = "GameTurntable";
    public const string GreedySkillBig = "GreedySkillBig";
    public const string GreedySkillSmall = "GreedySkillSmall";
    public const string LevelDropIn = "LevelDropIn";

    const int BigGreedyType = 0;
    const int UnusedGreedyType = 2;

    /// <param name="SkillID">0 where the row gives no skill.</param>
    readonly record struct WeightData(int EventID, int Weight, int SkillID = 0)
    {
        /// <summary>The hero can't learn it twice: it would be a gift, or a purchase, of nothing.</summary>
        public bool IsKnown => SkillID != 0 && GameLogic.Self?.GetSkillList().Contains(SkillID) == true;
    }

    readonly Dictionary<string, List<WeightData>> weightList = [];

    public GameFormManager()
    {
        var tables = LocalModelManager.Instance;
        var greedy = tables.Skill_greedyskill.GetAllBeans();
        Fill(AngelSkill, tables.Room_eventangelskill.GetAllBeans(), row => new(row.EventID, row.Weight, row.GetID));
        Fill(
            DemonSkill,
            tables.Room_eventdemontext2skill.GetAllBeans(),
            row => new(row.EventID, row.Weight, row.GetID)
        );
        Fill(GameTurntable, tables.Room_eventgameturn.GetAllBeans(), row => new(row.EventID, row.Weight, row.GetID));
        Fill(GreedySkillBig, greedy.Where(row => row.Type == BigGreedyType), row => new(row.SkillID, row.Weight));
        Fill(
            GreedySkillSmall,
            greedy.Where(row => row.Type is not (BigGreedyType or UnusedGreedyType)),
            row => new(row.SkillID, row.Weight)
        );
        Fill(LevelDropIn, tables.Skill_dropin.GetAllBeans(), row => new(row.ID, row.Weight));
    }

    /// <summary>Draws an id by weight and leaves it in the pool; 0 if there is none that the hero could use.</summary>
    public int GetRandomID(string name)
    {
        var pool = weightList[name].FindAll(static entry => !entry.IsKnown);
        return pool.Count == 0 ? 0 : pool[Math.Max(0, Draw(pool))].EventID;
    }

    public void RemoveID(string name, int EventID)
    {
        var pool = weightList[name];
        int index = pool.FindIndex(entry => entry.EventID == EventID);
        if (index >= 0)
            pool.RemoveAt(index);
    }

    /// <summary>Draws up to so many different ids and leaves them in the pool.</summary>
    public List<int> GetGreedySkill(string name, int count)
    {
        List<WeightData> left = [.. weightList[name]];
        var drawn = new List<int>();
        while (drawn.Count < count && Draw(left) is >= 0 and var index)
        {
            drawn.Add(left[index].EventID);
            left.RemoveAt(index);
        }
        return drawn;
    }

    /// <summary>The index of the drawn entry; -1 when no entry has a weight.</summary>
    static int Draw(List<WeightData> pool)
    {
        int roll = GameLogic.Random(0, pool.Sum(entry => entry.Weight));
        for (int i = 0; i < pool.Count; i++)
        {
            if (roll < pool[i].Weight)
                return i;
            roll -= pool[i].Weight;
        }
        return -1;
    }

    void Fill<T>(string name, IEnumerable<T> rows, Func<T, WeightData> entryOf) =>
        weightList[name] = [.. rows.Select(entryOf)];
}
