/*
 * Counts only kills of the monster whose id is argument 1; the text shows its name and the
 * maximum.
 */
namespace Kilnheart;

/// <summary>Defeat many monsters of one kind.</summary>
public sealed class AchieveCondition1006 : AchieveConditionBase
{
    int MonsterId => Argument(1);

    protected override int ArgumentCount => 2;
    protected override int Progress => Run.GetKillMonsters(MonsterId);
    protected override object[] Values => [Say($"monstername{MonsterId}"), GetMax()];
}
