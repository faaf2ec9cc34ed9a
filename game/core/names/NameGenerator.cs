namespace U2;

/// <summary>Makes unique names: a prefix and a number that grows. Safe from several threads.</summary>
public sealed class NameGenerator(string prefix)
{
    readonly Lock _Lock = new();
    ulong _ulNext = 1;

    public string Generate()
    {
        lock (_Lock)
            return prefix + _ulNext++;
    }

    public void Reset()
    {
        lock (_Lock)
            _ulNext = 0;
    }

    public void SetNext(long val)
    {
        lock (_Lock)
            _ulNext = (ulong)val;
    }

    public long GetNext()
    {
        lock (_Lock)
            return (long)_ulNext;
    }
}

/// <summary>All generators by their prefix. Its lock is always taken before a generator's.</summary>
public sealed class NameGeneratorManager
{
    public const string EquipKey = "Equipkey";
    public static readonly NameGeneratorManager Instance = new();

    readonly Lock _Lock = new();
    readonly Dictionary<string, NameGenerator> _NameGeneratorMap = [];

    /// <summary>One that exists keeps its counter.</summary>
    public void RegisterNameGenerator(string prefix)
    {
        lock (_Lock)
            _NameGeneratorMap.TryAdd(prefix, new(prefix));
    }

    public void UnregisterNameGenerator(string prefix)
    {
        lock (_Lock)
            _NameGeneratorMap.Remove(prefix);
    }

    /// <summary>The next name, or the prefix itself where nobody registered it.</summary>
    public string Generator(string prefix)
    {
        lock (_Lock)
            return _NameGeneratorMap.TryGetValue(prefix, out var one) ? one.Generate() : prefix;
    }

    public NameGenerator? GetNameGenerator(string prefix)
    {
        lock (_Lock)
            return _NameGeneratorMap.GetValueOrDefault(prefix);
    }
}
