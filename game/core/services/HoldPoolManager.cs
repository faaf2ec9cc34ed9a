namespace Kilnheart;

/// <summary>Reusable nodes by the path of their template.</summary>
public sealed class HoldPoolManager
{
    readonly Dictionary<string, Queue<Node>> mEffectList = [];

    public Node? Get(string key) => Get(key, GameNode.SoundNode);

    public Node? Get(string key, Node parent)
    {
        if (mEffectList.TryGetValue(key, out var idle) && idle.TryDequeue(out var one) && one.Exists())
        {
            one.Active = true;
            return one;
        }
        if (ResourceManager.Load<Engine.Assets.Template>(key)?.Make(parent) is not { } made)
            return null;
        made.Name = key;
        return made;
    }

    /// <summary>Filed under the name that the node has now.</summary>
    public void Cache(Node? obj) => Cache(obj, GameNode.SoundNode);

    public void Cache(Node? obj, Node parent)
    {
        if (!obj.Exists())
            return;
        obj.SetParent(parent, false);
        obj.Active = false;
        if (!mEffectList.TryGetValue(obj.Name, out var idle))
            mEffectList.Add(obj.Name, idle = new());
        idle.Enqueue(obj);
    }

    public void Release()
    {
        foreach (var idle in mEffectList.Values)
        foreach (var one in idle)
            if (one.Exists())
                one.Destroy();
        mEffectList.Clear();
    }
}
