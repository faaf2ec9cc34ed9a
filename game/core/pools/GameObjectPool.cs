using Engine.Assets;
using Qel;

namespace Kilnheart;

/// <summary>Pools of nodes by the path of their template, or by a key of the caller's own.</summary>
public sealed class GameObjectPool : SingletonMono<GameObjectPool>
{
    static readonly Dictionary<string, PoolCache> cacheDict = [];

    public static bool HasPool(string path) => cacheDict.ContainsKey(path);

    public static void CreatePool(string path)
    {
        if (!HasPool(path) && ResourceManager.Load<Template>(path) is { } template)
            cacheDict.Add(path, new(() => template.Make()));
    }

    /// <summary>Its items are copies of obj.</summary>
    public static void CreatePool(string poolKey, Node obj)
    {
        if (!HasPool(poolKey))
            cacheDict.Add(poolKey, new(() => obj.Copy()));
    }

    public static Node? Instantiate(string resPath)
    {
        CreatePool(resPath);
        return Get(resPath);
    }

    public static Node? Get(string poolKey) => cacheDict.GetValueOrDefault(poolKey)?.Get();

    public static bool Release(string poolKey, Node obj)
    {
        if (!cacheDict.TryGetValue(poolKey, out var pool))
            return false;
        pool.Release(obj);
        return true;
    }

    public static void DeletePool(string path)
    {
        if (cacheDict.Remove(path, out var pool))
            pool.OnDestroy();
    }

    public static void Clear()
    {
        var keys = ListPool<string>.Get();
        keys.AddRange(cacheDict.Keys);
        foreach (var key in keys)
            DeletePool(key);
        ListPool<string>.Release(keys);
    }

    // Idle ones end with it.
    protected override void Destroyed() => cacheDict.Clear();

    // Taken ones stand at the root and active, idle ones under the singleton and inactive.
    sealed class PoolCache(Func<Node> create)
        : VessaObjectPool<Node>(
            create,
            static o =>
            {
                o.SetParent(null, false);
                o.Active = true;
            },
            static o =>
            {
                o.Active = false;
                o.SetParent(Instance.Node, false);
            }
        )
    {
        public void OnDestroy() => Drain(static o => o.Destroy());
    }
}
