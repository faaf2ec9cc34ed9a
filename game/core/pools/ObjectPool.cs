/*
 * Shares emptied lists, sets and dictionaries through static pools, one for each combination of
 * type arguments, and adds a two-level dictionary. A borrower calls Get, uses the collection and
 * gives it back with Release, which clears it before it waits for the next Get.
 */
namespace Qel;

public class ObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null)
    : VessaObjectPool<T>(static () => new(), actionOnGet, actionOnRelease)
    where T : class, new();

/// <summary>Collections that come back empty and keep their room.</summary>
public static class ListPool<T>
{
    static readonly ObjectPool<List<T>> m_ListPool = new(null, static l => l.Clear());

    public static List<T> Get() => m_ListPool.Get();

    /// <summary>
    /// The list is emptied here, so copy out what is still needed first, and keep no reference: the
    /// next Get may hand the same list to someone else.
    /// </summary>
    public static void Release(List<T> list) => m_ListPool.Release(list);
}

public static class HashSetPool<T>
{
    static readonly ObjectPool<HashSet<T>> m_DictPool = new(null, static s => s.Clear());

    public static HashSet<T> Get() => m_DictPool.Get();

    public static void Release(HashSet<T> set) => m_DictPool.Release(set);
}

public static class DictionaryPool<K, V>
    where K : notnull
{
    static readonly ObjectPool<Dictionary<K, V>> m_DictPool = new(null, static d => d.Clear());

    public static Dictionary<K, V> Get() => m_DictPool.Get();

    public static void Release(Dictionary<K, V> dictionary) => m_DictPool.Release(dictionary);
}

/// <summary>A dictionary of dictionaries. Reading a missing first key makes an empty one.</summary>
public sealed class MultiKeyDictionary<K1, K2, V> : Dictionary<K1, Dictionary<K2, V>>
    where K1 : notnull
    where K2 : notnull
{
    /// <summary>
    /// Hides the base indexer rather than overriding it: through a variable typed as the plain
    /// Dictionary, a missing key throws. As a read may add an entry, don't read unknown keys while
    /// walking this dictionary.
    /// </summary>
    public new Dictionary<K2, V> this[K1 key]
    {
        get
        {
            if (!TryGetValue(key, out var inner))
                Add(key, inner = []);
            return inner;
        }
    }

    /// <summary>
    /// Unlike the indexer, asking here adds nothing.
    /// </summary>
    public bool ContainsKey(K1 key1, K2 key2) => TryGetValue(key1, out var inner) && inner.ContainsKey(key2);
}
