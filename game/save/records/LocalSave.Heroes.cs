namespace Kilnheart;

// Which heroes the player has, and how strong they are.
public sealed partial class LocalSave
{
    int _curRoleId = -1;

    static int SavedRole => UPlayerUtils.GetInt("CurRole", 0) is var hero && Heroes.Has(hero) ? hero : Heroes.Archer;

    /// <summary>The chosen hero's id. Choosing another hero also puts on that hero's own treasures.</summary>
    public int CurRole
    {
        get => _curRoleId == -1 ? _curRoleId = SavedRole : _curRoleId;
        set
        {
            if (value != SavedRole)
                ChangeTreasureSkill(value);
            _curRoleId = value;
            UPlayerUtils.Save("CurRole", value);
        }
    }

    public List<int> GetHaveRole() =>
        [.. userInfo.haveRole.Split('_').Select(Column.Whole).Where(static id => Enum.IsDefined((RoleIds)id))];

    public void SetUserHaveRole(string id)
    {
        if (userInfo.haveRole.Contains(id))
            return;
        userInfo.haveRole += "_" + id;
        mEquip.combine_refresh(); // the hero's first weapon can be merged now
        SaveUserInfo(updateui: true);
    }

    /// <summary>Turns a hero into the first (flag 0) or the second of its other forms.</summary>
    public void SetRoleTransfer(RoleIds role, int flag)
    {
        int form = role is >= RoleIds.role01 and <= RoleIds.role04
            ? 2001 + 10 * (role - RoleIds.role01) + (flag == 0 ? 0 : 1)
            : 0;
        SetUserHaveRole(form.ToString());
        PlayerPrefsEncrypt.SetInt("RoleTransfer" + role, form);
    }

    /// <summary>The form that the hero has now.</summary>
    public int GetRoleTransfer(RoleIds role) => PlayerPrefsEncrypt.GetInt("RoleTransfer" + role, (int)role);

    public int GetRoleTransfer(int role) => GetRoleTransfer((RoleIds)role);

    // ---- what the equipment gives

    public void Equip_Attribute2(SelfAttributeData data) => Equip_AttributeByRoleId(data, CurRole);

    public void Equip_AttributeByRoleId(SelfAttributeData data, int role)
    {
        foreach (var one in mEquip.Worn(role))
            one.EquipWear(data);
    }

    public void Equip_Attribute21(SelfAttributeData data, int role)
    {
        foreach (var one in mEquip.Worn(role))
            one.EquipWear1(data);
    }

    public void EquipSuitAttr(SelfAttributeData data) => EquipSuitAttrByRoleId(data, CurRole);

    public void EquipSuitAttrByRoleId(SelfAttributeData data, int role) => GiveSuits(role, data.attribute);

    public void EquipSuitAttr1(SelfAttributeData data, int role) => GiveSuits(role, data.attribute1);

    void GiveSuits(int role, EntityAttributeBase to)
    {
        foreach (string line in SuitLines(role).Where(line => !Column.IsSkill(line)))
            to.Excute(line);
    }

    IEnumerable<string> SuitLines(int role) =>
        mEquip
            .Worn(role)
            .Where(one => one.SuitId > 0)
            .GroupBy(one => one.SuitId)
            .SelectMany(suit => LocalModelManager.Instance.Suit_Suit.GetSuitAttrByNum(suit.Key, suit.Count()));

    public int GetNowSuitNum(int suitId) => mEquip.Worn(CurRole).Count(one => one.IsHaveSuit && one.SuitId == suitId);

    /// <summary>The hero's own skills from pieces and suits. Those of a pet are the pet's.</summary>
    public List<int> Equip_GetSkills() =>
        [
            .. mEquip.Worn(CurRole).Where(one => !one.IsBaby).SelectMany(one => one.GetSkills()),
            .. SuitLines(CurRole).Where(Column.IsSkill).Select(int.Parse),
        ];

    public List<EquipOne> Equip_get_equip_babies() => Equip_get_equip_babies(CurRole);

    public List<EquipOne> Equip_get_equip_babies(int role) => [.. mEquip.Worn(role).Where(one => one.IsBaby)];

    // ---- power: one number for how strong a hero is

    public int GetPetPower()
    {
        if (Equip_get_equip_babies() is not [var pet, ..])
            return 0;
        return pet.GetBabyAttributes()
            .Sum(good =>
                good.goodType switch
                {
                    "Attack" => 4,
                    "CritRate%" => 1,
                    _ => 0,
                } * (int)good.value
            );
    }

    /// <summary>That of the hero whom the player has chosen.</summary>
    public int Power => GetPowerByRoleId(CurRole);

    public int GetPowerByRoleId(int role) => GetPowerByRoleId((RoleIds)role);

    /// <summary>
    /// The terms are added in this order, with single precision: other sums would show other numbers. One kind of weapon
    /// counts twice and another not at all, meant so.
    /// </summary>
    public int GetPowerByRoleId(RoleIds role)
    {
        var hero = new SelfAttributeData();
        hero.InitUI((int)role);
        var a = hero.attribute;
        float crit = a.CritValue.Value - 1;
        float sum = crit * crit * 10000;
        sum += a.HPValue.Value + 4 * a.AttackValue.Value + 10 * a.MaxMp.Value;
        sum += a.BodyHitted.Value * 5;
        sum += a.Damage_Resistance.Value * 5;
        sum += a.CritRate.Value * a.CritRate.Value * 20000;
        sum += 7 * (a.GJ_Damdge.Value + a.BS_Damdge.Value + a.FZ_Damdge.Value + a.FZ_Damdge.Value);
        sum += a.AttackSpeed.ValuePercent;
        sum +=
            (
                a.Att_FireDamge_Add.ValuePercent
                + a.Att_PoisonDamge_Add.ValuePercent
                + a.Att_IceDamge_Add.ValuePercent
                + a.Att_ThunderDamge_Add.ValuePercent
            ) / 10;
        sum += 5 * a.RE_Hp.Value;
        sum += 4 * hero.UpLevel_RecoverHp.Value;
        sum += GetMercenarySkillInfo().GetAllSkillPower();
        sum += GetTreasureInfo().GetEquipTreasureLeftData().powerNum;
        sum += GetTreasureInfo().GetEquipTreasureRightData().powerNum;
        sum += a.MissRate.Value * a.MissRate.Value * 80000;
        sum += GetPetPower();
        return (int)sum;
    }
}
