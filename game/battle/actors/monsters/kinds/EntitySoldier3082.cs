namespace Kilnheart;

/// <summary>The small thundercloud holds its weapon from the start.</summary>
public sealed class EntitySoldier3082 : EntitySoldier3005;
