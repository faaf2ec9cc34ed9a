using Engine.Assets;

namespace Kilnheart;

public static class ShortLists
{
    /// <summary>
    /// Makes the node show so many copies of a template, and returns their components. Copies that are there are used
    /// again; the node has no other children.
    /// </summary>
    public static List<T> Fill<T>(this Node parent, string template, int count)
        where T : class
    {
        for (int i = parent.Children.Count; i < count; i++)
            Template.Make(template, parent);
        foreach (var (index, child) in parent.Children.Index())
            child.Active = index < count;
        return [.. parent.Children.Take(count).Select(static child => child.Get<T>()!)];
    }
}
