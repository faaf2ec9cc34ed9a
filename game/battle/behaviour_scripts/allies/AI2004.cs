namespace Kilnheart;

/// <summary>Biscuit, the dog: a pet on foot.</summary>
public sealed class AI2004() : AIBabyGroundBase(groundIndex: 0);
