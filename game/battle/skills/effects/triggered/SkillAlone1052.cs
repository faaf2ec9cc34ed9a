namespace Kilnheart;

/// <summary>
/// Prickly: each hit taken is answered by a scattered ring of thorns; one burst waits for the one before.
/// </summary>
public sealed class SkillAlone1052 : SkillAloneHittedBase
{
    const int ThornBullet = 3009;
    const int Thorns = 8;
    const float LongestDelaySeconds = .5f;
    const float ScatterDegrees = 30;

    double burstEndTime;

    protected override void OnHitted(EntityBase? source, long change)
    {
        double start = Math.Max(burstEndTime, Updater.AliveTime);
        for (int i = 0; i < Thorns; i++)
        {
            double time = start + GameLogic.Random(0, LongestDelaySeconds);
            float heading = 360f / Thorns * i + GameLogic.Random(-ScatterDegrees, ScatterDegrees);
            burstEndTime = Math.Max(burstEndTime, time);
            After((float)(time - Updater.AliveTime), () => Shoot(ThornBullet, Muzzle, heading));
        }
    }
}
