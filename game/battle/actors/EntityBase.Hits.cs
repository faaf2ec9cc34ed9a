namespace Kilnheart;

public partial class EntityBase
{
    int mSuperArmor;

    /// <summary>When it last took damage, on the game clock.</summary>
    public double HittedLastTime { get; private set; } = double.NegativeInfinity;

    /// <summary>The push of the last accepted hit, on the ground plane.</summary>
    public Vector3 HittedDirection { get; private set; }
    public float HittedX => HittedDirection.X;
    public float HittedY => HittedDirection.Z;
    public float HittedAngle { get; private set; }

    /// <summary>The speed of the knock-back that runs.</summary>
    public float HittedV { get; protected set; }

    public bool GetCanHitted() =>
        m_EntityData.HittedInterval <= Clock.Since(HittedLastTime) && m_EntityData.InvincibleCount < 1;

    public HittedData GetHittedData(bool bulletthrough, float bulletangle)
    {
        var data = new HittedData { type = EHittedType.eNormal };
        if (GetCanHitted())
            return OnHittedData(data, bulletthrough, bulletangle);
        data.type = EHittedType.eInvincible;
        return data;
    }

    public HittedData GetHittedData(BulletBase bullet) =>
        GetHittedData(bullet.m_Data.bThroughWall, bullet.Node.Angles.Y);

    /// <summary>Takes the push of a hit, and reacts to it. False where the actor stands firm.</summary>
    public virtual bool SetHitted(in HittedData data)
    {
        if (GetSuperArmor())
            return false;
        HittedAngle = data.angle;
        HittedDirection = Utils.GetDirection(data.angle) * data.backtatio;
        if (data.GetPlayHitted())
        {
            m_AniCtrl.SendEvent(AnimationCtrlBase.Hitted);
            if (!IsSelf)
                m_Body.Hitted();
        }
        return true;
    }

    public Vector3 GetHittedDirection() => HittedDirection;

    /// <summary>Counts requests: while there is one, hits neither push nor interrupt.</summary>
    public void SetSuperArmor(bool value) => mSuperArmor += value ? 1 : -1;

    public bool GetSuperArmor() => mSuperArmor > 0;

    /// <summary>Changes the health of a living actor. Damage is negative; entity is who caused it.</summary>
    public void ChangeHP(EntityBase? entity, long HP)
    {
        if (GetIsDead())
            return;
        ChangeHPMust(entity, HP);
        if (HP < 0)
            UpdateHittedTime();
    }

    /// <summary>As <see cref="ChangeHP"/>, but also for the dead, and without starting the hit interval.</summary>
    public void ChangeHPMust(EntityBase? entity, long HP)
    {
        bool wasDead = GetIsDead();
        HP = AtHerosDistance(HP);
        long change = m_EntityData.ChangeHP(entity, HP);
        if (Type == EntityType.Boss)
            GameLogic.BattleData.BossChangeHP(change);
        bool dies = GetIsDead() && !wasDead;
        if (dies)
            DeadCallBack();
        OnChangeHP(entity, change);
        entity?.OnHitAction?.Invoke(this, HittedDirection);
        if (!dies)
            return;
        if (m_Data.DeadSoundID != 0)
            GameLogic.Sound?.PlayEntityDead(m_Data.DeadSoundID, position);
        SetCollider(false);
        if (entity.Exists())
            entity.m_EntityData.ExcuteKillAdd();
    }

    /// <summary>
    /// What two skills of the hero's make of a monster's loss: it depends on how far away from him that is. Meant so: it counts
    /// after the damage formula, and for whatever else hurts or heals the monster.
    /// </summary>
    public long AtHerosDistance(long HP)
    {
        if (Type is not (EntityType.Soldier or EntityType.Boss) || GameLogic.Self is not { } hero)
            return HP;
        float factor = GameLogic.GetDamageFixed(hero, this);
        return factor == 1 ? HP : (long)(HP * factor);
    }

    /// <summary>May weaken a hit that comes in.</summary>
    protected virtual HittedData OnHittedData(HittedData data, bool bulletthrough, float bulletangle) => data;

    protected virtual void UpdateHittedTime() => HittedLastTime = Updater.AliveTime;

    /// <summary>After every change of health, with the change that was applied.</summary>
    protected virtual void OnChangeHP(EntityBase? entity, long HP) { }

    /// <summary>Whether a bullet with this heading flies against the actor's front.</summary>
    protected bool IsHitFromFront(float bulletangle) => Math.Abs(MathQel.DeltaAngle(eulerAngles.Y, bulletangle)) >= 90;
}
