namespace Kilnheart;

/// <summary>Neither the hero nor its pets attack.</summary>
public sealed class ChallengeCondition205 : ChallengeConditionBase
{
    protected override void OnInit() => mChallenge.AttackEnable = false;
}
