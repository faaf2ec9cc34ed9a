namespace Kilnheart;

/// <summary>A component of which a scene may hold one.</summary>
public abstract class USingletonMono<T> : Component
    where T : Component
{
    static T? instance;

    /// <summary>None where the scene has none: it is never made here.</summary>
    public static T? Instance => instance.Exists() ? instance : instance = World.Get<T>();
}
