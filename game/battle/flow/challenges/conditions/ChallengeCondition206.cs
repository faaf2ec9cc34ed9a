namespace Kilnheart;

/// <summary>Whoever stands still lays bombs. The argument is the seconds that one takes.</summary>
public sealed class ChallengeCondition206 : ChallengeConditionBase
{
    protected override void OnInit()
    {
        if (!float.TryParse(mArg, System.Globalization.CultureInfo.InvariantCulture, out float seconds))
            SdkManager.Bugly_Report(nameof(ChallengeCondition206), $"[{mArg}] is not a int value.");
        mChallenge.BombFieldEnable = true;
        mChallenge.BombFieldTime = seconds;
    }
}
