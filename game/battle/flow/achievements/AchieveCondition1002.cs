/*
 * Progress becomes 1 only for a won run whose time is within the limit, the last second included.
 */
namespace Kilnheart;

/// <summary>Win within a time.</summary>
public sealed class AchieveCondition1002 : AchieveConditionBase
{
    int Seconds => Argument(1);

    protected override int ArgumentCount => 2;
    protected override int Progress => Run.Win && IsOnTrack ? 1 : 0;
    protected override bool IsOnTrack => Run.GetGameTime() <= Seconds;
    /// <summary>
    /// 180 reads as 3 minutes, 200 as 3 minutes 20 seconds.
    /// </summary>
    protected override object[] Values =>
        [Seconds % 60 == 0 ? Say("成就_时间分", Seconds / 60) : Say("成就_时间分秒", Seconds / 60, Seconds % 60)];

    public override string GetBattleMaxString() => Utils.GetSecond2String(Seconds);
}
