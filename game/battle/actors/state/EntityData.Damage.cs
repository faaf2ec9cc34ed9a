namespace Kilnheart;

// The damage formula, on the state of the one who is hit. Damage is negative throughout.
public sealed partial class EntityData
{
    const float LeastHitChance = .05f;

    bool? bHeadShot;

    /// <summary>The hit with its real damage and its final type. Whatever is not missed does 1 damage at least.</summary>
    public HitStruct GetHurt(HitStruct hit)
    {
        var source = hit.source.Exists() ? hit.source : null;
        float damage = hit.before_hit;
        if (hit.bullet is { } bullet && source != null)
        {
            damage = WithBulletBonuses(damage, source.m_EntityData.attribute);
            damage = WithBulletElement(damage, source, bullet);
        }
        if (hit.IsBlow)
        {
            if (GetMiss(source))
            {
                m_Entity.OnMiss?.Invoke();
                return hit with { type = HitType.Miss, real_hit = 0 };
            }
            damage = AfterFlatDefence(damage, hit.sourcetype);
            if (GameLogic.Roll(attribute.BlockRate.Value))
            {
                damage /= 2;
                hit.type = HitType.Block;
            }
            if (source != null && RollCrit(source, hit.bullet) is { } critFactor)
            {
                damage *= critFactor;
                hit.type = HitType.Crit;
            }
            damage = AfterResistances(damage, source);
        }
        else if (hit.sourcetype == HitSourceType.eTrap)
            damage = Math.Min(damage + attribute.TrapDefCount.Value, -1) * (1 - attribute.TrapDef.Value);
        return hit with { real_hit = Math.Min(MathQel.CeilBig(damage), -1) };
    }

    public bool GetMiss(EntityBase? source)
    {
        if (source == null)
            return false;
        float chance = source.m_EntityData.attribute.HitRate.Value - attribute.MissRate.Value;
        return !GameLogic.Roll(Math.Max(chance, LeastHitChance));
    }

    /// <summary>Whether this soldier falls to any bullet. It is drawn once in its life.</summary>
    public bool GetHeadShot() =>
        m_Entity.Type == EntityType.Soldier
        && GameLogic.Self is { } hero
        && (bHeadShot ??= GameLogic.Roll(hero.m_EntityData.attribute.HeadShot.Value));

    /// <summary>One tick of a buff; name is its element.</summary>
    public void ExcuteBuffs(EntityBase? source, int buffid, string name, float value)
    {
        int change = (int)GetBuffValueInternal(source, name, MathQel.CeilBig(value));
        GameLogic.SendHit_Buff(m_Entity, source, change, GameLogic.GetElement(name), buffid);
    }

    /// <summary>A bullet's damage by the element of the debuff that it carries.</summary>
    public float GetBuffBulletValue(EntityBase source, BulletBase bullet, float value) =>
        LocalModelManager.Instance.Buff_alone.GetBeanById(bullet.m_Data.DebuffID) is { } debuff
            ? GetBuffValueInternal(source, debuff.Attribute, value)
            : value;

    /// <summary>An element's damage after the attacker's bonuses and this actor's resistance.</summary>
    public float GetBuffValueInternal(EntityBase? source, string name, float value)
    {
        var own = attribute;
        var other = source?.m_EntityData.attribute;
        switch (GameLogic.GetElement(name))
        {
            case EElementType.eFire:
                return (own.Att_Fire_Resist.Value + value)
                    * (1 - own.Att_Fire_ResistPercent.Value)
                    * Plus(other?.Fire_Damdge)
                    * Plus(other?.Att_FireDamge_Add);
            case EElementType.ePoison:
                return (own.Att_Poison_Resist.Value + value)
                    * (1 - own.Att_Poison_ResistPercent.Value)
                    * Plus(other?.Poison_Damdge)
                    * Plus(other?.Att_PoisonDamge_Add);
            case EElementType.eThunder:
                return Plus(own.Thunder_Damdge) * value * Plus(other?.Att_ThunderDamge_Add);
            case EElementType.eIce:
                return Plus(own.Ice_Damdge) * value * Plus(other?.Att_IceDamge_Add);
            case EElementType.eSilence:
                SlienceAttack = true;
                return value;
            default:
                return value;
        }
    }

