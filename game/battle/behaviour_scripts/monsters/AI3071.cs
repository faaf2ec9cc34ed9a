namespace Kilnheart;

/// <summary>The jack without a box pounces on the hero, and now and then shoots.</summary>
public sealed class AI3071 : AIScript
{
    protected override void OnInit() =>
        Add(
            OneOf(
                (20, Sequence(new AIMove1045(m_Entity, 8), GetActionWaitRandom(300, 600))),
                (10, GetActionAttackWait(WeaponID, 300, 600))
            )
        );
}
