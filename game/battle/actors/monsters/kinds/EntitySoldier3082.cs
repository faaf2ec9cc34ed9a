namespace Kilnheart;

/// <summary>Holds its weapon from the start.</summary>
public sealed class EntitySoldier3082 : EntitySoldier3005;
