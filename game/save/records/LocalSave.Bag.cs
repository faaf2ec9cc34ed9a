using GameProtocol;

namespace Kilnheart;

// What windows, drops and the battle call to read and change the bag.
public sealed partial class LocalSave
{
    public void InitEquips()
    {
        mEquip = FileUtils.GetXml<EquipData>(FileUtils.File_Equip);
        mEquip.init_equipone_uniqueid();
        mEquip.Init();
    }

    public EquipData GetEquips() => mEquip;

    public EquipOne? GetEquipByUniqueID(string? uniqueid) => mEquip.Get(uniqueid);

    public EquipOne? GetPropByID(int equipid) => mEquip.GetPropByID(equipid);

    /// <summary>The owned item with this id, or one with count 0 to show.</summary>
    public EquipOne GetPropShowByID(int equipid) => GetPropByID(equipid) ?? new() { EquipID = equipid };

    /// <summary>Makes an item that isn't in the bag yet. Null, and a report, for an unknown id.</summary>
    public EquipOne? GetNewEquipByID(int equipid, int count)
    {
        if (LocalModelManager.Instance.Equip_equip.GetBeanById(equipid) != null)
            return new() { EquipID = equipid, Count = count };
        SdkManager.Bugly_Report(
            "LocalSave_Equip.GetNewEquipByID",
            Utils.FormatString("Equip_equip dont have [{0}]", equipid)
        );
        return null;
    }

    // ---- in and out

    public void AddProp(CEquipmentItem item) =>
        mEquip.AddEquipInternal(
            new()
            {
                UniqueID = item.m_nUniqueID,
                EquipID = (int)item.m_nEquipID,
                Level = (int)item.m_nLevel,
                Count = (int)item.m_nFragment,
            }
        );

    public void AddProp(Drop_DropModel.DropData drop) =>
        mEquip.AddEquipInternal(
            new()
            {
                UniqueID = Utils.GenerateUUID(),
                EquipID = drop.id,
                Count = drop.count,
            }
        );

    /// <summary>Gives the materials and currencies of a list of rewards, and skips the rest.</summary>
    public void AddProps(List<Drop_DropModel.DropData> drops)
    {
        foreach (var drop in drops)
            switch (drop.type, drop.id)
            {
                case (PropType.eEquip, _):
                    if (LocalModelManager.Instance.Equip_equip.GetBeanById(drop.id) is { Overlying: not 0 })
                        AddProp(drop);
                    break;
                case (PropType.eCurrency, _):
                    GiveCurrency(drop.id, drop.count);
                    break;
            }
    }

    public void Equip_Add(CEquipmentItem[] items)
    {
        foreach (var item in items)
            mEquip.AddEquipInternal(EquipData.Made(item, item.m_nUniqueID));
    }

    public void SetEquips(CRespItemPacket? packet)
    {
        if (packet?.m_arrayEquipItems is { } items)
            mEquip.SetEquips(items);
    }

    public void Equip_Set(List<CEquipmentItem> items) => mEquip.Init(items);

    public void Equip_Remove(string uniqueid) => mEquip.RemoveEquip(uniqueid);

    public void EquipWear(EquipOne one, int slot) => mEquip.EquipWear(one, slot);

    public void EquipUnwear(string uniqueid) => mEquip.EquipUnwear(uniqueid);

    public void EquipLevelUp(EquipOne one) => mEquip.EquipLevelUp(one);

    public void UpdateEquip(int position, int id, EquipOne one)
    {
        if (!mEquip.list.ContainsKey(one.UniqueID))
            return;
        mEquip.list[one.UniqueID] = one;
        mEquip.Refresh();
    }

    // ---- lists, in the order in which things came

    /// <summary>
    /// Owned pieces of one position, or of all (-1). Leaves out weapons that are worn by heroes the player doesn't own.
    /// </summary>
    public List<EquipOne> GetHaveEquips(bool haveWear, int position = -1) =>
        [
            .. mEquip.list.Values.Where(one =>
                one.PropType == EquipType.eEquip
                && (haveWear || !one.IsWear)
                && (position == -1 || one.Position == position)
                && !(one.IsWeapon && one.IsWear && !userInfo.haveRole.Contains(one.WearRole.ToString()))
            ),
        ];

    public List<EquipOne> GetProps(EquipType type, bool haveWear) =>
        [
            .. mEquip.list.Values.Where(one =>
                (type == EquipType.eAll || one.PropType == type)
                && (one.PropType == EquipType.eMaterial ? one.Count > 0 : haveWear || !one.IsWear)
            ),
        ];

    public List<EquipOne> GetPropsByPosition(EquipType type, int position, bool haveWear) =>
        [
            .. mEquip.list.Values.Where(one =>
                (type == EquipType.eAll || one.PropType == type)
                && (one.PropType == EquipType.eMaterial ? one.Count > 0 : !one.IsWear && one.Position == position)
            ),
        ];

