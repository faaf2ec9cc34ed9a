using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// The effects of a run: idle ones wait for their next use, and go a few at a time once nobody wants them.
/// </summary>
public sealed class EffectManager
{
    const float RemoveTime = 190,
        RemoveMoreTime = 10,
        TickTime = 1.4f,
        PassTime = 3.1f;
    const int stCount = 5,
        perCount = 999;
    static readonly Vector3 outOfSight = new(10000, 0, 0);
    static readonly Dictionary<string, int> mEffectCounts = new() { ["Game/Food/3001"] = 20 };

    readonly Dictionary<string, Queue<Node>> mEffectList = [];
    readonly Dictionary<string, Template?> mCloneList = [];
    readonly Dictionary<string, float> mTimeList = [];
    readonly Tween seq_update;
    float checkTime;

    public EffectManager() => seq_update = Tweens.Sequence().Wait(TickTime).Call(OnUpdate).Repeat();

    /// <summary>None where the path has no template. The caller puts it in its place.</summary>
    public Node? Get(string key) => Get(key, GameNode.m_PoolParent);

    public Node? Get(string key, Node parent)
    {
        if (TakeIdle(mEffectList, key) is { } idle)
        {
            mTimeList[key] = Updater.AliveTime;
            idle.Active = true;
            idle.Position = outOfSight;
            return idle;
        }
        if (!mCloneList.TryGetValue(key, out var template))
            mCloneList.Add(key, template = ResourceManager.Load<Template>(key));
        if (template == null)
            return null;
        mTimeList[key] = Updater.AliveTime;
        var made = template.Make(parent);
        made.Name = key;
        made.Position = outOfSight;
        made.Active = true;
        return made;
    }

    /// <summary>Filed under the name that it has now. One that is idle already stays as it is.</summary>
    public void Cache(Node? o) => Cache(o, GameNode.m_PoolParent);

    public void Cache(Node? o, Node parent)
    {
        if (!o.Exists())
            return;
        o.SetParent(parent, false);
        o.Active = false;
        if (!mEffectList.TryGetValue(o.Name, out var idle))
            mEffectList.Add(o.Name, idle = new());
        if (idle.Contains(o))
            return;
        if (idle.Count >= perCount)
            o.Destroy();
        else
            idle.Enqueue(o);
    }

    void OnUpdate()
    {
        float now = Updater.AliveTime;
        if (now - checkTime <= PassTime)
            return;
        checkTime = now;
        foreach (var (path, idle) in mEffectList)
        {
            if (!mTimeList.TryGetValue(path, out float last))
                mTimeList.Add(path, last = 0);
            float unused = now - last;
            if (unused <= RemoveTime)
                continue;
            int keep = mEffectCounts.GetValueOrDefault(path, stCount);
            if (unused > RemoveTime + RemoveMoreTime)
                keep = Math.Max(0, keep - (int)((unused - RemoveTime - RemoveMoreTime) / RemoveMoreTime));
            while (idle.Count > keep)
                if (idle.Dequeue() is var one && one.Exists())
                    one.Destroy();
        }
    }

    public void KillSequence() => seq_update.Kill();

    public void Release()
    {
        KillSequence();
        foreach (var idle in mEffectList.Values)
        foreach (var one in idle)
            if (one.Exists())
                one.Destroy();
        GameTools.DestroyChildren(GameNode.m_PoolParent);
        mEffectList.Clear();
        mCloneList.Clear();
        mTimeList.Clear();
    }

    /// <summary>The oldest idle one that still exists.</summary>
    internal static Node? TakeIdle(Dictionary<string, Queue<Node>> all, string key)
    {
        if (!all.TryGetValue(key, out var idle))
            return null;
        while (idle.TryDequeue(out var one))
            if (one.Exists())
                return one;
        return null;
    }
}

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
        foreach (var used in mUseList.Values)
        {
            foreach (var one in used)
                if (one.Exists())
                    Keep(one);
            used.Clear();
        }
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
