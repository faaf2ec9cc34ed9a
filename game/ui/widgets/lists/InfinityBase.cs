using Qel.UI;

namespace Kilnheart;

/// <summary>The long list of a window; T is the component on its rows.</summary>
public abstract class InfinityBase<T> : Component
    where T : Component
{
    public InfinityScrollGroup infinity = null!;
    public Node copyItem = null!;

    /// <summary>Rows that fit into the view and one more, times the cells in a row.</summary>
    public int initDisplayCount = 40;

    /// <summary>Fills a cell with an entry.</summary>
    public Action<int, T>? updatecallback;

    /// <summary>Once.</summary>
    public void Init(int itemcount)
    {
        infinity.RegUpdateCallback<T>(UpdateChildCallbak);
        infinity.Init(initDisplayCount, itemcount, copyItem);
    }

    public void SetItemCount(int itemcount) => infinity.SetItemCount(itemcount);

    public void Refresh() => infinity.RefreshAll();

    void UpdateChildCallbak(int index, T one) => updatecallback?.Invoke(index, one);
}
