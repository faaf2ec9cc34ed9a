using Engine.Assets;

namespace Workshop;

/// <summary>How well a <see cref="Pilot"/> dodges.</summary>
/// <param name="ReactionSeconds">How long it takes to notice a shot.</param>
/// <param name="Lapses">The share of the time in which it sees no danger at all.</param>
public sealed record Reflexes(string Name, int FramesBetweenGlances, float ReactionSeconds, float Lapses)
{
    public static readonly Reflexes Sharp = new("sharp", FramesBetweenGlances: 4, ReactionSeconds: .25f, Lapses: 0);

    /// <summary>Somebody who plays every day. The chapters are made for these.</summary>
    public static readonly Reflexes Practised = new(
        "practised",
        FramesBetweenGlances: 10,
        ReactionSeconds: .35f,
        Lapses: .28f
    );

    /// <summary>Somebody in the very first run.</summary>
    public static readonly Reflexes Clumsy = new(
        "clumsy",
        FramesBetweenGlances: 14,
        ReactionSeconds: .45f,
        Lapses: .6f
    );

    public static Reflexes Named(string name) =>
        Array.Find([Sharp, Practised, Clumsy], reflexes => reflexes.Name == name)
        ?? throw new WrongArgument("--reflexes", $"There are no reflexes \"{name}\": take sharp, practised or clumsy.");
}
