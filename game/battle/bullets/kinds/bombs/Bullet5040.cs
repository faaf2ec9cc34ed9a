namespace Kilnheart;

/// <summary>The Dragon's Mother: a lump of fire that sets the ground alight where it ends.</summary>
public sealed class Bullet5040 : BulletBase
{
    internal const int GroundFireBullet = 5065;

    protected override void OnDeInit() => Spawn(GroundFireBullet, Node.Position.AtHeight(0), 0);
}
