/*
 * Progress is the run's count of killed bosses, measured against GetMax.
 */
namespace Kilnheart;

/// <summary>Defeat many bosses.</summary>
public sealed class AchieveCondition1004 : AchieveConditionBase
{
    protected override int Progress => Run.GetKillBoss();
    protected override object[] Values => [GetMax()];
}
