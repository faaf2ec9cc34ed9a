/*
 * Finds the node whose components are told of a collider's contacts, separately for triggers and
 * solid collisions. Contacts asks with its step number: the first question in a step climbs the
 * parents, later ones get the stored answer. Whether a component listens is decided by its type,
 * worked out once by reflection and shared by all colliders.
 */
using System.Reflection;
using Engine.Objects;

namespace Engine.Physics;

/// <summary>
/// Who hears of a collider's contacts: the components on its own node or, where none of them listens, those on the
/// nearest node above that has one. Switched-off components keep their place, but hear nothing.
/// </summary>
struct Listeners
{
    static readonly Dictionary<Type, LayerInteraction> heard = [];

    long step;
    Node? triggers;
    Node? collisions;

    /// <summary>
    /// Stores its answers in the struct, so it must be called on the collider's own field; a copy
    /// would lose them. Contacts counts steps from 1, so the initial 0 forces a lookup.
    /// </summary>
    public Node? Of(Collider collider, bool solid, long now)
    {
        if (step != now)
        {
            step = now;
            triggers = Nearest(collider.Node, LayerInteraction.Triggers);
            collisions = Nearest(collider.Node, LayerInteraction.Collisions);
        }
        return solid ? collisions : triggers;
    }

    static Node? Nearest(Node? node, LayerInteraction kind)
    {
        for (; node != null; node = node.Parent)
        {
            var all = node.Components;
            for (int i = 0; i < all.Count; i++)
                if (!all[i].Gone && (Heard(all[i].GetType()) & kind) != 0)
                    return node;
        }
        return null;
    }

    static LayerInteraction Heard(Type type)
    {
        // A miss leaves kinds at None, on which the flags below build. None is stored too, so a
        // type without hooks is inspected only once.
        if (heard.TryGetValue(type, out var kinds))
            return kinds;
        if (
            Overrides(
                type,
                nameof(Component.TriggerEntered),
                nameof(Component.TriggerStays),
                nameof(Component.TriggerLeft)
            )
        )
            kinds |= LayerInteraction.Triggers;
        if (
            Overrides(
                type,
                nameof(Component.Collided),
                nameof(Component.CollisionStays),
                nameof(Component.CollisionEnded)
            )
        )
            kinds |= LayerInteraction.Collisions;
        return heard[type] = kinds;
    }

    /// <summary>
    /// Overrides inherited from a class between the type and Component count as well. The base
    /// definition check leaves out methods that merely share a hook's name.
    /// </summary>
    static bool Overrides(Type type, params string[] hooks) =>
        type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(info =>
                info.DeclaringType != typeof(Component)
                && info.GetBaseDefinition().DeclaringType == typeof(Component)
                && hooks.Contains(info.Name)
            );
}
