namespace Kilnheart;

/// <summary>Waits, then flies to its shooter and ends there.</summary>
public class BulletWaitFly2Self : BulletWaitBase
{
    const float ArrivalDistance = .5f;

    protected override void OnFrame()
    {
        if (!m_Entity.IsAlive() || Ballistics.GroundDistance(Node.Position, m_Entity.position) < ArrivalDistance)
            overDistance();
        else
            Head(HeadingTo(m_Entity.position));
    }
}
