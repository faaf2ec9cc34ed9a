namespace Kilnheart;

/// <summary>The Dragon's Mother: a lump of fire that falls straight down and sets the ground alight.</summary>
public sealed class Bullet5039 : BulletSlopeBase
{
    protected override void OnDeInit() => Spawn(Bullet5040.GroundFireBullet, Node.Position.AtHeight(0), 0);
}
