namespace Kilnheart;

// The vocabulary of attribute texts. A name that ends in "%" carries its value in fixed point.
public sealed partial class EntityAttributeBase
{
    static readonly Dictionary<string, Action<EntityAttributeBase, long>> changes = new()
    {
        ["HPMax"] = static (set, value) => set.ChangeMaxHP(value, 0),
        ["HPMax%"] = static (set, value) => set.ChangeMaxHP(0, value),
        ["MoveSpeed"] = static (set, value) => set.ChangeMoveSpeed(value, 0),
        ["MoveSpeed%"] = static (set, value) => set.ChangeMoveSpeed(0, value),
        ["Attack%"] = static (set, value) => set.ChangeAttackPercent(value),
        ["AddShieldValue"] = static (set, value) => set.AddShield(value),
        ["MissRate%"] = static (set, value) => set.MissRate.UpdateValue(value),
        ["AttackModify%"] = static (set, value) => set.AttackModify.UpdateValue(value),
        ["HitVampire%"] = static (set, value) => set.HitVampirePercent.UpdateValueCount(value),
        ["HitVampireAdd%"] = static (set, value) => set.HitVampireAddPercent.UpdateValueCount(value),
        ["KillVampire%"] = static (set, value) => set.KillVampirePercent.UpdateValueCount(value),
        ["KillVampireAdd%"] = static (set, value) => set.KillVampireAddPercent.UpdateValueCount(value),
        ["KillMonsterLessHP%"] = static (set, value) => set.KillMonsterLessHP.RaisePercent(value),
        ["KillMonsterLessHPRatio%"] = static (set, value) => set.KillMonsterLessHPRatio.RaisePercent(value),
        ["ArrowEjectCount"] = static (set, value) => set.ArrowEject.UpdateCount((int)value),
        ["ArrowEjectMin"] = static (set, value) => set.ArrowEject.UpdateMin((int)value),
        ["ArrowEjectMax"] = static (set, value) => set.ArrowEject.UpdateMax((int)value),
        ["ReboundWall"] = static (set, value) => set.ReboundWall.UpdateCount((int)value),
        ["ReboundWallMin"] = static (set, value) => set.ReboundWall.UpdateMin((int)value),
        ["ReboundWallMax"] = static (set, value) => set.ReboundWall.UpdateMax((int)value),
        ["DizzyDelay"] = static (set, value) => set.Monster_DizzyDelay.UpdateValueCount(value),
        ["TrapHit%"] = static (_, _) => { }, // known, but read by the traps from the room's texts
        ["BulletForward"] = static (set, value) => set.Bullet_Forward.UpdateValueCount(value),
        ["BulletBackward"] = static (set, value) => set.Bullet_Backward.UpdateValueCount(value),
        ["BulletSide"] = static (set, value) => set.Bullet_Side.UpdateValueCount(value),
        ["BulletForSide"] = static (set, value) => set.Bullet_ForSide.UpdateValueCount(value),
        ["BulletContinue"] = static (set, value) => set.Bullet_Continue.UpdateValueCount(value),
        ["Max_MP"] = static (set, value) => set.MaxMp.UpdateValueCount(value),
        ["HPAdd"] = static (set, value) => set.HPAdd.UpdateValueCount(value),
        ["HPAdd%"] = static (set, value) => set.HPAddPercent.UpdateValuePercent(value),
        ["RE_Hp"] = static (set, value) => set.RE_Hp.UpdateValueCount(value),
        ["GJ_Damdge"] = static (set, value) => set.GJ_Damdge.UpdateValueCount(value),
        ["HFT_Damdge"] = static (set, value) => set.HFT_Damdge.UpdateValueCount(value),
        ["FZ_Damdge"] = static (set, value) => set.FZ_Damdge.UpdateValueCount(value),
        ["BS_Damdge"] = static (set, value) => set.BS_Damdge.UpdateValueCount(value),
        ["Attack"] = static (set, value) => set.AttackValue.UpdateValueCount(value),
        ["Defence"] = static (set, value) => set.DefenceValue.UpdateValueCount(value),
        ["Defence%"] = static (set, value) => set.DefenceValue.UpdateValuePercent(value),
        ["AttackValue%"] = static (set, value) => set.Attack_Value.UpdateValuePercent(value),
        ["DamageResist%"] = static (set, value) => set.Damage_Resistance.UpdateValuePercent(value),
        ["HitRate%"] = static (set, value) => set.HitRate.UpdateValuePercent(value),
        ["CritRate%"] = static (set, value) => set.CritRate.UpdateValuePercent(value),
        ["CritDefRate%"] = static (set, value) => set.CritDefRate.UpdateValuePercent(value),
        ["BlockRate%"] = static (set, value) => set.BlockRate.UpdateValuePercent(value),
        ["CritValue%"] = static (set, value) => set.CritValue.UpdateValuePercent(value),
        ["AttackSpeed%"] = static (set, value) => set.AttackSpeed.UpdateValuePercent(value),
        ["HitVampire"] = static (set, value) => set.HitVampire.UpdateValueCount(value),
        ["KillVampire"] = static (set, value) => set.KillVampire.UpdateValueCount(value),
        ["TrapHittedReduce"] = static (set, value) => set.TrapDefCount.UpdateValueCount(value),
        ["TrapHittedReduce%"] = static (set, value) => set.TrapDef.UpdateValuePercent(value),
        ["BulletReduce%"] = static (set, value) => set.BulletDef.UpdateValuePercent(value),
        ["BulletReduce"] = static (set, value) => set.BulletDefCount.UpdateValueCount(value),
        ["HitFromFly%"] = static (set, value) => set.HitFromFly.UpdateValuePercent(value),
        ["HitToFly"] = static (set, value) => set.HitToFly.UpdateValueCount(value),
        ["HitToFly%"] = static (set, value) => set.HitToFlyPercent.UpdateValuePercent(value),
        ["HitToGround"] = static (set, value) => set.HitToGround.UpdateValueCount(value),
        ["HitToGround%"] = static (set, value) => set.HitToGroundPercent.UpdateValuePercent(value),
        ["HitToNear"] = static (set, value) => set.HitToNear.UpdateValueCount(value),
        ["HitToNear%"] = static (set, value) => set.HitToNearPercent.UpdateValuePercent(value),
        ["HitToFar"] = static (set, value) => set.HitToFar.UpdateValueCount(value),
        ["HitToFar%"] = static (set, value) => set.HitToFarPercent.UpdateValuePercent(value),
        ["HitFromBoss%"] = static (set, value) => set.HitFromBoss.UpdateValuePercent(value),
        ["HitToBoss"] = static (set, value) => set.HitToBoss.UpdateValueCount(value),
        ["HitToBoss%"] = static (set, value) => set.HitToBossPercent.UpdateValuePercent(value),
        ["BodyHittedReduce"] = static (set, value) => set.BodyHittedCount.UpdateValueCount(value),
        ["BodyHittedReduce%"] = static (set, value) => set.BodyHitted.UpdateValuePercent(value),
        ["HeadShot%"] = static (set, value) => set.HeadShot.UpdateValuePercent(value),
        ["ReboundHit"] = static (set, value) => set.ReboundHit.UpdateValueCount(value),
        ["ReboundHit%"] = static (set, value) => set.ReboundHit.UpdateValuePercent(value),
        ["ReboundTarget%"] = static (set, value) => set.ReboundTargetPercent.UpdateValuePercent(value),
        ["ExtraSkill"] = static (set, value) => set.ExtraSkill.UpdateValueCount(value),
        ["ExpGet%"] = static (set, value) => set.ExpGet.UpdateValuePercent(value),
        ["RebornCount"] = static (set, value) => set.RebornCount.UpdateValueCount(value),
        ["RebornHP"] = static (set, value) => set.RebornHP.UpdateValueCount(value),
        ["RebornHP%"] = static (set, value) => set.RebornHPPercent.UpdateValuePercent(value),
        ["BodyHit"] = static (set, value) => set.BodyHit.UpdateValueCount(value),
        ["BodyHit%"] = static (set, value) => set.BodyHit.UpdateValuePercent(value),
        ["HitBack%"] = static (set, value) => set.HitBack.UpdateValuePercent(value),
        ["BodyScale%"] = static (set, value) => set.BodyScale.UpdateValuePercent(value),
        ["RotateSpeed"] = static (set, value) => set.RotateSpeed.UpdateValueCount(value),
        ["RotateSpeed%"] = static (set, value) => set.RotateSpeed.UpdateValuePercent(value),
        ["ArrowTrack"] = static (set, value) => set.ArrowTrack.UpdateValueCount(value),
        ["CritAddHP%"] = static (set, value) => set.CritAddHP.UpdateValuePercent(value),
        ["CritSuperRate%"] = static (set, value) => set.CritSuperRate.UpdateValuePercent(value),
        ["CritSuperValue%"] = static (set, value) => set.CritSuperValue.UpdateValuePercent(value),
        ["AngelRecover2Rate%"] = static (set, value) => set.AngelR2Rate.UpdateValuePercent(value),
        ["HP2AttackSpeed%"] = static (set, value) => set.HP2AttackSpeed.UpdateValuePercent(value),
        ["HP2HPAdd%"] = static (set, value) => set.HP2HPAddPercent.UpdateValuePercent(value),
        ["HP2Miss%"] = static (set, value) => set.HP2Miss.UpdateValuePercent(value),
        ["BabyCountAttack%"] = static (set, value) => set.BabyCountAttack.UpdateValuePercent(value),
        ["BabyCountAttackSpeed%"] = static (set, value) => set.BabyCountAttackSpeed.UpdateValuePercent(value),
        ["StaticReduce%"] = static (set, value) => set.StaticReducePercent.UpdateValuePercent(value),
        ["KillBossShield"] = static (set, value) => set.KillBossShield.UpdateValueCount(value),
        ["KillBossShield%"] = static (set, value) => set.KillBossShieldPercent.UpdateValuePercent(value),
        ["DistanceAttackValueDis"] = static (set, value) => set.DistanceAttackValueDis.UpdateValueCount(value),
        ["DistanceAttackValue%"] = static (set, value) => set.DistanceAttackValuePercent.UpdateValuePercent(value),
        ["WeaponRoundBackAttack%"] = static (set, value) => set.WeaponRoundBackAttackPercent.UpdateValuePercent(value),
        ["EquipDrop%"] = static (set, value) => set.EquipDrop.UpdateValuePercent(value),
        ["Att_Fire_Add"] = static (set, value) => set.Att_Fire_Add.UpdateValueCount(value),
        ["Att_Fire_Add%"] = static (set, value) => set.Att_Fire_AddPercent.UpdateValuePercent(value),
        ["Att_Fire_Resist"] = static (set, value) => set.Att_Fire_Resist.UpdateValueCount(value),
        ["Att_Fire_Resist%"] = static (set, value) => set.Att_Fire_ResistPercent.UpdateValuePercent(value),
        ["Att_Poison_Add"] = static (set, value) => set.Att_Poison_Add.UpdateValueCount(value),
        ["Att_Poison_Add%"] = static (set, value) => set.Att_Poison_AddPercent.UpdateValuePercent(value),
        ["Att_Poison_Resist"] = static (set, value) => set.Att_Poison_Resist.UpdateValueCount(value),
        ["Att_Poison_Resist%"] = static (set, value) => set.Att_Poison_ResistPercent.UpdateValuePercent(value),
        ["MonsterExp%"] = static (set, value) => set.Monster_ExpPercent.UpdateValuePercent(value),
        ["HPDrop%"] = static (set, value) => set.Monster_HPDrop.UpdateValuePercent(value),
        ["GoldDrop%"] = static (set, value) => set.Monster_GoldDrop.UpdateValuePercent(value),
        ["Fire_Damdge%"] = static (set, value) => set.Fire_Damdge.UpdateValuePercent(value),
        ["Ice_Damdge%"] = static (set, value) => set.Ice_Damdge.UpdateValuePercent(value),
        ["Poison_Damdge%"] = static (set, value) => set.Poison_Damdge.UpdateValuePercent(value),
        ["Thunder_Damdge%"] = static (set, value) => set.Thunder_Damdge.UpdateValuePercent(value),
        ["Att_FireDamge_Add%"] = static (set, value) => set.Att_FireDamge_Add.UpdateValuePercent(value),
        ["Att_IceDamge_Add%"] = static (set, value) => set.Att_IceDamge_Add.UpdateValuePercent(value),
        ["Att_PoisonDamge_Add%"] = static (set, value) => set.Att_PoisonDamge_Add.UpdateValuePercent(value),
        ["Att_ThunderDamge_Add%"] = static (set, value) => set.Att_ThunderDamge_Add.UpdateValuePercent(value),
        ["FS_Attack_AddPercent%"] = static (set, value) => set.FS_Attack_AddPercent.UpdateValuePercent(value),
        ["DZ_AttackSpeed_AddPercent%"] = static (set, value) => set.DZ_AttackSpeed_AddPercent.UpdateValuePercent(value),
    };

    /// <summary>Applies one change; false for a name that is no attribute.</summary>
    public bool Excute(string? type, long value)
    {
        if (type == null || !changes.TryGetValue(type, out var change))
            return false;
        change(this, value);
        return true;
    }

    public bool Excute(Goods_goods.GoodData data) => Excute(data.goodType, data.value);

    /// <summary>A text such as "Attack% + 5".</summary>
    public bool Excute(string text) => Excute(Goods_goods.GetGoodData(text));

    void ChangeMaxHP(long count, long percent)
    {
        long before = HPValue.Value;
        HPValue.UpdateValueCount(count);
        HPValue.UpdateValuePercent(percent);
        OnHPUpdate?.Invoke(before);
    }

    void ChangeMoveSpeed(long count, long percent)
    {
        MoveSpeed.UpdateValueCount(count);
        MoveSpeed.UpdateValuePercent(percent);
        OnMoveSpeedUpdate?.Invoke();
    }

    void ChangeAttackPercent(long percent)
    {
        AttackValue.UpdateValuePercent(percent);
        OnAttackUpdate?.Invoke(AttackValue.Value);
    }

    void AddShield(long amount)
    {
        Shield.UpdateValueCount(amount);
        Shield_ValueAction?.Invoke(amount);
    }
}
