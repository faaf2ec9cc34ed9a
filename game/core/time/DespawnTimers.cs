/*
 * Counts down per activation and lets each subclass decide in Over what happens to its node.
 * Enabled arms the timer with Length, which the subclasses map to their own public field, and
 * Frame subtracts Passed until nothing is left. Delay stands apart: it hides its node on the first
 * frame and shows it through a scheduled call.
 */
using Engine.Physics;

namespace Kilnheart;

/// <summary>Does something to its node some time after each activation.</summary>
public abstract class DespawnTimer : Component
{
    bool bStart;
    float left;

    protected abstract float Length { get; set; }
    protected virtual float Passed => Updater.delta;
    protected abstract void Over();

    protected void Set(float time, bool start)
    {
        // Writing Length as well makes the new time hold for later activations, not just for the
        // present countdown.
        Length = left = time;
        bStart |= start;
    }

    protected override void Enabled()
    {
        bStart = true;
        left = Length;
    }

    protected override void Frame()
    {
        // The flag is tested first, so a stopped timer no longer counts. With left at 0.01 and a
        // Passed of 0.016, left falls to -0.006 and Over runs in this frame.
        if (!bStart || (left -= Passed) > 0)
            return;
        // Cleared before Over, so that an Over that leads to Set with start true leaves the timer
        // armed.
        bStart = false;
        Over();
    }
}

/// <summary>Gives an effect back to its pool.</summary>
public sealed class AutoDespawn : DespawnTimer
{
    public float DespawnTime = 2;
    protected override float Length
    {
        get => DespawnTime;
        set => DespawnTime = value;
    }

    /// <summary>
    /// Passes false: after the timer has fired, a new time waits for the next activation instead of
    /// giving the node back a second time.
    /// </summary>
    public void SetDespawnTime(float value) => Set(value, false);

    protected override void Over() => GameLogic.EffectCache(Node);
}

/// <summary>Tells the sound component that its clip has ended; runs on through a pause.</summary>
public sealed class AutoDespawnSound : DespawnTimer
{
    public float DespawnTime = 1;
    public SoundManager.SoundData? sounddata;
    public Action<string, SoundManager.SoundData>? callback;
    protected override float Length
    {
        get => DespawnTime;
        set => DespawnTime = value;
    }
    protected override float Passed => Updater.deltaIgnoreTime;

    public void SetDespawnTime(float time) => Set(time, true);

    protected override void Over()
    {
        // Both are needed to report the end; if either is null, the node is destroyed here
        // instead.
        if (callback != null && sounddata != null)
            callback(Node.Name, sounddata);
        else
            Node.Destroy();
    }
}

public sealed class AutoDestroy : DespawnTimer
{
    public float DestroyTime = 1;
    protected override float Length
    {
        get => DestroyTime;
        set => DestroyTime = value;
    }

    public void SetDestroyTime(float time) => Set(time, true);

    protected override void Over() => Node.Destroy();
}

/// <summary>Switches its sphere off, and on again at the next activation.</summary>
public sealed class AutoDisable : DespawnTimer
{
    public float DisableTime = 1;
    protected override float Length
    {
        get => DisableTime;
        set => DisableTime = value;
    }

    protected override void Enabled()
    {
        // The base call arms the countdown; without it the sphere would go on but not off again.
        base.Enabled();
        Switch(true);
    }

    protected override void Over() => Switch(false);

    void Switch(bool on)
    {
        if (Get<SphereCollider>() is { } sphere)
            sphere.On = on;
    }
}

/// <summary>Shows its node and all below only after a while.</summary>
public sealed class Delay : Component
{
    public float delayTime = 1;

    protected override void FirstFrame()
    {
        Show(false);
        this.After(delayTime, () => Show(true));
    }

    void Show(bool on)
    {
        // Former states are not kept: a child that was off before is switched on after the delay.
        Node.Active = on;
        foreach (var child in Node.Children)
            child.Active = on;
    }
}
