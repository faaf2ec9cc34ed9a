namespace Kilnheart;

/// <summary>Captain parrot: rebounds many times more than its shooter's other bullets.</summary>
public sealed class Bullet1065 : BulletBase
{
    const int ExtraRebounds = 20;

    protected override void OnSetBulletAttribute() => SetRebounds(mBulletTransmit.Rebounds + ExtraRebounds);
}
