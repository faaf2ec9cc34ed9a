/*
 * Shows a dropped TreasureCurrencyOne by its icon and passes its name, colour and glow to Dress,
 * which keeps them hidden until landing.
 */
namespace Kilnheart;

/// <summary>Goods for a camp.</summary>
public sealed class FoodCampBase : FoodItemBase
{
    const int TakenSound = 4300006;

    public LocalSave.TreasureCurrencyOne? treasureOne => data as LocalSave.TreasureCurrencyOne;

    protected override void OnInit()
    {
        if (treasureOne is not { } item)
        {
            SdkManager.Bugly_Report(nameof(FoodCampBase), "[data] is not [Localsave.FoodCampBase] type.");
            // Dress is skipped here, so mNameCtrl stays null and the landing shows no name.
            return;
        }
        sprite.Sprite = item.Icon;
        Dress(
            "Game/UI/CampName",
            item.Name,
            item.QualityColor,
            BattleResourceCreator.Instance.GetFoodEquipEffect_Equip
        );
    }

    /// <summary>
    /// Doesn't call the base, so BattleData.PickUp is not run when the hero takes it.
    /// </summary>
    protected override void OnGetGoods(EntityHero hero) => GameLogic.Sound?.PlayGetGoods(TakenSound, hero.position);
}
