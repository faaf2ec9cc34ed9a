namespace Kilnheart;

/// <summary>Burrows to a cell within range cells of the hero.</summary>
public sealed class AIMove1027(EntityBase entity, int range) : BurrowMove(entity, settleSeconds: .2f)
{
    protected override Vector3 Destination() => SpotNear(Hero ?? m_Entity, Math.Max(1, range));

    protected override void OnRisen() => ColliderOff = false;
}
