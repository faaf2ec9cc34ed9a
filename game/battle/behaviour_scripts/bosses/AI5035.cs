namespace Kilnheart;

/// <summary>Fires bouncing volleys, and comes closer.</summary>
public sealed class AI5035() : AIReboundBossBase(5101, 5103, 5104);
