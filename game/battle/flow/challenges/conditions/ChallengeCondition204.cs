namespace Kilnheart;

/// <summary>It is dark: only what is near the hero is seen.</summary>
public sealed class ChallengeCondition204 : ChallengeConditionBase
{
    const float Sight = 8;

    protected override void OnInit() => mChallenge.SetMonsterHide(Sight);
}
