namespace Kilnheart;

/// <summary>Turns toward a point, faster with every frame, until it points at it. Without a point it flies straight.</summary>
public class Bullet3006 : BulletBase
{
    const float SpareDegrees = 60;

    Vector3 endpos;
    float degreesLeft;
    float degreesPerFrame;

    /// <summary>offsetangle: by how many degrees it starts off the way to the point.</summary>
    public void SetEndPos(Vector3 endpos, float offsetangle)
    {
        this.endpos = endpos;
        degreesLeft = MathF.Abs(offsetangle) + SpareDegrees;
    }

    protected override void OnInit() => degreesLeft = degreesPerFrame = 0;

    protected override void OnUpdate()
    {
        if (degreesLeft > 0)
        {
            bool arrives = Ballistics.AngleBetween(bulletAngle, HeadingTo(endpos)) <= degreesPerFrame;
            degreesLeft -= SteerToward(endpos, degreesPerFrame++);
            if (arrives)
                degreesLeft = 0;
        }
        FlyStretched(FrameDistance);
    }
}

/// <summary>The Smith: a shot that curves onto its point.</summary>
public sealed class Bullet5043 : Bullet3006;
