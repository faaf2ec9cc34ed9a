namespace Kilnheart;

/// <summary>Burrows to a cell exactly range cells away.</summary>
public class AIMove1026(EntityBase entity, int range) : BurrowMove(entity, settleSeconds: .3f)
{
    const int SurfaceSound = 5100006;

    /// <summary>As it disappears.</summary>
    public Action? onDown;

    /// <summary>Shortly after it has come up.</summary>
    public Action? onUp;

    protected override Vector3 Destination() => SpotOnRing(m_Entity, range);

    protected override void OnDown() => onDown?.Invoke();

    protected override void OnSurface() => PlaySound(SurfaceSound);

    protected override void OnRisen() => onUp?.Invoke();
}

/// <summary>The burrow for an actor whose script has no broken ground.</summary>
public sealed class AIMove1058(EntityBase entity, int range) : AIMove1026(entity, range)
{
    readonly GroundBreak ground = new(entity);

    protected override void ShowGround(bool show) => ground.Show(show);
}
