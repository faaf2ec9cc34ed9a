namespace Kilnheart;

/// <summary>Lets out a paper plane in every wave.</summary>
public sealed class AI3110() : AITowerCallBase(callid: 3111, callcount: 1);
