namespace Kilnheart;

/// <summary>Hops to a cell nearby, and fires its weapon as it lands.</summary>
public sealed class AIMove1013(EntityBase entity) : JumpMove(entity)
{
    const int JumpSound = 5100002;

    protected override void OnInitBase()
    {
        Jump(SpotNear(m_Entity, 2), height: 6, crouch: .3f, flight: 1);
        m_Entity.m_AttackCtrl.RotateHero(180);
        PlaySkill();
    }

    protected override void OnTakeOff()
    {
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Call, force: true);
        PlaySound(JumpSound);
    }

    protected override void OnLanded()
    {
        int weaponId = m_Entity.m_Data.WeaponID;
        if (weaponId == 0)
            SdkManager.Bugly_Report("AIMove1013", Utils.FormatString("AIMove1013 {0} weapon is 0", weaponId));
        else
            m_Entity.ChangeWeapon(weaponId);
        m_Entity.m_Weapon?.Attack();
    }
}
