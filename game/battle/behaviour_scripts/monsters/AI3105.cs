namespace Kilnheart;

/// <summary>The rude llama wanders, spits, and wanders on.</summary>
public sealed class AI3105 : AIScript
{
    protected override void OnInit() =>
        Add(
            new AIMove1002(m_Entity, 500, 1000),
            GetActionAttack(WeaponID),
            new AIMove1002(m_Entity, 500, 1000),
            GetActionWaitRandom(500, 1000)
        );
}
