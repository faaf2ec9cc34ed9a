namespace Kilnheart;

/// <summary>Balloon mouse: a lob that leaves a puddle where it ends.</summary>
public sealed class Bullet1018 : BulletParabolaBase
{
    const int PuddleBullet = 1019;

    protected override void AwakeInit()
    {
        PosOffsetMin = -1.5f;
        PosOffsetMax = 1.5f;
    }

    protected override void OnDeInit() => Spawn(PuddleBullet, Node.Position.AtHeight(0), 0);
}
