/*
 * Holds the attributes of one actor as typed cells, which texts change by name and which are read
 * through the fields. Each field initializer passes its new cell to the set's CellList, so the
 * order of declaration gives the cell its place. The static dictionary of names is filled by
 * building one set whose list records these places; Excute looks a name up there, changes the cell
 * at that place and tells the matching hook, if there is one. Because the places are the same in
 * every set, AttributeTo can pair the cells of two sets one to one.
 */
namespace Kilnheart;

/// <summary>
/// All attributes of one actor. Equipment, skills and rooms change them by texts, through Excute. A new attribute is one
/// line here: its kind, its first value and its texts. A hero brings all of them into a run.
/// </summary>
public sealed partial class EntityAttributeBase(EntityAttributeBase.CellList all)
{
    /// <summary>100 % in the fixed point of all percentages.</summary>
    public const int Whole = 10000;

    /// <summary>With the maximum HP before its change.</summary>
    public Action<long>? OnHPUpdate;
    /// <summary>
    /// Excute tells it after "MoveSpeed" or "MoveSpeed%" has been applied, so a listener already
    /// reads the new speed. Calls made directly on the cell, like those in the constructor for a
    /// row, tell no hook.
    /// </summary>
    public Action? OnMoveSpeedUpdate;

    /// <summary>With the amount that was added.</summary>
    public Action<long>? Shield_ValueAction;

    /// <summary>With the attack after a change of its percentage.</summary>
    public Action<long>? OnAttackUpdate;

    /// <summary>
    /// The same list that the initializers below fill; Excute and AttributeTo reach the cells
    /// through it by place.
    /// </summary>
    readonly CellList cells = all;

