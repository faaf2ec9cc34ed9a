using Engine.Physics;

namespace Kilnheart;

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
