/*
 * While installed, answers each OnMiss of its entity with four DartBullet shots from Muzzle, at
 * headings 0, 90, 180 and 270.
 */
namespace Kilnheart;

/// <summary>Missed me: four shots crosswise after each dodge.</summary>
public sealed class SkillAlone1004 : SkillAloneBase
{
    const int DartBullet = 3010;

    protected override void OnInstall() => m_Entity.OnMiss += OnMiss;

    protected override void OnUninstall() => m_Entity.OnMiss -= OnMiss;

    void OnMiss()
    {
        for (float heading = 0; heading < 360; heading += 90)
            Shoot(DartBullet, Muzzle, heading);
    }
}
