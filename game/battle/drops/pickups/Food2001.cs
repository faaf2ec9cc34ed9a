namespace Kilnheart;

/// <summary>Gold. The bonus of the corps comes on top.</summary>
public class Food2001 : FoodBase
{
    protected override void OnGetGoods(EntityHero hero) =>
        GameLogic.BattleData.AddGold((data as int? ?? 0) * (1 + GameLogic.SelfAttribute.InGameGold.Value));
}
