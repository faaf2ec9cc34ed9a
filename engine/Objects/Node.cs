using System.Numerics;

namespace Engine.Objects;

/// <summary>
/// A named object: a place in the tree, a place in space, and components.
/// The world is left-handed: x right, y up, z up the screen; heading 0 looks along z, 90 along x.
/// </summary>
public sealed partial class Node
{
    static int made;
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool active = true;
    bool destroyed;
    bool buried;
    int layer;

    /// <summary>Unique for the life of the process.</summary>
    public readonly int Id = Interlocked.Increment(ref made);
    public string Name;
    public string Tag = "";

    public Node(string name = "Node", Node? parent = null)
    {
        Name = name;
        ActiveInTree = true;
        if (parent == null)
            World.Roots.Add(this);
        else
        {
            Parent = parent;
            parent.children.Add(this);
            ActiveInTree = parent.ActiveInTree;
            Doomed = parent.Doomed;
            OnPage = parent.OnPage;
        }
    }

    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    public bool Gone { get; private set; }

    /// <summary>
    /// It, or a node above it, was destroyed in this frame: it can still be read, but is found by no cast, no contact,
    /// and no search from outside.
    /// </summary>
    public bool Doomed { get; private set; }
    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;

    /// <summary>Serves physics and cameras; see Layers.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (layer != value)
            {
                layer = value;
                NotifyFollowers();
            }
        }
    }

    public void SetLayerOfAll(int value)
    {
        Layer = value;
        foreach (var child in children)
            child.SetLayerOfAll(value);
    }

    // ---- activity

    public bool ActiveInTree { get; private set; }

    public bool Active
    {
        get => active;
        set
        {
            if (active != value && !Gone)
            {
                active = value;
                RefreshActivity();
            }
        }
    }

    void RefreshActivity()
    {
        bool now = active && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree)
            return;
        if (now)
            Wake();
        else
            Sleep();
    }

    // Parents before children, components in their order.
    void Wake()
    {
        ActiveInTree = true;
        for (int i = 0; i < components.Count && ActiveInTree; )
        {
            var one = components[i];
            one.Wake();
            i = After(one, i, components);
        }
        for (int i = 0; i < children.Count && ActiveInTree; )
        {
            var one = children[i];
            one.RefreshActivity();
            i = After(one, i, children);
        }
    }

    void Sleep()
    {
        ActiveInTree = false;
        for (int i = 0; i < components.Count && !ActiveInTree; )
        {
            var one = components[i];
            one.Sleep();
            i = After(one, i, components);
        }
        for (int i = 0; i < children.Count && !ActiveInTree; )
        {
            var one = children[i];
            one.RefreshActivity();
            i = After(one, i, children);
        }
    }

    /// <summary>
    /// Hooks may change the tree: then all are asked again, and those that are done with have nothing left to do.
    /// </summary>
    static int After<T>(T one, int place, List<T> all)
        where T : class => place < all.Count && all[place] == one ? place + 1 : 0;

    // ---- components

    public T Add<T>(Action<T>? set = null)
        where T : Component, new()
    {
        var component = new T();
        set?.Invoke(component);
        Add(component);
        return component;
    }

    public Component Add(Component component)
    {
        component.Node = this;
        components.Add(component);
        component.Wake();
        return component;
    }

    /// <summary>The first component of this class, base class or interface.</summary>
    public T? Get<T>()
        where T : class
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T found && !components[i].doomed)
                return found;
        return null;
    }

    /// <summary>Whether it is the other node, or lies anywhere below it.</summary>
    public bool IsInside(Node other)
    {
        for (var node = this; node != null; node = node.Parent)
            if (node == other)
                return true;
        return false;
    }

    public T? GetAbove<T>()
        where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    public T? GetBelow<T>(bool inactiveToo = false)
        where T : class
    {
        if (!ActiveInTree && !inactiveToo)
            return null;
        if (Get<T>() is { } own)
            return own;
        for (int i = 0; i < children.Count; i++)
            if (Finds(children[i]) && children[i].GetBelow<T>(inactiveToo) is { } found)
                return found;
        return null;
    }

    /// <summary>All of this class in the subtree, this node first.</summary>
    public List<T> GetAllBelow<T>(bool inactiveToo = false)
        where T : class
    {
        var found = new List<T>();
        CollectBelow(found, inactiveToo);
        return found;
    }

    public void CollectBelow<T>(List<T> into, bool inactiveToo = false)
        where T : class
    {
        if (!ActiveInTree && !inactiveToo)
            return;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T one && !components[i].doomed)
                into.Add(one);
        for (int i = 0; i < children.Count; i++)
            if (Finds(children[i]))
                children[i].CollectBelow(into, inactiveToo);
    }

    internal void Remove(Component component)
    {
        component.End();
        components.Remove(component);
    }

    // ---- the tree

    bool Finds(Node child) => !child.Doomed || Doomed;

    /// <summary>The child at "a/b/c", inactive ones included; none if there is none.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var step in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan()[step];
            Node? next = null;
            foreach (var child in node.children)
                if (node.Finds(child) && name.SequenceEqual(child.Name))
                {
                    next = child;
                    break;
                }
            if (next == null)
                return null;
            node = next;
        }
        return node;
    }

    /// <summary>The nearest node below with this name, at any depth.</summary>
    public Node? FindBelow(string name)
    {
        foreach (var child in children)
            if (Finds(child) && child.Name == name)
                return child;
        foreach (var child in children)
            if (Finds(child) && child.FindBelow(name) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Moves the node, and all below it, under another one (null: to the root).
    /// Its place in the world is kept, unless keepWorld is false: then its local numbers are.
    /// What leaves a destroyed parent in the same frame lives on.
    /// </summary>
    public void SetParent(Node? parent, bool keepWorld = true)
    {
        if (parent == Parent || buried)
            return;
        if (parent?.IsInside(this) == true)
            throw new InvalidOperationException($"\"{Path}\" can't be put under its own child \"{parent.Path}\".");
        var (position, turn, size) = keepWorld ? (Position, Rotation, WorldScale) : default;
        (Parent?.children ?? World.Roots).Remove(this);
        Parent = parent;
        (parent?.children ?? World.Roots).Add(this);
        MarkMoved();
        RefreshDoom();
        RefreshPage();
        if (keepWorld)
        {
            var above = parent?.WorldScale ?? Vector3.One;
            LocalScale = new(Ratio(size.X, above.X), Ratio(size.Y, above.Y), Ratio(size.Z, above.Z));
            Rotation = turn;
            Position = position;
        }
        RefreshActivity();
        static float Ratio(float a, float b) => b == 0 ? a : a / b;
    }

    /// <summary>Under the parent at position 0, unturned, at scale 1.</summary>
    public void Nest(Node? parent)
    {
        SetParent(parent, false);
        LocalPosition = default;
        LocalRotation = Quaternion.Identity;
        LocalScale = Vector3.One;
    }

    /// <summary>Place among the siblings; later ones lie above earlier ones in the interface.</summary>
    public int Order
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (buried)
                return;
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
        }
    }

    public void ToFirst() => Order = 0;

    public void ToLast() => Order = int.MaxValue;

    List<Node> Siblings => Parent?.children ?? World.Roots;

    /// <summary>Takes effect at the end of the frame.</summary>
    public void Destroy()
    {
        if (Doom())
            World.Doomed(this);
    }

    /// <summary>At once, hooks included.</summary>
    public void DestroyNow()
    {
        if (buried)
            return;
        Doom();
        bool was = ActiveInTree;
        ActiveInTree = false;
        if (was)
            Sleep();
        Bury();
        Siblings.Remove(this);
        Parent = null;
    }

    /// <summary>False if this node was destroyed before.</summary>
    bool Doom()
    {
        if (Gone || destroyed)
            return false;
        destroyed = true;
        RefreshDoom();
        return true;
    }

    void RefreshDoom()
    {
        bool now = destroyed || Parent is { Doomed: true };
        if (now == Doomed)
            return;
        Doomed = now;
        NotifyFollowers();
        foreach (var child in children)
            child.RefreshDoom();
    }

    void Bury()
    {
        if (buried)
            return;
        buried = true;
        for (int i = 0; i < components.Count; )
        {
            var one = components[i];
            one.End();
            i = After(one, i, components);
        }
        for (int i = 0; i < children.Count; )
        {
            var one = children[i];
            one.Bury();
            i = After(one, i, children);
        }
        Gone = true;
    }

    public override string ToString() => Gone ? $"{Name} (gone)" : Path;
}
