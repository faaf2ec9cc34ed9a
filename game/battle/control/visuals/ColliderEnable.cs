using Engine.Physics;

namespace Kilnheart;

/// <summary>Switches the colliders of its node a while after each time that the node is switched on.</summary>
public sealed class ColliderEnable : Component
{
    /// <summary>Seconds of game time.</summary>
    public float DelayTime;

    /// <summary>How the colliders stand after the delay. Until then they stand the other way.</summary>
    public bool bDelayEnable;

    double starttime;
    bool bExcute;

    public void SetColliderEnable(bool enable)
    {
        for (int i = 0; i < Node.Components.Count; i++)
            if (Node.Components[i] is Collider collider)
                collider.On = enable;
    }

    protected override void Enabled()
    {
        starttime = Updater.AliveTime;
        bExcute = false;
        SetColliderEnable(!bDelayEnable);
    }

    protected override void Frame()
    {
        if (bExcute || Clock.Since(starttime) < DelayTime)
            return;
        bExcute = true;
        SetColliderEnable(bDelayEnable);
    }
}
