namespace Kilnheart;

/// <summary>Reusable nodes by the path of their template.</summary>
public sealed class HoldPoolManager
{
    readonly IdleNodes mEffectList = new();

    public Node? Get(string key) => Get(key, GameNode.SoundNode);

    public Node? Get(string key, Node parent)
    {
        if (mEffectList.Take(key) is { } idle)
            return idle;
        if (ResourceManager.Load<Engine.Assets.Template>(key)?.Make(parent) is not { } made)
            return null;
        made.Name = key;
        return made;
    }

    /// <summary>Filed under the name that the node has now.</summary>
    public void Cache(Node? obj) => Cache(obj, GameNode.SoundNode);

    public void Cache(Node? obj, Node parent)
    {
        if (obj.Exists())
            mEffectList.Keep(obj, parent);
    }

    public void Release() => mEffectList.DestroyAll();
}
