namespace Kilnheart;

/// <summary>A lighthouse whose beam whirls around it. Args: life, range, hit ratio.</summary>
public sealed class SkillCreate1012 : SkillCreateBase
{
    const int BeamBullet = 1056;

    public Node child = null!;

    Bullet1056? bullet;
    int flight;

    protected override void OnInit(float[] args)
    {
        bullet = BulletManager.OfClass<Bullet1056>(
            GameLogic.Release.Bullet.CreateBullet(m_Entity, BeamBullet, child.Position, 0)
        );
        bullet?.InitData(range: args[1], hitratio: args[2]);
        flight = bullet?.FlightNumber ?? 0;
    }

    protected override void OnDeinit()
    {
        // A beam that has ended by itself may be another lighthouse's by now.
        if (bullet?.IsInFlight(flight) == true)
            bullet.DeInit();
        bullet = null;
    }
}
