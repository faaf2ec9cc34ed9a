/*
 * Keeps entries in a binary min-heap, smallest priority at index 1, beside a dictionary from key
 * to heap node. Each node stores its own heap index, so a removal by key goes straight to its
 * place without a search. The dictionary, the list and these indices must change together: Enqueue
 * and TakeOut do so, and every move within the heap goes through Place.
 */
namespace Qel.Collections;

/// <summary>A queue ordered by priority whose entries can also be found and removed by their key.</summary>
public sealed class KeyedPriorityQueue<K, V, P>
    where K : notnull
{
    sealed class Node(K key, V value, P priority)
    {
        public readonly K key = key;
        public readonly V value = value;
        public readonly P priority = priority;
        /// <summary>
        /// Position in mHeap, kept right by Place and by Enqueue; TakeOut relies on it.
        /// </summary>
        public int index;
    }

    static readonly Comparer<P> mComparer = Comparer<P>.Default;
    readonly Dictionary<K, Node> mDict = [];
    readonly List<Node?> mHeap = [null]; // from 1 on; the children of i are 2i and 2i + 1

    /// <summary>Called with the queue, the former head and the new one.</summary>
    public event Action<KeyedPriorityQueue<K, V, P>, V?, V?>? onHeadChanged;

    public int Count => mHeap.Count - 1;

    public bool Contains(K key) => mDict.ContainsKey(key);

    /// <summary>
    /// Negative when p1 comes out before p2.
    /// </summary>
    public int Compare(P p1, P p2) => mComparer.Compare(p1, p2);

    public void Clear()
    {
        mDict.Clear();
        // Leaves the null at index 0, on which the index arithmetic and Count depend.
        // onHeadChanged is not raised.
        mHeap.RemoveRange(1, Count);
    }

    public void Enqueue(K key, V value, P priority)
    {
        if (mDict.ContainsKey(key))
            throw new ArgumentException("An element with the same key already exists in the KeyedPriorityQueue");
        // Read before the insertion, since the event reports the former head; on an empty queue it
        // is the default of V.
        var head = Head;
        var node = new Node(key, value, priority);
        mDict.Add(key, node);
        mHeap.Add(node);
        node.index = Count;
        // The new entry starts as the last leaf and climbs. Reaching index 1 means that it is the
        // new head; one whose priority only equals the head's stays below and raises nothing.
        if (HeapUp(Count) == 1)
            onHeadChanged?.Invoke(this, head, value);
    }

    public V Peek() => Peek(out _, out _);

    public V Peek(out K key, out P priority)
    {
        if (Count == 0)
            throw new InvalidOperationException("Empty Queue");
        var head = mHeap[1]!;
        key = head.key;
        priority = head.priority;
        return head.value;
    }

    public V Dequeue() => Dequeue(out _, out _);

    /// <summary>
    /// Throws through Peek on an empty queue. Unlike RemoveFromQueue, it takes the head away
    /// without raising onHeadChanged.
    /// </summary>
    public V Dequeue(out K key, out P priority)
    {
        var value = Peek(out key, out priority);
        TakeOut(mHeap[1]!);
        return value;
    }

    public bool RemoveFromQueue(K key)
    {
        if (!mDict.TryGetValue(key, out var node))
            return false;
        // Noted before TakeOut, which puts another node in this place.
        bool first = node.index == 1;
        TakeOut(node);
        if (first)
            onHeadChanged?.Invoke(this, node.value, Head);
        return true;
    }

    public bool TryGetItem(K key, out V? value) => TryGetItem(key, out value, out _);

    public bool TryGetItem(K key, out V? value, out P? priority)
    {
        value = default;
        priority = default;
        if (!mDict.TryGetValue(key, out var node))
            return false;
        value = node.value;
        priority = node.priority;
        return true;
    }

    V? Head => Count > 0 ? mHeap[1]!.value : default;

    void TakeOut(Node node)
    {
        mDict.Remove(node.key);
        int at = node.index;
        var last = mHeap[^1]!;
        // The last leaf is cut off and fills the gap, so the list stays without holes. If the leaf
        // is itself the node to remove, nothing is left to repair.
        mHeap.RemoveAt(mHeap.Count - 1);
        if (last == node)
            return;
        Place(last, at);
        // The moved leaf may be too large or too small for its new place, so both directions are
        // tried; at most one moves it. From priorities 1, 5, 2, 6, 7, 3, removing the 6 at index 4
        // puts the 3 there, under the 5, and HeapUp then swaps these two.
        Heapify(at);
        HeapUp(at);
    }

    // Equal priorities never pass each other: the parent stays, and the left child is preferred.
    void Heapify(int i)
    {
        while (true)
        {
            int smallest = i,
                l = 2 * i;
            if (l <= Count && Before(l, smallest))
                smallest = l;
            // Compared with the smaller of parent and left child, so the swap lifts the least of
            // the three.
            if (l + 1 <= Count && Before(l + 1, smallest))
                smallest = l + 1;
            if (smallest == i)
                return;
            Swap(i, smallest);
            i = smallest;
        }
    }

    /// <summary>
    /// Returns the index at which the entry comes to rest; 1 means the head.
    /// </summary>
    int HeapUp(int i)
    {
        for (; i > 1 && Before(i, i / 2); i /= 2)
            Swap(i, i / 2);
        return i;
    }

    bool Before(int a, int b) => Compare(mHeap[a]!.priority, mHeap[b]!.priority) < 0;

    void Swap(int a, int b)
    {
        var one = mHeap[a]!;
        Place(mHeap[b]!, a);
        Place(one, b);
    }

    void Place(Node node, int at)
    {
        mHeap[at] = node;
        node.index = at;
    }
}
