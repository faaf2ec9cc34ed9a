using System.Numerics;
using Engine.Objects;

namespace Engine.Physics;

/// A touch of two solid colliders, as one of them sees it.
public readonly record struct Contact(Collider Own, Collider Other, Vector3 Point)
{
    public Node Node => Other.Node;
}
