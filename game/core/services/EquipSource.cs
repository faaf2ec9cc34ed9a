namespace Kilnheart;

// Where something in a report came from.

public enum EquipSource
{
    EEquip_page,
    EMain_battle,
    EBlack_shop,
    EDiamond_box_normal,
    EDiamond_box_large,
    EEquip_Combine,
}
