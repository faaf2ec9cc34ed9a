namespace Kilnheart;

/// <summary>Finds its way to a free cell exactly range cells away.</summary>
public class AIMove1039(EntityBase entity, int range) : PathMove(entity)
{
    protected override void OnInitBase()
    {
        Find(Hero != null ? SpotOnRing(m_Entity, range) : Position);
        StartMoving();
    }

    protected override void OnMoveUpdate() => WalkToEnd(reach: .5f);
}
