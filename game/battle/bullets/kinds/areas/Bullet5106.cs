namespace Kilnheart;

/// <summary>The Thunder Drummer: a thunder strike that scatters three sparks.</summary>
public sealed class Bullet5106 : BulletHitOnceBase
{
    const int SparkId = 5107;
    const float SparkHeight = .5f;

    protected override void OnStrike()
    {
        base.OnStrike();
        SpawnRing(SparkId, 3, Node.Position.AtHeight(SparkHeight), GameLogic.Random(0f, 360f));
    }
}
