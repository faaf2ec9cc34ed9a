using Engine.Assets;

namespace Kilnheart;

/// <summary>The pool of the things that a room can launch.</summary>
public sealed class GoodsCreateManager
{
    readonly Dictionary<int, Queue<Node>> mList = [];
    readonly List<Node> mUseList = [];

    /// <summary>None for an id without a template.</summary>
    public Node? Get(int id)
    {
        var thing = TakeIdle(id) ?? Template.Make($"Game/Goods/GoodsCreate{id}", GameNode.m_BulletParent);
        if (thing == null)
            return null;
        thing.Name = id.ToString();
        thing.Active = true;
        mUseList.Add(thing);
        return thing;
    }

    public void Cache(Node thing)
    {
        if (!mUseList.Remove(thing))
            return;
        thing.Active = false;
        thing.SetParent(GameNode.m_BulletParent);
        int id = int.Parse(thing.Name);
        mList.TryAdd(id, new());
        mList[id].Enqueue(thing);
    }

    public void Release()
    {
        foreach (var thing in mUseList.Concat(mList.Values.SelectMany(idle => idle)))
            thing.Destroy();
        mUseList.Clear();
        mList.Clear();
    }

    Node? TakeIdle(int id)
    {
        if (mList.TryGetValue(id, out var idle))
            while (idle.TryDequeue(out var thing))
                if (thing.Exists())
                    return thing;
        return null;
    }
}
