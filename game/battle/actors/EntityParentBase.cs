namespace Kilnheart;

/// <summary>Ties a piece of a shield to its owner, whose own bullets it lets pass.</summary>
public sealed class EntityParentBase : Component
{
    EntityBase? m_Entity;

    public void SetEntityParent(EntityBase? entity) => m_Entity = entity;

    public EntityBase? GetEntityParent() => m_Entity;

    public bool IsSelf(EntityBase? entity) => m_Entity != null && m_Entity == entity;
}
