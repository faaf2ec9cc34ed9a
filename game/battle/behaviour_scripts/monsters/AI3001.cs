namespace Kilnheart;

/// <summary>The young boar charges at its target and runs after it; from very near it wanders off instead.</summary>
public class AI3001 : AIScript
{
    const float ChargeDistance = .5f;

    protected virtual ActionBase Chase() => new AIMove1006(m_Entity, 2500, 3500);

    protected virtual ActionBase Wander() =>
        Sequence(GetActionWaitRandom(300, 600), new AIMove1002(m_Entity, 800, 1000));

    protected override void OnInit()
    {
        ActionBase charge = IsElite
            ? OneOf((10, new AIMove1009(m_Entity)), (10, new AIMove1057(m_Entity)))
            : new AIMove1009(m_Entity);
        Add(If(() => IsTargetFartherThan(ChargeDistance), Sequence(charge, Chase()), Wander()));
    }
}
