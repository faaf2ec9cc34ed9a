/*
 * Shows a dropped EquipOne in one of two sprite views, then has Dress prepare the name and glow
 * that OnDropEnd reveals.
 */
using Engine.Drawing;

namespace Kilnheart;

/// <summary>A piece of equipment, or materials.</summary>
public sealed class FoodEquipBase : FoodItemBase
{
    const int TakenSound = 4300004;

    /// <summary>Takes the place of the plain sprite for a pet, which is shown larger.</summary>
    public SpriteView weaponsprite = null!;

    public LocalSave.EquipOne? equipone => data as LocalSave.EquipOne;

    protected override void OnInit()
    {
        if (equipone is not { } item)
        {
            SdkManager.Bugly_Report(nameof(FoodEquipBase), "[data] is not [LocalSave.EquipOne] type.");
            return;
        }
        // Both views are set on each Init, because a reused node may last have shown the other
        // kind.
        sprite.Node.Active = !item.IsBaby;
        weaponsprite.Node.Active = item.IsBaby;
        (item.IsBaby ? weaponsprite : sprite).Sprite = item.Icon;
        var glows = BattleResourceCreator.Instance;
        // With Overlying set, a name of "Ore" and a Count of 3 read "Ore x3"; otherwise the count
        // is left out.
        Dress(
            "Game/UI/EquipName",
            item.Overlying ? $"{item.NameString} x{item.Count}" : item.NameString,
            item.qualityColor,
            item.Overlying ? glows.GetFoodEquipEffect_EquipExp : glows.GetFoodEquipEffect_Equip
        );
    }

    protected override void OnGetGoods(EntityHero hero) => GameLogic.Sound?.PlayGetGoods(TakenSound, hero.position);
}
