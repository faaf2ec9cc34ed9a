namespace Kilnheart;

/// <summary>A move that walks from cell to cell along a path.</summary>
public abstract class PathMove(EntityBase entity) : AIMoveBase(entity)
{
    readonly Queue<Vector2Int> findpath = [];

    protected bool HasPath => findpath.Count > 0;
    protected Vector2Int NextCell => findpath.Peek();
    protected Vector3 NextPoint => Map.GetWorldPosition(NextCell);

    /// <summary>The path is empty where the point lies in the actor's own cell, or can't be reached.</summary>
    protected void Find(Vector3 point) => Take(GameLogic.Release.Path.FindingPath(Position, point));

    protected void FindHero() => Find(Hero?.position ?? Position);

    protected void Take(List<PathGrid.NodeItem> path)
    {
        findpath.Clear();
        foreach (var node in path)
            findpath.Enqueue(new(node.x, node.y));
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
            UpdateMoveData(HeadingTo(hero.position), speedFactor);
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
