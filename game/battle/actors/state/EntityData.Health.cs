using static Kilnheart.EntityAttributeBase;

namespace Kilnheart;

public sealed partial class EntityData
{
    const float mRebornAllTime = 1.5f;
    const int RebornCurve = 100018;
    const int HealEffect = 3100010;
    const int RebornEffect = 3100012;
    const int HealSound = 5000006;

    /// <summary>A blow that overshoots by this share of the maximum HP is never survived.</summary>
    const float CertainOverkill = .3f;

    /// <summary>Every heal by points adds this share of the base HP: meant so.</summary>
    const float BaseShareOfHeal = .05f;

    /// <summary>How often the hero may still be saved from its first death.</summary>
    int mDeadRecover = 1;
    long mHP2AttackSpeed;
    long mHP2Miss;
    double? mRebornStartTime;

    public long CurrentHP { get; set; }
    public long MaxHP { get; set; }

    public float GetHPPercent() => MaxHP == 0 ? 1 : (float)CurrentHP / MaxHP;

    /// <summary>The share by which heals grow with the wounds that it has now.</summary>
    public float GetHP2HPAddPercent() => attribute.HP2HPAddPercent.Value * (1 - GetHPPercent());

    /// <summary>Fills its HP up, and tells nobody.</summary>
    public void Reborn() => CurrentHP = MaxHP;

    /// <summary>Uses up the one rescue of a run, if it is left.</summary>
    public bool UseDeadRecover()
    {
        if (m_Entity.IsSelf)
            LocalSave.Instance.BattleIn_UpdateRescued();
        return mDeadRecover-- > 0;
    }

    /// <summary>Applies a change of HP with all that follows from it, and answers what of it counted.</summary>
    /// <param name="entity">Who caused it, if anybody.</param>
    public long ChangeHP(EntityBase? entity, long HP)
    {
        if (m_Entity.Type == EntityType.Baby)
            HP = 0;
        if (m_Entity.IsSelf)
            HP = HP > 0 ? (GameLogic.BattleData.Challenge_RecoverHP() ? HP : 0) : SoftenFirstDeath(HP);
        long change = Math.Min(Math.Max(HP, -CurrentHP), MaxHP - CurrentHP);
        CurrentHP += change;
        if (CurrentHP == 0)
            m_Entity.OnWillDead?.Invoke();
        if (CurrentHP == 0 && attribute.GetCanReborn())
            UseExtraLife();
        if (HP > 0)
            ShowHeal();
        if (CurrentHP <= 0)
            Die(entity);
        AfterHPChange(change);
        return change;
    }

    /// <summary>Brings a fallen actor back with so much HP, also where healing is forbidden.</summary>
    public void Revive(long hp)
    {
        CurrentHP = Math.Clamp(hp, 1, MaxHP);
        ShowHeal();
        AfterHPChange(CurrentHP);
    }

    void ShowHeal()
    {
        m_Entity.PlayEffect(HealEffect);
        if (m_Entity.IsSelf)
            GameLogic.Sound?.PlayBattleSpecial(HealSound, m_Entity.position);
    }

    long SoftenFirstDeath(long damage)
    {
        long rest = CurrentHP + damage;
        bool isNarrowDeath = rest <= 0 && -rest < CertainOverkill * MaxHP;
        if (isNarrowDeath && UseDeadRecover() && GameConfig.GetFirstDeadRecover())
            return GameLogic.Random(1, 50) - CurrentHP;
        return damage;
    }

    void Die(EntityBase? killer)
    {
        m_Entity.DeadBefore();
        if (killer != null && m_Entity.m_Data.Divide == 0)
            DoDeadCommand(killer);
    }

    /// <summary>Tells the killer of its kill, and the owner of a pet or ally that has killed.</summary>
    void DoDeadCommand(EntityBase killer)
    {
        var owner = (killer is EntityBabyBase or EntityPartBodyBase) ? ((EntityCallBase)killer).m_Parent : null;
        killer.OnMonsterDeadAction?.Invoke(m_Entity);
        if (killer.IsSelf)
            GameLogic.BattleData.Challenge_MonsterDead();
        owner?.OnMonsterDeadAction?.Invoke(m_Entity);
        killer.OnKillAction?.Invoke(m_Entity, m_Entity.GetHittedDirection());
        owner?.OnKillAction?.Invoke(m_Entity, m_Entity.GetHittedDirection());
    }

