namespace Kilnheart;

/// <summary>One attack of a behaviour: it changes the actor's weapon, and presses the attack as a player would.</summary>
[FoundByName]
public abstract class EntityAttackBase
{
    protected EntityBase m_Entity = null!;
    protected int AttackID;
    protected bool bEnd = true;

    /// <summary>It aims at the target, and not where the actor faces.</summary>
    protected bool bRotate = true;

    /// <summary>Holds the aim.</summary>
    protected JoyData m_AttackData = new() { name = JoyData.AttackJoy };

    /// <summary>Tells this attack its end, which shows in the log.</summary>
    WeaponBase? weapon;

    /// <summary>Starts the attack. An object that has ended may be started again.</summary>
    public void Init(EntityBase entity, int AttackID)
    {
        m_Entity = entity;
        this.AttackID = AttackID;
        m_AttackData.UpdateDirectionByAngle(entity.eulerAngles.Y);
        OnInit();
        ListenToWeapon();
    }

    /// <summary>Stops it, and takes back all that it shows.</summary>
    public virtual void UnInstall() => UnregistAttackEnd();

    public bool GetIsEnd() => bEnd;

    public void SetRotate(bool value) => bRotate = value;

    protected abstract void OnInit();

    protected void UpdateAttackAngle()
    {
        if (m_Entity.m_HatredTarget is { } target)
            m_AttackData.UpdateDirectionByAngle(Utils.getAngle(target.position - m_Entity.position));
    }

    void ListenToWeapon()
    {
        UnregistAttackEnd();
        weapon = m_Entity.m_Weapon;
        weapon?.Event_EntityAttack_AttackEnd += OnAttackActionEnd;
        Debugger.Log(m_Entity, $"EntityAttackBase bAddActionEnd true  have weapon = {weapon != null}");
    }

    void OnAttackActionEnd() => UnregistAttackEnd();

    void UnregistAttackEnd()
    {
        if (weapon == null)
            return;
        Debugger.Log(m_Entity, "EntityAttackBase UnregistAttackEnd bAddActionEnd  True  have weapon = True");
        weapon.Event_EntityAttack_AttackEnd -= OnAttackActionEnd;
        weapon = null;
    }

    /// <summary>Begins the wind-up, at whose end the weapon fires along the aim.</summary>
    protected void PressAndRelease()
    {
        m_Entity.m_AttackCtrl.OnMoveStart(m_AttackData);
        m_Entity.m_AttackCtrl.OnMoveEnd(m_AttackData);
    }
}
