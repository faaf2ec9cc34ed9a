namespace Kilnheart;

/// <summary>A pet on foot.</summary>
public sealed class AI2007() : AIBabyGroundBase(groundIndex: 2);