    /// <summary>
    /// Initializers run from top to bottom, and each must add its cell unconditionally, or the
    /// places learnt once would point to other cells. A text used twice makes the dictionary's Add
    /// throw while the type is initialised. This cell starts at 1, which AttributeTo replaces
    /// rather than adds to.
    /// </summary>
    public readonly ValueBase Bullet_Forward = all.Add(new ValueBase(count: 1), "BulletForward");
    public readonly ValueBase Bullet_Backward = all.Add(new ValueBase(), "BulletBackward");
    public readonly ValueBase Bullet_Side = all.Add(new ValueBase(), "BulletSide");
    public readonly ValueBase Bullet_ForSide = all.Add(new ValueBase(), "BulletForSide");
    public readonly ValueBase Bullet_Continue = all.Add(new ValueBase(count: 1), "BulletContinue");
    public readonly ValueBase MaxMp = all.Add(new ValueBase(), "Max_MP");
    /// <summary>
    /// Two texts share this cell: "HPMax" adds to the count, "HPMax%" to the percentage on top. A
    /// count of 1000 with 2500 reads 1000 * 12500 / 10000 = 1250.
    /// </summary>
    public readonly ValueBase HPValue = all.Add(new ValueBase(), "HPMax", "HPMax%");
    public readonly ValueBase HPAdd = all.Add(new ValueBase(), "HPAdd");
    /// <summary>
    /// A FoldedRate, so BeginWith leaves the target's own rate alone; AttributeTo works this one
    /// into HPAdd instead.
    /// </summary>
    public readonly ValueFloatBase HPAddPercent = all.Add(new FoldedRate(), "HPAdd%");
    public readonly ValueBase RE_Hp = all.Add(new ValueBase(), "RE_Hp");
    public readonly ValueBase GJ_Damdge = all.Add(new ValueBase(), "GJ_Damdge");
    public readonly ValueBase HFT_Damdge = all.Add(new ValueBase(), "HFT_Damdge");
    public readonly ValueBase FZ_Damdge = all.Add(new ValueBase(), "FZ_Damdge");
    public readonly ValueBase BS_Damdge = all.Add(new ValueBase(), "BS_Damdge");
    /// <summary>
    /// Only "Attack%" tells OnAttackUpdate; a change by "Attack" is silent. "AttackValue%" does not
    /// belong here, but to the separate rate Attack_Value.
    /// </summary>
    public readonly ValueBase AttackValue = all.Add(new ValueBase(), "Attack", "Attack%");
    public readonly ValueBase DefenceValue = all.Add(new ValueBase(), "Defence", "Defence%");
    public readonly ValueBase MoveSpeed = all.Add(new ValueBase(), "MoveSpeed", "MoveSpeed%");
    public readonly ValueFloatBase Attack_Value = all.Add(new ValueFloatBase(), "AttackValue%");
    public readonly ValueFloatBase Damage_Resistance = all.Add(new ValueFloatBase(), "DamageResist%");
    /// <summary>
    /// Starts at a rate of 1, so a change of -2000 leaves 0.8.
    /// </summary>
    public readonly ValueFloatBase HitRate = all.Add(new ValueFloatBase(percent: Whole), "HitRate%");
    public readonly ValueFloatBase CritRate = all.Add(new ValueFloatBase(), "CritRate%");
    public readonly ValueFloatBase CritDefRate = all.Add(new ValueFloatBase(), "CritDefRate%");
    public readonly ValueFloatBase BlockRate = all.Add(new ValueFloatBase(), "BlockRate%");
    /// <summary>
    /// Starts at 1.2; a change of 3000 adds up to 15000, which reads 1.5.
    /// </summary>
    public readonly ValueFloatBase CritValue = all.Add(new ValueFloatBase(percent: 12000), "CritValue%");
    public readonly ValueFloatBase AttackSpeed = all.Add(new ValueFloatBase(), "AttackSpeed%");
    /// <summary>
    /// LifeSteal joins this cell with the two below. With a base HP of 1000, 10 here, a share of
    /// 2500 and a bonus of 5000, a hit gives (0.25 * 1000 + 10) * 1.5 = 390.
    /// </summary>
    public readonly ValueBase HitVampire = all.Add(new ValueBase(), "HitVampire");
    /// <summary>
    /// A CountedRate: the text adds to the count although its name ends in "%", and
    /// UpdateValuePercent scales that count. A count of 500 reads 0.05, and 0.06 once 2000 is on
    /// top.
    /// </summary>
    public readonly ValueFloatBase HitVampirePercent = all.Add(new CountedRate(), "HitVampire%");
    public readonly ValueFloatBase HitVampireAddPercent = all.Add(new CountedRate(), "HitVampireAdd%");
    public readonly ValueBase KillVampire = all.Add(new ValueBase(), "KillVampire");
    public readonly ValueFloatBase KillVampirePercent = all.Add(new CountedRate(), "KillVampire%");
    public readonly ValueFloatBase KillVampireAddPercent = all.Add(new CountedRate(), "KillVampireAdd%");
    /// <summary>
    /// Unlike "HPMax" and "HPMax%", the flat text and the "%" text have a cell each here, so
    /// neither scales the other and a reader has to use both.
    /// </summary>
    public readonly ValueBase TrapDefCount = all.Add(new ValueBase(), "TrapHittedReduce");
    public readonly ValueFloatBase TrapDef = all.Add(new ValueFloatBase(), "TrapHittedReduce%");
    public readonly ValueFloatBase BulletDef = all.Add(new ValueFloatBase(), "BulletReduce%");
    public readonly ValueBase BulletDefCount = all.Add(new ValueBase(), "BulletReduce");
    public readonly ValueFloatBase HitFromFly = all.Add(new ValueFloatBase(), "HitFromFly%");
    public readonly ValueBase HitToFly = all.Add(new ValueBase(), "HitToFly");
    public readonly ValueFloatBase HitToFlyPercent = all.Add(new ValueFloatBase(), "HitToFly%");
    public readonly ValueBase HitToGround = all.Add(new ValueBase(), "HitToGround");
    public readonly ValueFloatBase HitToGroundPercent = all.Add(new ValueFloatBase(), "HitToGround%");
    public readonly ValueBase HitToNear = all.Add(new ValueBase(), "HitToNear");
    public readonly ValueFloatBase HitToNearPercent = all.Add(new ValueFloatBase(), "HitToNear%");
    public readonly ValueBase HitToFar = all.Add(new ValueBase(), "HitToFar");
    public readonly ValueFloatBase HitToFarPercent = all.Add(new ValueFloatBase(), "HitToFar%");
    public readonly ValueFloatBase HitFromBoss = all.Add(new ValueFloatBase(), "HitFromBoss%");
    public readonly ValueBase HitToBoss = all.Add(new ValueBase(), "HitToBoss");
    public readonly ValueFloatBase HitToBossPercent = all.Add(new ValueFloatBase(), "HitToBoss%");
    public readonly ValueBase BodyHittedCount = all.Add(new ValueBase(), "BodyHittedReduce");
    public readonly ValueFloatBase BodyHitted = all.Add(new ValueFloatBase(), "BodyHittedReduce%");
    public readonly ValueFloatBase HeadShot = all.Add(new ValueFloatBase(), "HeadShot%");
    /// <summary>
    /// Here "ReboundHit%" only scales the count, so it has no effect while the count is 0.
    /// </summary>
    public readonly ValueBase ReboundHit = all.Add(new ValueBase(), "ReboundHit", "ReboundHit%");
    public readonly ValueFloatBase ReboundTargetPercent = all.Add(new ValueFloatBase(), "ReboundTarget%");
    public readonly ValueBase ExtraSkill = all.Add(new ValueBase(), "ExtraSkill");
    public readonly ValueFloatBase ExpGet = all.Add(new ValueFloatBase(), "ExpGet%");
    public readonly ValueBase RebornCount = all.Add(new ValueBase(), "RebornCount");
    public readonly ValueBase RebornHP = all.Add(new ValueBase(), "RebornHP");
    public readonly ValueFloatBase RebornHPPercent = all.Add(new ValueFloatBase(), "RebornHP%");
    public readonly ValueBase BodyHit = all.Add(new ValueBase(), "BodyHit", "BodyHit%");
    public readonly ValueFloatBase HitBack = all.Add(new ValueFloatBase(), "HitBack%");
    public readonly ValueFloatBase BodyScale = all.Add(new ValueFloatBase(percent: Whole), "BodyScale%");
    public readonly ValueBase RotateSpeed = all.Add(new ValueBase(), "RotateSpeed", "RotateSpeed%");
    public readonly ValueBase ArrowTrack = all.Add(new ValueBase(), "ArrowTrack");
    public readonly ValueFloatBase CritAddHP = all.Add(new ValueFloatBase(), "CritAddHP%");
    public readonly ValueFloatBase CritSuperRate = all.Add(new ValueFloatBase(), "CritSuperRate%");
    public readonly ValueFloatBase CritSuperValue = all.Add(new ValueFloatBase(percent: Whole), "CritSuperValue%");
    public readonly ValueFloatBase AngelR2Rate = all.Add(new ValueFloatBase(), "AngelRecover2Rate%");
    public readonly ValueFloatBase HP2AttackSpeed = all.Add(new ValueFloatBase(), "HP2AttackSpeed%");
    public readonly ValueFloatBase HP2HPAddPercent = all.Add(new ValueFloatBase(), "HP2HPAdd%");
    public readonly ValueFloatBase HP2Miss = all.Add(new ValueFloatBase(), "HP2Miss%");
    public readonly ValueFloatBase BabyCountAttack = all.Add(new ValueFloatBase(), "BabyCountAttack%");
    public readonly ValueFloatBase BabyCountAttackSpeed = all.Add(new ValueFloatBase(), "BabyCountAttackSpeed%");
    public readonly ValueFloatBase StaticReducePercent = all.Add(new ValueFloatBase(), "StaticReduce%");
    public readonly ValueBase KillBossShield = all.Add(new ValueBase(), "KillBossShield");
    public readonly ValueFloatBase KillBossShieldPercent = all.Add(new ValueFloatBase(), "KillBossShield%");
    /// <summary>
    /// Keeps the larger value: 3000 and then 2000 stays 3000. The opposite sign therefore takes
    /// nothing back, unlike in the cells that add up.
    /// </summary>
    public readonly ValueFloatBase KillMonsterLessHP = all.Add(new LargestRate(), "KillMonsterLessHP%");
    public readonly ValueFloatBase KillMonsterLessHPRatio = all.Add(new LargestRate(), "KillMonsterLessHPRatio%");
    public readonly ValueBase DistanceAttackValueDis = all.Add(new ValueBase(), "DistanceAttackValueDis");
    public readonly ValueFloatBase DistanceAttackValuePercent = all.Add(new ValueFloatBase(), "DistanceAttackValue%");
    public readonly ValueFloatBase WeaponRoundBackAttackPercent = all.Add(
        new ValueFloatBase(),
        "WeaponRoundBackAttack%"
    );
    /// <summary>
    /// Excute passes Shield_ValueAction the change itself, while this cell keeps the running sum.
    /// </summary>
    public readonly ValueBase Shield = all.Add(new ValueBase(), "AddShieldValue");
    public readonly ValueFloatBase EquipDrop = all.Add(new ValueFloatBase(), "EquipDrop%");
    public readonly ValueBase Att_Fire_Add = all.Add(new ValueBase(), "Att_Fire_Add");
    public readonly ValueFloatBase Att_Fire_AddPercent = all.Add(new ValueFloatBase(), "Att_Fire_Add%");
    public readonly ValueBase Att_Fire_Resist = all.Add(new ValueBase(), "Att_Fire_Resist");
    public readonly ValueFloatBase Att_Fire_ResistPercent = all.Add(new ValueFloatBase(), "Att_Fire_Resist%");
    public readonly ValueBase Att_Poison_Add = all.Add(new ValueBase(), "Att_Poison_Add");
    public readonly ValueFloatBase Att_Poison_AddPercent = all.Add(new ValueFloatBase(), "Att_Poison_Add%");
    public readonly ValueBase Att_Poison_Resist = all.Add(new ValueBase(), "Att_Poison_Resist");
    public readonly ValueFloatBase Att_Poison_ResistPercent = all.Add(new ValueFloatBase(), "Att_Poison_Resist%");
    public readonly ValueFloatBase Monster_ExpPercent = all.Add(new ValueFloatBase(), "MonsterExp%");
    public readonly ValueFloatBase Monster_HPDrop = all.Add(new ValueFloatBase(), "HPDrop%");
    public readonly ValueFloatBase Monster_GoldDrop = all.Add(new ValueFloatBase(), "GoldDrop%");
    public readonly ValueFloatBase Fire_Damdge = all.Add(new ValueFloatBase(), "Fire_Damdge%");
    public readonly ValueFloatBase Ice_Damdge = all.Add(new ValueFloatBase(), "Ice_Damdge%");
    public readonly ValueFloatBase Poison_Damdge = all.Add(new ValueFloatBase(), "Poison_Damdge%");
    public readonly ValueFloatBase Thunder_Damdge = all.Add(new ValueFloatBase(), "Thunder_Damdge%");
    public readonly ValueFloatBase Att_FireDamge_Add = all.Add(new ValueFloatBase(), "Att_FireDamge_Add%");
    public readonly ValueFloatBase Att_IceDamge_Add = all.Add(new ValueFloatBase(), "Att_IceDamge_Add%");
    public readonly ValueFloatBase Att_PoisonDamge_Add = all.Add(new ValueFloatBase(), "Att_PoisonDamge_Add%");
    public readonly ValueFloatBase Att_ThunderDamge_Add = all.Add(new ValueFloatBase(), "Att_ThunderDamge_Add%");
    /// <summary>
    /// The lookup takes the whole name, exact in case, so "Percent" and the sign are both part of
    /// the key.
    /// </summary>
    public readonly ValueFloatBase FS_Attack_AddPercent = all.Add(new ValueFloatBase(), "FS_Attack_AddPercent%");
    public readonly ValueFloatBase DZ_AttackSpeed_AddPercent = all.Add(
        new ValueFloatBase(),
        "DZ_AttackSpeed_AddPercent%"
    );
    /// <summary>
    /// Each positive change is kept as a chance of its own; a negative one removes an entry of the
    /// same size, and does nothing if there is none.
    /// </summary>
    public readonly ValueReduce MissRate = all.Add(new ValueReduce(), "MissRate%");
    /// <summary>
    /// Changes multiply: 2000 and then 5000 make 10000 into 12000 and then 18000, where a sum would
    /// give 17000.
    /// </summary>
    public readonly ValueMult AttackModify = all.Add(new ValueMult(), "AttackModify%");
    /// <summary>
    /// The ending of the text picks the part: "Min", "Max", or the count for any other. Value is
    /// drawn anew at each reading, so keep the result if it is needed twice.
    /// </summary>
    public readonly ValueRange ArrowEject = all.Add(
        new ValueRange(),
        "ArrowEjectCount",
        "ArrowEjectMin",
        "ArrowEjectMax"
    );
    /// <summary>
    /// "ReboundWall" has neither ending and so changes the count, which must be above 0 before the
    /// range is used.
    /// </summary>
    public readonly ValueRange ReboundWall = all.Add(
        new ValueRange(),
        "ReboundWall",
        "ReboundWallMin",
        "ReboundWallMax"
    );
    /// <summary>
    /// Texts change it in milliseconds; Value reads 3 at the start, ValueLong 3000.
    /// </summary>
    public readonly ValueTime Monster_DizzyDelay = all.Add(new ValueTime(milliseconds: 3000), "DizzyDelay");

