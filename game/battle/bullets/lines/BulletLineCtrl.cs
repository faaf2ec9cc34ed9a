namespace Kilnheart;

/// <summary>Joins two bullets, and returns to its pool when one of their flights is over.</summary>
public sealed class BulletLineCtrl : LineEffect
{
    BulletBase? bullet;
    BulletBase? lastBullet;
    int flight;
    int lastFlight;

    public void Init(BulletBase bullet, BulletBase lastbullet)
    {
        this.bullet = bullet;
        lastBullet = lastbullet;
        flight = bullet.FlightNumber;
        lastFlight = lastbullet.FlightNumber;
    }

    protected override void LateFrame()
    {
        if (bullet?.IsInFlight(flight) == true && lastBullet!.IsInFlight(lastFlight))
            UpdateLine(bullet.Node.Position, lastBullet.Node.Position);
        else
            GameLogic.EffectCache(Node);
    }
}
