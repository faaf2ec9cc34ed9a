using static Kilnheart.EntityAttributeBase;

namespace Kilnheart;

// Changes by attribute texts, the values that follow from the cells, and the hero's level in a run.
public sealed partial class EntityData
{
    const string PetPrefix = ConstString.BabyAttribute;
    const string WornPetPrefix = ConstString.EquipBabyAttribute;
    const string LevelUpPrefix = ConstString.LevelUpAttribute;
    const int UsualMaxLevel = 11;
    const int MatchMaxLevel = 20;

    ProgressAniManager? exp_data;
    Dictionary<int, float> explist = null!;
    float mHP2AttackRatio;

    /// <summary>Damage resistance that is granted right now for standing still.</summary>
    long mStaticReduce;
    int Level = 1;

    /// <summary>Within the level, times 100.</summary>
    float Exp;

    public int MaxLevel { get; private set; }

    public void ExcuteAttributes(string text) => ExcuteAttributes(Goods_goods.GetGoodData(text));

    public void ExcuteAttributes(Goods_goods.GoodData data) => ExcuteAttributes(data.goodType, data.value);

    /// <summary>Applies a change with the sign 1, and takes it back with -1.</summary>
    public void ExcuteAttributes(Goods_goods.GoodData data, int sign) =>
        ExcuteAttributes(data.goodType, data.value * sign);

    public void ExcuteAttributes(string name, long value)
    {
        if (name.StartsWith(PetPrefix, StringComparison.Ordinal))
            ExcuteBabyAttributes(name[PetPrefix.Length..], name.Contains('%') ? value / 100 : value);
        else if (name.StartsWith(LevelUpPrefix, StringComparison.Ordinal) && m_Entity is EntityHero hero)
            hero.ExcuteLevelUpAttributes(name[LevelUpPrefix.Length..], value);
        else if (!name.StartsWith(WornPetPrefix, StringComparison.Ordinal))
        {
            bool handled = attribute.Excute(name, value) || value > 0 && GameLogic.SelfAttribute.Excute(name, value);
            FollowChange(name, value);
            if (!handled)
                ExcuteSpecial(name, value);
        }
    }

    public void ExcuteBabyAttributes(string name, long value) =>
        AddBabyAttribute(Utils.FormatString("{0} + {1}", name, value));

    public void Modify_HP2Attack(float value) => mHP2AttackRatio += value;

    /// <summary>Without the rage of wounds, meant so: only shots have it.</summary>
    /// <param name="attack">What a weapon adds.</param>
    public long GetAttackBase(long attack = 0) =>
        (long)(attribute.AttackValue.ValueWith(attack) * (1 + attribute.Attack_Value.Value));

    /// <summary>What a shot deals: the base attack with the rage of wounds, and the points of each kind of weapon.</summary>
    public long GetAttack(long attack)
    {
        float rage = mHP2AttackRatio * (1 - GetHPPercent()) + 1;
        long flat =
            attribute.GJ_Damdge.Value
            + attribute.HFT_Damdge.Value
            + attribute.FZ_Damdge.Value
            + attribute.BS_Damdge.Value;
        return (long)(rage * attribute.AttackModify.Value * GetAttackBase(attack) + flat);
    }

    public int GetBodyHit() => int.CreateSaturating(attribute.BodyHit.Value);

    /// <summary>
    /// In world units a second. The fighter's speed counts in tenths instead of hundredths. However many things slow an
    /// actor, a tenth of its speed is left: together they would drive it backwards.
    /// </summary>
    public float GetSpeed()
    {
        const float LeastShare = .1f;
        var speed = attribute.MoveSpeed;
        return Math.Max(speed.Value, speed.ValueCount * LeastShare)
            / (CharID == EntityPartBodyBase.FighterId ? 10f : 100f);
    }

    public void Modify_AllSpeed(long value)
    {
        m_Entity.mAniCtrlBase?.SetAllSpeed((float)value / Whole);
        attribute.Excute("MoveSpeed%", value);
    }

    public void Modify_BulletSpeed(float value) => BulletSpeed += value;

    public void UpdateBodyScale() => m_Entity.SetBodyScale(attribute.BodyScale.Value);

    public void InitExp()
    {
        exp_data = new ProgressAniManager();
        explist = LocalModelManager
            .Instance.Exp_exp.GetAllBeans()
            .ToDictionary(static row => row.LevelID, static row => (float)row.Exp);
        SetCurrentExpLevel(0, 1);
    }

    public void SetCurrentExpLevel(float exp, int level)
    {
        Exp = exp;
        Level = level;
        UpdateExp();
    }

