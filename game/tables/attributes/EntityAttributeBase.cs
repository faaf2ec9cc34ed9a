namespace Kilnheart;

/// <summary>All attributes of one actor. Equipment, skills and rooms change them by name, through Excute.</summary>
public sealed partial class EntityAttributeBase
{
    /// <summary>100 % in the fixed point of all percentages.</summary>
    public const int Whole = 10000;

    /// <summary>With the maximum HP before its change.</summary>
    public Action<long>? OnHPUpdate;
    public Action? OnMoveSpeedUpdate;

    /// <summary>With the amount that was added.</summary>
    public Action<long>? Shield_ValueAction;

    /// <summary>With the attack after a change of its percentage.</summary>
    public Action<long>? OnAttackUpdate;

    public readonly ValueBase Bullet_Forward = new(count: 1);
    public readonly ValueBase Bullet_Backward = new();
    public readonly ValueBase Bullet_Side = new();
    public readonly ValueBase Bullet_ForSide = new();
    public readonly ValueBase Bullet_Continue = new(count: 1);
    public readonly ValueBase MaxMp = new();
    public readonly ValueBase HPValue = new();
    public readonly ValueBase HPAdd = new();
    public readonly ValueFloatBase HPAddPercent = new();
    public readonly ValueBase RE_Hp = new();
    public readonly ValueBase GJ_Damdge = new();
    public readonly ValueBase HFT_Damdge = new();
    public readonly ValueBase FZ_Damdge = new();
    public readonly ValueBase BS_Damdge = new();
    public readonly ValueBase AttackValue = new();
    public readonly ValueBase DefenceValue = new();
    public readonly ValueBase MoveSpeed = new();
    public readonly ValueFloatBase Attack_Value = new();
    public readonly ValueFloatBase Damage_Resistance = new();
    public readonly ValueFloatBase HitRate = new(percent: Whole);
    public readonly ValueFloatBase CritRate = new();
    public readonly ValueFloatBase CritDefRate = new();
    public readonly ValueFloatBase BlockRate = new();
    public readonly ValueFloatBase CritValue = new(percent: 12000);
    public readonly ValueFloatBase AttackSpeed = new();
    public readonly ValueBase HitVampire = new();
    public readonly ValueFloatBase HitVampirePercent = new();
    public readonly ValueFloatBase HitVampireAddPercent = new();
    public readonly ValueBase KillVampire = new();
    public readonly ValueFloatBase KillVampirePercent = new();
    public readonly ValueFloatBase KillVampireAddPercent = new();
    public readonly ValueBase TrapDefCount = new();
    public readonly ValueFloatBase TrapDef = new();
    public readonly ValueFloatBase BulletDef = new();
    public readonly ValueBase BulletDefCount = new();
    public readonly ValueFloatBase HitFromFly = new();
    public readonly ValueBase HitToFly = new();
    public readonly ValueFloatBase HitToFlyPercent = new();
    public readonly ValueBase HitToGround = new();
    public readonly ValueFloatBase HitToGroundPercent = new();
    public readonly ValueBase HitToNear = new();
    public readonly ValueFloatBase HitToNearPercent = new();
    public readonly ValueBase HitToFar = new();
    public readonly ValueFloatBase HitToFarPercent = new();
    public readonly ValueFloatBase HitFromBoss = new();
    public readonly ValueBase HitToBoss = new();
    public readonly ValueFloatBase HitToBossPercent = new();
    public readonly ValueBase BodyHittedCount = new();
    public readonly ValueFloatBase BodyHitted = new();
    public readonly ValueFloatBase HeadShot = new();
    public readonly ValueBase ReboundHit = new();
    public readonly ValueFloatBase ReboundTargetPercent = new();
    public readonly ValueBase ExtraSkill = new();
    public readonly ValueFloatBase ExpGet = new();
    public readonly ValueBase RebornCount = new();
    public readonly ValueBase RebornHP = new();
    public readonly ValueFloatBase RebornHPPercent = new();
    public readonly ValueBase BodyHit = new();
    public readonly ValueFloatBase HitBack = new();
    public readonly ValueFloatBase BodyScale = new(percent: Whole);
    public readonly ValueBase RotateSpeed = new();
    public readonly ValueBase ArrowTrack = new();
    public readonly ValueFloatBase CritAddHP = new();
    public readonly ValueFloatBase CritSuperRate = new();
    public readonly ValueFloatBase CritSuperValue = new(percent: Whole);
    public readonly ValueFloatBase AngelR2Rate = new();
    public readonly ValueFloatBase HP2AttackSpeed = new();
    public readonly ValueFloatBase HP2HPAddPercent = new();
    public readonly ValueFloatBase HP2Miss = new();
    public readonly ValueFloatBase BabyCountAttack = new();
    public readonly ValueFloatBase BabyCountAttackSpeed = new();
    public readonly ValueFloatBase StaticReducePercent = new();
    public readonly ValueBase KillBossShield = new();
    public readonly ValueFloatBase KillBossShieldPercent = new();
    public readonly ValueFloatBase KillMonsterLessHP = new();
    public readonly ValueFloatBase KillMonsterLessHPRatio = new();
    public readonly ValueBase DistanceAttackValueDis = new();
    public readonly ValueFloatBase DistanceAttackValuePercent = new();
    public readonly ValueFloatBase WeaponRoundBackAttackPercent = new();
    public readonly ValueBase Shield = new();
    public readonly ValueFloatBase EquipDrop = new();
    public readonly ValueBase Att_Fire_Add = new();
    public readonly ValueFloatBase Att_Fire_AddPercent = new();
    public readonly ValueBase Att_Fire_Resist = new();
    public readonly ValueFloatBase Att_Fire_ResistPercent = new();
    public readonly ValueBase Att_Poison_Add = new();
    public readonly ValueFloatBase Att_Poison_AddPercent = new();
    public readonly ValueBase Att_Poison_Resist = new();
    public readonly ValueFloatBase Att_Poison_ResistPercent = new();
    public readonly ValueFloatBase Monster_ExpPercent = new();
    public readonly ValueFloatBase Monster_HPDrop = new();
    public readonly ValueFloatBase Monster_GoldDrop = new();
    public readonly ValueFloatBase Fire_Damdge = new();
    public readonly ValueFloatBase Ice_Damdge = new();
    public readonly ValueFloatBase Poison_Damdge = new();
    public readonly ValueFloatBase Thunder_Damdge = new();
    public readonly ValueFloatBase Att_FireDamge_Add = new();
    public readonly ValueFloatBase Att_IceDamge_Add = new();
    public readonly ValueFloatBase Att_PoisonDamge_Add = new();
    public readonly ValueFloatBase Att_ThunderDamge_Add = new();
    public readonly ValueFloatBase FS_Attack_AddPercent = new();
    public readonly ValueFloatBase DZ_AttackSpeed_AddPercent = new();
    public readonly ValueReduce MissRate = new();
    public readonly ValueMult AttackModify = new();
    public readonly ValueRange ArrowEject = new();
    public readonly ValueRange ReboundWall = new();
    public readonly ValueTime Monster_DizzyDelay = new(milliseconds: 3000);

