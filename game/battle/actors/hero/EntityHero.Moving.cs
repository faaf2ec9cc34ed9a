namespace Kilnheart;

public sealed partial class EntityHero
{
    /// <summary>Hears of the hero's movement at once, or some seconds later.</summary>
    /// <param name="Call">An action that takes the sample of the stick, or one without arguments.</param>
    readonly record struct MoveListener(Delegate Call, float DelaySeconds)
    {
        public void Hear(JoyData data)
        {
            if (Call is Action<JoyData> takesSample)
                takesSample(data);
            else
                ((Action)Call)();
        }
    }

    /// <summary>World units between two puffs of dust.</summary>
    const float BubbleSpacing = 2;

    readonly List<MoveListener> mMoveStartList = [];
    readonly List<MoveListener> mMovingList = [];
    readonly List<MoveListener> mMoveEndList = [];
    readonly SequencePool delayedListeners = new();
    float mBubbleDistance;

    public void AddMoveStart(Action call, float delay = 0) => mMoveStartList.Add(new(call, delay));

    /// <summary>The listener hears every sample of the stick while the hero moves.</summary>
    public void AddMoving(Action<JoyData> call, float delay = 0) => mMovingList.Add(new(call, delay));

    public void AddMoveEnd(Action call, float delay = 0) => mMoveEndList.Add(new(call, delay));

    public void RemoveMoveStart(Action call) => mMoveStartList.RemoveAll(listener => listener.Call.Equals(call));

    public void RemoveMoving(Action<JoyData> call) => mMovingList.RemoveAll(listener => listener.Call.Equals(call));

    public void RemoveMoveEnd(Action call) => mMoveEndList.RemoveAll(listener => listener.Call.Equals(call));

    public void DoMoveStart() => Raise(mMoveStartList);

    public void DoMoving(JoyData data) => Raise(mMovingList, data);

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

    void Raise(List<MoveListener> listeners, JoyData data = default)
    {
        for (int i = 0; i < listeners.Count; i++)
        {
            if (listeners[i].DelaySeconds > 0)
                RaiseLater(listeners, listeners[i], data);
            else
                listeners[i].Hear(data);
        }
    }

    void RaiseLater(List<MoveListener> listeners, MoveListener listener, JoyData data)
    {
        delayedListeners.Get().Wait(listener.DelaySeconds).Call(CallUnlessRemoved);

        void CallUnlessRemoved()
        {
            if (listeners.Contains(listener))
                listener.Hear(data);
        }
    }
}
