namespace Kilnheart;

/// <summary>The Lighthouse fires bouncing volleys, and comes closer.</summary>
public sealed class AI5037() : AIReboundBossBase(5091, 5093, 5094);
