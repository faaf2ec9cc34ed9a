using System.Numerics;
using Engine.Physics;
using Kilnheart;

namespace Workshop;

/// <summary>Places of the current room, within the hero's reach, where players like to wait for monsters.</summary>
static class HidingPlaces
{
    static MapCreator Map => GameLogic.Map;

    /// <summary>The lower corner on the hero's left, or as near to it as one can get.</summary>
    public static Vector3 Corner(EntityBase hero)
    {
        var corner = Map.GetWorldPosition(0, Map.height - 1);
        return Reachable(hero).MinBy(place => Vector3.DistanceSquared(place, corner));
    }

    /// <summary>The place that is seen from the fewest others.</summary>
    public static Vector3 OutOfSight(EntityBase hero) => OutOfSight(hero, 1)[0];

    /// <summary>So many places, the one that is seen from the fewest others first.</summary>
    public static List<Vector3> OutOfSight(EntityBase hero, int count)
    {
        var places = Reachable(hero);
        return [.. places.OrderBy(place => places.Count(other => Sees(place, other))).Take(count)];
    }

    static bool Sees(Vector3 from, Vector3 to) =>
        from == to || !Space.Ray(from, to - from, Vector3.Distance(from, to), LayerManager.Move_Ground, out _);

    static List<Vector3> Reachable(EntityBase hero)
    {
        var start = Map.GetNearestEmpty(Map.GetRoomXYInside(hero.position));
        bool[,] reached = Flood.Reach(Map.width, Map.height, Map.IsEmpty, (start.x, start.y));
        var places = new List<Vector3>();
        for (int x = 0; x < Map.width; x++)
        for (int y = 0; y < Map.height; y++)
            if (reached[x, y])
                places.Add(Map.GetWorldPosition(x, y));
        return places;
    }
}
