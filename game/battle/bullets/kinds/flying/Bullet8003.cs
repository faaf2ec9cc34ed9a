namespace Kilnheart;

/// <summary>A spinning sword that a wall knocks away.</summary>
public sealed class Bullet8003 : Bullet8002
{
    const int KnockEffectId = 1408003;

    protected override void HitWall()
    {
        PlayHitWallSound();
        PlayEffect(KnockEffectId);
        Catapult();
    }
}
