using Engine.Interface;

namespace Qel.UI;

/// <summary>
/// A list of any length with a few cells: those that leave the view at one end come back at the other with new content.
/// It stands in the content of a scroll view; a cell is a copy of copyItemChild.
/// </summary>
public sealed class InfinityScrollGroup : Component, ISized
{
    /// <summary>Horizontal: rows from left to right, and down. Vertical: columns down, and to the right.</summary>
    public enum Axis
    {
        Horizontal,
        Vertical,
    }

    sealed class Cell(Node node)
    {
        public readonly Node Node = node;
        public readonly Component[] Components = [.. node.Components];

        /// <summary>What it shows; -1: nothing yet.</summary>
        public int Entry = -1;
    }

    abstract class ComponentAction
    {
        public abstract void Invoke(int index, Component component);
    }

    sealed class ChildComponentAction<T> : ComponentAction
        where T : Component
    {
        public Action<int, T>? callBack;

        public override void Invoke(int index, Component component) => callBack?.Invoke(index, (T)component);
    }

    public Node? copyItemChild;
    public int itemCount;
    public ScrollView? scrollRect;

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 padding;
    public Vector2 cellSize = new(100);
    public Vector2 spacing;
    public Axis sortAxis;

    /// <summary>Cells in a row, or in a column.</summary>
    public int constraintCount = 1;

    /// <summary>The list is at least this long.</summary>
    public float MinScrollLength;
    public Action<int, Node>? updateChildCallBack;
    public Action<Vector2>? onSizeChange;

    readonly List<Cell> rectChildren = [];
    readonly Queue<Cell> childCache = [];
    readonly Dictionary<Type, ComponentAction> updateChildComponentCallBack = [];
    int lastRowIndex;
    Vector2 total;

    bool Down => sortAxis == Axis.Horizontal;
    Vector2 Step => cellSize + spacing;
    int displayItemCount => rectChildren.Count;
    int itemMaxRow => (itemCount + constraintCount - 1) / constraintCount;

    Sizes ISized.Sizes(bool across) => across ? new(total.X, total.X) : new(total.Y, total.Y);

    protected override void Created()
    {
        scrollRect ??= Node.GetAbove<ScrollView>();
        if (scrollRect != null)
            scrollRect.Moved += Follow;
        void Follow(Vector2 position)
        {
            if (!Gone)
                Scroll();
        }
    }

    // ---- cells

    public void Init(int displayCount, int itemCount, Node? copyItemChild)
    {
        foreach (var cell in rectChildren)
            cell.Node.DestroyNow();
        rectChildren.Clear();
        if (copyItemChild != null)
            this.copyItemChild = copyItemChild;
        SetDisplayCount(displayCount);
        SetItemCount(itemCount);
    }

    public void SetDisplayCount(int newCount)
    {
        while (rectChildren.Count < newCount)
            CreateNewDisplayChild();
        while (rectChildren.Count > newCount)
            DestroyChild(rectChildren[0]);
    }

