/*
 * Moves along the straight line from startpos to endpos by the share of it flown, adding the
 * curve's height; OnInit sets the aim, which SetEndPos can replace.
 */
using Engine.Animation;

namespace Kilnheart;

/// <summary>Flies on an arc to a given point and ends there.</summary>
public class BulletSlopeCurveBase : BulletBase
{
    public float height = 2;

    protected Vector3 endpos;
    Vector3 startpos;
    Curve curve = null!;

    protected override void AwakeInit() => curve = Ballistics.Curve(Ballistics.ArcCurveId);

    protected override void OnInit() => SetEndPos(StartPosition + moveDirection * PosFromStart2Target);

    /// <summary>
    /// Leaves CurrentDistance as it is, so call it before the flight advances.
    /// </summary>
    public void SetEndPos(Vector3 point)
    {
        startpos = Node.Position;
        endpos = point;
    }

    protected override void OnUpdate()
    {
        CurrentDistance += FrameDistance;
        float wholeWay = Vector3.Distance(startpos, endpos);
        // A way of length 0 gives 1, which avoids 0/0; 3 of 4 units gives .75.
        float share = CurrentDistance >= wholeWay ? 1 : CurrentDistance / wholeWay;
        Node.Position = Vector3.Lerp(startpos, endpos, share) + Vector3.UnitY * (curve.At(share) * height);
        ShowLandingMark(endpos, share);
        if (share >= 1)
            overDistance();
    }

    protected override void HitWall() { }
}
