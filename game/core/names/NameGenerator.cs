namespace U2;

/// Makes unique names: a prefix and a number that grows. Safe from several threads.
public sealed class NameGenerator(string prefix)
{
    readonly Lock _Lock = new();
    ulong _ulNext = 1;

    public string Generate() { lock (_Lock) return prefix + _ulNext++; }
    public void Reset() { lock (_Lock) _ulNext = 0; }
    public void SetNext(long val) { lock (_Lock) _ulNext = (ulong)val; }
    public long GetNext() { lock (_Lock) return (long)_ulNext; }
}

/// All generators by their prefix. Its lock is always taken before a generator's.
public sealed class NameGeneratorManager
{
    public const string EquipKey = "Equipkey";
    public static readonly NameGeneratorManager Instance = new();

    readonly Lock _Lock = new();
    readonly Dictionary<string, NameGenerator> _NameGeneratorMap = [];

    /// One that exists keeps its counter.
    public void RegisterNameGenerator(string prefix) { lock (_Lock) _NameGeneratorMap.TryAdd(prefix, new(prefix)); }
    public void UnregisterNameGenerator(string prefix) { lock (_Lock) _NameGeneratorMap.Remove(prefix); }
    /// The next name, or the prefix itself where nobody registered it.
    public string Generator(string prefix) { lock (_Lock) return _NameGeneratorMap.TryGetValue(prefix, out var one) ? one.Generate() : prefix; }
    public NameGenerator? GetNameGenerator(string prefix) { lock (_Lock) return _NameGeneratorMap.GetValueOrDefault(prefix); }
}