    public EntityAttributeBase() { }

    /// <summary>The set of a character's row.</summary>
    public EntityAttributeBase(int CharID)
    {
        if (LocalModelManager.Instance.Character_Char.GetBeanById(CharID) is not { } row)
            return;
        MoveSpeed.UpdateValueCount(row.Speed);
        HPValue.UpdateValueCount(row.HP);
        RotateSpeed.UpdateValueCount(row.RotateSpeed);
        BodyHit.UpdateValueCount(row.BodyAttack);
    }

    /// <summary>HP that a hit gives back.</summary>
    public long HitVampireResult => LifeSteal(HitVampire, HitVampirePercent, HitVampireAddPercent);

    /// <summary>HP that a kill gives back.</summary>
    public long KillVampireResult => LifeSteal(KillVampire, KillVampirePercent, KillVampireAddPercent);

    /// <summary>The maximum HP before its percentages.</summary>
    public long GetHPBase() => HPValue.ValueCount;

    /// <summary>Uses up one of the rebirths, if there is one.</summary>
    public bool GetCanReborn()
    {
        if (!RebornCount.Enable)
            return false;
        RebornCount.UpdateValueCount(-1);
        return true;
    }

    public void Reborn_Refresh_Count(int usecount) => RebornCount.UpdateValueCount(-usecount);

