namespace Kilnheart;

public sealed partial class EntityHero
{
    /// <summary>Hears of the hero's movement at once, or some seconds later.</summary>
    readonly record struct MoveListener(Action Call, float DelaySeconds);

    /// <summary>World units between two puffs of dust.</summary>
    const float BubbleSpacing = 2;

    readonly List<MoveListener> mMoveStartList = [];
    readonly List<MoveListener> mMoveEndList = [];
    readonly SequencePool delayedListeners = new();
    float mBubbleDistance;

    /// <summary>With every sample of the stick while the hero moves.</summary>
    public event Action<JoyData>? OnMoving;

    public void AddMoveStart(Action call, float delay = 0) => mMoveStartList.Add(new(call, delay));

    public void AddMoveEnd(Action call, float delay = 0) => mMoveEndList.Add(new(call, delay));

    public void RemoveMoveStart(Action call) => mMoveStartList.RemoveAll(listener => listener.Call == call);

    public void RemoveMoveEnd(Action call) => mMoveEndList.RemoveAll(listener => listener.Call == call);

    public void DoMoveStart() => Raise(mMoveStartList);

    public void DoMoving(JoyData data) => OnMoving?.Invoke(data);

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
