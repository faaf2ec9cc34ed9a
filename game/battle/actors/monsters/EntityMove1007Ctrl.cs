using Engine.Physics;

namespace Kilnheart;

/// <summary>The feeler with which a bouncing monster notices walls.</summary>
public sealed class EntityMove1007Ctrl : Component
{
    public Action<Contact>? CollisionEnterAction;

    protected override void Collided(in Contact contact) => CollisionEnterAction?.Invoke(contact);
}
