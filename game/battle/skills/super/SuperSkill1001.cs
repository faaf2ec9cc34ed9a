/*
 * Fires sixteen arrows at once, each 360 / 16 = 22.5 degrees on from the last, starting at 0
 * whatever the hero's facing.
 */
namespace Kilnheart;

/// <summary>A ring of arrows.</summary>
public sealed class SuperSkill1001 : SuperSkillBase
{
    const int ArrowBullet = 8901;
    const int Arrows = 16;

    protected override void OnUseSkill()
    {
        for (int i = 0; i < Arrows; i++)
            GameLogic.Release.Bullet.CreateBullet(m_Entity, ArrowBullet, Muzzle, 360f / Arrows * i);
    }
}
