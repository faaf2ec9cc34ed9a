/*
 * Takes one hit from what was asked for to the change of HP. OnEntityHittedOnce drops hits that
 * cannot count, lets Resolve turn before_hit into real_hit, has TakeDamage apply knock-back,
 * shield and reflection, and calls Show before HP changes. HitStruct is a struct, so Resolve must
 * hand its copy back and TakeDamage writes through ref. Damage stays negative all the way, and a
 * real_hit of 0 ends the hit early.
 */
namespace Kilnheart;

/// <summary>
/// The way of one hit through its target: shields, the hit window, the damage formula, knock-back, reflection, then the
/// number, effects and sounds, and last the change of HP.
/// </summary>
public static class EntityLifeCtrl
{
    /// <summary>With this much HP or less the hero is spared one hit in a run.</summary>
    const int LastStandHP = 10;

    public static void OnEntityHittedOnce(EntityBase target, HitStruct hit)
    {
        if (target.GetIsDead() || target.Type == EntityType.Baby)
            return;
        var state = target.m_EntityData;
        bool takesHealBack = hit is { sourcetype: HitSourceType.eRecover, before_hit: < 0 };
        // && binds tighter than ||, so GetCanShieldCount is asked only about damage that is not a
        // negative recovery, never about a heal.
        if (takesHealBack || hit.before_hit < 0 && state.GetCanShieldCount())
            return;
        var taken = target.GetHittedData(hit.bullet?.m_Data.bThroughEntity ?? false, hit.bullet?.Node.Angles.Y ?? 0);
        hit = Resolve(target, hit, taken);
        if (hit.real_hit == 0)
        {
            if (hit.type == HitType.Miss)
                GameLogic.CreateHPChanger(hit.source, target, hit);
            return;
        }
        if (hit.real_hit < 0)
            TakeDamage(target, ref hit, taken);
        // TakeDamage may have raised real_hit to 0, so the sign is tested again. UseDeadRecover
        // comes last and is asked only at 10 HP or less, counted before this hit. Sparing the hero
        // skips number and loss, but knock-back and OnHitted have already happened.
        if (hit.real_hit < 0 && target.IsSelf && state.CurrentHP <= LastStandHP && state.UseDeadRecover())
            return;
        Show(target, hit);
        // The tick of a buff starts no hit interval, or a burning hero could not be hit by anything else.
        if (hit.buffid > 0)
            target.ChangeHPMust(hit.source, hit.real_hit);
        else
            target.ChangeHP(hit.source, hit.real_hit);
    }

    /// <summary>Fills in what the hit really does; 0 where it does nothing.</summary>
    static HitStruct Resolve(EntityBase target, HitStruct hit, in HittedData taken)
    {
        // Heals and paid-back damage bypass the formula, so neither hitratio nor GetHurt alters
        // them.
        if (hit.type == HitType.Rebound || hit.before_hit >= 0)
            return hit with { real_hit = hit.before_hit };
        if (!taken.GetCanHitted() || hit.sourcetype == HitSourceType.eRecover)
            return hit;
        if (hit.sourcetype != HitSourceType.eBullet)
            return target.m_EntityData.GetHurt(hit);

        // The cast drops the fraction: -100 with a hitratio of .4 and a close-range factor of 1.5
        // becomes -60.
        hit.before_hit = (long)(taken.hitratio * hit.before_hit * CloseRangeFactor(hit.source, target));
        hit = target.m_EntityData.GetHurt(hit);
        if (target.m_EntityData.GetHeadShot() || IsExecuted(target, hit.source))
        {
            // Not long.MinValue, which has no positive counterpart: TakeDamage negates this number
            // for the shield.
            hit.real_hit = -long.MaxValue;
            hit.type = HitType.HeadShot;
        }
        if (hit.source.Exists())
            hit.source.m_EntityData.ExcuteHitAdd();
        return hit;
    }

    static float CloseRangeFactor(EntityBase? source, EntityBase target)
    {
        if (!source.Exists() || !source.m_EntityData.attribute.DistanceAttackValueDis.Enable)
            return 1;
        var cells = source.m_EntityData.attribute;
        // With a range of 10, a distance of 4 and a percent value of .5, share is .4 and the
        // factor .6 * .5 + 1 = 1.3. A range of 0 gives infinity or NaN, which fails the test below
        // and leaves 1.
        float share = Vector3.Distance(source.position, target.position) / cells.DistanceAttackValueDis.Value;
        return share < 1 ? (1 - share) * cells.DistanceAttackValuePercent.Value + 1 : 1;
    }

