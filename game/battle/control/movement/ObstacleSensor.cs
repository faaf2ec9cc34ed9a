using Engine.Physics;

namespace Kilnheart;

/// <summary>
/// Tells an actor whether it gets anywhere, and what is in its way: walls, stones, water for those who don't cross it, and
/// neighbours who stand fast. Everybody else can be pushed aside.
/// </summary>
public sealed class ObstacleSensor(EntityBase actor)
{
    /// <summary>Whoever moves at less than this share of its speed gets nowhere.</summary>
    const float LeastProgress = .25f;

    /// <summary>After so long without progress an actor counts as held up.</summary>
    const float HeldUpSeconds = .25f;

    /// <summary>The feeler is this much thinner than the actor, so that it never starts inside a wall.</summary>
    const float Skin = .06f;
    const float Reach = .15f;

    /// <summary>In a gap with no more room than this, a bouncing actor would only tremble.</summary>
    const float NarrowGap = .6f;

    /// <summary>On a way round something it looks ahead this often.</summary>
    const float LookSeconds = .3f;

    static readonly List<Hit> hits = [];

    Vector3 lastPosition;
    Vector3 lastStep;
    float runSeconds;

    /// <summary>Something has held it up, and it has seen no clear way since.</summary>
    bool needsWayRound;
    Vector3 nextPoint;
    double nextLookTime;

    /// <summary>For how long it has been running without getting anywhere.</summary>
    public float HeldSeconds { get; private set; }

    /// <summary>It can't get any nearer to where it was asked to go in this run.</summary>
    public bool HasNoWay { get; private set; }

    /// <summary>It has been running for a moment, and stays where it is.</summary>
    public bool IsHeldUp => HeldSeconds >= HeldUpSeconds;

    Form Body => Form.Ball(actor.position, actor.GetCollidersSize() - Skin);
    int Walls => actor.GetFlying() ? 1 << LayerManager.MapOutWall : LayerManager.MapAllInt;

    /// <summary>Compares the last step with what came of it, and notes the next one.</summary>
    public void Watch(Vector3 step)
    {
        float wanted = lastStep.LengthSquared();
        if (wanted > 0)
        {
            // A wall may let it in and push it back by turns: only the sum tells.
            float progress = Vector3.Dot(actor.position - lastPosition, lastStep) / wanted;
            HeldSeconds += Updater.delta * Math.Max(-1, 1 - progress / LeastProgress);
            // Whoever is pushed back loses much at once, but has not been running for any longer.
            runSeconds += Updater.delta;
            HeldSeconds = Math.Clamp(HeldSeconds, 0, runSeconds);
            needsWayRound |= IsHeldUp;
        }
        lastPosition = actor.position;
        lastStep = step;
    }

    /// <summary>A new run begins.</summary>
    public void Reset()
    {
        HeldSeconds = 0;
        runSeconds = 0;
        HasNoWay = false;
        nextLookTime = 0;
        lastStep = Vector3.Zero;
    }

    /// <summary>
    /// Where to run straight ahead in order to get to a goal: right there, but once something has held the actor up, to the
    /// farthest cell that it sees of the path round that.
    /// </summary>
    public Vector3 FindNextPoint(Vector3 goal)
    {
        if (needsWayRound && Updater.AliveTime >= nextLookTime)
        {
            nextLookTime = Updater.AliveTime + LookSeconds;
            needsWayRound = !IsWayClear(goal, reach: actor.GetBodyRadius());
            var path = needsWayRound ? GameLogic.Release.Path.FindWay(actor, goal) : [];
            HasNoWay = needsWayRound && path.Count == 0;
            nextPoint = path.Count == 0 ? goal : FarthestInView(path);
        }
        return needsWayRound ? nextPoint : goal;
    }

    Vector3 FarthestInView(List<Vector3> path) => path[Math.Max(0, path.FindLastIndex(corner => IsWayClear(corner)))];

    /// <summary>
    /// Nothing that stands fast is between here and there, or as far from there as the actor reaches. The room's walls never
    /// are: it slides along them.
    /// </summary>
    bool IsWayClear(Vector3 point, float reach = 0)
    {
        var way = (point - actor.position).AtHeight(0);
        int obstacles = actor.GetFlying() ? LayerManager.Move_Fly : LayerManager.Move_Ground;
        return !Space.Cast(Body, way, Math.Max(0, way.Length() - reach), obstacles, out _)
            && !GameLogic.Entities.GetEntities().Exists(other => other.StandsFast && WouldMeet(other, way));
    }

    /// <summary>Whether another one stands in a straight way from here.</summary>
    bool WouldMeet(EntityBase other, Vector3 way)
    {
        float share = Vector3.Dot(other.position - actor.position, way) / way.LengthSquared();
        var passing = actor.position + way * share;
        return other != actor
            && share is > 0 and < 1
            && Ballistics.GroundDistance(other.position, passing) < actor.GetBodyRadius() + other.GetBodyRadius();
    }

    /// <summary>
    /// Turns a unit heading off what the next step of this length would meet, and answers the way to go now: that is the
    /// heading, but in a narrow gap straight along it.
    /// </summary>
    public Vector3 Bounce(ref Vector3 heading, float step)
    {
        if (!Meets(heading, Reach + step, out var normal))
            return heading;
        var against = heading * normal;
        var across = against.Z < against.X ? Vector3.UnitZ * heading.Z : Vector3.UnitX * heading.X;
        var along = heading - across;
        if (!Meets(-across, NarrowGap, out _))
        {
            heading = along - across;
            return heading;
        }
        if (along != Vector3.Zero && !Meets(along, Reach + step, out _))
            return Vector3.Normalize(along);
        heading = -heading;
        return heading;
    }

    /// <summary>Finds the nearest thing in the way that the actor would run into, not along.</summary>
    bool Meets(Vector3 way, float distance, out Vector3 normal)
    {
        normal = default;
        float nearest = float.PositiveInfinity;
        hits.Clear();
        Space.CastAll(Body, way, distance, Walls, hits);
        foreach (var hit in hits)
            if (hit.Distance < nearest && Vector3.Dot(hit.Normal, way) < 0)
            {
                nearest = hit.Distance;
                normal = hit.Normal;
            }
        foreach (var other in GameLogic.Entities.GetEntities())
        {
            if (other == actor || !other.StandsFast)
                continue;
            var apart = (actor.position - other.position).AtHeight(0);
            float gap = actor.GapTo(other);
            if (gap < Math.Min(distance, nearest) && Vector3.Dot(apart, way) < 0)
            {
                nearest = gap;
                normal = Vector3.Normalize(apart);
            }
        }
        return nearest < float.PositiveInfinity;
    }
}
