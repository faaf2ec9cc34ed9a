using Engine.Assets;

namespace Kilnheart;

/// <summary>The idle models of one run, by the path of their template.</summary>
public sealed class EntityCacheManager
{
    static readonly Vector3 outOfSight = new(10000, 0, 0);

    readonly IdleNodes mEffectList = new();

    /// <summary>The first model of a name is always kept; later ones only below the limit.</summary>
    public void Cache(Node? o, int maxcount)
    {
        if (o.Exists())
            mEffectList.Keep(o, GameNode.m_PoolParent, mEffectList.Knows(o.Name) ? maxcount : 1);
    }

    public Node? Get(string key)
    {
        if (mEffectList.Take(key) is { } idle)
        {
            idle.Position = outOfSight;
            return idle;
        }
        var made = Template.Make(key);
        made?.Name = key;
        return made;
    }

    public void Release() => mEffectList.DestroyAll();
}
