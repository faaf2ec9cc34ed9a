namespace Kilnheart;

/// <summary>Gold.</summary>
public class Food2001 : FoodBase
{
    protected override void OnGetGoods(EntityHero hero) => GameLogic.BattleData.AddGold(data as int? ?? 0);
}
