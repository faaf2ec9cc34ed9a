namespace Kilnheart;

/// <summary>
/// What an actor shoots with. It binds the attack animation to its row's clips and speed, and fires a volley at the
/// end of every wind-up. The class "Weapon" + id, where there is one, gives that weapon a pattern of its own.
/// </summary>
[FoundByName]
public partial class WeaponBase
{
    const string WindUp = AnimationCtrlBase.AttackPrev;
    const string FollowThrough = AnimationCtrlBase.AttackEnd;

    readonly record struct PendingShot(double Time, Action<int> Fire, int Index);

    public Action? OnAttackStartStartAction;
    public Action? OnAttackStartEndAction;
    public Action? OnAttackEndStartAction;
    public Action? OnAttackEndEndAction;
    public Action? OnAttackInterruptAction;

    /// <summary>The attack is over: its animation has ended and the weapon's own work is done.</summary>
    public Action? Event_EntityAttack_AttackEnd;

    /// <summary>How many cells around the target an arc may come down.</summary>
    protected int ParabolaSize = 1;

    readonly Queue<PendingShot> pendingShots = [];
    double queueEndTime;
    bool attackAnimationEnded;
    bool bDizzyRemove = true;
    string prevAttackPrev = "";
    string prevAttackEnd = "";

    public Weapon_weapon m_Data { get; private set; } = null!;
    public EntityBase m_Entity { get; private set; } = null!;
    public EntityBase? Target { get; private set; }

    /// <summary>Installed.</summary>
    public bool bInit { get; private set; }

    /// <summary>The bullet that this weapon fires: weapons and bullets share their ids.</summary>
    public int BulletID { get; private set; }

    /// <summary>False holds the end of the attack back until the weapon sets it again.</summary>
    public bool bAttackEndActionEnd
    {
        get;
        set
        {
            bool finishes = value && !field;
            field = value;
            if (finishes)
                Event2EntityAttack();
        }
    } = true;

    /// <summary>Seconds of game time since the weapon was installed.</summary>
    protected double Age { get; private set; }

    public static WeaponBase Create(int weaponId) => Names.Make<WeaponBase>("Weapon" + weaponId) ?? new();

    /// <summary>The right hand for 1, else the left one.</summary>
    public static Node? GetWeaponNode(BodyMask? body, int weaponnode) =>
        weaponnode == 1 ? body?.RightWeapon : body?.LeftWeapon;

    /// <summary>Once, when the row is known and before the weapon is first installed.</summary>
    protected virtual void OnInit() { }

    protected virtual void OnInstall() { }

    protected virtual void OnUnInstall() { }

    /// <summary>Each frame while installed.</summary>
    protected virtual void OnUpdate() { }

    /// <summary>Each bullet, when it has its place and before it is set up.</summary>
    protected virtual void OnBulletCreate(BulletBase bullet) { }

    public virtual void AttackJoyTouchDown() { }

    public virtual void AttackJoyTouchUp() { }

    /// <summary>An id without a row is reported, and that weapon does nothing.</summary>
    public void Init(EntityBase entity, int weaponid)
    {
        m_Entity = entity;
        BulletID = weaponid;
        OnAttackEndEndAction += OnAttackEnd;
        if (LocalModelManager.Instance.Weapon_weapon.GetBeanById(weaponid) is not { } row)
        {
            Log.Once($"There is no weapon {weaponid}.");
            return;
        }
        m_Data = row;
        OnInit();
        Install();
    }

    void Install()
    {
        bInit = true;
        m_Entity.OnDizzy += OnDizzy;
        m_Entity.WeaponHandUpdate();
        var animator = m_Entity.m_AniCtrl;
        prevAttackPrev = animator.GetString(WindUp);
        prevAttackEnd = animator.GetString(FollowThrough);
        animator.SetString(WindUp, m_Data.AttackPrevString);
        animator.SetString(FollowThrough, m_Data.AttackEndString);
        m_Entity.mAniCtrlBase.InitWeaponSpeed(m_Data.AttackSpeed);
        Updater.AddUpdate(nameof(WeaponBase), Update);
        OnInstall();
    }

    /// <summary>Drops the shots that are still to come, and undoes all that the weapon did to its owner.</summary>
    public void UnInstall()
    {
        if (!bInit)
            return;
        bInit = false;
        pendingShots.Clear();
        queueEndTime = 0;
        Updater.RemoveUpdate(nameof(WeaponBase), Update);
        m_Entity.OnDizzy -= OnDizzy;
        m_Entity.m_AniCtrl.SetString(WindUp, prevAttackPrev);
        m_Entity.m_AniCtrl.SetString(FollowThrough, prevAttackEnd);
        m_Entity.mAniCtrlBase.InitWeaponSpeed(1 / m_Data.AttackSpeed);
        OnAttackStartStartAction = OnAttackStartEndAction = OnAttackEndStartAction = OnAttackInterruptAction = null;
        OnAttackEndEndAction = OnAttackEnd;
        OnUnInstall();
    }

    /// <summary>
    /// A stun takes a monster's weapon off, with its bursts and glows. Afterwards it is put on again, or a monster that
    /// never changes its weapon would stay harmless.
    /// </summary>
    void OnDizzy(bool stunned)
    {
        if (!stunned || !bDizzyRemove || m_Entity.IsSelf)
            return;
        UnInstall();
        m_Entity.OnDizzy += ReinstallAfterStun;
    }

    void ReinstallAfterStun(bool stunned)
    {
        if (stunned)
            return;
        m_Entity.OnDizzy -= ReinstallAfterStun;
        if (m_Entity.m_Weapon == this && m_Entity.IsAlive())
            Install();
    }

    public void SetDizzyCantRemove() => bDizzyRemove = false;

    public void SetTarget(EntityBase? target) => Target = target;

    public EntityBase? GetTarget() => Target;

    public void Attack()
    {
        if (bInit)
            OnAttack();
    }

    void OnAttackEnd()
    {
        attackAnimationEnded = true;
        if (bAttackEndActionEnd)
            Event2EntityAttack();
    }

    void Event2EntityAttack()
    {
        if (attackAnimationEnded)
            Event_EntityAttack_AttackEnd?.Invoke();
    }

    void Update(float delta)
    {
        Age += delta;
        OnUpdate();
        while (pendingShots.TryPeek(out var shot) && Clock.HasPassed(0, shot.Time, Age))
        {
            pendingShots.Dequeue();
            shot.Fire(shot.Index);
        }
    }

    /// <summary>Appends a shot to the weapon's queue; index is handed to it.</summary>
    protected void QueueShot(Action<int> fire, int index = 0)
    {
        QueueWait(0);
        pendingShots.Enqueue(new(queueEndTime, fire, index));
    }

    protected void QueueWait(float seconds) => queueEndTime = Math.Max(queueEndTime, Age) + seconds;

    /// <summary>Appends so many shots, numbered from 0, each followed by a wait.</summary>
    protected void QueueBurst(int count, float interval, Action<int> fire)
    {
        for (int i = 0; i < count; i++)
        {
            QueueShot(fire, i);
            QueueWait(interval);
        }
    }
}
