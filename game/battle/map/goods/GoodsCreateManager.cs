/*
 * Hands out nodes by id: Get reuses an idle one or makes it from a template, and Cache moves it
 * from the list in use back to the idle ones.
 */
using Engine.Assets;

namespace Kilnheart;

/// <summary>The pool of the things that a room can launch.</summary>
public sealed class GoodsCreateManager
{
    readonly IdleNodes mList = new();
    readonly List<Node> mUseList = [];

    /// <summary>None for an id without a template.</summary>
    public Node? Get(int id)
    {
        string name = id.ToString();
        var thing = mList.Take(name) ?? Template.Make($"Game/Goods/GoodsCreate{id}", GameNode.m_BulletParent);
        if (thing == null)
            return null;
        thing.Name = name;
        thing.Active = true;
        mUseList.Add(thing);
        return thing;
    }

    public void Cache(Node thing)
    {
        // Only a node in use is kept, so a second call for it does nothing.
        if (mUseList.Remove(thing))
            mList.Keep(thing, GameNode.m_BulletParent);
    }

    public void Release()
    {
        foreach (var thing in mUseList)
            thing.Destroy();
        mUseList.Clear();
        mList.DestroyAll();
    }
}
