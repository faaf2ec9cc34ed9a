namespace Kilnheart;

/// <summary>
/// A pet. Args: its character, then attributes for it. A piece of equipment among the install arguments adds its own.
/// </summary>
public sealed class SkillAlone1027 : SkillAloneBabyBase
{
    const string FollowsOwnersAttack = "AttackParentAttack%";

    Goods_goods.GoodData? attackparentatt;

    protected override void OnInstall() => OnInstall([]);

    protected override void OnInstall(object[] args)
    {
        var attributes = Enumerable.Range(0, m_SkillData.Args.Length).Skip(1).Select(AttributeArg).ToList();
        BringBaby(IntArg(0), args);
        if (baby == null)
            return;
        Data.attribute.OnAttackUpdate += OnAttackUpdate;
        GrantPerPetBonus(1);
        foreach (var attribute in attributes)
        {
            if (attribute.goodType == FollowsOwnersAttack)
                attackparentatt = attribute;
            baby.m_EntityData.ExcuteAttributes(attribute);
        }
        if (args is [LocalSave.EquipOne worn])
            Equip(baby, worn);
    }

    protected override void OnUninstall()
    {
        if (baby == null)
            return;
        Data.attribute.OnAttackUpdate -= OnAttackUpdate;
        GrantPerPetBonus(-1);
        base.OnUninstall();
    }

    static void Equip(EntityBabyBase pet, LocalSave.EquipOne worn)
    {
        worn.GetBabyAttributes().ForEach(pet.m_EntityData.ExcuteAttributes);
        foreach (int skillId in worn.GetBabySkills())
            pet.AddSkillBaby(skillId);
    }

    /// <summary>What the owner gains for each pet. The owner's state keeps it in step when those amounts change.</summary>
    void GrantPerPetBonus(int sign)
    {
        if (Data.attribute.BabyCountAttack.Value > 0)
            Data.ExcuteAttributes("Attack%", sign * Data.attribute.BabyCountAttack.ValueLong);
        if (Data.attribute.BabyCountAttackSpeed.Value > 0)
            Data.ExcuteAttributes("AttackSpeed%", sign * Data.attribute.BabyCountAttackSpeed.ValueLong);
    }

    void OnAttackUpdate(long attack)
    {
        if (attackparentatt is { } share)
            baby!.m_EntityData.ExcuteAttributes(share);
    }
}
