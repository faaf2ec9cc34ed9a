namespace Kilnheart;

/// <summary>Pebble, the tortoise: a pet on foot.</summary>
public sealed class AI2007() : AIBabyGroundBase(groundIndex: 2);
