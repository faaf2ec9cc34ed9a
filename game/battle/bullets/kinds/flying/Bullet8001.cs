namespace Kilnheart;

/// <summary>A blade that turns back at the first wall and flies to its shooter, through all walls. It has no range.</summary>
public class Bullet8001 : BulletBase
{
    const float CatchDistance = 2;

    bool returning;

    protected override void OnInit() => returning = false;

    protected override void HitWall()
    {
        if (returning)
            return;
        returning = true;
        BeginSecondPass();
    }

    protected override void OnUpdate()
    {
        if (returning)
        {
            if (!m_Entity.IsAlive() || Ballistics.GroundDistance(Node.Position, m_Entity.position) < CatchDistance)
            {
                overDistance();
                return;
            }
            Head(HeadingTo(m_Entity.position));
        }
        OnMove(FrameDistance);
    }
}
