using System.Collections.Concurrent;
using System.Reflection;
using Engine.Objects;

namespace Engine.Assets;

/// <summary>A field or property may stay empty when a template has no child of its name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class OptionalAttribute : Attribute;

/// <summary>One stored value of a component's class: a public field, or a property marked [Stored].</summary>
sealed class StoredMember
{
    static readonly ConcurrentDictionary<Type, StoredMember[]> known = new();

    readonly MemberInfo member;
    public readonly string Name;
    public readonly Type Type;
    public readonly Func<object, object?> Get;
    public readonly Action<object, object?> Set;

    StoredMember(FieldInfo field)
    {
        member = field;
        Name = field.Name;
        Type = field.FieldType;
        Get = field.GetValue;
        Set = field.SetValue;
    }

    StoredMember(PropertyInfo property)
    {
        member = property;
        Name = property.Name;
        Type = property.PropertyType;
        Get = property.GetValue;
        Set = property.SetValue;
    }

    /// <summary>May be none: marked so, or declared with a question mark.</summary>
    public bool Optional =>
        optional ??=
            member.IsDefined(typeof(OptionalAttribute))
            || (
                member is FieldInfo one
                    ? new NullabilityInfoContext().Create(one)
                    : new NullabilityInfoContext().Create((PropertyInfo)member)
            ).WriteState != NullabilityState.NotNull;

    /// <summary>
    /// Whether copies of live nodes take it over: all that is marked, and public fields of a kind that can stand in a
    /// template.
    /// </summary>
    public bool Copied => copied ??= member is PropertyInfo || StoredValues.IsStored(Type);
    bool? copied;
    bool? optional;

    public static StoredMember[] Of(Type type) =>
        known.GetOrAdd(
            type,
            static owner =>
                [
                    .. owner
                        .GetFields(BindingFlags.Public | BindingFlags.Instance)
                        .Where(info => !info.IsInitOnly)
                        .Select(info => new StoredMember(info)),
                    .. owner
                        .GetProperties(BindingFlags.Public | BindingFlags.Instance)
                        .Where(info => info.CanWrite && info.IsDefined(typeof(StoredAttribute)))
                        .Select(info => new StoredMember(info)),
                ]
        );

    /// <summary>Letter case counts only where two names differ in nothing else.</summary>
    public static StoredMember? Of(Type type, string name)
    {
        StoredMember? near = null;
        foreach (var member in Of(type))
        {
            if (member.Name == name)
                return member;
            if (member.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                near ??= member;
        }
        return near;
    }

    /// <summary>What the elements are, for lists and arrays.</summary>
    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    public static bool IsReference(Type type) =>
        type == typeof(Node) || type == typeof(Rect) || typeof(Component).IsAssignableFrom(type);
}
