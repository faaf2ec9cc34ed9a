using System.Numerics;
using Engine.Objects;
namespace Engine.Physics;
public static class Space { internal static void Step() { } }
public abstract class Collider : Component { }
/// A touch of two solid colliders, as one of them sees it.
public readonly record struct Contact(Collider Own, Collider Other, Vector3 Point) { public Node Node => Other.Node; }
