/*
 * Counts only kills of the boss whose id is argument 1, which also selects its displayed name.
 */
namespace Kilnheart;

/// <summary>Defeat a certain boss.</summary>
public sealed class AchieveCondition1005 : AchieveConditionBase
{
    int BossId => Argument(1);

    protected override int ArgumentCount => 2;
    protected override int Progress => Run.GetKillBoss(BossId);
    protected override object[] Values => [Say($"monstername{BossId}")];
}
