namespace Kilnheart;

/// <summary>The scatters of pickups that are under way.</summary>
public sealed class DeadGoodMgr
{
    readonly List<DeadGoodCtrl> mList = [];

    /// <summary>The list is copied, so its owner may fill it anew at once. radius: in cells.</summary>
    public void StartDrop(Vector3 position, List<BattleDropData> drops, int radius, Node parent)
    {
        mList.RemoveAll(static scatter => scatter.IsOver);
        if (drops.Count > 0)
            mList.Add(new(position, [.. drops], radius, parent));
    }

    /// <summary>What has not jumped out yet never will.</summary>
    public void DeInit()
    {
        foreach (var scatter in mList)
            scatter.DeInit();
        mList.Clear();
    }
}
