using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// Computes rows, columns, grids and fitted sizes, once a frame and only where something has changed.
/// </summary>
public static class Layouts
{
    internal static readonly List<Layout> Running = [];
    internal static readonly List<ScrollView> Scrolls = [];
    static readonly List<Node> changed = [];

    internal static void Run()
    {
        // A list that is scrolled as it opens has no rows yet, and would be pulled back to its beginning.
        if (IsAnyScrolledTooFar())
            Arrange();
        for (int i = 0; i < Scrolls.Count; i++)
            Scrolls[i].RunStep();
        Arrange();
    }

    static bool IsAnyScrolledTooFar()
    {
        for (int i = 0; i < Scrolls.Count; i++)
            if (Scrolls[i].IsTooFar)
                return true;
        return false;
    }

    static void Arrange()
    {
        // One layout can change the room of another that hangs on it by its anchors alone, hence the repetition.
        for (int pass = 0; pass < 4 && FindChanged(); pass++)
        for (int i = 0; i < changed.Count; i++)
            Compute(changed[i]);
    }

    /// <summary>Says that a node wants another size than before.</summary>
    public static void Changed(Component component)
    {
        if (component.Node is not { } node)
            return;
        for (var child = node; child != null; child = child.Parent)
            if (child.Get<Layout>() is { } layout)
                layout.Stale = true;
            else if (child != node)
                return;
    }

    public static Sizes SizesOf(Node node, bool across)
    {
        var sizes = Sizes.None;
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is ISized one && node.Components[i].On)
                // A plate grows with what lies on it.
                sizes = one is Image ? sizes.Or(one.Sizes(across)) : one.Sizes(across).Or(sizes);
        if (node.Get<LayoutItem>() is { On: true } item)
            sizes = item.Sizes(across).Or(sizes);
        float least = Math.Max(0, sizes.Least);
        return new(least, Math.Max(least, sizes.Preferred), Math.Max(0, sizes.Flexible));
    }

    static bool FindChanged()
    {
        changed.Clear();
        for (int i = 0; i < Running.Count; i++)
        {
            var layout = Running[i];
            if (!layout.Stale && layout.Signature() == layout.Computed)
                continue;
            var top = Top(layout.Node);
            if (!changed.Contains(top))
                changed.Add(top);
        }
        return changed.Count > 0;
    }

    static Node Top(Node node)
    {
        while (node.Parent?.Get<Layout>() is { Running: true })
            node = node.Parent;
        return node;
    }

    // All widths first: how high a text is depends on how wide it may be.
    static void Compute(Node top)
    {
        Pass(top, true);
        Pass(top, false);
        Settle(top);
    }

    static void Pass(Node node, bool across)
    {
        bool any = false;
        for (int i = 0; i < node.Components.Count; i++) // its own size comes before that of its children
            if (node.Components[i] is Layout { Running: true } layout and not Arranger)
            {
                layout.Arrange(across);
                any = true;
            }
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Arranger { Running: true } arranger)
            {
                arranger.Arrange(across);
                any = true;
            }
        if (!any)
            return;
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i].Active)
                Pass(node.Children[i], across);
    }

    static void Settle(Node node)
    {
        bool any = false;
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Layout { Running: true } layout)
            {
                layout.Stale = false;
                layout.Computed = layout.Signature();
                any = true;
            }
        if (!any)
            return;
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i].Active)
                Settle(node.Children[i]);
    }
}
