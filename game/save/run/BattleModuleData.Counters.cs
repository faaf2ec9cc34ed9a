using System.Runtime.InteropServices;

namespace Kilnheart;

// Hits taken and kills made, for tasks and achievements.
public sealed partial class BattleModuleData
{
    const int NoMonster = 0;

    readonly Dictionary<int, int> hittedcounts = [];
    readonly Dictionary<int, int> killmonsters = [];
    readonly Dictionary<int, int> killboss = [];

    public void AddHittedCount(int room)
    {
        Count(hittedcounts, room, 1);
        LocalSave.Instance.BattleIn_AddHit(room);
    }

    /// <summary>What the achievement of a resumed run asks for.</summary>
    public void RestoreTrial(Dictionary<int, int> hits, int playedSeconds)
    {
        foreach (var (room, count) in hits)
            Count(hittedcounts, room, count);
        game_starttime = Updater.AliveTime - playedSeconds;
    }

    /// <summary>Hits taken in the rooms from 1 to this one.</summary>
    public int GetHittedCount(int room) =>
        hittedcounts.Where(hits => hits.Key >= 1 && hits.Key <= room).Sum(hits => hits.Value);

    public int GetHittedCount() => hittedcounts.Values.Sum();

    public void AddKillMonsters(int id)
    {
        Count(killmonsters, id, 1);
        RecordRoom();
    }

    /// <summary>The kills of a resumed run.</summary>
    /// <param name="total">All monsters. An older save has not written down which ones they were.</param>
    public void RestoreKills(int total, Dictionary<int, int> monsters, Dictionary<int, int> bosses)
    {
        foreach (var (id, kills) in monsters)
            Count(killmonsters, id, kills);
        foreach (var (id, kills) in bosses)
            Count(killboss, id, kills);
        if (total > GetKillMonsters())
            Count(killmonsters, NoMonster, total - GetKillMonsters());
    }

    public int GetKillMonsters(int id) => killmonsters.GetValueOrDefault(id);

    public int GetKillMonsters() => killmonsters.Values.Sum();

    public Dictionary<int, int> GetKillMonstersDic() => killmonsters;

    public void AddKillBoss(int id)
    {
        Count(killboss, id, 1);
        RecordRoom();
    }

    public int GetKillBoss(int id) => killboss.GetValueOrDefault(id);

    public int GetKillBoss() => killboss.Values.Sum();

    public Dictionary<int, int> GetKillBossDic() => killboss;

    /// <summary>Monster kills by their rows' type, or else by their kind.</summary>
    public Dictionary<int, int> GetKillMonsterByType(bool byType)
    {
        var groups = new Dictionary<int, int>();
        foreach (var (id, kills) in killmonsters)
            if (LocalModelManager.Instance.Character_Char.GetBeanById(id) is { } row)
                Count(groups, byType ? row.TypeID : row.kindID, kills);
        return groups;
    }

    /// <summary>Monster kills by type, and within a type by kind.</summary>
    public Dictionary<int, Dictionary<int, int>> GetKillMonsterByTypeKind()
    {
        var types = new Dictionary<int, Dictionary<int, int>>();
        foreach (var (id, kills) in killmonsters)
        {
            if (LocalModelManager.Instance.Character_Char.GetBeanById(id) is not { } row)
                continue;
            types.TryAdd(row.TypeID, []);
            Count(types[row.TypeID], row.kindID, kills);
        }
        return types;
    }

    static void Count(Dictionary<int, int> counts, int key, int amount) =>
        CollectionsMarshal.GetValueRefOrAddDefault(counts, key, out _) += amount;
}
