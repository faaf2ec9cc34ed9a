namespace Kilnheart;

/// The component of every actor in a battle.
public class EntityBase : Component;
