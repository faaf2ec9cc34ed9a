namespace Kilnheart;

/// <summary>The Maharani: splits along the diagonals at the end of its range, but not on a wall.</summary>
public sealed class Bullet5050 : BulletBase
{
    const int SplinterBullet = 5051;

    protected override void OnOverDistance() =>
        SpawnRing(SplinterBullet, 4, Node.Position.AtHeight(Ballistics.FlightHeight), firstHeading: 45);
}
