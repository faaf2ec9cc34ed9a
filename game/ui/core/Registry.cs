namespace Kilnheart;

/// <summary>One of the three registries of a core. A key has at most one of each kind.</summary>
public abstract class Registry<T>
    where T : Registry<T>
{
    static readonly Dictionary<string, T> all = [];
    protected readonly string key;

    protected Registry(string key)
    {
        this.key = key;
        if (!all.TryAdd(key, (T)this))
            throw new InvalidOperationException(
                $"{typeof(T).Name} instance for this Multiton key already constructed!"
            );
    }

    protected static T GetInstance(string key, Func<string, T> make) =>
        all.TryGetValue(key, out var found) ? found : make(key);

    public static void Remove(string key)
    {
        if (all.Remove(key, out var one))
            one.Clear();
    }

    protected abstract void Clear();
}
