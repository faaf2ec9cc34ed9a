namespace Kilnheart;

/// <summary>The Night Express charges once or twice, or fires one of two volleys.</summary>
public sealed class AI5015 : AIBase
{
    const int ChargeEffect = 3100014;

    protected override void OnInit() =>
        Add(
            OneOf(
                (7, Sequence(Charge(), If(() => GameLogic.Roll(.5f), Charge()))),
                (5, GetActionAttackWait(5028, 1000)),
                (5, GetActionAttackWait(5029, 1000))
            )
        );

    ActionSequence Charge() =>
        Sequence(
            GetActionWindUp(),
            new AIMove1036(m_Entity, 1, 1000, showEffect: true, ChargeEffect),
            GetActionWait(300)
        );
}
