using Engine.Assets;

namespace Kilnheart;

/// <summary>The effects of one room: all of them come back when the hero leaves it.</summary>
public sealed class MapEffectManager
{
    const int perCount = 15;

    readonly Dictionary<string, Queue<Node>> mEffectList = [];
    readonly Dictionary<string, List<Node>> mUseList = [];
    readonly HashSet<int> own = [];

    /// <summary>Whether it was made here; then it belongs to no other pool, idle or not.</summary>
    public bool Owns(Node o) => own.Contains(o.Id);

    public Node? Get(string key) => Get(key, GameNode.m_PoolMapParent);

    public Node? Get(string key, Node parent)
    {
        var one = EffectManager.TakeIdle(mEffectList, key);
        if (one != null)
            one.Active = true;
        else
        {
            one = ResourceManager.Load<Template>(key)?.Make(parent);
            if (one == null)
                return null;
            own.Add(one.Id);
            one.Name = key;
            one.Position = new(10000, 0, 0);
            one.Active = true;
        }
        if (!mUseList.TryGetValue(key, out var used))
            mUseList.Add(key, used = []);
        used.Add(one);
        return one;
    }

    public bool check_is_map_effect(Node? o) =>
        o.Exists() && mUseList.TryGetValue(o.Name, out var used) && used.Contains(o);

    /// <summary>One that is not in use is idle already: nothing happens.</summary>
    public void Cache(Node? o)
    {
        if (check_is_map_effect(o) && mUseList[o!.Name].Remove(o))
            Keep(o);
    }

    void Keep(Node o)
    {
        o.SetParent(GameNode.m_PoolMapParent, false);
        o.Active = false;
        if (!mEffectList.TryGetValue(o.Name, out var idle))
            mEffectList.Add(o.Name, idle = new());
        if (idle.Count >= perCount)
            o.Destroy();
        else
            idle.Enqueue(o);
    }

    /// <summary>Takes back everything in use.</summary>
    public void MapCache()
    {
        // An effect that goes may return or take others, so nothing is walked while one is put away.
        List<Node> leaving = [.. mUseList.Values.SelectMany(static used => used)];
        foreach (var used in mUseList.Values)
            used.Clear();
        foreach (var one in leaving)
            if (one.Exists())
                Keep(one);
    }

    public void Clear() => MapCache();

    public void Release()
    {
        MapCache();
        foreach (var idle in mEffectList.Values)
        foreach (var one in idle)
            if (one.Exists())
                one.Destroy();
        GameTools.DestroyChildren(GameNode.m_PoolMapParent);
        mUseList.Clear();
        mEffectList.Clear();
        own.Clear();
    }
}
