namespace Kilnheart;

/// <summary>Grandfather Tusk sprints at the hero, and keeps after him.</summary>
public sealed class AI5026 : AIBase
{
    protected override void OnInit() =>
        Add(
            If(
                GetCanMoveToHatred,
                Sequence(new AIMove1047(m_Entity), new AIMove1006(m_Entity, 1800, 2500)),
                Sequence(GetActionWaitRandom(300, 600), new AIMove1002(m_Entity, 800, 1000))
            )
        );

    bool GetCanMoveToHatred() => IsTargetFartherThan(.5f);
}
