using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.App;

/// <summary>
/// Translates code to machine code ahead, on a thread of its own. Otherwise that happens at each method's first call, and
/// the first hit or the first level-up of a session costs a picture.
/// </summary>
public static class WarmUp
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Instance
        | BindingFlags.Static;

    /// <summary>The way to the first picture goes before it.</summary>
    static readonly TimeSpan StartDelay = TimeSpan.FromSeconds(2);

    /// <summary>The engine, and the game that this type belongs to.</summary>
    public static void Start(Type ofGame) =>
        new Thread(() => Translate(typeof(WarmUp).Assembly, ofGame.Assembly))
        {
            IsBackground = true,
            Priority = ThreadPriority.Lowest,
            Name = nameof(WarmUp),
        }.Start();

    static void Translate(params Assembly[] assemblies)
    {
        Thread.Sleep(StartDelay);
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            if (!method.ContainsGenericParameters && method.GetMethodBody() != null)
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
