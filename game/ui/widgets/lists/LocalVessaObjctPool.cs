/*
 * Hands out copies of registered template nodes and takes them back for reuse. The outer class
 * finds a kind's Cache by name, and the generic overloads use the type's short name as that key. A
 * Cache moves nodes between a queue of idle ones and a list of those in use, copying the template
 * when none is idle. Register a kind before its first DeQueue, which throws for an unknown name;
 * EnQueue only logs one, and Collect and ClearCache pass over it.
 */
namespace Kilnheart;

/// <summary>The items of one panel: each kind has a template, and used ones come back.</summary>
public sealed class LocalVessaObjctPool : Component
{
    readonly Dictionary<string, Cache> m_Cache = [];

    public static LocalVessaObjctPool Create(Node parent)
    {
        var node = new Node("LocalPool", parent);
        node.MakeRect();
        var pool = node.Add<LocalVessaObjctPool>();
        // Caches made without a parent of their own keep idle items under this inactive node.
        node.Active = false;
        return pool;
    }

    /// <summary>A kind is registered once; parent: where idle ones wait.</summary>
    public void CreateCache(string cacheName, Node copyItem) => CreateCache(cacheName, Node, copyItem);

    public void CreateCache(string cacheName, Node parent, Node copyItem)
    {
        if (!m_Cache.TryAdd(cacheName, new(parent, copyItem)))
            throw new ArgumentException($"There is a cache \"{cacheName}\" already.");
    }

    public void CreateCache<T>(Node copyItem) => CreateCache(typeof(T).Name, copyItem);

    public void CreateCache<T>(Node parent, Node copyItem) => CreateCache(typeof(T).Name, parent, copyItem);

    /// <summary>Active, and where it was before: the caller puts it in its place.</summary>
    public T? DeQueue<T>()
        where T : class => DeQueue<T>(typeof(T).Name);

    public T? DeQueue<T>(string cacheName)
        where T : class => m_Cache[cacheName].Dequeue("").Get<T>();

    public T? DeQueueWithName<T>(string name)
        where T : class => DeQueueWithName<T>(typeof(T).Name, name);

    public T? DeQueueWithName<T>(string cacheName, string name)
        where T : class => m_Cache[cacheName].Dequeue(name).Get<T>();

    public void EnQueue<T>(Node item) => EnQueue(typeof(T).Name, item);

    public void EnQueue(string cacheName, Node item)
    {
        if (m_Cache.TryGetValue(cacheName, out var cache))
            cache.EnQueue(item);
        else
            Debugger.Log("enqueue " + cacheName + " dont have");
    }

    /// <summary>Takes back all that are in use.</summary>
    public void Collect<T>() => Collect(typeof(T).Name);

    public void Collect(string cacheName)
    {
        if (m_Cache.TryGetValue(cacheName, out var cache))
            cache.Collect();
    }

    /// <summary>Takes them back and destroys them.</summary>
    public void ClearCache<T>() => ClearCache(typeof(T).Name);

    public void ClearCache(string cacheName)
    {
        // The kind stays registered, so a later DeQueue copies its template afresh.
        if (m_Cache.TryGetValue(cacheName, out var cache))
            cache.Destroy();
    }

    public void ClearAllCache()
    {
        foreach (var cache in m_Cache.Values)
            cache.Destroy();
        // The registrations go too: each kind needs CreateCache again before DeQueue.
        m_Cache.Clear();
    }

    sealed class Cache(Node rootParent, Node copyItem)
    {
        /// <summary>
        /// Items handed out and not yet back; Collect finds them here.
        /// </summary>
        readonly List<Node> collection = [];
        readonly Queue<Node> cache = [];

        public Node Dequeue(string name)
        {
            if (!cache.TryDequeue(out var item))
                item = Engine.Assets.Copies.Copy(copyItem);
            collection.Add(item);
            // With an empty name a reused item keeps the name from its earlier use.
            if (name != "")
                item.Name = name;
            item.Active = true;
            return item;
        }

        public void EnQueue(Node item)
        {
            item.Active = false;
            item.SetParent(rootParent);
            cache.Enqueue(item);
            collection.Remove(item);
        }

        public void Collect()
        {
            // EnQueue removes the item from this list, which ends the loop; a foreach would throw
            // on that change.
            while (collection.Count > 0)
                EnQueue(collection[^1]);
        }

        public void Destroy()
        {
            // Queues the items still in use first, so that the loop below destroys them too.
            Collect();
            while (cache.TryDequeue(out var item))
                item.DestroyNow();
        }
    }
}