    /// <summary>
    /// Looks at the health before this hit is taken off, and rolls only once all other conditions
    /// hold.
    /// </summary>
    static bool IsExecuted(EntityBase target, EntityBase? source) =>
        target.Type != EntityType.Boss
        && source.Exists()
        && target.m_EntityData.GetHPPercent() < source.m_EntityData.attribute.KillMonsterLessHP.Value
        && GameLogic.Roll(source.m_EntityData.attribute.KillMonsterLessHPRatio.Value);

    static void TakeDamage(EntityBase target, ref HitStruct hit, HittedData taken)
    {
        if (hit.bullet is { } bullet)
        {
            taken.AddBackRatio(bullet.m_Data.BackRatio * target.m_Data.BackRatio);
            taken.SetBullet(bullet);
            target.SetHitted(taken);
        }
        bool counts = hit.IsBlow || hit.sourcetype == HitSourceType.eTrap;
        if (counts && target.IsSelf && GameLogic.BattleData.Challenge_ismainchallenge)
            GameLogic.BattleData.AddHittedCount(GameLogic.Release.Mode.GetCurrentRoomID());
        // The shield is given the damage as a positive number, and its answer is added: -100 with
        // an answer of 30 leaves -70. OnHitted hears the reduced amount.
        hit.real_hit += target.m_EntityData.GetShieldHitValue(-hit.real_hit);
        target.OnHitted?.Invoke(hit.source, hit.real_hit);
        // A Rebound is not paid back, or two reflecting actors could answer each other without
        // end.
        if (hit.IsBlow && hit.type != HitType.Rebound && hit.real_hit < 0 && hit.source.Exists())
            Reflect(target, hit.source, hit);
    }

    static void Reflect(EntityBase target, EntityBase attacker, in HitStruct hit)
    {
        var cells = target.m_EntityData.attribute;
        // Does not depend on the size of the hit: a flat 20 plus .25 of an attacker's 1000 MaxHP
        // sends -270. A boss pays the flat part only.
        long damage = Math.Max(0, cells.ReboundHit.Value);
        if (cells.ReboundTargetPercent.Value > 0 && attacker.Type != EntityType.Boss)
            damage += (int)(cells.ReboundTargetPercent.Value * attacker.m_EntityData.MaxHP);
        if (damage > 0)
            GameLogic.SendHit_Rebound(attacker, target, hit with { before_hit = -damage });
    }

    static void Show(EntityBase target, in HitStruct hit)
    {
        if (hit.real_hit < 0 || hit.real_hit > 0 && GameLogic.BattleData.Challenge_RecoverHP())
            GameLogic.CreateHPChanger(hit.source, target, hit);
        if (hit.type == HitType.Crit && hit.source.Exists())
            hit.source.OnCrit?.Invoke(Math.Abs(hit.real_hit));
        // Buff ticks and recoveries get their number, but no effect or sound.
        if (hit.sourcetype is HitSourceType.eBuff or HitSourceType.eRecover)
            return;
        if (hit.real_hit < 0)
        {
            target.PlayEffect(target.m_Data.HittedEffectID);
            if (hit.type == HitType.Crit)
                GameLogic.PlayEffect("Effect/hit/crit", target.m_Body.EffectMask.Position);
            if (hit.bullet is { } bullet)
                ShowBulletHit(target, hit.source, bullet);
        }
        target.PlaySound(hit.soundid);
    }

    static void ShowBulletHit(EntityBase target, EntityBase? source, BulletBase bullet)
    {
        if (source.Exists() && source.m_EntityData.GetLight45() && !bullet.GetLight45())
        {
            source.OnLight45?.Invoke(target);
            return;
        }
        var turn = Node.TurnOf(new Vector3(0, 90 - Utils.getAngle(target.HittedDirection), 0));
        target.PlayEffect(bullet.m_Data.HittedEffectID, target.m_Body.EffectMask.Position, turn);
    }
}
