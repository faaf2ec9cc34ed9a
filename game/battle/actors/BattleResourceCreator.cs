/*
 * Makes battle effects and markers from fixed asset paths, under a parent if one is given; each
 * result can be null, so callers must check it.
 */
namespace Kilnheart;

public sealed class BattleResourceCreator : ResourceCreator<BattleResourceCreator>
{
    /// <summary>Lies on the ground, whatever the height of its parent.</summary>
    public Entity3097BaseCtrl? Get3097Base(Node? parent = null)
    {
        var ring = Make<Entity3097BaseCtrl>("Effect/Monster/3097_base", parent);
        // Position, unlike LocalPosition, is not relative to the parent: under one at height 3 the
        // ring still ends at 0.
        if (ring != null && parent != null)
            ring.Node.Position = ring.Node.Position with { Y = 0 };
        return ring;
    }

    public Node? GetFootCircle(Node? parent = null) => Make("Game/Player/FootCircle", parent);

    public Node? GetHead_Pet(Node? parent = null) => Make("Game/UI/Head_Pet", parent);

    public Node? GetFoodEquipEffect_Equip(Node? parent = null) => Make("Game/Food/effect_equip", parent);

    public Node? GetFoodEquipEffect_EquipExp(Node? parent = null) => Make("Game/Food/effect_equipexp", parent);
}
