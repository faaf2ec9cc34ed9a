namespace Kilnheart;

public sealed partial class EntityHero
{
    /// <summary>Listens to the hero's movement, at once or some seconds later.</summary>
    public class MoveListener<TEvent>
        where TEvent : Delegate
    {
        public TEvent mEvent = null!;
        public float delay;
    }

    public sealed class EventMoveStartData : MoveListener<Action>;

    public sealed class EventMovingData : MoveListener<Action<JoyData>>;

    public sealed class EventMoveEndData : MoveListener<Action>;

    /// <summary>World units between two puffs of dust.</summary>
    const float BubbleSpacing = 2;

    readonly List<MoveListener<Action>> mMoveStartList = [];
    readonly List<MoveListener<Action<JoyData>>> mMovingList = [];
    readonly List<MoveListener<Action>> mMoveEndList = [];
    readonly SequencePool delayedListeners = new();
    float mBubbleDistance;

    public void AddMoveStart(EventMoveStartData data) => Listen(mMoveStartList, data);

    public void AddMoving(EventMovingData data) => Listen(mMovingList, data);

    public void AddMoveEnd(EventMoveEndData data) => Listen(mMoveEndList, data);

    public void RemoveMoveStart(Action callback) => StopListening(mMoveStartList, callback);

    public void RemoveMoving(Action<JoyData> callback) => StopListening(mMovingList, callback);

    public void RemoveMoveEnd(Action callback) => StopListening(mMoveEndList, callback);

    public void DoMoveStart() => Raise(mMoveStartList, default, static (callback, _) => callback());

    public void DoMoving(JoyData data) => Raise(mMovingList, data, static (callback, sample) => callback(sample));

    public void DoMoveEnd() => Raise(mMoveEndList, default, static (callback, _) => callback());

    /// <summary>Delayed listeners hear nothing of the room that was left.</summary>
    public void OnGotoNextRoom() => delayedListeners.Clear();

    public void DoRunBubble(float dis)
    {
        mBubbleDistance += dis;
        if (mBubbleDistance < BubbleSpacing)
            return;
        mBubbleDistance -= BubbleSpacing;
        if (GameLogic.EffectGet("Game/Player/RunBubble") is not { } dust)
            return;
        dust.Position = m_Body.FootMask.Position;
        dust.LocalAngles = new Vector3(0, GameLogic.Random(0f, 360f), 0);
    }

    protected override void OnSetPositionBy(Vector3 offset) => DoRunBubble(offset.Length());

    static void Listen<T>(List<MoveListener<T>> listeners, MoveListener<T> listener)
        where T : Delegate
    {
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    static void StopListening<T>(List<MoveListener<T>> listeners, T callback)
        where T : Delegate
    {
        int index = listeners.FindIndex(listener => callback.Equals(listener.mEvent));
        if (index >= 0)
            listeners.RemoveAt(index);
    }

    void Raise<T>(List<MoveListener<T>> listeners, JoyData sample, Action<T, JoyData> call)
        where T : Delegate
    {
        for (int i = 0; i < listeners.Count; i++)
        {
            if (listeners[i].delay > 0)
                RaiseLater(listeners, listeners[i], sample, call);
            else
                call(listeners[i].mEvent, sample);
        }
    }

    void RaiseLater<T>(List<MoveListener<T>> listeners, MoveListener<T> listener, JoyData sample, Action<T, JoyData> call)
        where T : Delegate
    {
        delayedListeners.Get().Wait(listener.delay).Call(CallUnlessRemoved);

        void CallUnlessRemoved()
        {
            if (listeners.Contains(listener))
                call(listener.mEvent, sample);
        }
    }
}
