namespace Kilnheart;

/// <summary>Burrows to a cell exactly range cells away.</summary>
public class AIMove1026(EntityBase entity, int range) : BurrowMove(entity)
{
    const int SurfaceSound = 5100006;
    const float RiseSeconds = .3f;
    const float SettleSeconds = .3f;

    /// <summary>As it disappears.</summary>
    public Action? onDown;

    /// <summary>Shortly after it has come up.</summary>
    public Action? onUp;

    protected override Vector3 Destination() => SpotOnRing(m_Entity, range);

    protected override void OnDown() => onDown?.Invoke();

    protected override void OnInitBase()
    {
        base.OnInitBase();
        TimeLimit = SurfaceTime + RiseSeconds + SettleSeconds;
    }

    protected override void OnMoveUpdate()
    {
        base.OnMoveUpdate();
        if (Reached(SurfaceTime))
            PlaySound(SurfaceSound);
        if (Reached(SurfaceTime + RiseSeconds))
            onUp?.Invoke();
    }
}

/// <summary>The burrow for an actor whose script has no broken ground.</summary>
public sealed class AIMove1058(EntityBase entity, int range) : AIMove1026(entity, range)
{
    readonly GroundBreak ground = new(entity);

    protected override void ShowGround(bool show) => ground.Show(show);
}
