/*
 * Holds a hero's attributes for the menus and declares the values that an attribute set consists
 * of. InitUI has LocalSave work on this object for the role, equipment first and suits after it.
 * GetUpPercent gives 0 and the Excute that takes data does nothing until a subclass overrides
 * them.
 */
namespace Kilnheart;

/// <summary>A hero's attributes outside of a battle.</summary>
public partial class SelfAttributeData
{
    public readonly EntityAttributeBase attribute = new(),
        attribute1 = new();
    public readonly EntityAttributeBase.ValueFloatBase UpLevel_RecoverHp = new();

    /// <summary>What the menus show of a hero.</summary>
    public virtual void InitUI(int role)
    {
        LocalSave.Instance.Equip_AttributeByRoleId(this, role);
        LocalSave.Instance.EquipSuitAttrByRoleId(this, role);
    }

    /// <summary>The bonus for an equipment position, as a share.</summary>
    public virtual float GetUpPercent(int position) => 0;
}

public partial class EntityAttributeBase
{
    public readonly ValueBase HPValue = new(),
        AttackValue = new(),
        MaxMp = new(),
        GJ_Damdge = new(),
        BS_Damdge = new(),
        FZ_Damdge = new(),
        HFT_Damdge = new(),
        RE_Hp = new(),
        AttackSpeed = new(),
        Att_FireDamge_Add = new(),
        Att_PoisonDamge_Add = new(),
        Att_IceDamge_Add = new(),
        Att_ThunderDamge_Add = new();
    public readonly ValueFloatBase CritValue = new(),
        CritRate = new(),
        BodyHitted = new(),
        Damage_Resistance = new(),
        MissRate = new();

    /// <summary>
    /// Turns the text into data and hands it to the virtual overload, so one override there serves
    /// both forms.
    /// </summary>
    public void Excute(string text) => Excute(Goods_goods.GetGoodData(text));

    public virtual void Excute(Goods_goods.GoodData data) { }
}
