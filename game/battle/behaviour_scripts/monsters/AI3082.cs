namespace Kilnheart;

/// <summary>The small thundercloud drifts about, and now and then strikes.</summary>
public sealed class AI3082 : AIScript
{
    protected override void OnInit() =>
        Add(
            OneOf(
                (10, Sequence(new AIMove1052(m_Entity, 3), GetActionWaitRandom(1000, 1900))),
                (10, Sequence(GetActionAttackWait(WeaponID, 1000), new AIMove1052(m_Entity, 2), GetActionWait(700)))
            )
        );
}
