namespace Kilnheart;

/// <summary>Four discs that rebound off the walls and mark whom they hit.</summary>
public sealed class SuperSkill1009 : SuperSkillBase
{
    const int DiscBullet = 8902;
    const int Rebounds = 6;
    const int MarkBuff = 1029;

    protected override void OnUseSkill()
    {
        for (float heading = 45; heading < 360; heading += 90)
        {
            var disc = GameLogic.Release.Bullet.CreateBullet(m_Entity, DiscBullet, Muzzle, heading);
            disc?.SetRebounds(Rebounds);
            disc?.mBulletTransmit.AddDebuffs(MarkBuff);
        }
    }
}
