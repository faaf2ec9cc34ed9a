namespace Kilnheart;

/// <summary>The Head Scarecrow fires one of four volleys, then comes closer.</summary>
public sealed class AI5001() : AIVolleyBossBase(firstWeapon: 5001, longestWalkMs: 0);
