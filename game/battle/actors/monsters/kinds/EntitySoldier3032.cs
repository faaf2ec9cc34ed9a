namespace Kilnheart;

/// <summary>Holds its boomerang from the start.</summary>
public sealed class EntitySoldier3032 : EntitySoldier3005;
