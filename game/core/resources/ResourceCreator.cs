/*
 * Makes a new node from the template at a path, hangs it under a parent if one is given, and can
 * hand out one of its components instead of the node.
 */
using Engine.Assets;

namespace Kilnheart;

/// <summary>Makes widgets and decorations that many places share. Whoever asks owns what comes.</summary>
public abstract class ResourceCreator<T> : CInstance<T>
    where T : class, new()
{
    public Node? get_gameobject(string path) => ResourceManager.Load<Template>(path)?.Make();

    public C? Get<C>(string path)
        where C : class => get_gameobject(path)?.Get<C>();

    protected Node? Make(string path, Node? parent)
    {
        var made = get_gameobject(path);
        if (made != null && parent != null)
            GameTools.SetParentNormal(made, parent);
        return made;
    }

    /// <summary>
    /// Null means that the template is missing or that the made node has no C.
    /// </summary>
    protected internal C? Make<C>(string path, Node? parent)
        where C : class => Make(path, parent)?.Get<C>();
}
