namespace Kilnheart;

/// <summary>Finds its way to a free cell range cells away, or as far away as the room allows.</summary>
public class AIMove1039(EntityBase entity, int range) : PathMove(entity)
{
    protected override void OnInitBase()
    {
        Find(Hero != null ? ChooseSpot() : Position);
        StartMoving();
    }

    protected override void OnMoveUpdate() => WalkToEnd(reach: .5f);

    /// <summary>From the middle of a room no cell may be so far away: whoever only looked there would never leave it.</summary>
    Vector3 ChooseSpot()
    {
        for (int cells = range; cells > 0; cells--)
            if (SpotOnRing(m_Entity, cells) is var spot && DistanceTo(spot) > 0)
                return spot;
        return Position;
    }
}
