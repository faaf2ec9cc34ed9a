namespace Kilnheart;

/// <summary>Lets out a clockwork mouse in every wave.</summary>
public sealed class AI3057() : AITowerCallBase(3107);