    public void ExcuteHitAdd() => StealLife(attribute.HitVampireResult);

    public void ExcuteKillAdd() => StealLife(attribute.KillVampireResult);

    static float Plus(EntityAttributeBase.ValueFloatBase? bonus) => 1 + (bonus?.Value ?? 0);

    /// <summary>A flat defence takes its points away, but never more than half.</summary>
    static float Lessened(float damage, long points) => Math.Abs(damage) <= 2 * points ? damage / 2 : damage + points;

    void StealLife(long amount)
    {
        if (amount > 0)
            GameLogic.Send_Recover(m_Entity, amount);
    }

    void OnCritEvent(long damage)
    {
        if (attribute.CritAddHP.Value > 0)
            Recover((long)(attribute.CritAddHP.Value * MaxHP));
    }

    float WithBulletBonuses(float damage, EntityAttributeBase shooter)
    {
        bool flies = m_Entity.GetFlying();
        long flat = (flies ? shooter.HitToFly : shooter.HitToGround).Value;
        float factor = Plus(flies ? shooter.HitToFlyPercent : shooter.HitToGroundPercent);
        if (m_Entity.m_Data.Attackrangetype is 1 or 2)
        {
            bool near = m_Entity.m_Data.Attackrangetype == 1;
            flat += (near ? shooter.HitToNear : shooter.HitToFar).Value;
            factor *= Plus(near ? shooter.HitToNearPercent : shooter.HitToFarPercent);
        }
        if (m_Entity.Type == EntityType.Boss)
        {
            flat += shooter.HitToBoss.Value;
            factor *= Plus(shooter.HitToBossPercent);
        }
        return factor * (damage - shooter.AttackModify.Value * flat);
    }

    // The debuff lands even if the bullet then misses.
    float WithBulletElement(float damage, EntityBase source, BulletBase bullet)
    {
        int debuff = bullet.m_Data.DebuffID;
        if (debuff == 0)
            return damage;
        damage = GetBuffBulletValue(source, bullet, damage);
        GameLogic.SendBuff(m_Entity, source, debuff, bullet.GetBuffArgs());
        return damage;
    }

    float AfterFlatDefence(float damage, HitSourceType kind) =>
        kind == HitSourceType.eBody
            ? Math.Min(Lessened(damage, attribute.BodyHittedCount.Value), -1) * (1 - attribute.BodyHitted.Value)
            : Lessened(damage * (1 - attribute.BulletDef.Value), attribute.BulletDefCount.Value);

    /// <summary>The factor of a critical hit; none for an ordinary one.</summary>
    float? RollCrit(EntityBase source, BulletBase? bullet)
    {
        var cells = source.m_EntityData.attribute;
        if (GameLogic.Roll(bullet?.mBulletTransmit.CritSuperRate ?? cells.CritSuperRate.Value))
            return cells.CritSuperValue.Value;
        float rate = bullet?.mBulletTransmit.CritRate ?? cells.CritRate.Value;
        return GameLogic.Roll(rate - attribute.CritDefRate.Value) ? cells.CritValue.Value : null;
    }

    float AfterResistances(float damage, EntityBase? source)
    {
        if (source?.Type == EntityType.Boss)
            damage *= 1 - attribute.HitFromBoss.Value;
        if (m_Entity.Type == EntityType.Boss)
            damage *= 1 + attribute.HitToBoss.Value;
        if (source?.GetFlying() == true)
            damage *= 1 - attribute.HitFromFly.Value;
        if (m_Entity.IsSelf)
            damage *= 1 - Formula.GetDefence(attribute.DefenceValue.Value);
        return damage * (1 - attribute.Damage_Resistance.Value);
    }
}
