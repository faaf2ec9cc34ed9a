using Engine.Drawing;

namespace Kilnheart;

/// <summary>A jump: the actor is carried along an arc to a spot that is chosen at the start.</summary>
public abstract class JumpMove(EntityBase entity) : AIMoveBase(entity)
{
    Vector3 startpos;
    Vector3 endpos;
    float takeOffTime;
    float flightSeconds;
    float restSeconds;
    float height;
    bool landed;

    float LandingTime => takeOffTime + flightSeconds;

    /// <summary>The id of the curve that shapes the arc; a parabola without one.</summary>
    protected virtual int? CurveId => null;

    /// <summary>Plans the run. Its times are seconds: before the take-off, in the air, and after the landing.</summary>
    protected void Jump(Vector3 to, float height, float crouch, float flight, float rest = 0)
    {
        startpos = Position;
        endpos = FindRoomAt(to).AtHeight(0);
        this.height = height;
        takeOffTime = crouch;
        flightSeconds = flight;
        restSeconds = rest;
        landed = false;
    }

    /// <summary>Shows on the ground where a boss comes down, from now until it does.</summary>
    protected void MarkLanding()
    {
        const float MarkSeconds = 1.3f; // at its own pace
        if (GameLogic.PlayEffect("Effect/Boss/LandingMark", endpos) is not { } mark)
            return;
        float seconds = LandingTime - Elapsed;
        mark.Get<Particles>()!.TimeScale = MarkSeconds / seconds;
        mark.Get<AutoDespawn>()!.SetDespawnTime(seconds);
    }

    protected virtual void OnTakeOff() { }

    protected virtual void OnLanded() { }

    protected override void OnMoveUpdate()
    {
        if (Reached(takeOffTime))
            OnTakeOff();
        if (HasPassed(LandingTime))
            Land();
        else if (HasPassed(takeOffTime))
            Fly(Math.Max(0, Elapsed - takeOffTime) / flightSeconds);
        if (HasPassed(LandingTime + restSeconds))
            End();
    }

    void Fly(float share)
    {
        float lift = CurveId is { } id ? Ballistics.Curve(id).At(share) : 4 * share * (1 - share);
        Place(Vector3.Lerp(startpos, endpos, share) + Vector3.UnitY * lift * height);
    }

    void Land()
    {
        if (landed)
            return;
        landed = true;
        Place(endpos);
        OnLanded();
    }
}
