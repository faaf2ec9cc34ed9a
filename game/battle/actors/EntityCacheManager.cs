using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// Bodies that wait for another use in the same run, by the paths of their templates. Actors always get new ones, for a used
/// body keeps the colours and effects of its life.
/// </summary>
public sealed class EntityCacheManager
{
    static readonly Vector3 outOfSight = new(10000, 0, 0);

    readonly IdleNodes mEffectList = new();

    /// <summary>The first one of a name is always kept.</summary>
    public void Cache(Node? o, int maxcount)
    {
        if (o.Exists())
            mEffectList.Keep(o, GameNode.m_PoolParent, Math.Max(1, maxcount));
    }

    public Node? Get(string key)
    {
        var body = mEffectList.Take(key) ?? ResourceManager.Load<Template>(key)?.Make();
        body?.Name = key;
        body?.Position = outOfSight;
        return body;
    }

    public void Release() => mEffectList.DestroyAll();
}
