/*
 * Sorts components by which per-frame methods their classes override, so that a pass visits only
 * those with something to run. Register puts a component into as many as three lists, while
 * AwaitFirstFrame queues it for FirstFrames. That sets the started flag, without which the three
 * passes skip a component. Every pass goes through Call, which logs an exception and carries on.
 */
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

    /// <summary>
    /// Filled by KindsOf when a class is first met, so reflection runs once per class. Clear keeps
    /// it, since the answer depends on the class alone.
    /// </summary>
    static readonly Dictionary<Type, Kinds> kinds = [];
    static readonly HookList frames = new();
    static readonly HookList lates = new();
    static readonly HookList physics = new();
    static readonly List<Component> fresh = [];

    public static void Register(Component component)
    {
        var kinds = KindsOf(component.GetType());
        if (kinds.HasFlag(Kinds.Frame))
            frames.Add(component);
        if (kinds.HasFlag(Kinds.Late))
            lates.Add(component);
        if (kinds.HasFlag(Kinds.Physics))
            physics.Add(component);
    }

    public static void AwaitFirstFrame(Component component)
    {
        // The flag keeps a component from standing in the queue twice.
        if (component.waiting)
            return;
        component.waiting = true;
        fresh.Add(component);
    }

    /// <summary>Also calls those that the called hooks make.</summary>
    public static void FirstFrames()
    {
        // Count is read again each round: if the first of 2 queued components adds a third, i
        // still reaches 2 and calls it.
        for (int i = 0; i < fresh.Count; i++)
        {
            var component = fresh[i];
            // Lowered before the check, so a component that isn't running drops out here but can
            // be queued again later.
            component.waiting = false;
            if (!component.Running || component.started)
                continue;
            // Set before the call, so a FirstFrame that throws isn't repeated and the later passes
            // still accept the component.
            component.started = true;
            Call(component, static one => one.FirstFrame());
        }
        fresh.Clear();
    }

    public static void Frames() => frames.Run(static component => component.Frame());

    public static void Lates() => lates.Run(static component => component.LateFrame());

    public static void PhysicsSteps() => physics.Run(static component => component.PhysicsStep());

    /// <summary>A hook that throws never stops the others.</summary>
    public static void Call(Component component, Action<Component> hook)
    {
        try
        {
            hook(component);
        }
        catch (Exception e)
        {
            Log.Fault(e, component);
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
        // A failed lookup leaves None, to which the flags below are added.
        if (kinds.TryGetValue(type, out var overridden))
            return overridden;
        if (Overrides(type, nameof(Component.Frame)))
            overridden |= Kinds.Frame;
        if (Overrides(type, nameof(Component.LateFrame)))
            overridden |= Kinds.Late;
        if (Overrides(type, nameof(Component.PhysicsStep)))
            overridden |= Kinds.Physics;
        return kinds[type] = overridden;
    }

    /// <summary>
    /// An override inherited from a class between Component and this one counts too.
    /// </summary>
    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType
        != typeof(Component);

    /// <summary>A pass calls what stood in the list when it began; what has gone since is skipped.</summary>
    sealed class HookList
    {
        readonly List<Component> items = [];

        public void Add(Component component) => items.Add(component);

        public void Clear() => items.Clear();

        public void Run(Action<Component> hook)
        {
            int end = items.Count;
            int gone = 0;
            for (int i = 0; i < end; i++)
            {
                var component = items[i];
                if (component.Gone)
                    gone++;
                else if (component.Running && component.started)
                    Call(component, hook);
            }
            // Removal waits until the loop is over, so no index shifts under it. With 5 items, one
            // of them gone and one more added by a hook, end stays 5, at most 4 are called and 5
            // remain.
            if (gone > 0)
                items.RemoveAll(static component => component.Gone);
        }
    }
}