    void CreateNewDisplayChild()
    {
        if (copyItemChild?.Rect == null)
            throw new InvalidOperationException($"copyItem({copyItemChild?.Name}) is not a RectTransform type");
        if (!childCache.TryDequeue(out var cell))
        {
            cell = new(Engine.Assets.Copies.Copy(copyItemChild, Node));
            var rect = cell.Node.MakeRect();
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0, 1);
            cell.Node.Active = false;
        }
        rectChildren.Add(cell);
    }

    void DestroyChild(Cell cell)
    {
        rectChildren.Remove(cell);
        cell.Node.Active = false;
        childCache.Enqueue(cell);
    }

    // ---- content

    public void SetItemCount(int newCount, bool callUpdate = false)
    {
        bool shorter = newCount < itemCount;
        itemCount = newCount;
        if (shorter)
            KeepInView();
        lastRowIndex = RowInView();
        UpdateLayoutChildren(callUpdate);
    }

    /// <summary>Fills every cell anew.</summary>
    public void RefreshAll()
    {
        lastRowIndex = RowInView();
        UpdateLayoutChildren(callUpdateAlways: true);
    }

    public void RegUpdateCallback(Action<int, Node> call) => updateChildCallBack += call;

    public void UnRegUpdateCallback(Action<int, Node> call) => updateChildCallBack -= call;

    /// <summary>For cells that carry exactly this component. Several listeners are all told.</summary>
    public void RegUpdateCallback<T>(Action<int, T> call)
        where T : Component
    {
        if (!updateChildComponentCallBack.TryGetValue(typeof(T), out var action))
            updateChildComponentCallBack.Add(typeof(T), action = new ChildComponentAction<T>());
        ((ChildComponentAction<T>)action).callBack += call;
    }

    public void UnRegUpdateCallback<T>(Action<int, T> call)
        where T : Component
    {
        if (updateChildComponentCallBack.TryGetValue(typeof(T), out var action))
            ((ChildComponentAction<T>)action).callBack -= call;
    }

    void UpdateChildListCallback(int index, Cell cell)
    {
        cell.Entry = index;
        updateChildCallBack?.Invoke(index, cell.Node);
        foreach (var component in cell.Components)
            if (updateChildComponentCallBack.TryGetValue(component.GetType(), out var action))
                action.Invoke(index, component);
    }

    // ---- places

    /// <summary>Puts every cell where its entry belongs, and fills those that show something else.</summary>
    void UpdateLayoutChildren(bool callUpdateAlways)
    {
        for (int i = 0; i < rectChildren.Count; i++)
        {
            var cell = rectChildren[i];
            int entry = i + constraintCount * lastRowIndex;
            int row = entry / constraintCount;
            int place = entry % constraintCount;
            var rect = cell.Node.Rect!;
            rect.Size = cellSize;
            rect.Place =
                new Vector2(padding.X, -padding.W) + new Vector2(Down ? place : row, Down ? -row : -place) * Step;
            if (cell.Node.Parent!.Children[i] != cell.Node)
                cell.Node.Order = i;
            bool inside = entry < itemCount;
            bool was = cell.Node.Active;
            if (was != inside)
                cell.Node.Active = inside;
            if (inside && (callUpdateAlways || !was || cell.Entry != entry))
                UpdateChildListCallback(entry, cell);
        }
        UpdateLayoutContent();
    }

    Vector2 SizeOfAll()
    {
        var size =
            new Vector2(Down ? constraintCount : itemMaxRow, Down ? itemMaxRow : constraintCount) * Step
            - spacing
            + new Vector2(padding.X + padding.Z, padding.Y + padding.W);
        return Down
            ? size with
            {
                Y = MathF.Max(size.Y, MinScrollLength),
            }
            : size with
            {
                X = MathF.Max(size.X, MinScrollLength),
            };
    }

    // A list that has become shorter shows its new end at once, instead of flying there.
    void KeepInView()
    {
        if (scrollRect?.Content?.Rect is not { } content || scrollRect.Viewport?.Rect is not { } view)
            return;
        var hidden = Vector2.Max(default, SizeOfAll() - view.Size);
        content.Place = Down
            ? content.Place with
            {
                Y = MathF.Min(content.Place.Y, hidden.Y),
            }
            : content.Place with
            {
                X = MathF.Max(content.Place.X, -hidden.X),
            };
    }

    void UpdateLayoutContent()
    {
        var size = SizeOfAll();
        if (size != total)
        {
            total = size;
            Layouts.Changed(this);
        }
        Node.MakeRect().Size = size;
        onSizeChange?.Invoke(size);
    }

    /// <summary>Column and row at a place, counted from the group's upper left corner, y up.</summary>
    public (int, int) PositionToGrid(Vector2 pos) =>
        ((int)((pos.X - padding.X) / Step.X), (int)((-pos.Y - padding.W) / Step.Y));

    public int PositionToRealIndex(Vector2 pos)
    {
        var (x, y) = PositionToGrid(pos);
        return Down ? x + constraintCount * y : y + constraintCount * x;
    }

    /// <summary>pos: where the content hangs.</summary>
    public float ContentPositionToRowIndex(Vector2 pos) =>
        Down ? (pos.Y - padding.W) / Step.Y : (-pos.X - padding.X) / Step.X;

    int RowInView()
    {
        if (scrollRect?.Content?.Rect is not { } content)
            return 0;
        return Math.Clamp(
            (int)ContentPositionToRowIndex(content.Place),
            0,
            Math.Max(0, itemMaxRow - displayItemCount / constraintCount)
        );
    }

    /// <summary>Follows the view.</summary>
    void Scroll()
    {
        int row = RowInView();
        if (row == lastRowIndex)
            return;
        ScrollChild(row - lastRowIndex);
        lastRowIndex = row;
        UpdateLayoutChildren(callUpdateAlways: false);
    }

    // Those that stay in view keep their content; the others change ends.
    void ScrollChild(int rows)
    {
        int cells = Math.Min(Math.Abs(rows) * constraintCount, rectChildren.Count);
        for (; cells > 0; cells--)
        {
            var moved = rows > 0 ? rectChildren[0] : rectChildren[^1];
            rectChildren.RemoveAt(rows > 0 ? 0 : rectChildren.Count - 1);
            rectChildren.Insert(rows > 0 ? rectChildren.Count : 0, moved);
        }
    }

    /// <summary>
    /// Brings an entry to the beginning of the view; the view's own rules bring the content back from beyond its end.
    /// </summary>
    public void ScrollToItem(int itemIndex)
    {
        if (itemIndex < 0 || itemIndex >= itemCount || scrollRect?.Content?.Rect is not { } content)
            return;
        int row = itemIndex / constraintCount;
        content.Place = Down
            ? content.Place with
            {
                Y = padding.W + Step.Y * row,
            }
            : content.Place with
            {
                X = -padding.X - Step.X * row,
            };
        this.Run(RefreshAtEndOfFrame());
    }

    IEnumerator<Wait> RefreshAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        UpdateLayoutChildren(callUpdateAlways: true);
    }
}
