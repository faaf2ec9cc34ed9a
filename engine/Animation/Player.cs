using Engine.Objects;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>
/// Shows one clip at a time on its node and the children. Switched off, all goes back to the rest pose.
/// </summary>
public abstract class Player : Component
{
    const float Rounding = 1e-4f;

    /// <summary>Runs on through a pause, as every player on a page does.</summary>
    public bool Unscaled;

    /// <summary>Holds the pose that stands.</summary>
    public bool Paused;

    /// <summary>How far places move: 2 for a body twice as large as the clips were made for.</summary>
    public float Reach = 1;

    AnimatedTree? tree;
    float fade;
    float faded;
    long since;
    internal bool Listed;

    AnimatedTree Tree => tree ??= new(Node);

    /// <summary>The clip now shown; it stays after its end, in its last pose.</summary>
    public Clip? Clip { get; private set; }

    /// <summary>In seconds of the clip, at speed 1.</summary>
    public float Time { get; private set; }

    /// <summary>Whether it still moves.</summary>
    public bool Playing { get; private set; }

    protected abstract float ClipSpeed { get; }

    /// <summary>The clip has run out.</summary>
    protected virtual void RanOut() { }

    protected internal override void Enabled()
    {
        Tree.StoreRestPose();
        Players.Add(this);
    }

    protected internal override void Disabled()
    {
        Playing = false;
        Clip = null;
        Tree.RestoreRestPose();
    }

    /// <summary>At once, as far as the fade allows.</summary>
    private protected void Show(Clip clip, float time, float fadeSeconds)
    {
        if (!Running)
            return;
        Clip = clip;
        Time = Math.Clamp(time, 0, clip.Length);
        Playing = true;
        fade = fadeSeconds;
        faded = 0;
        since = Clock.Frame;
        Tree.ChangeTo(clip);
        Tree.Show(Time, fade > 0 ? 0 : 1, Reach);
        if (Time == 0 && ClipSpeed > 0)
            Tree.CallEvents(-1, 0);
    }

    private protected void Halt() => Playing = false;

    internal void Tick()
    {
        float delta = Unscaled || Node.OnPage ? Clock.UnscaledDelta : Clock.Delta;
        if (!Playing || Paused || Clip == null || delta <= 0 || since == Clock.Frame)
            return;
        var clip = Clip;
        float before = Time;
        float now = before + delta * ClipSpeed;
        faded += delta;
        bool over = false;
        if (clip.Loops)
            now -= MathF.Floor(now / clip.Length) * clip.Length;
        else
        {
            over = ClipSpeed >= 0 ? now >= clip.Length - Rounding : now <= Rounding;
            if (over)
                now = ClipSpeed >= 0 ? clip.Length : 0;
        }
        Time = now;
        Tree.Show(now, fade > faded ? faded / fade : 1, Reach);
        if (ClipSpeed > 0)
            CallEvents(before, now);
        if (!over || Clip != clip || Time != now)
            return; // an event may have begun another clip
        Playing = fade > faded;
        if (!Playing)
            RanOut();
    }

    void CallEvents(float before, float now)
    {
        if (now >= before)
        {
            Tree.CallEvents(before, now);
            return;
        }
        Tree.CallEvents(before, float.MaxValue);
        Tree.CallEvents(-1, now);
    }
}
