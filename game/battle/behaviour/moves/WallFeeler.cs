using Engine.Physics;

namespace Kilnheart;

/// <summary>Tells a bouncing actor when it runs into a wall, and where it goes from there.</summary>
public static class WallFeeler
{
    /// <summary>The feeler is this much thinner than the actor, so that it never starts inside a wall.</summary>
    const float Skin = .06f;
    const float Reach = .15f;

    static readonly List<Hit> hits = [];

    /// <summary>Mirrors a unit heading on the wall that the next step of this length would meet, if there is one.</summary>
    public static bool Rebound(EntityBase actor, ref Vector3 heading, float step)
    {
        int walls = actor.GetFlying() ? 1 << LayerManager.MapOutWall : LayerManager.MapAllInt;
        hits.Clear();
        Space.CastAll(Form.Ball(actor.position, actor.GetCollidersSize() - Skin), heading, Reach + step, walls, hits);
        Hit? nearest = null;
        foreach (var hit in hits)
            if (Vector3.Dot(hit.Normal, heading) < 0 && !(nearest?.Distance <= hit.Distance))
                nearest = hit;
        if (nearest is not { } wall)
            return false;
        heading = Utils.GetDirection(Utils.ExcuteReboundWall(Utils.getAngle(heading), wall));
        return true;
    }
}
