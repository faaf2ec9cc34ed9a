using Qel.UI;

namespace Kilnheart;

/// The long list of a window; T is the component on its rows.
public abstract class InfinityBase<T> : Component where T : Component
{
    public InfinityScrollGroup infinity = null!;
    public Node copyItem = null!;
    /// Rows that fit into the view and one more, times the cells in a row.
    public int initDisplayCount = 40;
    /// Fills a cell with an entry.
    public Action<int, T>? updatecallback;

    /// Once.
    public void Init(int itemcount)
    {
        infinity.RegUpdateCallback<T>(UpdateChildCallbak);
        infinity.Init(initDisplayCount, itemcount, copyItem);
    }
    public void SetItemCount(int itemcount) => infinity.SetItemCount(itemcount);
    public void Refresh() => infinity.RefreshAll();
    void UpdateChildCallbak(int index, T one) => updatecallback?.Invoke(index, one);
}
