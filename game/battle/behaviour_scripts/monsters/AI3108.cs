namespace Kilnheart;

/// <summary>The crowded lamp lets out half a genie in every wave.</summary>
public sealed class AI3108() : AITowerCallBase(3109);
