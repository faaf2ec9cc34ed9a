namespace Kilnheart;

/// <summary>The toy chest lets out a clockwork mouse in every wave.</summary>
public sealed class AI3057() : AITowerCallBase(3107);
