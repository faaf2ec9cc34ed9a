using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>A point that was touched on a node. It moves, turns and grows with the node.</summary>
public readonly record struct TouchedSpot
{
    readonly Vector3 local;

    public TouchedSpot(Node node, Vector2 position)
    {
        Node = node;
        local = node.ToLocalPoint(new(position, 0));
    }

    public Node Node { get; }

    /// <summary>Where it is now, in layout units.</summary>
    public Vector2 Position => PositionAt(Node.ToWorld);

    /// <summary>Where it was when the node stood there.</summary>
    internal Vector2 PositionAt(in Matrix4x4 place) => Vector3.Transform(local, place).AsVector2();
}
