namespace Engine.Objects;

/// <summary>All nodes without a parent, and the end of those that were destroyed in this frame.</summary>
public static class World
{
    static readonly List<Node> doomedNodes = [];
    static readonly List<Component> doomedComponents = [];

    internal static readonly List<Node> Roots = [];
    public static IReadOnlyList<Node> RootNodes => Roots;

    /// <summary>The first node with this name anywhere, inactive ones included.</summary>
    public static Node? Find(string name)
    {
        foreach (var root in Roots)
            if (!root.Doomed && root.Name == name)
                return root;
        foreach (var root in Roots)
            if (!root.Doomed && root.FindBelow(name) is { } found)
                return found;
        return null;
    }

    public static T? Get<T>(bool inactiveToo = false)
        where T : class
    {
        foreach (var root in Roots)
            if (!root.Doomed && root.GetBelow<T>(inactiveToo) is { } found)
                return found;
        return null;
    }

    public static List<T> GetAll<T>(bool inactiveToo = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in Roots)
            if (!root.Doomed)
                root.CollectBelow(found, inactiveToo);
        return found;
    }

    internal static void Doomed(Node node) => doomedNodes.Add(node);

    internal static void Doom(Component component)
    {
        if (component.Gone || component.doomed)
            return;
        component.doomed = true;
        component.Node.NotifyFollowers();
        doomedComponents.Add(component);
    }

    /// <summary>Also ends what the hooks of the dying destroy.</summary>
    internal static void Bury()
    {
        int parts = 0;
        int nodes = 0;
        while (parts < doomedComponents.Count || nodes < doomedNodes.Count)
            if (parts < doomedComponents.Count)
                doomedComponents[parts++].DestroyNow();
            else
                doomedNodes[nodes++].DestroyNow();
        doomedComponents.Clear();
        doomedNodes.Clear();
    }

    /// <summary>Ends everything: for tests, and for a restart within the process.</summary>
    public static void Clear()
    {
        while (Roots.Count > 0)
            Roots[^1].DestroyNow();
        doomedComponents.Clear();
        doomedNodes.Clear();
        Hooks.Clear();
        Steps.Tweens.Clear();
    }
}
