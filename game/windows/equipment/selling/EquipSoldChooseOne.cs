/*
 * Copies a picked cell's entry into this slot, and keeps a reference to that cell until Clear
 * drops it and masks the slot.
 */
namespace Kilnheart;

/// <summary>Mirrors a cell that was picked for sale.</summary>
public sealed class EquipSoldChooseOne : SlotCell
{
    public EquipSoldOne? mEquipChoose { get; private set; }

    public void Set_Choose_Equip(EquipSoldOne one)
    {
        mEquipChoose = one;
        Init(one.Entry);
        ShowMask(false);
    }

    public void Clear()
    {
        // An empty slot stays as it is.
        if (mEquipChoose == null)
            return;
        mEquipChoose = null;
        ShowMask(true);
    }
}
