namespace Kilnheart;

// TODO: belongs to the chest wheel, whose owner deletes it here.
public sealed class EventChest1Proxy(string[] args) : Proxy(nameof(EventChest1Proxy), args);
