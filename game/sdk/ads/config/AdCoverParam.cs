namespace Kilnheart;

/// <summary>The rule of one position in the game.</summary>
/// <param name="mPushRate">Percent of the requests for an interstitial that show one.</param>
public sealed record AdCoverParam(int position, int mPushRate, int maxPlayTimeOneDay)
{
    public override string ToString() => $"位置[{position}] 概率[{mPushRate}] 日限定次数[{maxPlayTimeOneDay}] ";
}
