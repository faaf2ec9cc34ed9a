namespace Kilnheart;

/// <summary>One hop of one to three cells in one of eight directions, half of the time toward the hero.</summary>
public sealed class AIMove1034(EntityBase entity) : AIMoveBase(entity)
{
    const float TowardHeroChance = .5f;
    const int MostFurtherCells = 2;
    const float SectorDegrees = 45;

    /// <summary>Clockwise from straight up the screen.</summary>
    static readonly (int X, int Y)[] steps = [(0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1)];

    float distanceLeft;

    protected override void OnInitBase()
    {
        var own = Map.GetRoomXY(Position);
        var cell = (GameLogic.Roll(TowardHeroChance) ? NeighbourTowardHero(own) : null) ?? Map.RandomItemSide(m_Entity);
        int stepX = cell.x - own.x;
        int stepY = cell.y - own.y;
        for (int i = 0; i < MostFurtherCells && CanHopTo(new(cell.x + stepX, cell.y + stepY)); i++)
            cell = new(cell.x + stepX, cell.y + stepY);
        var endpos = FindRoomAt(Map.GetWorldPosition(cell));
        distanceLeft = DistanceTo(endpos);
        UpdateMoveData(HeadingTo(endpos));
        StartMoving();
    }

    /// <summary>The hop ends by the clock, also for an actor that is held up.</summary>
    protected override void OnMoveUpdate()
    {
        distanceLeft -= m_Entity.m_EntityData.GetSpeed() * Updater.delta;
        KeepMoving();
        if (distanceLeft <= 0)
            End();
    }

    /// <summary>The cell is free, and so are enough of those around it for the actor's width.</summary>
    bool CanHopTo(Vector2Int cell)
    {
        var centre = Map.GetWorldPosition(cell);
        return Map.IsEmpty(cell) && Ballistics.GroundDistance(FindRoomAt(centre), centre) < 1;
    }

    Vector2Int? NeighbourTowardHero(Vector2Int own)
    {
        if (Hero is not { } hero)
            return null;
        float bearing = Utils.getAngle(hero.position - Position);
        for (int i = 0; i < steps.Length; i++)
        {
            var cell = new Vector2Int(own.x + steps[i].X, own.y + steps[i].Y);
            if (Ballistics.AngleBetween(bearing, i * SectorDegrees) <= SectorDegrees / 2 && CanHopTo(cell))
                return cell;
        }
        return null;
    }
}
