namespace Kilnheart;

/// <summary>The hero's active skill, fired by a double tap. Found by the name "SuperSkill" + id.</summary>
[FoundByName]
public abstract class SuperSkillBase
{
    const float LongAgo = -10000;
    const int UseSound = 5000015;

    double mLastUseTime = LongAgo;

    public int SkillID => int.Parse(GetType().Name[^4..]);
    public Skill_super m_Data { get; private set; } = null!;
    public bool CanUseSkill => Clock.HasPassed(m_Data.CD, mLastUseTime, Updater.AliveTime);

    /// <summary>From 0 just after a use to 1 when it is ready again.</summary>
    public float Charge => CanUseSkill ? 1 : Clock.Since(mLastUseTime) / m_Data.CD;
    public float SecondsToRecharge => CanUseSkill ? 0 : m_Data.CD - Clock.Since(mLastUseTime);
    protected EntityHero m_Entity { get; private set; } = null!;
    protected Vector3 Muzzle => m_Entity.position + Vector3.UnitY;

    /// <summary>The super skill that a hero brings into every run, in the form that it has now; 0 for none.</summary>
    public static int OfHero(int roleId) =>
        (RoleIds)LocalSave.Instance.GetRoleTransfer(roleId) switch
        {
            RoleIds.role01 => 1004, // archer: a burst of arrows
            RoleIds.role01_Transfer01 => 1001, // a ring of arrows
            RoleIds.role01_Transfer02 => 1007, // light feet
            RoleIds.role02 => 1009, // warrior: rebounding discs
            RoleIds.role02_Transfer01 => 1002, // anger
            RoleIds.role02_Transfer02 => 1008, // thick skin
            RoleIds.role03 or RoleIds.role03_Transfer01 => 1003, // mage: stuns the room
            RoleIds.role03_Transfer02 => 1005, // heals
            RoleIds.role04 or RoleIds.role04_Transfer01 => 1006, // thief: haste
            RoleIds.role04_Transfer02 => 1010, // luck
            _ => 0,
        };

    public void Init(EntityHero hero)
    {
        m_Entity = hero;
        m_Data = LocalModelManager.Instance.Skill_super.GetBeanById(SkillID)!;
        OnInit();
    }

    public void DeInit() => OnDeInit();

    /// <summary>Makes it wait, as it did when its run was saved.</summary>
    public void RechargeFor(float seconds)
    {
        if (seconds > 0)
            mLastUseTime = Updater.AliveTime + seconds - m_Data.CD;
    }

    public void UseSkill()
    {
        if (!CanUseSkill)
            return;
        mLastUseTime = Updater.AliveTime;
        LocalSave.Instance.BattleIn_UpdateSuperSkill(m_Data.CD);
        GameLogic.Sound?.PlayBattleSpecial(UseSound, m_Entity.position);
        OnUseSkill();
    }

    protected virtual void OnInit() { }

    protected virtual void OnDeInit() { }

    protected abstract void OnUseSkill();
}
