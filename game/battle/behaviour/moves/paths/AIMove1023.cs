namespace Kilnheart;

/// <summary>Finds its way to a free cell within range cells.</summary>
public sealed class AIMove1023(EntityBase entity, int range) : PathMove(entity)
{
    protected override void OnInitBase()
    {
        Find(Hero != null ? SpotNear(m_Entity, range) : Position);
        StartMoving();
    }

    protected override void OnMoveUpdate() => WalkToEnd(reach: .8f);
}
