using System.Reflection;
using Engine.Steps;

namespace Engine.Objects;

/// <summary>Calls the hooks of all components, each kind in order of creation.</summary>
static class Hooks
{
    [Flags]
    enum Kinds
    {
        None = 0,
        Frame = 1,
        Late = 2,
        Physics = 4,
    }

    static readonly Dictionary<Type, Kinds> kinds = [];
    static readonly HookList frames = new(),
        lates = new(),
        physics = new();
    static readonly List<Component> fresh = [];

    public static void Register(Component c)
    {
        var k = KindsOf(c.GetType());
        if (k.HasFlag(Kinds.Frame))
            frames.Add(c);
        if (k.HasFlag(Kinds.Late))
            lates.Add(c);
        if (k.HasFlag(Kinds.Physics))
            physics.Add(c);
    }

    public static void AwaitFirstFrame(Component c)
    {
        if (c.waiting)
            return;
        c.waiting = true;
        fresh.Add(c);
    }

    /// <summary>Also calls those that the called hooks make.</summary>
    public static void FirstFrames()
    {
        for (int i = 0; i < fresh.Count; i++)
        {
            var c = fresh[i];
            c.waiting = false;
            if (!c.Running || c.started)
                continue;
            c.started = true;
            Call(c, static c => c.FirstFrame());
        }
        fresh.Clear();
    }

    public static void Frames() => frames.Run(static c => c.Frame());

    public static void Lates() => lates.Run(static c => c.LateFrame());

    public static void PhysicsSteps() => physics.Run(static c => c.PhysicsStep());

    /// <summary>A hook that throws never stops the others.</summary>
    public static void Call(Component c, Action<Component> hook)
    {
        try
        {
            hook(c);
        }
        catch (Exception e)
        {
            Log.Fault(e, c);
        }
    }

    internal static void Clear()
    {
        frames.Clear();
        lates.Clear();
        physics.Clear();
        fresh.Clear();
    }

    static Kinds KindsOf(Type type)
    {
        if (kinds.TryGetValue(type, out var k))
            return k;
        if (Overrides(type, nameof(Component.Frame)))
            k |= Kinds.Frame;
        if (Overrides(type, nameof(Component.LateFrame)))
            k |= Kinds.Late;
        if (Overrides(type, nameof(Component.PhysicsStep)))
            k |= Kinds.Physics;
        return kinds[type] = k;
    }

    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType
        != typeof(Component);

    /// <summary>A pass calls what stood in the list when it began; what has gone since is skipped.</summary>
    sealed class HookList
    {
        readonly List<Component> items = [];

        public void Add(Component c) => items.Add(c);

        public void Clear() => items.Clear();

        public void Run(Action<Component> hook)
        {
            int end = items.Count,
                gone = 0;
            for (int i = 0; i < end; i++)
            {
                var c = items[i];
                if (c.Gone)
                    gone++;
                else if (c.Running && c.started)
                    Call(c, hook);
            }
            if (gone > 0)
                items.RemoveAll(static c => c.Gone);
        }
    }
}
