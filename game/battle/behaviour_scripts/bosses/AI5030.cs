namespace Kilnheart;

/// <summary>The Winter King fires one of four volleys, then comes closer.</summary>
public sealed class AI5030() : AIVolleyBossBase(firstWeapon: 5066, longestWalkMs: 1000);
