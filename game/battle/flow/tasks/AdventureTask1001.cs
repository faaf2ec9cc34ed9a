/*
 * Counts calls of Event_OnHitted, so it is fulfilled from the start and lost at the third: 2 hits
 * pass, 3 do not.
 */
namespace Kilnheart;

/// <summary>Take fewer than three hits.</summary>
public sealed class AdventureTask1001 : AdventureTaskBase
{
    const int HittedMaxCount = 3;

    public AdventureTask1001() => Event_OnHitted = _ => CountOne();

    public override bool IsTaskFinish() => Count < HittedMaxCount;

    public override string GetShowTaskString() => Tally("受击次数 : {0}/{1}", HittedMaxCount);
}
