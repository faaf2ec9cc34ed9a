namespace Kilnheart;

/// <summary>Joins two bullets, and returns to its pool when one of their flights is over.</summary>
public sealed class BulletLineCtrl : LineEffect
{
    BulletBase? mBullet;
    BulletBase? mLastBullet;
    int flight;
    int lastFlight;

    public void Init(BulletBase bullet, BulletBase lastbullet)
    {
        mBullet = bullet;
        mLastBullet = lastbullet;
        flight = bullet.FlightNumber;
        lastFlight = lastbullet.FlightNumber;
    }

    protected override void LateFrame()
    {
        if (mBullet?.IsInFlight(flight) == true && mLastBullet!.IsInFlight(lastFlight))
            UpdateLine(mBullet.Node.Position, mLastBullet.Node.Position);
        else
            GameLogic.EffectCache(Node);
    }
}
