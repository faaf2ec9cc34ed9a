namespace Qel.Util;

/// <summary>
/// Callbacks in the order of registration. Two made separately from the same object and method are equal.
/// A pass calls the list as it stood when the pass began: what is removed meanwhile still runs, what is added waits.
/// </summary>
sealed class CallbackList<T>
    where T : Delegate
{
    readonly List<T> items = [];
    T[] pass = new T[16];

    public void Add(T callback) => items.Add(callback);

    public void Clear() => items.Clear();

    /// <summary>Takes away the most recently added equal one.</summary>
    public void Remove(T callback)
    {
        int at = items.LastIndexOf(callback);
        if (at >= 0)
            items.RemoveAt(at);
    }

    public void Run(Action<T, float> call, float delta)
    {
        int count = items.Count;
        if (count == 0)
            return;
        if (pass.Length < count)
            pass = new T[count * 2];
        items.CopyTo(pass);
        for (int i = 0; i < count; i++)
            try
            {
                call(pass[i], delta);
            }
            catch (Exception e)
            {
                Log.Fault(e, pass[i].Target);
            }
        Array.Clear(pass, 0, count);
    }
}
