using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Animation;

/// <summary>Reads and writes a number, pair, vector or colour of a component by its name, without garbage.</summary>
sealed class Member(Func<Component, Vector4> get, Action<Component, Vector4> set)
{
    static readonly Dictionary<(Type, string), Member?> known = [];

    public Vector4 Get(Component component) => get(component);

    public void Set(Component component, Vector4 value) => set(component, value);

    /// <summary>The first component of a node that has such a number or colour.</summary>
    public static (Component Owner, Member Member)? On(Node node, string name)
    {
        foreach (var component in node.Components)
            if (Of(component.GetType(), name) is { } member)
                return (component, member);
        return null;
    }

    /// <summary>None if the class has no such member, or one that is no number.</summary>
    public static Member? Of(Type type, string name)
    {
        if (!known.TryGetValue((type, name), out var member))
            known[(type, name)] = member = Make(type, name);
        return member;
    }

    public static Type? TypeOf(Type type, string name) =>
        type.GetProperty(name)?.PropertyType ?? type.GetField(name)?.FieldType;

    static Member? Make(Type type, string name)
    {
        if (
            TypeOf(type, name) is not { } kind
            || typeof(Member).GetMethod("From" + kind.Name, BindingFlags.NonPublic | BindingFlags.Static)
                is not { } read
        )
            return null;
        var write = typeof(Member).GetMethod("To" + kind.Name, BindingFlags.NonPublic | BindingFlags.Static)!;
        var component = Expression.Parameter(typeof(Component));
        var value = Expression.Parameter(typeof(Vector4));
        var place = Expression.PropertyOrField(Expression.Convert(component, type), name);
        return new(
            Expression.Lambda<Func<Component, Vector4>>(Expression.Call(read, place), component).Compile(),
            Expression
                .Lambda<Action<Component, Vector4>>(
                    Expression.Assign(place, Expression.Call(write, value)),
                    component,
                    value
                )
                .Compile()
        );
    }

    // found by the name of the member's type
#pragma warning disable IDE0051 // These converters are found by their names.
    static Vector4 FromSingle(float v) => new(v, 0, 0, 0);

    static float ToSingle(Vector4 value) => value.X;

    static Vector4 FromInt32(int v) => new(v, 0, 0, 0);

    static int ToInt32(Vector4 value) => (int)MathF.Round(value.X);

    static Vector4 FromVector2(Vector2 v) => new(v, 0, 0);

    static Vector2 ToVector2(Vector4 value) => new(value.X, value.Y);

    static Vector4 FromVector3(Vector3 v) => new(v, 0);

    static Vector3 ToVector3(Vector4 value) => new(value.X, value.Y, value.Z);

    static Vector4 FromColour(Colour colour) => new(colour.R, colour.G, colour.B, colour.A);

    static Colour ToColour(Vector4 value) => new(value.X, value.Y, value.Z, value.W);
#pragma warning restore IDE0051
}
