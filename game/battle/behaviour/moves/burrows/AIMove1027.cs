namespace Kilnheart;

/// <summary>Burrows to a cell within range cells of the hero.</summary>
public sealed class AIMove1027(EntityBase entity, int range) : BurrowMove(entity)
{
    const float RiseSeconds = .3f;
    const float SettleSeconds = .2f;

    protected override Vector3 Destination() => SpotNear(Hero ?? m_Entity, Math.Max(1, range));

    protected override void OnInitBase()
    {
        base.OnInitBase();
        TimeLimit = SurfaceTime + RiseSeconds + SettleSeconds;
    }

    protected override void OnMoveUpdate()
    {
        base.OnMoveUpdate();
        if (Reached(SurfaceTime + RiseSeconds))
            ColliderOff = false;
    }
}
