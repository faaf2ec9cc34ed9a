using System.Numerics;
using Engine.Objects;

namespace Engine.Physics;

/// <summary>
/// Marks a node that moves about with all colliders on it and below it: they never touch each other, and walls push the
/// whole of it. It has no speed of its own; whoever moves it writes its position.
/// </summary>
public sealed class PhysicalBody : Component
{
    /// <summary>A frozen body is pushed by nobody.</summary>
    [Stored]
    public bool Frozen { get; set; }

    /// <summary>How far this step has pushed it so far.</summary>
    internal Vector3 Pushed;

    /// <summary>The part of it that other bodies have done since the walls had their say.</summary>
    internal Vector3 Crowded;
    internal Vector3 WayOut;
    internal float Depth;

    // Colliders may have looked for their body before there was one.
    protected internal override void Created() => Renew();

    protected internal override void Destroyed() => Renew();

    void Renew()
    {
        foreach (var one in Node.GetAllBelow<Collider>())
            one.PlaceChanged();
    }

    internal static PhysicalBody? Of(Node? node)
    {
        for (; node != null; node = node.Parent)
        {
            var all = node.Components;
            for (int i = 0; i < all.Count; i++)
                if (all[i] is PhysicalBody { Gone: false } body)
                    return body;
        }
        return null;
    }
}
