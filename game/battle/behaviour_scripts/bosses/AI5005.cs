namespace Kilnheart;

/// <summary>Yokozuna leaps at the hero or shoots. Badly hurt, he leaps three to five times in a row.</summary>
public sealed class AI5005 : AIBase
{
    const float FuryBelow = .4f;
    const int LandingWeapon = 5010;

    protected override void OnInit() =>
        Add(
            OneOf(
                (
                    5,
                    FirstOf(
                        When(() => m_Entity.m_EntityData.GetHPPercent() >= FuryBelow, Jumps(1)),
                        When(() => GameLogic.Roll(.34f), Jumps(3)),
                        When(() => GameLogic.Roll(.5f), Jumps(4)),
                        Jumps(5)
                    )
                ),
                (5, GetActionAttackWait(5011, 3000, 4000))
            )
        );

    ActionSequence Jumps(int count) =>
        Times(count, () => Sequence(new AIMove1019(m_Entity, LandingWeapon), GetActionWaitRandom(1000, 2000)));
}
