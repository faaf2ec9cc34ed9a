using Engine.Interface;

namespace Kilnheart;

// Whole pages: a flick turns to the next one that isn't locked, a slow release stays with the one in view.
public partial class ScrollRectBase
{
    const float SettleSpeed = 7;
    const float Near = 2;
    const float RestTime = .1f;

    public bool UseWhole;

    /// <summary>A release slower than this, in units a frame, turns no page.</summary>
    public float SpeedCritical = 20;

    float scrollpercent;
    float Whole_PerOne;
    float AllWidth;
    float speed;
    double speedAt;
    float scrollendpos;

    /// <summary>The drag has begun while a page was still on its way into view.</summary>
    bool caughtPage;
    int Whole_Count;
    int currentPage;
    bool[]? mLocks;
    Action? mPageAniFinish;

    /// <summary>Pages are as large as the cells of the grid.</summary>
    public void SetWhole(Grid grid, int count)
    {
        UseWhole = true;
        Whole_PerOne = Across ? grid.Cell.X : grid.Cell.Y;
        Whole_Count = count;
        AllWidth = Whole_PerOne * (count - 1);
        Content!.MakeRect().Extra = Across ? new(AllWidth, 0) : new(0, AllWidth);
    }

    /// <summary>onFinish: at the end of this motion, and of all later ones until it is replaced.</summary>
    public void SetPage(int page, bool animate = false, Action? onFinish = null)
    {
        // A drag that a list on the old page has handed over would never end.
        _dragging = false;
        LetGo();
        currentPage = page;
        mPageAniFinish = onFinish;
        UpdateScrollEndPos();
        if (animate)
            bSendFinish = false;
        else
            Share = scrollendpos;
    }

    /// <summary>Yes: the page is passed over.</summary>
    public void SetLocks(bool[]? locks) => mLocks = locks;

    /// <summary>The one in view.</summary>
    public int GetPage() =>
        Math.Clamp((int)((Across ? scrollpercent : 1 - Position.Y) * Whole_Count), 0, Math.Max(0, Whole_Count - 1));

    public int GetNextUnlock(int currentindex, bool left)
    {
        int step = left ? -1 : 1;
        if (mLocks == null)
            return currentindex + step;
        for (int i = currentindex + step; i >= 0 && i < mLocks.Length; i += step)
            if (!mLocks[i])
                return i;
        return currentindex;
    }

    public void UpdateScrollEndPos() => scrollendpos = AllWidth > 0 ? Whole_PerOne * currentPage / AllWidth : 0;

    // From the first page to the last: rightward, or down.
    float Share
    {
        get => Across ? Position.X : 1 - Position.Y;
        set => Position = Across ? Position with { X = value } : Position with { Y = 1 - value };
    }

    void OnBeginDragWhole()
    {
        caughtPage = !_sendfinish;
        bDragging = true;
    }

    void OnDragWhole(float way)
    {
        speed = way;
        speedAt = Clock.UnscaledTime;
    }

    /// <summary>A swipe turns no page under a window or a curtain that has come over the view meanwhile.</summary>
    void OnEndDragWhole(PointerEvent e)
    {
        bool isCovered = Pointers.At(e.PressPosition) is { } top && !top.IsInside(Node);
        if (!isCovered)
            currentPage = PageOfSwipe(e.Position - e.PressPosition);
        _dragging = false;
        speed = 0;
        Speed = default;
        UpdateScrollEndPos();
        EndDragItem?.Invoke(currentPage);
    }

    int PageOfSwipe(Vector2 way)
    {
        bool hasRested = Clock.UnscaledTime - speedAt > RestTime;
        if (!hasRested && MathF.Abs(speed) >= SpeedCritical)
            return Math.Clamp(GetNextUnlock(currentPage, speed > 0), 0, Math.Max(0, Whole_Count - 1));
        bool isAcrossPages = Across ? MathF.Abs(way.Y) > MathF.Abs(way.X) : MathF.Abs(way.X) > MathF.Abs(way.Y);
        if (caughtPage && isAcrossPages) // whoever scrolls in the page that comes wants it to stay
            return currentPage;
        int page = GetPage();
        return mLocks == null || page < mLocks.Length && !mLocks[page] ? page : currentPage;
    }

    void OnUpdateWhole()
    {
        if (_dragging || _sendfinish)
            return;
        float share = Share + (scrollendpos - Share) * MathF.Min(1, SettleSpeed * Updater.delta);
        bool there = MathF.Abs(share - scrollendpos) * AllWidth < Near;
        Share = there ? scrollendpos : share;
        if (!there)
            return;
        _sendfinish = true;
        mPageAniFinish?.Invoke();
    }
}
