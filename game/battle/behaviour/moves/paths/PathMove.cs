namespace Kilnheart;

/// <summary>A move that walks along a path, from cell to cell, or between them if the actor is wider.</summary>
public abstract class PathMove(EntityBase entity) : AIMoveBase(entity)
{
    /// <summary>In a pack they hold each other up for moments.</summary>
    const float PatienceSeconds = 1;

    readonly Queue<Vector3> findpath = [];

    protected bool HasPath => findpath.Count > 0;
    protected Vector3 NextPoint => findpath.Peek();
    protected Vector2Int NextCell => Map.GetRoomXY(NextPoint);

    protected bool GetsNowhere => IsHeldUp && (Obstacles.HasNoWay || Obstacles.HeldSeconds > PatienceSeconds);

    /// <summary>The path is empty where the point lies in the actor's own cell, or can't be reached.</summary>
    protected void Find(Vector3 point) => Take(GameLogic.Release.Path.FindWay(m_Entity, point));

    protected void FindHero() => Find(Hero?.position ?? Position);

    protected void Take(List<Vector3> path)
    {
        findpath.Clear();
        foreach (var point in path)
            findpath.Enqueue(point);
    }

    /// <summary>Steers at the next cell, which counts as reached within this distance. False once the path is used up.</summary>
    protected bool FollowPath(float reach, float speedFactor = 1)
    {
        if (HasPath && DistanceTo(NextPoint) < reach)
        {
            OnCellReached(NextPoint);
            findpath.Dequeue();
        }
        if (HasPath)
            UpdateMoveData(HeadingTo(NextPoint), speedFactor);
        return HasPath;
    }

    /// <summary>Follows the path, and beyond its end heads straight for the hero.</summary>
    protected void FollowPathToHero(float reach = .2f, float speedFactor = 1)
    {
        if (!FollowPath(reach, speedFactor) && Hero is { } hero)
            UpdateMoveData(HeadingTo(Obstacles.FindNextPoint(hero.position)), speedFactor);
    }

    /// <summary>One frame of a walk that ends with its path.</summary>
    protected void WalkToEnd(float reach)
    {
        if (FollowPath(reach) && !IsHeldUp)
            KeepMoving();
        else
            End();
    }

    protected virtual void OnCellReached(Vector3 centre) { }
}
