namespace Kilnheart;

/// <summary>Popcorn: shots start beside the actor, and fly anywhere. Args: interval, hit ratio.</summary>
public sealed class SkillAlone1071 : SkillAloneBase
{
    const int DartBullet = 3012;
    const float Radius = 2;

    float hitratio;

    protected override void OnInstall()
    {
        hitratio = FloatArg(1);
        Every(IntervalArg(0), OnAttack);
    }

    void OnAttack()
    {
        var start = Muzzle + Utils.GetDirection(GameLogic.Random(0f, 360f)) * Radius;
        Shoot(DartBullet, start, GameLogic.Random(0f, 360f))?.mBulletTransmit.SetAttack(ShareOfAttack(hitratio));
    }
}
