using System.Diagnostics.CodeAnalysis;
using Engine.Physics;
using Engine.Steps;

namespace Engine.Objects;

/// <summary>One ability of a node. Override the hooks you need; the others cost nothing.</summary>
[FoundByName]
public abstract class Component
{
    bool on = true;
    internal bool created;
    internal bool running;
    internal bool started;
    internal bool waiting;
    internal bool doomed;

    public Node Node { get; internal set; } = null!;
    public bool Gone { get; internal set; }

    /// <summary>Destroyed in this frame, or its node is: found by no cast and no contact.</summary>
    public bool Doomed => doomed || Gone || Node.Doomed;

    /// <summary>The component's own switch; it also needs its node to be active in the tree.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on == value)
                return;
            on = value;
            if (value)
                Wake();
            else
                Sleep();
        }
    }

    /// <summary>Switched on, and its node active in the tree.</summary>
    public bool Running => running;

    /// <summary>
    /// Once, when the node is first active, even if this component is switched off: all of its tree exists by then,
    /// with its stored values.
    /// </summary>
    protected internal virtual void Created() { }

    /// <summary>At each activation, inside the call that caused it; the first time right after Created.</summary>
    protected internal virtual void Enabled() { }

    /// <summary>Once, before the first Frame, after the call that created it has returned.</summary>
    protected internal virtual void FirstFrame() { }

    protected internal virtual void Frame() { }

    /// <summary>After all Frame hooks, routines, tweens and poses of this frame.</summary>
    protected internal virtual void LateFrame() { }

    protected internal virtual void PhysicsStep() { }

    protected internal virtual void Disabled() { }

    protected internal virtual void Destroyed() { }

    /// <summary>Contacts in which one side or both is a trigger.</summary>
    protected internal virtual void TriggerEntered(Collider other) { }

    protected internal virtual void TriggerStays(Collider other) { }

    protected internal virtual void TriggerLeft(Collider other) { }

    /// <summary>Contacts between two solid colliders.</summary>
    protected internal virtual void Collided(in Contact contact) { }

    protected internal virtual void CollisionStays(in Contact contact) { }

    protected internal virtual void CollisionEnded(Collider other) { }

    public T? Get<T>()
        where T : class => Node.Get<T>();

    /// <summary>Takes this component off its node at the end of the frame.</summary>
    public void Destroy() => World.Doom(this);

    public void DestroyNow() => Node.Remove(this);

    internal void Wake()
    {
        if (running || Gone || !Node.ActiveInTree)
            return;
        if (!created)
        {
            created = true;
            Hooks.Register(this);
            Hooks.Call(this, static component => component.Created());
        }
        if (!on || running || Gone || !Node.ActiveInTree)
            return; // its own hook may have changed any of them
        running = true;
        if (!started)
            Hooks.AwaitFirstFrame(this);
        Hooks.Call(this, static component => component.Enabled());
    }

    internal void Sleep()
    {
        if (running)
        {
            running = false;
            Hooks.Call(this, static component => component.Disabled());
        }
        if (created)
            Routines.StopAll(this); // a switched-off component may have some too
    }

    internal void End()
    {
        if (Gone)
            return;
        Sleep();
        if (Gone)
            return; // its own hook was quicker
        Gone = true;
        if (created)
            Hooks.Call(this, static component => component.Destroyed());
    }

    public override string ToString() => $"{GetType().Name} on \"{Node?.Path}\"";
}

/// <summary>The one test for "there is nothing here": never set, or destroyed since.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this Node? node) => node is { Gone: false };

    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { Gone: false };
}

/// <summary>A property that templates may set and copies take over. Public fields always are.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StoredAttribute : Attribute;
