/*
 * Progress is the run's count of killed monsters, measured against GetMax.
 */
namespace Kilnheart;

/// <summary>Defeat many monsters.</summary>
public sealed class AchieveCondition1003 : AchieveConditionBase
{
    protected override int Progress => Run.GetKillMonsters();
    protected override object[] Values => [GetMax()];
}
