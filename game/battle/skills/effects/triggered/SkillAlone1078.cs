namespace Kilnheart;

/// <summary>
/// Shooting stars: an attack may call a meteor down somewhere in the room. Args: the bullet, chance in percent, hit
/// ratio.
/// </summary>
public sealed class SkillAlone1078 : SkillAloneAttackBase
{
    /// <summary>From where meteors fall, seen from the ground.</summary>
    public static readonly Vector3 Sky = new(0, 21, 0);

    const int WholeRoomCells = 100;

    int bulletid;
    int createweight;
    float hitratio;

    protected override void OnInstall()
    {
        bulletid = IntArg(0);
        createweight = IntArg(1);
        hitratio = FloatArg(2);
        base.OnInstall();
    }

    protected override void OnAttack()
    {
        if (!GameLogic.Roll(createweight / 100f))
            return;
        GameLogic.RandomItem(m_Entity, WholeRoomCells, out float x, out float z);
        var end = new Vector3(x, 0, z);
        GameLogic
            .Release.Bullet.CreateSlopeBullet(m_Entity, bulletid, end + Sky, end)
            ?.mBulletTransmit.SetAttack(ShareOfAttack(hitratio));
    }
}
