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

    readonly IdleNodes mEffectList = new();
    readonly Dictionary<string, Template?> mCloneList = [];
    readonly Dictionary<string, double> mTimeList = [];
    readonly Tween seq_update;
    double checkTime;

    public EffectManager() => seq_update = Tweens.Sequence().Wait(TickTime).Call(OnUpdate).Repeat();

    /// <summary>None where the path has no template. The caller puts it in its place.</summary>
    public Node? Get(string key) => Get(key, GameNode.m_PoolParent);

    public Node? Get(string key, Node parent)
    {
        if (mEffectList.Take(key) is { } idle)
        {
            mTimeList[key] = Updater.AliveTime;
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
        if (o.Exists())
            mEffectList.Keep(o, parent, perCount);
    }

    void OnUpdate()
    {
        double now = Updater.AliveTime;
        if (now - checkTime <= PassTime)
            return;
        checkTime = now;
        foreach (var (path, idle) in mEffectList)
        {
            if (!mTimeList.TryGetValue(path, out double last))
                mTimeList.Add(path, last = 0);
            double unused = now - last;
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
        mEffectList.DestroyAll();
        GameTools.DestroyChildren(GameNode.m_PoolParent);
        mCloneList.Clear();
        mTimeList.Clear();
    }
}
