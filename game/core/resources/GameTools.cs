namespace Kilnheart;

/// <summary>Small works on nodes and lists.</summary>
public static class GameTools
{
    /// <summary>Under the parent at position 0, unturned, at scale 1; a rectangle's place becomes 0.</summary>
    public static void SetParentNormal(Node child, Node? parent)
    {
        child.Nest(parent);
        if (child.Rect != null)
            child.Rect.Place = default;
    }

    public static void DestroyChildren(Node t)
    {
        while (t.Children.Count > 0)
        {
            var child = t.Children[0];
            child.SetParent(null, false);
            child.Destroy();
        }
    }

    public static void SetLeft(Node t) => Anchor(t.Rect, new(0, 1), new(0, .5f));

    public static void SetLeft(Rect t) => Anchor(t, new(0, 1), new(0, .5f));

    public static void SetLeftTop(Node t) => Anchor(t.Rect, new(0, 1), new(0, 1));

    public static void SetLeftTop(Rect t) => Anchor(t, new(0, 1), new(0, 1));

    public static void SetTop(Node t) => Anchor(t.Rect, new(.5f, 1), new(.5f, 1));

    public static void SetTop(Rect t) => Anchor(t, new(.5f, 1), new(.5f, 1));

    static void Anchor(Rect? t, Vector2 anchor, Vector2 pivot)
    {
        if (t == null || t.Node.Gone)
            return;
        t.AnchorMin = t.AnchorMax = anchor;
        t.Pivot = pivot;
    }

    /// <summary>One component of each node below t, in the order of the tree; t itself is left out.</summary>
    public static List<T> GetComponentsInChildrens<T>(Node t)
        where T : class
    {
        var found = new List<T>();
        Collect(t, found);
        return found;

        static void Collect(Node node, List<T> found)
        {
            foreach (var child in node.Children)
            {
                if (child.Get<T>() is { } one)
                    found.Add(one);
                Collect(child, found);
            }
        }
    }

    /// <summary>Each element in turn is taken out and put back at random.</summary>
    public static void RandomSort<T>(List<T> list)
    {
        for (int i = 0, count = list.Count; i < count; i++)
        {
            var one = list[i];
            list.RemoveAt(i);
            list.Insert(GameLogic.Random(0, list.Count), one);
        }
    }
}
