/*
 * Drives one part of an effect from timeline times handed in by a caller. UpdateState switches the
 * node on and off by the interval, UpdatePlayingState starts the part once the interval is
 * reached, and SetCurrPlayTime stores the time and passes the local one on. Subclasses do the real
 * work in the underscore hooks and UpdateSpeed, which are empty here.
 */
namespace Kilnheart;

/// <summary>
/// One part of an effect with its own place on the effect's timeline. Its node is active only while that place is
/// reached.
/// </summary>
public abstract class SpecialEffectElement : Component, IEquatable<SpecialEffectElement>
{
    public enum ElementPlayStyle
    {
        Once,
        Loop,
        Unreset,
    }

    /// <summary>In seconds; without a length it never plays.</summary>
    public float startTime,
        playTime;
    public ElementPlayStyle playStyle;
    public float speedScale { get; private set; } = 1;
    public float currPlayTime { get; private set; }
    public bool isPlaying { get; private set; }

    protected virtual void _Init() { }

    protected virtual void _PlayImpl() { }

    protected virtual void _PauseImpl() { }

    protected virtual void _ResetImpl() { }

    protected virtual void _OnEnableElement() { }

    protected virtual void _OnDisableElement() { }

    protected virtual void _SetCurrPlayTime(float localTime) { }

    protected virtual void _CustomOperate(float elapseTime) { }

    protected virtual void UpdateSpeed() { }

    protected override void Created() => _Init();

    /// <summary>Whether it may be seen at all.</summary>
    public bool CanShow
    {
        get;
        set
        {
            field = value;
            if (!value)
            {
                Node.Active = false;
                return;
            }
            // Uses the last time given to SetCurrPlayTime, so a part shown again appears only if
            // that time lies in its interval.
            UpdateState(currPlayTime);
            _CustomOperate(currPlayTime);
        }
    } = true;

    public virtual void SetSpeedScale(float scale)
    {
        speedScale = scale;
        if (isPlaying)
            UpdateSpeed();
    }

    /// <summary>
    /// Only Once has an end, and both bounds count: start 1 and length 2 give 1 to 3. The other
    /// styles stay inside from startTime on.
    /// </summary>
    public bool IsInPlayTimeInterval(float t) =>
        playTime > 0 && t >= startTime && (playStyle != ElementPlayStyle.Once || t <= startTime + playTime);

    public void UpdateState(float t)
    {
        if (IsInPlayTimeInterval(t))
        {
            if (Node.Active || !CanShow)
                return;
            Node.Active = true;
            _OnEnableElement();
        }
        else if (Node.Active)
        {
            // Stopped before the node is switched off, so the reset, pause and disable hooks still
            // run ahead of that change.
            Stop();
            _OnDisableElement();
            if (CanShow)
                Node.Active = false;
        }
    }

    public void SetCurrPlayTime(float t)
    {
        currPlayTime = t;
        if (!Node.Active)
            return;
        float local = t - startTime;
        // With start 1 and length 2, t = 6 gives local 5: Loop passes on 5 % 2 = 1, the other
        // styles 5. A local time of exactly 2 stays 2.
        _SetCurrPlayTime(playStyle == ElementPlayStyle.Loop && local > playTime ? local % playTime : local);
    }

    public void UpdatePlayingState(float t)
    {
        if (isPlaying || !IsInPlayTimeInterval(t))
            return;
        // Must come before SetSpeedScale, which reaches UpdateSpeed only while isPlaying is set.
        Play();
        float speed = speedScale;
        SetSpeedScale(1); // its own time counts at the usual speed
        SetCurrPlayTime(t);
        _PlayImpl();
        SetSpeedScale(speed);
    }

    public void Play()
    {
        _PlayImpl();
        isPlaying = true;
    }

    public void Pause()
    {
        _PauseImpl();
        isPlaying = false;
    }

    public void Stop()
    {
        _ResetImpl();
        Pause();
    }

    /// <summary>
    /// Unlike Stop, this keeps isPlaying as it was: a playing part plays again, any other is
    /// paused.
    /// </summary>
    public void Reset()
    {
        _ResetImpl();
        if (isPlaying)
            Play();
        else
            Pause();
    }

    /// <summary>
    /// Compares the exact type and the timeline values, not the node, so parts on two different
    /// nodes can be equal.
    /// </summary>
    public bool Equals(SpecialEffectElement? other) =>
        other?.GetType() == GetType()
        && (other.startTime, other.playTime, other.playStyle) == (startTime, playTime, playStyle);

    public override bool Equals(object? other) => Equals(other as SpecialEffectElement);

    /// <summary>
    /// Equal parts share startTime, so their hashes agree; startTime must not change while the part
    /// is a key in a hashed collection.
    /// </summary>
    public override int GetHashCode() => startTime.GetHashCode();
}
