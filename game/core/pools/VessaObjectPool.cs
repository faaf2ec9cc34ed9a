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
