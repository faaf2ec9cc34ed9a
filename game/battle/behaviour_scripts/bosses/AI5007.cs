namespace Kilnheart;

/// <summary>Mother Hen scurries about, and every other time or so shoots five times first.</summary>
public sealed class AI5007 : AIBase
{
    protected override void OnInit() =>
        Add(
            OneOf(
                (10, Scurry()),
                (10, Sequence(Times(5, () => GetActionAttackWait(5057, 500)), GetActionWait(800), Scurry()))
            )
        );

    ActionSequence Scurry() => Sequence(new AIMove1025(m_Entity, 3), GetActionWait(400));
}
