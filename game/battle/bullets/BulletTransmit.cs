namespace Kilnheart;

/// <summary>
/// What a bullet knows of its shooter, taken at the shot: the bullet hits with these values whatever becomes of him.
/// </summary>
public sealed class BulletTransmit
{
    const float CertainCrit = 100;

    readonly List<int> ownDebuffs = [];
    EntityBase? m_Entity;
    IReadOnlyList<int> debuffs;
    int petBuffId;
    long attack;

    public EElementType trailType;
    public EElementType headType;
    public float attackratio = 1;
    public float CritRate;
    public float CritSuperRate;

    /// <summary>Above 0 the bullet pierces, and keeps mThroughRatio of its damage behind each actor.</summary>
    public int mThroughEnemy;
    public float mThroughRatio;

    /// <summary>Above 0 each hit sends two side shots with mHitCreate2Percent of the damage.</summary>
    public int mHitCreate2;
    public float mHitCreate2Percent;

    /// <summary>Above 0 the first hit splashes onto those behind.</summary>
    public int mHitSputter;

    /// <summary>The strength of the debuffs; it falls with every bounce.</summary>
    public float mThunderRatio = 1;

    /// <summary>How often the bullet rebounds off walls.</summary>
    public int Rebounds;

    /// <summary>How often the bullet bounces on to a further actor.</summary>
    public int Bounces;
    public bool Homing;

    /// <summary>Only the room's outer walls stop the bullet.</summary>
    public bool PassesInnerWalls;

    internal BulletTransmit() => debuffs = ownDebuffs;

    /// <summary>clear: only the shooter's attack, so that the bullet neither splits nor pierces.</summary>
    public BulletTransmit(EntityBase? entity, int bulletid, bool clear)
        : this() => Capture(entity, LocalModelManager.Instance.Weapon_weapon.GetBeanById(bulletid), clear);

    public long GetAttack() => attack;

    public void SetAttack(long value) => attack = value;

    public void AddAttackRatio(float factor) => attackratio *= factor;

    public void ArrowEjectAction(float factor) => mThunderRatio *= factor;

    public bool GetThroughEnemy() => mThroughEnemy > 0;

    public bool GetHitCreate2() => mHitCreate2 > 0;

    public bool GetHitSputter() => mHitSputter > 0;

    /// <summary>The damage before the bullet's own factor and the target's defence, as a positive number.</summary>
    public float Damage => MathF.Ceiling(attackratio * attack);

    public HitStruct GetAttackStruct() => new() { type = HitType.Normal, before_hit = -(long)Damage };

    public void AddDebuffs(params ReadOnlySpan<int> ids)
    {
        if (!ReferenceEquals(debuffs, ownDebuffs))
        {
            ownDebuffs.AddRange(debuffs);
            debuffs = ownDebuffs;
        }
        ownDebuffs.AddRange(ids);
    }

    public void AddDebuffsToTarget(EntityBase target)
    {
        for (int i = 0; i < debuffs.Count; i++)
            GameLogic.SendBuff(target, m_Entity, debuffs[i], [mThunderRatio]);
        if (petBuffId != 0)
            GameLogic.SendBuff(target, m_Entity, petBuffId, [mThunderRatio]);
    }

    /// <summary>Takes the snapshot anew: a pooled bullet uses the same object for every flight.</summary>
    internal void Capture(EntityBase? shooter, Weapon_weapon? row, bool clear)
    {
        Clear();
        m_Entity = shooter;
        if (!shooter.Exists() || row == null)
            return;
        if (!clear)
            CaptureModifiers(shooter);
        attack = MathQel.CeilToInt(shooter.m_EntityData.GetAttack(row.Attack));
        if (shooter.Type == EntityType.Baby && GameLogic.PetCanSpecialBuff)
        {
            GameLogic.PetCanSpecialBuff = false;
            petBuffId = GameLogic.PetBuffId;
        }
        if (GameLogic.RoleCanCreatSpecial && shooter.IsSelf)
            TakeSpecialShotBonus();
    }

    /// <summary>Adds the rebounds, bounces and homing that a set of attributes grants.</summary>
    internal void AddFlightAttributes(EntityAttributeBase attribute)
    {
        Rebounds += attribute.ReboundWall.Value;
        Bounces += attribute.ArrowEject.Value;
        Homing |= attribute.ArrowTrack.Enable;
    }

    void Clear()
    {
        ownDebuffs.Clear();
        debuffs = ownDebuffs;
        petBuffId = 0;
        attack = 0;
        attackratio = mThunderRatio = 1;
        CritRate = CritSuperRate = mThroughRatio = mHitCreate2Percent = 0;
        mThroughEnemy = mHitCreate2 = mHitSputter = Rebounds = Bounces = 0;
        trailType = headType = EElementType.eNone;
        Homing = PassesInnerWalls = false;
    }

    void CaptureModifiers(EntityBase shooter)
    {
        var data = shooter.m_EntityData;
        AddFlightAttributes(data.attribute);
        CritRate = data.attribute.CritRate.Value;
        CritSuperRate = data.attribute.CritSuperRate.Value;
        mThroughEnemy = data.ThroughEnemy;
        mThroughRatio = data.ThroughRatio;
        mHitCreate2 = data.HitCreate2;
        mHitCreate2Percent = data.HitCreate2Percent;
        mHitSputter = data.BulletSputter;
        PassesInnerWalls = data.BulletThroughCount > 0;
        trailType = data.ArrowTrailType;
        headType = data.ArrowHeadType;
        debuffs = shooter.GetDebuffList();
    }

    void TakeSpecialShotBonus()
    {
        if (LocalSave.Instance.CurRole == Heroes.Archer)
            attack *= GameLogic.AttackDamageNum;
        else if (LocalSave.Instance.CurRole == Heroes.Thief)
            CritRate = CertainCrit;
        GameLogic.RoleCanCreatSpecial = false;
        GameLogic.AttackNum = 0;
    }
}
