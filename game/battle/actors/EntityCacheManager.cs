using Engine.Assets;

namespace Kilnheart;

/// <summary>The idle models of one run, by the path of their template.</summary>
public sealed class EntityCacheManager
{
    static readonly Vector3 outOfSight = new(10000, 0, 0);

    readonly Dictionary<string, Queue<Node>> mEffectList = [];

    /// <summary>The first model of a name is always kept; later ones only below the limit.</summary>
    public void Cache(Node? o, int maxcount)
    {
        if (!o.Exists())
            return;
        o.SetParent(GameNode.m_PoolParent, keepWorld: false);
        o.Active = false;
        if (!mEffectList.TryGetValue(o.Name, out var idle))
            mEffectList.Add(o.Name, new Queue<Node>([o]));
        else if (idle.Count < maxcount)
            idle.Enqueue(o);
        else
            o.Destroy();
    }

    public Node? Get(string key)
    {
        if (EffectManager.TakeIdle(mEffectList, key) is { } idle)
        {
            idle.Active = true;
            idle.Position = outOfSight;
            return idle;
        }
        var made = Template.Make(key);
        made?.Name = key;
        return made;
    }

    public void Release()
    {
        foreach (var idle in mEffectList.Values)
        foreach (var model in idle)
            model.Destroy();
        mEffectList.Clear();
    }
}
