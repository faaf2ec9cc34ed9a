namespace Kilnheart;

/// <summary>The lost windmill wanders, and every two seconds fires along the diagonals.</summary>
public sealed class AI3067 : AIScript
{
    protected override void OnInit()
    {
        Add(new AIMove1002(m_Entity, GameLogic.Random(400, 800)));
        ShootEvery(2, () => m_Entity.ShootRing(WeaponID, m_Entity.Above(), count: 4, firstHeading: 45));
    }
}
