namespace Workshop.Simulate;

/// <summary>One way to turn a good into others.</summary>
/// <param name="Gets">Empty where it buys strength or a service, which can't be traded on.</param>
public sealed record Deal(string Name, Amount Price, Amount[] Gets)
{
    /// <summary>It can be made only so often a day.</summary>
    public bool IsLimited { get; init; }
}