    /// <summary>
    /// This list learns no names, as the shared dictionary already holds them.
    /// </summary>
    public EntityAttributeBase()
        : this(new CellList()) { }

    /// <summary>The set of a character's row.</summary>
    public EntityAttributeBase(int CharID)
        : this()
    {
        // An unknown ID is no error: the set simply keeps its first values.
        if (LocalModelManager.Instance.Character_Char.GetBeanById(CharID) is not { } row)
            return;
        // Counts are added to cells that still stand at 0, so they become the base that later
        // percentages scale.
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
        // Without this check the count would fall below 0, and the next rebirth gained would only
        // make up for it.
        if (!RebornCount.Enable)
            return false;
        RebornCount.UpdateValueCount(-1);
        return true;
    }

    /// <summary>
    /// Takes away without a check: 2 used from a count of 1 leaves -1, and Enable stays false until
    /// the count is above 0 again.
    /// </summary>
    public void Reborn_Refresh_Count(int usecount) => RebornCount.UpdateValueCount(-usecount);

    /// <summary>
    /// Makes this set's values the base values of another. No hook is told. The shares by which heals and life steal grow
    /// become points, meant so.
    /// </summary>
    public void AttributeTo(EntityAttributeBase target)
    {
        // This must come first, since the lines below overwrite some of what it sets. A ValueBase
        // passes on its finished value as a bare count: 1000 HP with 2500 on top arrives as 1250
        // with 0, so a later 1000 makes 1375.
        target.cells.BeginWith(cells);
        // With 40 points and a share of 0.25 the target gets 50 points, and its own HPAddPercent
        // stays as it was.
        target.HPAdd.InitValueCount((long)((HPAddPercent.Value + 1) * HPAdd.Value));
        // The result is taken from this set's base HP, so the target receives fixed points that no
        // longer follow its HP.
        target.HitVampire.InitValueCount(HitVampireResult);
        target.KillVampire.InitValueCount(KillVampireResult);
        // Replaces the plain rate that BeginWith has set. With a count other than 0, later
        // "CritAddHP%" changes scale that count instead of adding to the rate.
        target.CritAddHP.InitValue(CritAddHP.ValueLong, CritAddHP.ValuePercent);
    }

    // Of the base HP, meant so: what was learnt in the run steals no more.
    long LifeSteal(ValueBase flat, ValueFloatBase share, ValueFloatBase bonus) =>
        MathQel.FloorToInt((share.Value * GetHPBase() + flat.Value) * (bonus.Value + 1));
}