    /// <summary>Hands the level's model to the HUD.</summary>
    public void UpdateExp()
    {
        Debugger.Log($"level {Level}, experience {Exp}");
        exp_data!.Init(Level, Exp, explist);
        Facade.Instance.SendNotification("BATTLE_EXP_UP", exp_data);
    }

    public void AddExp(float exp)
    {
        if (exp_data == null || IsMaxLevel())
            return;
        exp_data.HighestLevel = MaxLevel;
        exp_data.Play(exp);
        Level = exp_data.currentlevel;
        Exp = exp_data.currentvalue;
        LocalSave.Instance.BattleIn_UpdateExp(Exp);
        LocalSave.Instance.BattleIn_UpdateLevel(Level);
    }

    public int GetLevel() => Level;

    public float GetCurrentExp() => Exp;

    public float GetCurrentExpPercent() => Exp / exp_data!.getcurrentmax();

    public bool IsMaxLevel() => Level >= MaxLevel;

    public void DeinitExp() => exp_data?.Deinit();

    /// <summary>What a change does beyond its cell.</summary>
    void FollowChange(string name, long value)
    {
        switch (name)
        {
            case "BodyScale%":
                UpdateBodyScale();
                break;
            case "AttackSpeed%":
                UpdateAttackSpeed((float)value / Whole);
                break;
            case "AttackSpeed%_Buff":
                m_Entity.mAniCtrlBase?.UpdateWeaponSpeed((float)value / Whole);
                break;
            case "BabyCountAttack%" when mBabies.Count > 0:
                ExcuteAttributes("Attack%", value * mBabies.Count);
                break;
            case "BabyCountAttackSpeed%" when mBabies.Count > 0:
                ExcuteAttributes("AttackSpeed%", value * mBabies.Count);
                break;
        }
    }

    /// <summary>An actor gets what plays its clips with its body, and the machine that steers them right after that.</summary>
    void UpdateAttackSpeed(float change)
    {
        if (m_Entity.mAniCtrlBase is { } machine)
        {
            machine.UpdateAnimationSpeed(AnimationCtrlBase.AttackPrev, change);
            machine.UpdateAnimationSpeed(AnimationCtrlBase.AttackEnd, change);
        }
        else
            Debugger.Log(
                m_Entity.m_Body.Exists() ? "m_Entity.m_AniCtrl。mAniCtrlBase is null" : "m_Entity.m_AniCtrl is null"
            );
    }

    /// <summary>The names that are no cell.</summary>
    void ExcuteSpecial(string name, long value)
    {
        var parent = (m_Entity as EntityCallBase)?.m_Parent?.m_EntityData.attribute;
        switch (name)
        {
            case "HPRecover":
                Attribute_HP(value);
                break;
            case "HPRecover%":
                Attribute_HPPercent(value);
                break;
            case "HPRecoverBase%":
                Attribute_HPBasePercent(value);
                break;
            case "HPRecoverFixed":
                Recover(value);
                break;
            case "HPRecoverFixed%":
                Recover(MathQel.CeilToInt((float)(value * attribute.GetHPBase()) / Whole));
                break;
            case "BabyArgs":
                m_Entity.SetBabyArgs(value);
                break;
            case "BulletSpeed%":
                Modify_BulletSpeed((float)value / Whole);
                break;
            case "AllSpeed%":
                Modify_AllSpeed(value);
                break;
            case "MaxLevel":
                MaxLevel += (int)value;
                break;
            case "Exp":
                TakeExp(value);
                break;
            case "Gold":
                GameLogic.BattleData.AddGold(value);
                break;
            case "Invincible":
                Modify_Invincible(value > 0);
                break;
            case "BodyHitParentAttack%" when parent != null:
                // Of the parent's count, without its percentages: meant so.
                attribute.BodyHit.InitValueCount((long)((float)(value * parent.AttackValue.ValueCount) / Whole));
                break;
            case "AttackParentAttack%" when parent != null:
                // Only the count is replaced: the percentages that skills have given the pet stay.
                long share = (long)((float)(value * parent.AttackValue.Value) / Whole);
                attribute.AttackValue.UpdateValueCount(share - attribute.AttackValue.ValueCount);
                break;
        }
    }

    /// <summary>Experience pays gold too.</summary>
    void TakeExp(long amount)
    {
        GameLogic.BattleData.AddGold(GameLogic.BattleData.GoldOfExp(amount));
        AddExp(amount * (1 + attribute.ExpGet.Value));
    }

    void OnMoveEvent(bool moving)
    {
        long wanted = moving ? 0 : attribute.StaticReducePercent.ValuePercent;
        if (wanted != mStaticReduce)
            ExcuteAttributes("DamageResist%", wanted - mStaticReduce);
        mStaticReduce = wanted;
    }
}
