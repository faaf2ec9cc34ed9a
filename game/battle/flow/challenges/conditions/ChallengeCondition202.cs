/*
 * Switches off the challenge's RecoverHP flag at init, which is otherwise true.
 */
namespace Kilnheart;

/// <summary>Nothing heals.</summary>
public sealed class ChallengeCondition202 : ChallengeConditionBase
{
    protected override void OnInit() => mChallenge.RecoverHP = false;
}
