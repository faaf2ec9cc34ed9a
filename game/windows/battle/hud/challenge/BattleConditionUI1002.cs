/*
 * Supplies the run's game time, written as a clock, to BattleConditionUIBase, which redraws the
 * line when the value changes.
 */
namespace Kilnheart;

/// <summary>The time taken.</summary>
public sealed class BattleConditionUI1002 : BattleConditionUIBase
{
    protected override int Value => GameLogic.BattleData.GetGameTime();

    protected override string Describe(int value) => Utils.GetSecond2String(value);
}
