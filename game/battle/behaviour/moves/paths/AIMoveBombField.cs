namespace Kilnheart;

/// <summary>Walks out of the bombs' blasts; where no safe cell can be reached, to a cell range cells away.</summary>
public sealed class AIMoveBombField(EntityBase entity, int range) : PathMove(entity)
{
    /// <summary>The first cell of a path is taken even in a blast, since the way out may lead through it.</summary>
    Vector2Int firstCell;

    protected override void OnInitBase()
    {
        FindSafety();
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        if (HasPath && NextCell != firstCell && Map.BombField_is_danger(NextCell))
            FindSafety();
        WalkToEnd(reach: .1f);
    }

    void FindSafety()
    {
        Find(Map.GetWorldPosition(Map.BombField_get_safe_near(Position)));
        if (!HasPath)
            Take(
                Map.BombField_find_path(Position, SpotOnRing(m_Entity, range))
                    .ConvertAll(static cell => Map.GetWorldPosition(cell.x, cell.y))
            );
        if (HasPath)
            firstCell = NextCell;
    }
}
