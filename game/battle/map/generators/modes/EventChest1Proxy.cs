namespace Kilnheart;

/// <summary>What the chest room's wheel holds: the drop of its small prize and that of its large one.</summary>
public sealed class EventChest1Proxy(string[] args) : Proxy(nameof(EventChest1Proxy), args);
