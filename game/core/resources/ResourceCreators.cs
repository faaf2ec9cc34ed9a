/*
 * Turns fixed template paths into ready widgets and battle decorations. The base class loads the
 * template, makes a node, places it under the parent and picks out the component; the two sealed
 * classes only supply path and type, and are reached through the Instance they inherit from
 * CInstance. Each call makes a new node, as nothing is pooled here.
 */
using Engine.Assets;

namespace Kilnheart;

/// <summary>Makes widgets and decorations that many places share. Whoever asks owns what comes.</summary>
public abstract class ResourceCreator<T> : CInstance<T>
    where T : class, new()
{
    public Node? get_gameobject(string path) => ResourceManager.Load<Template>(path)?.Make();

    public C? Get<C>(string path)
        where C : class => get_gameobject(path)?.Get<C>();

    protected Node? Make(string path, Node? parent)
    {
        var made = get_gameobject(path);
        // Without a parent the node keeps the placement its template gave it; with one, it is
        // reset to position 0, no turn and scale 1.
        if (made != null && parent != null)
            GameTools.SetParentNormal(made, parent);
        return made;
    }

    /// <summary>
    /// The path and C must match: where the made node lacks that component the caller gets null,
    /// just as for a missing template.
    /// </summary>
    protected C? Make<C>(string path, Node? parent)
        where C : class => Make(path, parent)?.Get<C>();
}

/// <summary>
/// The paths here are tied to the component types beside them, so a template that is moved or loses
/// its component makes its getter answer null.
/// </summary>
public sealed class UIResourceCreator : ResourceCreator<UIResourceCreator>
{
    public EquipOneCtrl? GetEquip(Node? parent = null) => Make<EquipOneCtrl>("UIPanel/CharUI/EquipOne", parent);

    public GemOneCtrl? GetGem(Node? parent = null) => Make<GemOneCtrl>("UIPanel/CharUI/GemOne", parent);

    public ItemOneCtrl? GetItem(Node? parent = null) => Make<ItemOneCtrl>("UIPanel/CharUI/ItemOne", parent);

    public PropOneEquip? GetPropOneEquip(Node? parent = null) =>
        Make<PropOneEquip>("UIPanel/CharUI/EquipPropOne", parent);

    public BlackItemOnectrl? GetBlackShopOne(Node? parent = null) =>
        Make<BlackItemOnectrl>("UIPanel/CharUI/BlackItemOne", parent);

    public GuideNoMaskCtrl? GetGuideNoMask(Node? parent = null) =>
        Make<GuideNoMaskCtrl>("UIPanel/GuideUI/guide_nomask", parent);

    public EquipWearCtrl? GetEquipWear(Node? parent = null) => Make<EquipWearCtrl>("UIPanel/CharUI/equipwear", parent);

    public UILineCtrlOne? GetUILineOne(Node? parent = null) => Make<UILineCtrlOne>("UIPanel/ACommon/UILineOne", parent);

    /// <summary>The mark of what can be improved.</summary>
    public Node? GetEquipOne_UP(Node? parent = null) => Make("UIPanel/CharUI/Equip_Up", parent);
}

/// <summary>
/// Most getters hand out the bare node, since only the ring of Get3097Base is asked for a
/// component.
/// </summary>
public sealed class BattleResourceCreator : ResourceCreator<BattleResourceCreator>
{
    /// <summary>Lies on the ground, whatever the height of its parent.</summary>
    public Entity3097BaseCtrl? Get3097Base(Node? parent = null)
    {
        var ring = Make<Entity3097BaseCtrl>("Effect/Monster/3097_base", parent);
        // Has to come after Make, which sets the ring to the parent's own place: under a parent at
        // height 3 it would hang at 3, and is then brought down to 0 with X and Z kept. Without a
        // parent its height is left alone.
        if (ring != null && parent != null)
            ring.Node.Position = ring.Node.Position with { Y = 0 };
        return ring;
    }

    public Node? GetFootCircle(Node? parent = null) => Make("Game/Player/FootCircle", parent);

    public Node? GetHead_Pet(Node? parent = null) => Make("Game/UI/Head_Pet", parent);

    public Node? GetFoodEquipEffect_Equip(Node? parent = null) => Make("Game/Food/effect_equip", parent);

    public Node? GetFoodEquipEffect_EquipExp(Node? parent = null) => Make("Game/Food/effect_equipexp", parent);
}
