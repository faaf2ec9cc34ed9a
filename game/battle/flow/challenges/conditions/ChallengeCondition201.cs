/*
 * Fails the run from the hero's OnHitted event, whatever the source or value; DeInit unsubscribes
 * the same hero that Start kept.
 */
namespace Kilnheart;

/// <summary>The first hit loses the run.</summary>
public sealed class ChallengeCondition201 : ChallengeConditionBase
{
    EntityHero? hero;

    public override void Start()
    {
        hero = GameLogic.Self;
        hero?.OnHitted += OnHitted;
    }

    public override void DeInit() => hero?.OnHitted -= OnHitted;

    void OnHitted(EntityBase? source, long value) => OnFailure();
}
