using System.Numerics;
using Engine.Objects;

namespace Engine.Physics;

/// <summary>A touch of two solid colliders, as one of them sees it.</summary>
public readonly record struct Contact(Collider Own, Collider Other, Vector3 Point)
{
    public Node Node => Other.Node;
}
