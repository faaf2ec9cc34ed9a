/*
 * Supplies the run's hit count and its wording to BattleConditionUIBase, which redraws and colours
 * the line when the count changes.
 */
namespace Kilnheart;

/// <summary>The hits taken.</summary>
public sealed class BattleConditionUI1001 : BattleConditionUIBase
{
    protected override int Value => GameLogic.BattleData.GetHittedCount();

    protected override string Describe(int value) => SayValue("成就_受伤次数", value);
}
