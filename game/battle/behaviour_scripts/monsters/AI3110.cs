namespace Kilnheart;

/// <summary>Lets out a paper plane in every wave.</summary>
public sealed class AI3110() : AITowerCallBase(3111);
