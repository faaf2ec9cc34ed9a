/*
 * Switches off the challenge's DropExp flag at init, which is otherwise true.
 */
namespace Kilnheart;

/// <summary>No experience drops.</summary>
public sealed class ChallengeCondition203 : ChallengeConditionBase
{
    protected override void OnInit() => mChallenge.DropExp = false;
}
