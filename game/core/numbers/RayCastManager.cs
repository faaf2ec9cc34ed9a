using Engine.Physics;

namespace Kilnheart;

/// <summary>How far it is to the next wall: for aim lines and warnings.</summary>
public static class RayCastManager
{
    const float Reach = 40;
    static readonly int flylayer = 1 << LayerManager.MapOutWall;

    /// <summary>
    /// fly: only the outer walls count. Without a wall within 40 units: 40, the start itself and no collider.
    /// </summary>
    public static void CastMinDistance(
        Vector3 startpos,
        Vector3 dir,
        bool fly,
        out float mindis,
        out Vector3 minpos,
        out Collider? minCollider
    )
    {
        mindis = Reach;
        minpos = startpos;
        minCollider = null;
        if (
            !Space.Ray(startpos, dir, Reach, fly ? flylayer : LayerManager.StopsShots, out var hit)
            || hit.Distance >= Reach
        )
            return;
        mindis = hit.Distance;
        minpos = hit.Point;
        minCollider = hit.Collider;
    }

    public static void CastMinDistance(Vector3 startpos, Vector3 dir, bool fly, out float mindis, out Vector3 minpos) =>
        CastMinDistance(startpos, dir, fly, out mindis, out minpos, out _);

    public static void CastMinDistance(Vector3 startpos, Vector3 dir, bool fly, out float mindis) =>
        CastMinDistance(startpos, dir, fly, out mindis, out _, out _);

    public static void CastMinDistance(Vector3 startpos, float angle, bool fly, out float mindis) =>
        CastMinDistance(startpos, Utils.GetDirection(angle), fly, out mindis);
}
