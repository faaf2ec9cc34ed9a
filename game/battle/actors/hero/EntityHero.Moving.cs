namespace Kilnheart;

public sealed partial class EntityHero
{
    /// <summary>Hears of the hero's movement at once, or some seconds later.</summary>
    readonly record struct MoveListener(Action Call, float DelaySeconds);

    readonly record struct MovingListener(Action<JoyData> Call, float DelaySeconds);

    /// <summary>World units between two puffs of dust.</summary>
    const float BubbleSpacing = 2;

    readonly List<MoveListener> mMoveStartList = [];
    readonly List<MovingListener> mMovingList = [];
    readonly List<MoveListener> mMoveEndList = [];
    readonly SequencePool delayedListeners = new();
    float mBubbleDistance;

    public void AddMoveStart(Action call, float delay = 0) => mMoveStartList.Add(new(call, delay));

    /// <summary>The listener hears every sample of the stick while the hero moves.</summary>
    public void AddMoving(Action<JoyData> call, float delay = 0) => mMovingList.Add(new(call, delay));

    public void AddMoveEnd(Action call, float delay = 0) => mMoveEndList.Add(new(call, delay));

    public void RemoveMoveStart(Action call) => mMoveStartList.RemoveAll(listener => listener.Call == call);

    public void RemoveMoving(Action<JoyData> call) => mMovingList.RemoveAll(listener => listener.Call == call);

    public void RemoveMoveEnd(Action call) => mMoveEndList.RemoveAll(listener => listener.Call == call);

    public void DoMoveStart() => Raise(mMoveStartList);

    public void DoMoving(JoyData data)
    {
        for (int i = 0; i < mMovingList.Count; i++)
        {
            if (mMovingList[i].DelaySeconds > 0)
                RaiseLater(mMovingList[i], data);
            else
                mMovingList[i].Call(data);
        }
    }

    public void DoMoveEnd() => Raise(mMoveEndList);

    /// <summary>Delayed listeners hear nothing of the room that was left.</summary>
    public void OnGotoNextRoom() => delayedListeners.Clear();

    public void DoRunBubble(float dis)
    {
        mBubbleDistance += dis;
        if (mBubbleDistance < BubbleSpacing)
            return;
        mBubbleDistance -= BubbleSpacing;
        GameLogic.PlayEffect("Game/Player/RunBubble", position);
    }

    /// <summary>Only physics stops the hero at walls, so it stays where it is while its colliders are off.</summary>
    protected override bool GetCanPositionBy() => GetColliderEnable();

    protected override void OnSetPositionBy(Vector3 offset) => DoRunBubble(offset.Length());

    void Raise(List<MoveListener> listeners)
    {
        for (int i = 0; i < listeners.Count; i++)
        {
            if (listeners[i].DelaySeconds > 0)
                RaiseLater(listeners, listeners[i]);
            else
                listeners[i].Call();
        }
    }

    void RaiseLater(MovingListener listener, JoyData data)
    {
        delayedListeners.Get().Wait(listener.DelaySeconds).Call(CallUnlessRemoved);

        void CallUnlessRemoved()
        {
            if (mMovingList.Contains(listener))
                listener.Call(data);
        }
    }

    void RaiseLater(List<MoveListener> listeners, MoveListener listener)
    {
        delayedListeners.Get().Wait(listener.DelaySeconds).Call(CallUnlessRemoved);

        void CallUnlessRemoved()
        {
            if (listeners.Contains(listener))
                listener.Call();
        }
    }
}