    void AfterHPChange(long change)
    {
        m_Entity.m_HPSlider?.UpdateHP();
        m_Entity.OnChangeHPAction?.Invoke(CurrentHP, MaxHP, GetHPPercent(), change);
        if (CurrentHP == MaxHP)
            m_Entity.OnFullHP?.Invoke();
        FollowMissingHP(ref mHP2AttackSpeed, attribute.HP2AttackSpeed.Value, "AttackSpeed%");
        FollowMissingHP(ref mHP2Miss, attribute.HP2Miss.Value, "MissRate%");
    }

    /// <summary>Renews a bonus that grows as HP is lost.</summary>
    void FollowMissingHP(ref long granted, float atNoHP, string name)
    {
        if (granted > 0)
            ExcuteAttributes(name, -granted);
        granted = (long)(atNoHP * Whole * (1 - GetHPPercent()));
        if (granted > 0)
            ExcuteAttributes(name, granted);
    }

    void UseExtraLife()
    {
        if (m_Entity.IsSelf)
            LocalSave.Instance.BattleIn_AddRebornSkill();
        Revive(attribute.RebornHP.Value + MathQel.CeilToInt(attribute.RebornHPPercent.Value * MaxHP));
        RebornUpdate();
    }

    void RebornUpdate()
    {
        m_Entity.PlayEffect(RebornEffect);
        EndRebornSlowMotion();
        mRebornStartTime = Updater.unscaleAliveTime;
        Updater.AddUpdate("EntityData_Update.RebornUpdate", OnRebornUpdate, IgnoreTimeScale: true);
    }

    void OnRebornUpdate(float delta)
    {
        float share = (float)(Updater.unscaleAliveTime - mRebornStartTime!.Value) / mRebornAllTime;
        if (share < 1)
            GameLogic.SetTimeScale(LocalModelManager.Instance.Curve_curve.GetCurve(RebornCurve).At(share));
        else
            EndRebornSlowMotion();
    }

    void EndRebornSlowMotion()
    {
        if (mRebornStartTime == null)
            return;
        mRebornStartTime = null;
        GameLogic.SetTimeScale(1);
        Updater.RemoveUpdate("EntityData_Update.RebornUpdate", OnRebornUpdate);
    }

    void OnHPUpdate(long beforemaxhp)
    {
        MaxHP = Math.Max(1, attribute.HPValue.Value);
        if (CurrentHP > 0)
        {
            CurrentHP = Math.Min(CurrentHP + Math.Max(0, MaxHP - beforemaxhp), MaxHP);
            if (RecordsRun)
                LocalSave.Instance.BattleIn_UpdateHP(CurrentHP);
        }
        m_Entity.OnMaxHpUpdate?.Invoke(beforemaxhp, MaxHP);
    }

    void Attribute_HP(long value) =>
        RecoverWithBonuses(value, extra: MathQel.CeilBig(attribute.GetHPBase() * BaseShareOfHeal));

    /// <summary>A share of the whole health bar, with what was learnt in the run.</summary>
    void Attribute_HPPercent(long value) => RecoverWithBonuses((float)(value * attribute.HPValue.Value) / Whole);

    /// <summary>A share of the health with which the run began.</summary>
    void Attribute_HPBasePercent(long value) =>
        RecoverWithBonuses((float)(value * attribute.GetHPBase()) / Whole, growsWithWounds: false);

    /// <summary>A heal with the room's and the actor's bonuses.</summary>
    /// <param name="extra">Comes on top, untouched by the room's bonus.</param>
    void RecoverWithBonuses(float amount, float extra = 0, bool growsWithWounds = true)
    {
        float wounds = growsWithWounds ? GetHP2HPAddPercent() : 0;
        float inRoom = amount * (1 + GameConfig.MapGood.GetHPAddPercent());
        float all = (inRoom + attribute.HPAdd.Value + extra) * (1 + attribute.HPAddPercent.Value) * (1 + wounds);
        Recover(all < 0 ? Math.Max((long)all, 1 - CurrentHP) : (long)all);
    }

    void Recover(long amount) => GameLogic.Send_Recover(m_Entity, amount + 3 * attribute.RE_Hp.Value);
}