    // ---- slots

    public List<int> Equip_GetCanWears(int position) =>
        [.. EquipPositions.Where(slot => slot.Value == position).Select(slot => slot.Key)];

    public int Equip_GetPositionCount(int position) => EquipPositions.Values.Count(p => p == position);

    /// <summary>Finds the slot for a piece: the only one of its position, or the first free one.</summary>
    public bool Equip_GetCanWearIndex(EquipOne one, out int index)
    {
        var slots = Equip_GetCanWears(one.Position);
        var worn = mEquip.Slots(CurRole);
        index =
            slots.Count == 1 ? slots[0]
            : slots.FindIndex(slot => slot < worn.Count && string.IsNullOrEmpty(worn[slot])) is >= 0 and var free
                ? slots[free]
            : -1;
        return index >= 0;
    }

    /// <summary>False if another slot of the position holds the same piece, in whatever quality.</summary>
    public bool Equip_GetCanWear(EquipOne one, int index)
    {
        var worn = mEquip.Slots(CurRole);
        return Equip_GetCanWears(one.Position)
            .TrueForAll(slot =>
                slot == index
                || slot >= worn.Count
                || mEquip.Get(worn[slot]) is not { } other
                || other.EquipID / 100 != one.EquipID / 100
            );
    }

    public bool Equip_GetIsEmpty(EquipOne one)
    {
        var worn = mEquip.Slots(CurRole);
        foreach (var (slot, position) in EquipPositions)
            if (position == one.Position && slot < worn.Count && string.IsNullOrEmpty(worn[slot]))
                return true;
        return false;
    }

    public const string RefusalOfOthersWeapon = "职业不符,请重新选择";

    /// <summary>The id of the text that says why the hero can't wear it; none if it can.</summary>
    public string? Equip_GetRefusal(EquipOne one, int hero)
    {
        if (!GetHaveRole().Contains(hero))
            return "Dont_HaveRole";
        if (one.IsWeapon && one.WearType != Heroes.IndexOf(hero))
            return RefusalOfOthersWeapon;
        return GetLevel() < one.NeedRoleLv ? "人物等级不足" : null;
    }

    public bool Equip_is_same_wear(EquipOne one) => false;

    // ---- counts behind the red dots

    /// <summary>Pieces for an empty slot that the present hero accepts.</summary>
    public int Equip_GetCanWearCount() => GetHaveEquips(haveWear: false).Count(Equip_FitsEmptySlot);

    public bool Equip_FitsEmptySlot(EquipOne one) => Equip_GetIsEmpty(one) && Equip_GetRefusal(one, CurRole) == null;

    public int Equip_GetCanUpCount() => mEquip.Worn(CurRole).Count(one => one.CanLevelUp);

    public int Equip_GetNewCount() => mEquip.GetNewCount();

    public bool Equip_GetHaveEquips() => GetHaveEquips(haveWear: true).Count > 0;

    public bool Equip_can_combine(EquipOne one) => mEquip.combine_can(one);

    public int Equip_can_combine_count() => mEquip.combine_can_count();

    public bool Equip_can_drop_equipexp(int material) => mEquip.list.Values.Any(one => one.NeedMatID == material);

    /// <summary>Whether the next run has to bring the first new piece.</summary>
    public bool GetEquipGuide_mustdrop() =>
        !mGuideData.HasFoundEquipment && SaveExtra.guideDeadProcess == 0 && SaveExtra.Get_Equip_Drop();

    // ---- icons of what is worn; 0 for nothing. hero 0 is the current one

    int WornIcon(int hero, int slot)
    {
        if (!mEquip.wear_enable)
            return 0;
        var slots = mEquip.Slots(hero == 0 ? CurRole : hero);
        return slot >= 0 && slot < slots.Count ? mEquip.Get(slots[slot])?.data?.EquipIcon ?? 0 : 0;
    }

    /// <summary>The icon of the hero's weapon, as the player's language shows it.</summary>
    public int Equip_GetWeapon(int hero = 0) => ArabicTwins.WeaponOf(WornIcon(hero, 0), hero == 0 ? CurRole : hero);

    /// <summary>The icon of the hero's weapon, the same in every language.</summary>
    public int Equip_GetWeapon1(int hero = 0) => WornIcon(hero, 0);

    public int Equip_GetCloth() => WornIcon(0, 1);

    public int Equip_GetPet(int index, int hero = 0) => WornIcon(hero, hero == 0 ? index + 4 : index);

    // ---- for the equipment page

    public bool Equip_GetRefresh() => mEquip.bRefresh;

    public void Equip_SetRefresh() => mEquip.bRefresh = false;

    public void Equip_AddUpdateAction(Action action) => mEquip.mUpdateAction += action;

    public void Equip_RemoveUpdateAction(Action action) => mEquip.mUpdateAction -= action;
}
