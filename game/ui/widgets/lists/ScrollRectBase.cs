using Engine.Interface;

namespace Kilnheart;

/// <summary>Hands the touches of a scroll view on, so that the view itself can have events of their names.</summary>
public abstract class ScrollTouches : ScrollView
{
    public sealed override void BeginDrag(PointerEvent e) => OnBeginDrag(e);

    public sealed override void Drag(PointerEvent e) => OnDrag(e);

    public sealed override void EndDrag(PointerEvent e) => OnEndDrag(e);

    protected virtual void OnBeginDrag(PointerEvent e) => base.BeginDrag(e);

    protected virtual void OnDrag(PointerEvent e) => base.Drag(e);

    protected virtual void OnEndDrag(PointerEvent e) => base.EndDrag(e);
}

/// <summary>A scroll view that windows can hold still, listen to, and let settle on whole pages.</summary>
public partial class ScrollRectBase : ScrollTouches
{
    public new Action<PointerEvent>? BeginDrag;
    public new Action<PointerEvent>? Drag;
    public new Action<PointerEvent>? EndDrag;
    public Action? OnClick;

    /// <summary>After a drag between pages: the page that comes.</summary>
    public Action<int>? EndDragItem;
    public Action<Vector2>? ValueChanged;

    /// <summary>Forbids drags, whatever UseDrag says.</summary>
    public bool DragDisableForce;

    /// <summary>Whether drags are taken at all.</summary>
    public bool bUseScrollEvent = true;
    bool _usegrag = true;
    bool _dragging;
    bool _sendfinish;

    public bool UseDrag
    {
        get => _usegrag && !DragDisableForce;
        set
        {
            _usegrag = value;
            if (!value)
                _dragging = false;
        }
    }
    public bool bDragging
    {
        get => _dragging;
        set
        {
            _dragging = value;
            if (value)
                _sendfinish = false;
        }
    }
    public bool bSendFinish
    {
        get => _sendfinish;
        set => _sendfinish = value;
    }

    bool LetsThrough => bUseScrollEvent && UseDrag;

    protected override void Created()
    {
        base.Created();
        Moved += OnValueChanged;
        Clicked += () => OnClick?.Invoke();
    }

    public void RemoveAllListeners() => Moved -= OnValueChanged;

    void OnValueChanged(Vector2 v)
    {
        scrollpercent = v.X;
        ValueChanged?.Invoke(v);
    }

    protected override void Frame()
    {
        if (UseWhole)
            OnUpdateWhole();
        OnUpdateGoto();
    }

    // ---- drags

    protected override void OnBeginDrag(PointerEvent e)
    {
        if (LetsThrough)
            OnBeginDragInternal(e);
    }

    protected override void OnDrag(PointerEvent e)
    {
        if (LetsThrough)
            OnDragInternal(e);
    }

    protected override void OnEndDrag(PointerEvent e)
    {
        if (LetsThrough)
            OnEndDragInternal(e);
    }

    /// <summary>With the two that follow: a drag that another view hands over. It passes this view's locks.</summary>
    public void OnBeginDragInternal(PointerEvent e)
    {
        base.OnBeginDrag(e);
        bGotoStart = false;
        if (UseWhole)
            OnBeginDragWhole();
        BeginDrag?.Invoke(e);
    }

    public void OnDragInternal(PointerEvent e)
    {
        base.OnDrag(e);
        if (UseWhole)
            OnDragWhole(Across ? e.Delta.X : -e.Delta.Y);
        Drag?.Invoke(e);
    }

    public void OnEndDragInternal(PointerEvent e)
    {
        base.OnEndDrag(e);
        if (UseWhole)
            OnEndDragWhole(e);
        EndDrag?.Invoke(e);
    }

    // ---- the wheel

    /// <summary>Whole pages turn by tabs and drags alone.</summary>
    public sealed override void Wheel(PointerEvent e)
    {
        if (UseWhole || !UseDrag || Dragging)
            return;
        bGotoStart = false;
        if (!TurnByWheel(back: e.Wheel > 0))
            base.Wheel(e);
    }

    /// <summary>Goes one item on for a notch. False in a view that scrolls freely.</summary>
    protected virtual bool TurnByWheel(bool back) => false;

    // ---- going to a place

    const float GotoShare = .2f;
    const float GotoNear = 3;
    bool bGotoStart;
    float mGotoValue;

    /// <summary>Moves the content to an offset along the way it scrolls.</summary>
    public void Goto(float value, bool playanimation)
    {
        mGotoValue = value;
        bGotoStart = playanimation;
        if (!playanimation)
            Offset = value;
    }

    float Offset
    {
        get => Across ? Place.X : Place.Y;
        set => Place = Across ? Place with { X = value } : Place with { Y = value };
    }

    void OnUpdateGoto()
    {
        if (!bGotoStart)
            return;
        bGotoStart = MathF.Abs(Offset - mGotoValue) >= GotoNear;
        Offset += (mGotoValue - Offset) * GotoShare;
    }
}
