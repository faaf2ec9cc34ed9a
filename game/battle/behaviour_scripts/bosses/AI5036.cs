/*
 * OnInit measures the distance to the hero once, while queuing, and picks between two attack
 * tables with separate draws. Near attacks get their pause from OnInit. Far attacks bring their
 * own, since the leap is followed by 600 to 800 ms rather than Breath's 100 to 200.
 */
namespace Kilnheart;

/// <summary>Sir Xiphias has three attacks for a hero who is near, and two and a leap for one who is far.</summary>
public sealed class AI5036 : AIBossBase
{
    const float NearDistance = 10;

    readonly WeightRandomCount nearPatterns = new(1, 3);
    readonly WeightRandomCount farPatterns = new(1, 3);

    protected override void OnInit()
    {
        // Without a hero the pattern fails and the boss takes a far attack, as it does at exactly
        // 10.
        bool isNear = GameLogic.Self is { } hero && Vector3.Distance(hero.position, m_Entity.position) < NearDistance;
        Add(isNear ? Sequence(NearAttack(), Breath()) : FarAttack());
    }

    static ActionWaitRandom Breath() => GetActionWaitRandom(100, 200);

    ActionBase NearAttack() =>
        nearPatterns.GetRandom() switch
        {
            0 => Paced(-.5f, -.3f, GetActionAttack(5097)),
            1 => Paced(-.3f, 0, GetActionAttack(5098)),
            _ => GetActionAttack(5100),
        };

    ActionSequence FarAttack() =>
        farPatterns.GetRandom() switch
        {
            0 => Sequence(
                GetActionRotateToEntity(GameLogic.Self),
                new AIMove1055(m_Entity),
                GetActionWaitRandom(600, 800)
            ),
            1 => Sequence(GetActionAttack(5096), Breath()),
            _ => Sequence(Paced(-.2f, 0, GetActionAttack(5099)), Breath()),
        };
}
