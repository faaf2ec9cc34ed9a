/*
 * Puts pieces into the hero's slots and takes them off, with a flying cell that shows the move.
 * WearCallBack picks the way: a worn piece comes off, a refused one brings a tip, one with a slot
 * of its own goes straight to Wear, and any other waits in eWear until OnClickWearAdd gets a tap
 * on an offered slot. The save changes at once, while the page catches up when the cell lands.
 * ChangeState sets the state together with the cover, the bag and the slots' marks.
 */
namespace Kilnheart;

// The six slots: wearing and taking off.
public sealed partial class CharUICtrl
{
    public enum UIState
    {
        eNormal,

        /// <summary>A piece has no slot of its own: it waits for the player to tap one.</summary>
        eWear,

        /// <summary>It flies into the slot that was tapped.</summary>
        eWearing,

        /// <summary>It flies into its own slot.</summary>
        eEmptyWearing,
    }

    public EquipBGCtrl[] mEquipBGList = [];
    public FlyingCell Flying = null!;

    /// <summary>Where a piece goes that is taken off.</summary>
    public Node wearctrlpos = null!;

    /// <summary>Covers the page's background while a slot is chosen; a tap on it gives up.</summary>
    public ButtonCtrl Button_Light = null!;
    public Node bagParent = null!;

    public UIState state { get; private set; }

    void InitSlots()
    {
        Button_Light.onClick = OnClickScrollView;
        foreach (var (index, slot) in mEquipBGList.Index())
            slot.SetClick(() => OnClickWearAdd(index));
    }

    void ChangeState(UIState next)
    {
        state = next;
        Button_Light.Node.Active = next == UIState.eWear;
        bagParent.Active = next is not (UIState.eWear or UIState.eWearing);
        MissAdd();
    }

    void MissAdd()
    {
        foreach (var slot in mEquipBGList)
            slot.ShowAdd(false);
    }

    /// <summary>Parks the piece where the bag was, and offers the slots that would take it.</summary>
    void UpdateWear(LocalSave.EquipOne piece, Vector3 from)
    {
        // Must come before the loop: ChangeState ends in MissAdd, which would withdraw the offers
        // again.
        ChangeState(UIState.eWear);
        foreach (int slot in Save.Equip_GetCanWears(piece.Position))
            mEquipBGList[slot].ShowAdd(true);
        Flying.Fly(piece, from, wearctrlpos.Position, onLanded: () => Flying.Node.Active = true);
    }

    void OnClickWearAdd(int index)
    {
        // In the two flying states neither branch applies, so taps on slots do nothing until the
        // piece has landed.
        var slot = mEquipBGList[index];
        if (state == UIState.eNormal && slot.equipdata is { } worn)
            ShowInfo(worn, slot.Node);
        else if (state == UIState.eWear && slot.IsOffered)
        {
            Flying.Land();
            ChangeState(UIState.eWearing);
            Wear(Flying.Entry.Piece!, index, Flying.Node.Position);
        }
    }

    void OnClickScrollView()
    {
        // Refresh, TurnHeroes and OnClose call this too, whatever the state. Only a waiting piece
        // is given up; a flight into a slot goes on.
        if (state != UIState.eWear)
            return;
        Flying.Land();
        // Hidden after Land, because the landing callback from UpdateWear switches the cell on.
        Flying.Node.Active = false;
        ChangeState(UIState.eNormal);
    }

    void FillSlots()
    {
        // For a hero the player doesn't own the list is empty, and ElementAtOrDefault yields a
        // default id for each slot where an index would throw.
        var worn = OwnsHero ? Save.mEquip.Slots(nowRoleId) : [];
        foreach (var (index, slot) in mEquipBGList.Index())
            slot.Init(Save.GetEquipByUniqueID(worn.ElementAtOrDefault(index)));
    }

    void ShowInfo(BagEntry entry, Node cell)
    {
        // No window opens while a piece is flying or waiting for its slot.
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
                updatecallback = UpdateEquipsList,
                wearcallback = () => WearCallBack(entry.Piece!, from),
                refusal = entry.Piece is { IsWear: false } piece ? Save.Equip_GetRefusal(piece, nowRoleId) : null,
            }
        );
    }

    void WearCallBack(LocalSave.EquipOne piece, Vector3 from)
    {
        // Worn comes first, so a piece can be taken off without asking for a refusal. The refusal
        // is asked for again here and not taken from the time the window opened.
        if (piece.IsWear)
            OnClickUnwear(piece);
        else if (Save.Equip_GetRefusal(piece, nowRoleId) is { } tip)
            TipsUIManager.Instance.ShowText(tip);
        else if (Save.Equip_GetCanWearIndex(piece, out int slot))
        {
            ChangeState(UIState.eEmptyWearing);
            Wear(piece, slot, from);
        }
        else
            UpdateWear(piece, from);
    }

    void Wear(LocalSave.EquipOne piece, int slot, Vector3 from)
    {
        SoundUIType.eBuckle.Play();
        // The slot has to let go of its old piece before EquipWear gives its place to the new one.
        mEquipBGList[slot].Unwear(wearctrlpos.Position);
        Save.EquipWear(piece, slot);
        // Takes the piece out of the bag right away. A full Refresh would also fill the slot,
        // before the cell has reached it.
        CheckList(fromTop: false);
        Flying.Fly(
            piece,
            from,
            FlyingCell.MiddleOf(mEquipBGList[slot].Node),
            onLanded: () =>
            {
                ChangeState(UIState.eNormal);
                UpdateWearEquipList();
                FlyingCell.Bump(mEquipBGList[slot].Node);
                mHeroCtrl.Cheer();
            }
        );
    }

    void OnClickUnwear(LocalSave.EquipOne piece)
    {
        SoundUIType.eBuckle.Play();
        // WearIndex is read before EquipUnwear, after which the piece no longer has a slot. The
        // slot empties at once, but the bag shows the piece only when the flight ends in
        // UpdateEquipsList.
        var slot = mEquipBGList[piece.WearIndex];
        Save.EquipUnwear(piece.UniqueID);
        slot.Init(null);
        Flying.Fly(piece, FlyingCell.MiddleOf(slot.Node), wearctrlpos.Position, onLanded: UpdateEquipsList);
    }
}
