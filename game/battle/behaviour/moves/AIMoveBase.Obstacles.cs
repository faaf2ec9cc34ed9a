namespace Kilnheart;

// What a move does about walls, water and neighbours in its way.
public abstract partial class AIMoveBase
{
    /// <summary>An actor this near to its target has reached it.</summary>
    const float TouchDistance = .15f;
    const float HeadShakeSeconds = .7f;
    const float HeadShakeDegrees = 22;
    const int HeadShakes = 2;

    bool givenUp;
    float facingObstacle;

    protected ObstacleSensor Obstacles => m_Entity.m_MoveCtrl.Obstacles;

    /// <summary>It runs and gets nowhere, or has nowhere to run, although it hasn't reached its target.</summary>
    protected bool IsHeldUp => (Obstacles.IsHeldUp || Obstacles.HasNoWay) && !(Target is { } target && Touches(target));

    /// <summary>The place itself, or the nearest one where the actor has room, also beside those who stand fast.</summary>
    protected Vector3 FindRoomAt(Vector3 place)
    {
        bool isTaken = GameLogic
            .Entities.GetEntities()
            .Exists(other =>
                other != m_Entity
                && other.StandsFast
                && Ballistics.GroundDistance(other.position, place) < m_Entity.GetBodyRadius() + other.GetBodyRadius()
            );
        return GameLogic.Release.Path.FindRoomFor(m_Entity, isTaken ? Map.FindRoomFor(place) : place);
    }

    /// <summary>Where the actor may appear: there, or near it where nobody stands.</summary>
    protected Vector3 FindFreeRoomAt(Vector3 place) => FindRoomAt(Map.FindRoomFor(place));

    /// <summary>
    /// Turns a heading off what the next step would meet; true if it did. The way to go is the heading, but in a narrow gap
    /// straight along it.
    /// </summary>
    protected bool Bounce(ref Vector3 heading, float speedFactor, out Vector3 way)
    {
        var before = heading;
        TurnBackIfHeldUp(ref heading);
        way = Obstacles.Bounce(ref heading, m_Entity.m_EntityData.GetSpeed() * speedFactor * Updater.delta);
        return heading != before;
    }

    protected void TurnBackIfHeldUp(ref Vector3 heading)
    {
        if (!Obstacles.IsHeldUp)
            return;
        heading = -heading;
        Obstacles.Reset();
    }

    /// <summary>What holds the actor up is stronger: it stops, shakes its head at it, and ends the move.</summary>
    protected void GiveUp()
    {
        StopMoving();
        givenUp = true;
        facingObstacle = Facing;
        TimeLimit = Elapsed + HeadShakeSeconds;
    }

    void ShakeHead()
    {
        float share = 1 - (TimeLimit - Elapsed) / HeadShakeSeconds;
        float turn = HeadShakeDegrees * MathQel.Sin(360 * HeadShakes * share);
        m_Entity.m_AttackCtrl.SetRotate(facingObstacle + turn);
    }

    bool Touches(EntityBase other) =>
        DistanceTo(other.position) < m_Entity.GetBodyRadius() + other.GetBodyRadius() + TouchDistance;
}
