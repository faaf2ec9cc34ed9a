namespace Kilnheart;

/// <summary>The strolling hippo strolls, and now and then shoots.</summary>
public sealed class AI3037 : AIScript
{
    protected override void OnInit() =>
        Add(
            OneOf(
                (30, Sequence(new AIMove1002(m_Entity, 600), GetActionWait(400))),
                (10, GetActionAttackWait(WeaponID, 400, 600))
            )
        );
}
