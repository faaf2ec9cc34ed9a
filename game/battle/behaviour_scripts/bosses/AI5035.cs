namespace Kilnheart;

/// <summary>Lady Vane's Mirror fires bouncing volleys, and comes closer.</summary>
public sealed class AI5035() : AIReboundBossBase(5101, 5103, 5104);
