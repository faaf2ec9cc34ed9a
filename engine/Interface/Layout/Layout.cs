using Engine.Objects;

namespace Engine.Interface;

/// <summary>Sets sizes and places of its own node or of its children.</summary>
public abstract class Layout : Component
{
    internal bool Stale = true;
    internal int Computed;

    protected internal override void Created() => Node.MakeRect();

    protected internal override void Enabled()
    {
        Stale = true;
        Layouts.Running.Add(this);
    }

    protected internal override void Disabled()
    {
        Layouts.Running.Remove(this);
        if (Node.Parent != null)
            Layouts.Changed(this);
    }

    internal abstract void Arrange(bool across);

    /// <summary>Changes with everything that the outcome depends on, but for wishes: those report themselves.</summary>
    internal virtual int Signature() => Node.Rect!.Size.GetHashCode();

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Layouts.Changed(this);
    }
}

/// <summary>Gives its own node the size that its content wants.</summary>
public sealed class Fit : Layout
{
    [Stored]
    public bool Width
    {
        get;
        set => Change(ref field, value);
    } = true;

    [Stored]
    public bool Height
    {
        get;
        set => Change(ref field, value);
    } = true;

    internal override void Arrange(bool across)
    {
        if (!(across ? Width : Height))
            return;
        float wanted = Layouts.SizesOf(Node, across).Preferred;
        var rect = Node.Rect!;
        if (across)
        {
            if (rect.Width != wanted)
                rect.Width = wanted;
        }
        else if (rect.Height != wanted)
            rect.Height = wanted;
    }
}
