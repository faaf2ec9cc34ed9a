namespace Kilnheart;

/// <summary>Lets out a clockwork mouse in every wave.</summary>
public sealed class AI3057() : AITowerCallBase(callid: 3107, callcount: 1);
