namespace Kilnheart;

/// <summary>Flies straight to a point in space and ends there: a meteor, a falling rock.</summary>
public class BulletSlopeBase : BulletBase
{
    const float ArrivalDistance = .1f;

    protected Vector3 endpos;
    float wholeWay;

    protected override void OnInit() => SetEndPos(StartPosition);

    public void SetEndPos(Vector3 point)
    {
        endpos = point;
        wholeWay = Vector3.Distance(Node.Position, point);
    }

    protected override void OnUpdate()
    {
        if (Approach(FrameDistance))
            overDistance();
    }

    /// <summary>Moves toward the end point; true on arrival.</summary>
    protected bool Approach(float step)
    {
        Node.Position = Ballistics.MoveTowards(Node.Position, endpos, step);
        float rest = Vector3.Distance(Node.Position, endpos);
        ShowLandingMark(endpos, wholeWay > 0 ? 1 - rest / wholeWay : 1);
        return rest < ArrivalDistance;
    }

    /// <summary>What comes from above passes over the walls.</summary>
    protected override void HitWall() { }
}
