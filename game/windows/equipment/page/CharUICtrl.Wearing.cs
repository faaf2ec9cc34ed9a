namespace Kilnheart;

// The six slots: wearing and taking off.
public sealed partial class CharUICtrl
{
    const int WeaponSlot = 0;
    const int BuckleSound = 1000007;

    public EquipBGCtrl[] EquipBG = [];
    public FlyingCell Flying = null!;

    /// <summary>Where a piece goes that is taken off.</summary>
    public Node wearctrlpos = null!;

    void InitSlots()
    {
        foreach (var slot in EquipBG)
            slot.OnClick = piece => ShowInfo(piece, slot.Node);
    }

    void FillSlots()
    {
        var worn = OwnsHero ? Save.mEquip.Slots(nowRoleId) : [];
        foreach (var (index, slot) in EquipBG.Index())
            slot.Init(Save.GetEquipByUniqueID(worn.ElementAtOrDefault(index)));
    }

    void ShowInfo(BagEntry entry, Node cell)
    {
        if (Flying.Node.Active)
            return;
        WindowUI.CloseWindow(WindowID.WindowID_Power);
        Facade.Instance.RegisterProxy(new EquipCombineProxy(new() { onClose = UpdateEquipsList }));
        var from = FlyingCell.MiddleOf(cell);
        EquipInfoUICtrl.Open(
            new()
            {
                one = entry.Piece,
                gemOne = entry.Gem,
                wearcallback = () => ToggleWear(entry.Piece!, from),
            }
        );
    }

    void ToggleWear(LocalSave.EquipOne piece, Vector3 from)
    {
        if (piece.IsWear)
            TakeOff(piece);
        else if (RefusalOf(piece) is { } tip)
            TipsUIManager.Instance.ShowText(tip);
        else if (Save.Equip_GetCanWearIndex(piece, out int slot))
            Wear(piece, slot, from);
    }

    /// <summary>The id of the text that says why the hero can't wear it; none if it can.</summary>
    string? RefusalOf(LocalSave.EquipOne piece)
    {
        if (!OwnsHero)
            return "Dont_HaveRole";
        bool isWeapon = Save.Equip_GetCanWearIndex(piece, out int slot) && slot == WeaponSlot;
        if (isWeapon && piece.WearType != HeroIndex)
            return "职业不符,请重新选择";
        return Save.GetLevel() < piece.NeedRoleLv ? "人物等级不足" : null;
    }

    void Wear(LocalSave.EquipOne piece, int slot, Vector3 from)
    {
        GameLogic.Hold.Sound?.PlayUI(BuckleSound);
        EquipBG[slot].Unwear(wearctrlpos.Position);
        Save.EquipWear(piece, slot);
        FillBag(fromTop: false);
        Flying.Fly(
            piece,
            from,
            FlyingCell.MiddleOf(EquipBG[slot].Node),
            onLanded: () =>
            {
                ShowOutfit();
                FlyingCell.Bump(EquipBG[slot].Node);
                mHeroCtrl.Cheer();
            }
        );
    }

    void TakeOff(LocalSave.EquipOne piece)
    {
        GameLogic.Hold.Sound?.PlayUI(BuckleSound);
        var slot = EquipBG[piece.WearIndex];
        Save.EquipUnwear(piece.UniqueID);
        slot.Init(null);
        Flying.Fly(piece, FlyingCell.MiddleOf(slot.Node), wearctrlpos.Position, onLanded: UpdateEquipsList);
    }
}
