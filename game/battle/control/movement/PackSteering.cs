namespace Kilnheart;

/// <summary>How monsters who hunt the same target keep out of each other's way. Bosses and the hero's friends don't care.</summary>
public static class PackSteering
{
    /// <summary>The distance that they keep between their bodies, if they can.</summary>
    const float ElbowRoom = .6f;

    /// <summary>Two who meet head-on pass each other on the right, as long as their ways are no farther apart than this.</summary>
    const float KeepRight = .25f;

    /// <summary>With more room than this no place is better than another.</summary>
    const float MostRoom = 2.5f;

    /// <summary>So near to the target they wait for their turn.</summary>
    const float QueueDistance = 3.5f;
    const float TouchDistance = .3f;
    const int MostAtTarget = 2;

    /// <summary>
    /// Turns a unit heading aside from those who are before the monster, so that a pack spreads out and surrounds its target.
    /// </summary>
    public static Vector3 KeepApart(this EntityBase monster, Vector3 heading)
    {
        if (monster.Type != EntityType.Soldier)
            return heading;
        var right = new Vector3(heading.Z, 0, -heading.X);
        float aside = 0;
        foreach (var other in GameLogic.Entities.GetEntities())
        {
            var apart = (monster.position - other.position).AtHeight(0);
            float gap = monster.GapTo(other);
            if (gap < ElbowRoom && Vector3.Dot(apart, heading) < 0 && other.GetColliderEnable())
                aside += MathF.CopySign(1 - Math.Max(0, gap) / ElbowRoom, Vector3.Dot(apart, right) + KeepRight);
        }
        return aside == 0 ? heading : Vector3.Normalize(heading + right * Math.Clamp(aside, -1, 1));
    }

    /// <summary>Others are so near that they would press on each other.</summary>
    public static bool IsCrowded(this EntityBase monster) =>
        GameLogic
            .Entities.GetEntities()
            .Exists(other => other != monster && other.GetColliderEnable() && monster.GapTo(other) < ElbowRoom / 2);

    /// <summary>Of some places the one that is farthest from all others; where it stands if there is none.</summary>
    public static Vector3 FindRoomiest(this EntityBase monster, IEnumerable<Vector3> places)
    {
        return places.OrderByDescending(Room).FirstOrDefault(monster.position);

        float Room(Vector3 place) =>
            GameLogic
                .Entities.GetEntities()
                .Where(other => other != monster)
                .Select(other => Ballistics.GroundDistance(other.Destination, place))
                .Append(MostRoom)
                .Append(Ballistics.GroundDistance(GameLogic.Self!.position, place))
                .Min();
    }

    /// <summary>It is the turn of others: they are in the way, or already at the target.</summary>
    public static bool HasToWait(this EntityBase monster, EntityBase target, Vector3 way)
    {
        if (monster.Type != EntityType.Soldier || monster.GapTo(target) is < TouchDistance or > QueueDistance)
            return false;
        int atTarget = 0;
        foreach (var other in GameLogic.Entities.GetEntities())
        {
            if (other == monster || !other.GetColliderEnable())
                continue;
            if (monster.WouldMeet(other, way))
                return true;
            if (other.GapTo(target) < TouchDistance)
                atTarget++;
        }
        return atTarget >= MostAtTarget;
    }

    /// <summary>The same for the next step along a unit heading.</summary>
    public static bool HasToWaitForStep(this EntityBase monster, EntityBase target, Vector3 heading) =>
        monster.HasToWait(target, heading * (2 * monster.GetBodyRadius() + ElbowRoom));

    /// <summary>Whether another one stands in a straight way from here.</summary>
    public static bool WouldMeet(this EntityBase monster, EntityBase other, Vector3 way)
    {
        float share = Vector3.Dot(other.position - monster.position, way) / way.LengthSquared();
        var passing = monster.position + way * share;
        return other != monster
            && share is > 0 and < 1
            && Ballistics.GroundDistance(other.position, passing) < monster.GetBodyRadius() + other.GetBodyRadius();
    }

    /// <summary>How far two bodies are apart; negative where they overlap.</summary>
    public static float GapTo(this EntityBase one, EntityBase other) =>
        Ballistics.GroundDistance(one.position, other.position) - one.GetBodyRadius() - other.GetBodyRadius();
}
