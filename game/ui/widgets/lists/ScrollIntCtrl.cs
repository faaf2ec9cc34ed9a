namespace Kilnheart;

/// <summary>
/// A carousel: the item in the middle is larger and lies on top, and after a fling the nearest one settles there.
/// Only items near the middle exist; T is the component on them.
/// </summary>
public abstract partial class ScrollIntCtrl<T> : ScrollRectBase
    where T : Component
{
    const float Reach = 600;
    const float SteadySpeed = 50;
    const float Swing = 10;
    const float SwingTime = .2f;
    const float GotoTime = .5f;
    const int showCount = 10;

    /// <summary>The template; its width is the distance from one item to the next.</summary>
    public Node? copyItem;

    /// <summary>In the content: holds the items.</summary>
    public Node? mScrollChild;

    /// <summary>What a fling's speed is multiplied with.</summary>
    public new float Speed = 3;

    /// <summary>Fills an item.</summary>
    public Action<int, T>? OnUpdateOne;

    /// <summary>Told at each move which item is in the middle; none where that is far off.</summary>
    public Action<int, T?>? OnUpdateSize;

    /// <summary>Told on which item it has settled; none where that is far off.</summary>
    public Action<int, T?>? OnScrollEnd;
    public Action? OnBeginDragEvent;

    readonly List<ScrollData> mList = [];
    LocalVessaObjctPool? mObjPool;
    float maxScale = 1.5f;
    float minScale = 1;
    float itemWidth;
    float allWidth;
    float offsetx;
    float lastscrollpos = -1;
    float lastspeed;
    int mCurrentIndex;
    Tween? seq;

    protected override void Created()
    {
        base.Created();
        BeginDrag = OnDragBegin;
        Drag = OnDrags;
        EndDrag = OnDragEnd;
    }

    protected override void Destroyed() => Updater.RemoveUpdateUI(OnUpdate);

    // Along the way it scrolls.
    Vector2 Way => Across ? Vector2.UnitX : Vector2.UnitY;

    float Along(Vector2 v) => Vector2.Dot(v, Way);

    float ScrollShare
    {
        get => Along(Position);
        set => Position = Across ? Position with { X = value } : Position with { Y = value };
    }
    float ChildShift
    {
        get => Along(mScrollChild!.MakeRect().Place);
        set => mScrollChild!.MakeRect().Place = Way * value;
    }

    // ---- building

    /// <summary>For the next Init.</summary>
    public void SetScale(float min, float max)
    {
        minScale = min;
        maxScale = max;
    }

    public void Init(int count)
    {
        if (mObjPool == null)
        {
            mObjPool = LocalVessaObjctPool.Create(Node);
            mObjPool.CreateCache<T>(copyItem!);
            itemWidth = copyItem!.MakeRect().Width;
        }
        offsetx = (Across ? Node.MakeRect().Width : Node.MakeRect().Height) / 2;
        DeInit();
        mList.Clear();
        mCurrentIndex = 0;
        lastscrollpos = -1;
        lastspeed = 0;
        allWidth = itemWidth * Math.Max(0, count - 1);
        var content = Content!.MakeRect();
        content.Size = Across
            ? content.Size with
            {
                X = allWidth + 2 * offsetx,
            }
            : content.Size with
            {
                Y = allWidth + 2 * offsetx,
            };
        ScrollShare = 0;
        for (int i = 0; i < count; i++)
        {
            var data = new ScrollData(
                i,
                count > 1 ? i / (count - 1f) : 0,
                count > 1 ? itemWidth / allWidth : 0,
                minScale,
                maxScale
            );
            mList.Add(data);
            if (i < showCount)
                Fill(data);
        }
        UpdateSize();
        if (mCurrentIndex < mList.Count)
            OnScrollEnd?.Invoke(mCurrentIndex, mList[mCurrentIndex].one);
    }

    public void DeInit()
    {
        Updater.RemoveUpdateUI(OnUpdate);
        seq?.Kill();
        if (mScrollChild.Exists())
            ChildShift = 0;
        base.Speed = default;
        mObjPool?.Collect<T>();
        foreach (var data in mList)
            data.Miss();
    }

    void Fill(ScrollData data)
    {
        var one = mObjPool!.DeQueue<T>()!;
        UpdateOne(data.index, one);
        OnUpdateOne?.Invoke(data.index, one);
    }

    /// <summary>Puts an item, or none, in a place.</summary>
    public void UpdateOne(int i, T? one)
    {
        mList[i].Refresh(i, one);
        if (one == null)
            return;
        one.Node.Nest(mScrollChild);
        var rect = one.Node.MakeRect();
        rect.AnchorMin = rect.AnchorMax = Across ? new(0, .5f) : new(.5f, 0);
        rect.Place = Way * (itemWidth * i + offsetx);
    }

    // ---- each move

    /// <summary>Sizes and fills what the position asks for.</summary>
    public void UpdateSize()
    {
        float now = ScrollShare;
        if (now == lastscrollpos || mList.Count == 0)
            return;
        lastscrollpos = Math.Clamp(now, 0, 1);
        float best = 0;
        foreach (var data in mList)
        {
            float off = MathF.Abs(lastscrollpos - data.normalize) * allWidth;
            if (off > Reach && data.one != null)
            {
                mObjPool!.EnQueue<T>(data.one.Node);
                data.Miss();
            }
            else if (off <= Reach && data.one == null)
                Fill(data);
            float scale = data.UpdateScale(lastscrollpos);
            if (scale > best)
            {
                mCurrentIndex = data.index;
                best = scale;
            }
        }
        mList[mCurrentIndex].SetFront();
        OnUpdateSize?.Invoke(mCurrentIndex, mList[mCurrentIndex].one);
    }

    /// <summary>One place of the carousel, with or without an item.</summary>
    protected sealed class ScrollData(int index, float normalize, float normalize_range, float minScale, float maxScale)
    {
        public int index { get; private set; } = index;

        /// <summary>The position at which it is in the middle.</summary>
        public readonly float normalize = normalize;

        /// <summary>The distance to the next one.</summary>
        public readonly float normalize_range = normalize_range;
        public T? one { get; private set; }

        public void Refresh(int index, T? one)
        {
            this.index = index;
            this.one = one;
        }

        public void Miss() => one = null;

        public void SetFront() => one?.Node.ToLast();

        /// <summary>How large it is at this position; 0 without an item.</summary>
        public float UpdateScale(float normalizepos)
        {
            if (one == null)
                return 0;
            float off =
                normalize_range > 0 ? Math.Clamp(MathF.Abs(normalize - normalizepos) / normalize_range, 0, 1) : 0;
            float scale = maxScale - off * (maxScale - minScale);
            if (one.Node.LocalScale.X != scale)
                one.Node.LocalScale = new(scale);
            return scale;
        }
    }
}
