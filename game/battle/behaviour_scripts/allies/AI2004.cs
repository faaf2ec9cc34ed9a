namespace Kilnheart;

/// <summary>A pet on foot.</summary>
public sealed class AI2004() : AIBabyGroundBase(groundIndex: 0);
