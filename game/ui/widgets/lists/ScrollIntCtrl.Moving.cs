using Engine.Interface;

namespace Kilnheart;

// A drag, the run after it, and coming to rest.
public abstract partial class ScrollIntCtrl<T>
{
    int wheelIndex;
    double wheelTime = double.NegativeInfinity;

    void OnDragBegin(PointerEvent e)
    {
        Rest();
        OnBeginDragEvent?.Invoke();
        Updater.RemoveUpdateUI(OnUpdate);
    }

    void OnDrags(PointerEvent e) => UpdateSize();

    void OnDragEnd(PointerEvent e)
    {
        base.Speed *= Speed;
        Updater.RemoveUpdateUI(OnUpdate);
        Updater.AddUpdateUI(OnUpdate);
    }

    void OnUpdate(float delta)
    {
        UpdateScroll();
        lastspeed = Along(base.Speed);
    }

    public void UpdateScroll()
    {
        UpdateSize();
        UpdateInfinity();
    }

    /// <summary>Comes to rest on the item in the middle once the speed hardly changes.</summary>
    void UpdateInfinity()
    {
        if (MathF.Abs(Along(base.Speed) - lastspeed) >= SteadySpeed || mCurrentIndex >= mList.Count)
            return;
        float before = ScrollShare;
        base.Speed = default;
        ScrollShare = mList[mCurrentIndex].normalize;
        float shift = (ScrollShare - before) * allWidth;
        ChildShift = shift; // what is seen stays where it is
        Updater.RemoveUpdateUI(OnUpdate);
        seq = Tweens.Sequence(this).Then(Slide(shift > 0 ? -Swing : Swing)).Then(Slide(0));
        OnScrollEnd?.Invoke(mCurrentIndex, mList[mCurrentIndex].one);
    }

    Tween Slide(float end) => Tweens.To(() => ChildShift, v => ChildShift = v, end, SwingTime).OnMoved(UpdateSize);

    // A touch takes over whatever still moves.
    void Rest()
    {
        seq?.Kill();
        if (mScrollChild.Exists())
            ChildShift = 0;
    }

    // Notches that follow quickly count from the item that the carousel is on its way to.
    protected override bool TurnByWheel(bool back)
    {
        int from = Clock.UnscaledTime - wheelTime < GotoTime ? wheelIndex : mCurrentIndex;
        int next = from + (back ? -1 : 1);
        if (next < 0 || next >= mList.Count || !bUseScrollEvent)
            return true;
        wheelIndex = next;
        wheelTime = Clock.UnscaledTime;
        OnBeginDragEvent?.Invoke();
        GotoInt(next, playanimation: true);
        return true;
    }

    /// <summary>Brings an item to the middle.</summary>
    public void GotoInt(int index, bool playanimation = false)
    {
        if (index < 0 || index >= mList.Count)
            return;
        Updater.RemoveUpdateUI(OnUpdate);
        Rest();
        base.Speed = default;
        float end = mList[index].normalize;
        if (!playanimation || MathF.Abs(end - ScrollShare) * allWidth < 1)
        {
            Arrive();
            return;
        }
        seq = Tweens
            .To(
                () => ScrollShare,
                v =>
                {
                    ScrollShare = v;
                    UpdateSize();
                },
                end,
                GotoTime
            )
            .For(this)
            .OnEnded(Arrive);

        void Arrive()
        {
            ScrollShare = end;
            mCurrentIndex = index;
            UpdateSize();
            OnScrollEnd?.Invoke(index, mList[index].one);
        }
    }
}
