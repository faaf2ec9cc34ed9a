/*
 * Makes widgets for the panels: each typed getter pairs a resource path with its component type
 * and leaves the work to the inherited Make. Results can be null, so a caller has to check or
 * assert, as RewardGrid does.
 */
namespace Kilnheart;

public sealed class UIResourceCreator : ResourceCreator<UIResourceCreator>
{
    public EquipOneCtrl? GetEquip(Node? parent = null) => Make<EquipOneCtrl>("UIPanel/CharUI/EquipOne", parent);

    public GemOneCtrl? GetGem(Node? parent = null) => Make<GemOneCtrl>("UIPanel/CharUI/GemOne", parent);

    public ItemOneCtrl? GetItem(Node? parent = null) => Make<ItemOneCtrl>("UIPanel/CharUI/ItemOne", parent);

    /// <summary>
    /// The path ends in EquipPropOne though the type is PropOneEquip; neither can be derived from
    /// the other.
    /// </summary>
    public PropOneEquip? GetPropOneEquip(Node? parent = null) =>
        Make<PropOneEquip>("UIPanel/CharUI/EquipPropOne", parent);

    public GuideNoMaskCtrl? GetGuideNoMask(Node? parent = null) =>
        Make<GuideNoMaskCtrl>("UIPanel/GuideUI/guide_nomask", parent);

    public EquipWearCtrl? GetEquipWear(Node? parent = null) => Make<EquipWearCtrl>("UIPanel/CharUI/equipwear", parent);

    public UILineCtrlOne? GetUILineOne(Node? parent = null) => Make<UILineCtrlOne>("UIPanel/ACommon/UILineOne", parent);

    /// <summary>The mark of what can be improved.</summary>
    public Node? GetEquipOne_UP(Node? parent = null) => Make("UIPanel/CharUI/Equip_Up", parent);
}
