using Engine.Assets;

namespace Kilnheart;

/// <summary>The effects of one room: all of them come back when the hero leaves it.</summary>
public sealed class MapEffectManager
{
    const int perCount = 15;

    readonly IdleNodes mEffectList = new();
    readonly Dictionary<string, List<Node>> mUseList = [];
    readonly HashSet<int> own = [];

    /// <summary>Whether it was made here; then it belongs to no other pool, idle or not.</summary>
    public bool Owns(Node o) => own.Contains(o.Id);

    public Node? Get(string key) => Get(key, GameNode.m_PoolMapParent);

    public Node? Get(string key, Node parent)
    {
        var one = mEffectList.Take(key);
        if (one == null)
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

    void Keep(Node o) => mEffectList.Keep(o, GameNode.m_PoolMapParent, perCount);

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
        mEffectList.DestroyAll();
        GameTools.DestroyChildren(GameNode.m_PoolMapParent);
        mUseList.Clear();
        own.Clear();
    }
}
