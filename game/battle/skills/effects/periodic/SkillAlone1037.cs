namespace Kilnheart;

/// <summary>Restless: a fan of three arrows from the walking actor.</summary>
public sealed class SkillAlone1037 : SkillAloneWalkBase
{
    const int ArrowBullet = 1001;
    const float DegreesApart = 45;

    protected override void Fire(float heading)
    {
        for (int i = -1; i <= 1; i++)
            Shoot(ArrowBullet, Muzzle, heading + i * DegreesApart);
    }
}
