namespace Kilnheart;

/// <summary>The daytime owl holds its boomerang from the start.</summary>
public sealed class EntitySoldier3032 : EntitySoldier3005;
