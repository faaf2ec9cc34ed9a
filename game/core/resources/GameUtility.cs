/*
 * Finds nodes deep in a tree and hangs nodes under a target, taking over its layer.
 */
namespace Kilnheart;

public static class GameUtility
{
    /// <summary>The child at this path, or the first one below that has it.</summary>
    public static Node? FindDeepChild(Node target, string childName)
    {
        if (target.Find(childName) is { } found)
            return found;
        // Goes depth first: a match far below the first child wins over a nearer one below the
        // second.
        foreach (var child in target.Children)
            if (FindDeepChild(child, childName) is { } deeper)
                return deeper;
        return null;
    }

    /// <summary>
    /// Only the first node found is asked for T; later matches aren't tried.
    /// </summary>
    public static T? FindDeepChild<T>(Node target, string childName)
        where T : class => FindDeepChild(target, childName)?.Get<T>();

    public static void AddChildToTarget(Node target, Node child)
    {
        child.Nest(target);
        ChangeChildLayer(child, target.Layer);
    }

    public static void ChangeChildLayer(Node t, int layer) => t.SetLayerOfAll(layer);
}
