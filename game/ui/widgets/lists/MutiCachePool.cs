namespace Kilnheart;

/// <summary>
/// Items of one kind that are shown anew again and again: they wait out of sight instead of being switched off.
/// </summary>
public sealed class MutiCachePool<T>
    where T : Component
{
    readonly List<T> mUsed = [];
    readonly List<T> mCached = [];
    LocalVessaObjctPool? mPool;
    public T? tempitem { get; private set; }

    public void Init(Node obj, Node copyitem)
    {
        mPool = LocalVessaObjctPool.Create(obj);
        mPool.CreateCache<T>(copyitem);
    }

    public T get()
    {
        if (mCached.Count > 0)
        {
            tempitem = mCached[0];
            mCached.RemoveAt(0);
            tempitem.Node.Active = true;
        }
        else
            tempitem = mPool!.DeQueue<T>()!;
        mUsed.Add(tempitem);
        return tempitem;
    }

    public void cache(T one)
    {
        mCached.Add(one);
        one.Node.Active = false;
    }

    /// <summary>All go out of sight.</summary>
    public void clear()
    {
        foreach (var one in mUsed)
        {
            one.Node.LocalPosition = new(GameLogic.Random(-10000, -5000), GameLogic.Random(-50000, 50000), 0);
            mCached.Add(one);
        }
        mUsed.Clear();
    }

    /// <summary>Switches off those that the next showing won't need.</summary>
    public void hold(int count)
    {
        for (int i = count; i < mCached.Count; i++)
            mCached[i].Node.Active = false;
    }
}
