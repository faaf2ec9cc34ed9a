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

    /// <summary>The cells that show an entry, in the order of the list.</summary>
    public List<T> Cells => infinity.Node.GetAllBelow<T>();

    /// <summary>After the entries have changed: fills each cell anew, once.</summary>
    public void Show(int itemcount, bool fromTop)
    {
        if (fromTop && infinity.scrollRect is { Content.Rect: { } content } view)
        {
            view.Speed = Vector2.Zero;
            content.Place = Vector2.Zero;
        }
        infinity.SetItemCount(itemcount, callUpdate: true);
    }

    /// <summary>Brings an entry into view, in the second row: the first shows that there is more above.</summary>
    public void ScrollTo(int entry)
    {
        int above = entry - infinity.constraintCount;
        if (above >= infinity.constraintCount)
            infinity.ScrollToItem(above);
    }

    public void Refresh() => infinity.RefreshAll();

    void UpdateChildCallbak(int index, T one) => updatecallback?.Invoke(index, one);
}
