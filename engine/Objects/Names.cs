namespace Engine.Objects;

/// <summary>Classes whose base carries this mark are known by their name, without any list to extend.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FoundByNameAttribute : Attribute;

/// <summary>Classes by name. The compiler fills it: see workshop/registrar.</summary>
public static class Names
{
    static readonly Dictionary<string, (Type Type, Func<object> Make)> known = new(StringComparer.Ordinal);

    public static void Add(Type type, Func<object> make)
    {
        if (!known.TryAdd(type.Name, (type, make)) && known[type.Name].Type != type)
            throw new InvalidOperationException(
                $"{type} and {known[type.Name].Type} are both found as \"{type.Name}\": rename one."
            );
    }

    public static Type? TypeOf(string name) => known.TryGetValue(name, out var found) ? found.Type : null;

    /// <summary>A new object of the class with this name, or none where there is no such class or it is no T.</summary>
    public static T? Make<T>(string name)
        where T : class =>
        known.TryGetValue(name, out var found) && typeof(T).IsAssignableFrom(found.Type) ? (T)found.Make() : null;

    public static object Make(Type type) =>
        known.TryGetValue(type.Name, out var found) && found.Type == type
            ? found.Make()
            : Activator.CreateInstance(type)!;

    public static IEnumerable<Type> Of<T>() =>
        known.Values.Select(k => k.Type).Where(type => typeof(T).IsAssignableFrom(type));
}
