/*
 * Queues one of four steps per OnInit, picked by a draw from patterns; the flurry is built on the
 * spot, with its own length and starting hand.
 */
namespace Kilnheart;

/// <summary>Captain Whisker: one volley, a flurry of both hands, a walk toward the hero, or two jumps.</summary>
public sealed class AI5031 : AIBossBase
{
    const int FirstFlurryWeapon = 5075;

    readonly WeightRandomCount patterns = new(1, 4);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => GetActionAttackWait(GameLogic.Roll(.5f) ? 5073 : 5074, 500, 1000),
                1 => Flurry(),
                2 => Sequence(new AIMove1018(m_Entity, 500, 1500), GetActionWaitRandom(200, 400)),
                _ => Times(2, () => Sequence(new AIMove1054(m_Entity), GetActionWaitRandom(500, 800))),
            }
        );

    ActionSequence Flurry()
    {
        int hand = GameLogic.Random(0, 2);
        // Each call of the lambda moves hand on by one and only its parity counts, so the weapons
        // alternate: from 1 they run 5076, 5075, 5076.
        var blows = Times(GameLogic.Random(4, 9), () => GetActionAttack(FirstFlurryWeapon + hand++ % 2));
        return Sequence(Paced(2, 2, blows), GetActionWaitRandom(500, 1000));
    }
}
