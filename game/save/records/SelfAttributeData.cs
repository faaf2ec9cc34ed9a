using static Kilnheart.EntityAttributeBase;

namespace Kilnheart;

/// <summary>All that the player has earned outside of runs, added up for one hero.</summary>
public sealed class SelfAttributeData
{
    const string LevelUpPrefix = ConstString.LevelUpAttribute;
    const string UpgradePrefix = "Global_UP_";
    const int TestStrength = 1000000;

    internal static readonly Dictionary<int, (int HP, int Attack, int Energy)> roleBases = new()
    {
        [Heroes.Archer] = (600, 200, 40),
        [Heroes.Warrior] = (1000, 220, 30),
        [Heroes.Mage] = (450, 300, 80),
        [Heroes.Thief] = (550, 230, 40),
    };

    /// <summary>Extra gold from the drops of a run.</summary>
    public readonly ValueFloatBase InGameGold = new();

    /// <summary>Extra gold from the experience of a run.</summary>
    public readonly ValueFloatBase InGameExp = new();
    public readonly ValueFloatBase UpLevel_RecoverHp = new();

    readonly ValueFloatBase Up_Weapon = new();
    readonly ValueFloatBase Up_Hero = new();
    readonly ValueFloatBase Up_Armor = new();
    readonly ValueFloatBase Up_Pet = new();
    readonly ValueFloatBase Up_Ornament = new();

    readonly List<string> levelups = [];

    /// <summary>Texts that a hero applies again at each of its level-ups.</summary>
    public IReadOnlyList<string> LevelUps => levelups;

    public EntityAttributeBase attribute { get; private set; } = new();
    public EntityAttributeBase attribute1 { get; private set; } = new();

    /// <summary>Adds up the current hero.</summary>
    public void Init() => InitUI(LocalSave.Instance.CurRole);

    /// <summary>Adds up another hero into <see cref="attribute1"/>, and leaves the current one's totals alone.</summary>
    public void Init(int roleId)
    {
        var other = new SelfAttributeData();
        other.InitUI(roleId);
        attribute1 = other.attribute;
    }

    public void InitUI(int roleId)
    {
        ClearBattle();
        ClearCards();
        UpLevel_RecoverHp.InitValue(0, 0);
        attribute = new EntityAttributeBase(roleId);
        InitCurRoleAttribute(roleId);

        var tables = LocalModelManager.Instance;
        var corpsSkills = tables
            .MercenarySkill_MercenarySkillModel.GetTeamAttributes(roleId)
            .ToLookup(static text => text.StartsWith(UpgradePrefix));
        foreach (string upgrade in corpsSkills[true]) // the equipment's values depend on these
            Excute(upgrade);
        LocalSave.Instance.Equip_AttributeByRoleId(this, roleId);
        LocalSave.Instance.EquipSuitAttrByRoleId(this, roleId);
        InitMercenary(corpsSkills[false]);
    }

    void InitMercenary(IEnumerable<string> corpsSkills)
    {
        foreach (string bonus in LocalModelManager.Instance.Mercenary_MercenaryModel.GetAttributes())
            attribute.Excute(bonus);
        foreach (string bonus in corpsSkills)
            Excute(bonus);
        foreach (string text in levelups)
            if (long.TryParse(text.AsSpan(text.IndexOf('+') + 1), out long amount))
                UpLevel_RecoverHp.UpdateValueCount(amount);
    }

    public void ClearBattle()
    {
        foreach (
            var cell in (ValueFloatBase[])[InGameGold, InGameExp, Up_Weapon, Up_Hero, Up_Armor, Up_Pet, Up_Ornament]
        )
            cell.InitValue(0, 0);
    }

    public void ClearCards() => levelups.Clear();

    /// <summary>Adds the talents that are learnt.</summary>
    public void InitCards()
    {
        ClearCards();
        foreach (var card in LocalSave.Instance.GetWearCards())
            LocalModelManager.Instance.Skill_slotout.GetAttributes(card).ForEach(Excute);
    }

    /// <summary>The bonus for an equipment position, as a share.</summary>
    public float GetUpPercent(int position) =>
        position switch
        {
            0 => Up_Hero.Value,
            1 => Up_Weapon.Value,
            2 => Up_Armor.Value,
            5 => Up_Ornament.Value,
            6 => Up_Pet.Value,
            _ => 0,
        };

    public void Excute(string att)
    {
        var data = Goods_goods.GetGoodData(att);
        if (!Excute(data.goodType, data.value) && !attribute.Excute(data) && att.Contains(LevelUpPrefix))
            levelups.Add(att);
    }

    /// <summary>Applies a bonus that belongs to the whole run rather than to the hero's body; false for any other name.</summary>
    public bool Excute(string? type, long value)
    {
        ValueFloatBase[]? cells = type switch
        {
            "Global_HarvestLevel" => [],
            "Global_InGameGold%" => [InGameGold],
            "Global_InGameExp%" => [InGameExp],
            "Global_UP_Weapon%" => [Up_Weapon],
            "Global_UP_Hero%" => [Up_Hero],
            "Global_UP_Armor%" => [Up_Armor],
            "Global_UP_Pet%" => [Up_Pet],
            "Global_UP_Ornament%" => [Up_Ornament],
            "Global_UP_EquipAll%" => [Up_Weapon, Up_Armor, Up_Ornament, Up_Pet],
            _ => null,
        };
        foreach (var cell in cells ?? [])
            cell.UpdateValuePercent(value);
        return cells != null;
    }

    void InitCurRoleAttribute(int roleId)
    {
        if (!roleBases.TryGetValue(roleId, out var own))
            return;
        bool testing = GameLauncher.Instance.testAttackAndHp;
        attribute.HPValue.UpdateValueCount(testing ? TestStrength : own.HP);
        attribute.AttackValue.UpdateValueCount(testing ? TestStrength : own.Attack);
        attribute.MaxMp.UpdateValueCount(testing ? own.Energy * 10 : own.Energy);
    }
}
