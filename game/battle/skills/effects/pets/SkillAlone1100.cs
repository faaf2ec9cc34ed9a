namespace Kilnheart;

/// <summary>If there is a pet at the install: the first pet drops hearts. Args: the pickup, interval.</summary>
public sealed class SkillAlone1100 : SkillAloneBase
{
    protected override void OnInstall()
    {
        if (IntArg(0) == (int)FoodOneType.eHP0020 && GameLogic.Entities.GetBaby())
            Every(IntervalArg(1), DropHeart);
    }

    static void DropHeart()
    {
        if (GameLogic.Entities.GetAllBaby() is [var pet, ..])
            GameLogic.Release.Mode.CreateGoods(
                pet.position,
                [new BattleDropData(FoodType.eHP, FoodOneType.eHP0020, 0)],
                radius: 1
            );
    }
}
