using System.Collections.Concurrent;
using System.Reflection;
using Engine.Objects;

namespace Engine.Assets;

/// A field or property may stay empty when a template has no child of its name.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class OptionalAttribute : Attribute;

/// One stored value of a component's class: a public field, or a property marked [Stored].
sealed class StoredMember
{
    static readonly ConcurrentDictionary<Type, StoredMember[]> known = new();

    public readonly string Name;
    public readonly Type Type;
    /// May be none: marked so, or declared with a question mark.
    public readonly bool Optional;
    public readonly Func<object, object?> Get;
    public readonly Action<object, object?> Set;

    /// Whether copies of live nodes take it over.
    public bool Copied => copied ??= StoredValues.IsStored(Type);
    bool? copied;

    StoredMember(FieldInfo field)
    {
        (Name, Type, Get, Set) = (field.Name, field.FieldType, field.GetValue, field.SetValue);
        Optional = field.IsDefined(typeof(OptionalAttribute)) || new NullabilityInfoContext().Create(field).WriteState != NullabilityState.NotNull;
    }

    StoredMember(PropertyInfo property)
    {
        (Name, Type, Get, Set) = (property.Name, property.PropertyType, property.GetValue, property.SetValue);
        Optional = property.IsDefined(typeof(OptionalAttribute)) || new NullabilityInfoContext().Create(property).WriteState != NullabilityState.NotNull;
    }

    public static StoredMember[] Of(Type type) => known.GetOrAdd(type, static t =>
    [
        .. t.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(f => !f.IsInitOnly).Select(f => new StoredMember(f)),
        .. t.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(p => p.CanWrite && p.IsDefined(typeof(StoredAttribute))).Select(p => new StoredMember(p)),
    ]);

    /// Letter case counts only where two names differ in nothing else.
    public static StoredMember? Of(Type type, string name)
    {
        StoredMember? near = null;
        foreach (var member in Of(type))
        {
            if (member.Name == name) return member;
            if (member.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) near ??= member;
        }
        return near;
    }

    /// What the elements are, for lists and arrays.
    public static Type? ElementOf(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    public static bool IsReference(Type type) => type == typeof(Node) || type == typeof(Rect) || typeof(Component).IsAssignableFrom(type);
}
