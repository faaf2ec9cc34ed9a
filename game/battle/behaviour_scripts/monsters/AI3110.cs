namespace Kilnheart;

/// <summary>The fed-up letterbox lets out a paper plane in every wave.</summary>
public sealed class AI3110() : AITowerCallBase(3111);