    /// <summary>Makes this set's values the base values of another. No hook is told.</summary>
    public void AttributeTo(EntityAttributeBase target)
    {
        target.HPValue.InitValueCount(HPValue.Value);
        // The percentage counts for all healing of the run; folded into HPAdd, it would be lost where there is none.
        target.HPAdd.InitValueCount(HPAdd.ValueLong);
        target.HPAddPercent.InitValuePercent(HPAddPercent.ValueLong);
        target.CritAddHP.InitValue(CritAddHP.ValueLong, CritAddHP.ValuePercent);
        target.AttackModify.InitValue(AttackModify.ValueLong);
        target.MissRate.InitValue(MissRate);
        target.ArrowEject.InitValue(ArrowEject);
        target.ReboundWall.InitValue(ReboundWall);
        target.HitVampire.InitValueCount(HitVampireResult);
        target.KillVampire.InitValueCount(KillVampireResult);
        target.MaxMp.InitValueCount(MaxMp.ValueLong);
        target.RE_Hp.InitValueCount(RE_Hp.ValueLong);
        target.GJ_Damdge.InitValueCount(GJ_Damdge.ValueLong);
        target.HFT_Damdge.InitValueCount(HFT_Damdge.ValueLong);
        target.FZ_Damdge.InitValueCount(FZ_Damdge.ValueLong);
        target.BS_Damdge.InitValueCount(BS_Damdge.ValueLong);
        target.AttackValue.InitValueCount(AttackValue.ValueLong);
        target.DefenceValue.InitValueCount(DefenceValue.ValueLong);
        target.MoveSpeed.InitValueCount(MoveSpeed.ValueLong);
        target.Attack_Value.InitValuePercent(Attack_Value.ValueLong);
        // Resistances stay percentages: as counts, a skill's 30 % would only scale the few percent that are worn.
        target.Damage_Resistance.InitValuePercent(Damage_Resistance.ValueLong);
        target.HitRate.InitValuePercent(HitRate.ValueLong);
        target.CritRate.InitValuePercent(CritRate.ValueLong);
        target.CritDefRate.InitValuePercent(CritDefRate.ValueLong);
        target.BlockRate.InitValuePercent(BlockRate.ValueLong);
        target.CritValue.InitValuePercent(CritValue.ValueLong);
        target.AttackSpeed.InitValuePercent(AttackSpeed.ValueLong);
        target.TrapDefCount.InitValueCount(TrapDefCount.ValueLong);
        target.TrapDef.InitValuePercent(TrapDef.ValueLong);
        target.BulletDef.InitValuePercent(BulletDef.ValueLong);
        target.BulletDefCount.InitValueCount(BulletDefCount.ValueLong);
        target.HitFromFly.InitValuePercent(HitFromFly.ValueLong);
        target.HitToFly.InitValueCount(HitToFly.ValueLong);
        target.HitToFlyPercent.InitValuePercent(HitToFlyPercent.ValueLong);
        target.HitToGround.InitValueCount(HitToGround.ValueLong);
        target.HitToGroundPercent.InitValuePercent(HitToGroundPercent.ValueLong);
        target.HitToNear.InitValueCount(HitToNear.ValueLong);
        target.HitToNearPercent.InitValuePercent(HitToNearPercent.ValueLong);
        target.HitToFar.InitValueCount(HitToFar.ValueLong);
        target.HitToFarPercent.InitValuePercent(HitToFarPercent.ValueLong);
        target.HitFromBoss.InitValuePercent(HitFromBoss.ValueLong);
        target.HitToBoss.InitValueCount(HitToBoss.ValueLong);
        target.HitToBossPercent.InitValuePercent(HitToBossPercent.ValueLong);
        target.BodyHittedCount.InitValueCount(BodyHittedCount.ValueLong);
        target.BodyHitted.InitValuePercent(BodyHitted.ValueLong);
        target.HeadShot.InitValuePercent(HeadShot.ValueLong);
        target.ReboundHit.InitValueCount(ReboundHit.ValueLong);
        target.ReboundTargetPercent.InitValuePercent(ReboundTargetPercent.ValueLong);
        target.ExtraSkill.InitValueCount(ExtraSkill.ValueLong);
        target.ExpGet.InitValuePercent(ExpGet.ValueLong);
        target.RebornCount.InitValueCount(RebornCount.ValueLong);
        target.BodyHit.InitValueCount(BodyHit.ValueLong);
        target.HitBack.InitValuePercent(HitBack.ValueLong);
        target.BodyScale.InitValuePercent(BodyScale.ValueLong);
        target.RotateSpeed.InitValueCount(RotateSpeed.ValueLong);
        target.ArrowTrack.InitValueCount(ArrowTrack.ValueLong);
        target.CritSuperRate.InitValuePercent(CritSuperRate.ValueLong);
        target.CritSuperValue.InitValuePercent(CritSuperValue.ValueLong);
        target.AngelR2Rate.InitValuePercent(AngelR2Rate.ValueLong);
        target.HP2AttackSpeed.InitValuePercent(HP2AttackSpeed.ValueLong);
        target.HP2HPAddPercent.InitValuePercent(HP2HPAddPercent.ValueLong);
        target.HP2Miss.InitValuePercent(HP2Miss.ValueLong);
        target.BabyCountAttack.InitValuePercent(BabyCountAttack.ValueLong);
        target.BabyCountAttackSpeed.InitValuePercent(BabyCountAttackSpeed.ValueLong);
        target.StaticReducePercent.InitValuePercent(StaticReducePercent.ValueLong);
        target.KillBossShield.InitValueCount(KillBossShield.ValueLong);
        target.KillBossShieldPercent.InitValuePercent(KillBossShieldPercent.ValueLong);
        target.KillMonsterLessHP.InitValuePercent(KillMonsterLessHP.ValueLong);
        target.KillMonsterLessHPRatio.InitValuePercent(KillMonsterLessHPRatio.ValueLong);
        target.Shield.InitValueCount(Shield.ValueLong);
        target.EquipDrop.InitValuePercent(EquipDrop.ValueLong);
        target.Att_Fire_Add.InitValueCount(Att_Fire_Add.ValueLong);
        target.Att_Fire_AddPercent.InitValuePercent(Att_Fire_AddPercent.ValueLong);
        target.Att_Fire_Resist.InitValueCount(Att_Fire_Resist.ValueLong);
        target.Att_Fire_ResistPercent.InitValuePercent(Att_Fire_ResistPercent.ValueLong);
        target.Att_Poison_Add.InitValueCount(Att_Poison_Add.ValueLong);
        target.Att_Poison_AddPercent.InitValuePercent(Att_Poison_AddPercent.ValueLong);
        target.Att_Poison_Resist.InitValueCount(Att_Poison_Resist.ValueLong);
        target.Att_Poison_ResistPercent.InitValuePercent(Att_Poison_ResistPercent.ValueLong);
        target.Monster_ExpPercent.InitValuePercent(Monster_ExpPercent.ValueLong);
        target.Monster_HPDrop.InitValuePercent(Monster_HPDrop.ValueLong);
        target.Monster_GoldDrop.InitValuePercent(Monster_GoldDrop.ValueLong);
        target.Fire_Damdge.InitValuePercent(Fire_Damdge.ValueLong);
        target.Ice_Damdge.InitValuePercent(Ice_Damdge.ValueLong);
        target.Poison_Damdge.InitValuePercent(Poison_Damdge.ValueLong);
        target.Thunder_Damdge.InitValuePercent(Thunder_Damdge.ValueLong);
        target.Att_FireDamge_Add.InitValuePercent(Att_FireDamge_Add.ValueLong);
        target.Att_IceDamge_Add.InitValuePercent(Att_IceDamge_Add.ValueLong);
        target.Att_PoisonDamge_Add.InitValuePercent(Att_PoisonDamge_Add.ValueLong);
        target.Att_ThunderDamge_Add.InitValuePercent(Att_ThunderDamge_Add.ValueLong);
        target.FS_Attack_AddPercent.InitValuePercent(FS_Attack_AddPercent.ValueLong);
        target.DZ_AttackSpeed_AddPercent.InitValuePercent(DZ_AttackSpeed_AddPercent.ValueLong);
    }

    long LifeSteal(ValueBase flat, ValueFloatBase share, ValueFloatBase bonus) =>
        MathQel.FloorToInt((share.Value * GetHPBase() + flat.Value) * (bonus.Value + 1));
}
