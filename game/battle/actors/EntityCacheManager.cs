using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// The bodies of a run's fallen, by the path of their template: as many of each as the character's row allows. They go with
/// the run. Actors are made with new bodies, for a used one keeps the colours and effects of its life; so nothing calls
/// <see cref="Get"/> yet.
/// </summary>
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
