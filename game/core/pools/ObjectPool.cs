namespace Qel;

/// <summary>Keeps idle objects for the next who needs one.</summary>
public class VessaObjectPool<T>(Func<T> actionCreate, Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null)
    where T : class
{
    readonly Stack<T> m_Stack = new();

    /// <summary>How many the pool has made.</summary>
    public int countAll { get; set; }
    public int countInactive => m_Stack.Count;
    public int countActive => countAll - countInactive;

    public T Get()
    {
        if (!m_Stack.TryPop(out var element))
        {
            element = actionCreate();
            countAll++;
        }
        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        if (m_Stack.TryPeek(out var top) && ReferenceEquals(top, element))
        {
            Log.Error("Internal error. Trying to destroy object that is already released to pool.");
            return; // it must never reach two users
        }
        actionOnRelease?.Invoke(element);
        m_Stack.Push(element);
    }

    /// <summary>Empties the pool, giving each idle object to the caller.</summary>
    protected void Drain(Action<T> end)
    {
        while (m_Stack.TryPop(out var element))
            end(element);
    }
}

public class ObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null)
    : VessaObjectPool<T>(static () => new(), actionOnGet, actionOnRelease)
    where T : class, new();

/// <summary>Collections that come back empty and keep their room.</summary>
public static class ListPool<T>
{
    static readonly ObjectPool<List<T>> m_ListPool = new(null, static l => l.Clear());

    public static List<T> Get() => m_ListPool.Get();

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
    public new Dictionary<K2, V> this[K1 key]
    {
        get
        {
            if (!TryGetValue(key, out var inner))
                Add(key, inner = []);
            return inner;
        }
    }

    public bool ContainsKey(K1 key1, K2 key2) => TryGetValue(key1, out var inner) && inner.ContainsKey(key2);
}
