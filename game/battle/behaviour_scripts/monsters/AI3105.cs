namespace Kilnheart;

/// <summary>The rude llama wanders, spits, and wanders on. An elite runs off to the far end of the room instead.</summary>
public sealed class AI3105 : AIScript
{
    protected override void OnInit() =>
        Add(
            new AIMove1002(m_Entity, 500, 1000),
            GetActionAttack(WeaponID),
            IsElite ? new AIMove1016(m_Entity) : new AIMove1002(m_Entity, 500, 1000),
            GetActionWaitRandom(500, 1000)
        );
}
