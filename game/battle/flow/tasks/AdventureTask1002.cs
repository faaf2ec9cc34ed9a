/*
 * Counts calls of Event_OnCrit, whatever their arguments; the twentieth fulfils it, and it stays
 * so because the count never falls.
 */
namespace Kilnheart;

/// <summary>Land twenty critical hits.</summary>
public sealed class AdventureTask1002 : AdventureTaskBase
{
    const int CritMaxCount = 20;

    public AdventureTask1002() => Event_OnCrit = (_, _) => CountOne();

    public override bool IsTaskFinish() => Count >= CritMaxCount;

    public override string GetShowTaskString() => Tally("暴击次数 : {0}/{1}", CritMaxCount);
}
