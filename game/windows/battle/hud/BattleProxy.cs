namespace Kilnheart;

/// <summary>Hands the battle window an argument.</summary>
public sealed class BattleProxy(object data) : Proxy(nameof(BattleProxy), data);
