namespace Kilnheart;

/// <summary>The Thunder Drummer: a thunder strike that scatters three sparks.</summary>
public sealed class Bullet5106 : BulletHitOnceBase
{
    const int SparkBullet = 5107;
    const float SparkHeight = .5f;

    protected override void OnStrike()
    {
        base.OnStrike();
        SpawnRing(SparkBullet, 3, Node.Position.AtHeight(SparkHeight), GameLogic.Random(0f, 360f));
    }
}
